/*
 * Turns the given panel into its menu page. The selected segment is an index into the panel's
 * menus, and the tiles are built from the entries of the menu at that index, so choosing a segment
 * swaps the tiles without any navigation.
 */
import { Component, computed, input, signal } from '@angular/core';
import { PageComponent } from '../../../shared/page/page.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';
import { TilesComponent } from '../../../shared/page/tiles.ts';
import type { Panel } from './panel-routes.ts';

/** A panel's first page: a tile for each of its screens. */
@Component({
  selector: 'app-panel-menu',
  imports: [PageComponent, SegmentsComponent, TilesComponent],
  host: { style: 'display: contents' },
  template: `
    <app-page [heading]="of().heading" [back]="of().side ? '/Product' : '/'" [logo]="of().side" [search]="null">
      <div class="column">
        <h2>{{ of().title ?? of().heading }}</h2>
        @if (segments().length > 1) {
          <app-segments [segments]="segments()" [(value)]="segmentSelected" />
        }
        <app-tiles [attr.aria-label]="segments()[segmentSelected()].text" [tiles]="tiles()" />
      </div>
    </app-page>
  `,
  styles: `
    h2 {
      margin: 20px 16px 0;
    }
  `,
})
export class PanelMenuComponent {
  readonly of = input.required<Panel>();

  /**
   * An index, not a name. The tiles and their label look a menu up by it even when no segments are
   * drawn, so a panel needs at least one menu.
   */
  protected readonly segmentSelected = signal(0);
  protected readonly segments = computed(() => this.of().menus.map(({ text }, key) => ({ key, text })));
  protected readonly tiles = computed(() => {
    const { root, menus } = this.of();
    // Root '/Panel' and path 'Courses' would give '/Panel/Courses'.
    return menus[this.segmentSelected()].entries.map(([path, text, icon]) => ({
      text,
      icon,
      address: `${root}/${path}`,
    }));
  });
}
