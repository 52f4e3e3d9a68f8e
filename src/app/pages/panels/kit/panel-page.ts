import { Component, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PageComponent, type PageSearch } from '../../../shared/page/page.ts';

/** The address of the panel that a screen stands in. Call it where a component builds its fields. */
export const panelRoot = (): string =>
  `/${inject(ActivatedRoute).snapshot.pathFromRoot.flatMap(({ url }) => url)[0].path}`;

/** The page around a panel's screen. Its back button leads to the panel that the screen was opened from. */
@Component({
  selector: 'app-panel-page',
  imports: [PageComponent],
  host: { style: 'display: contents' },
  template: `
    <app-page [heading]="heading()" [back]="back()" [search]="search()" [bare]="bare()" [refresh]="refresh()">
      <div class="column" [class.narrow]="narrow()"><ng-content /></div>
    </app-page>
  `,
})
export class PanelPageComponent {
  readonly heading = input.required<string>();
  /** For a screen that is one short form or text. */
  readonly narrow = input(false);
  /** Without category header and footer. */
  readonly bare = input(false);
  readonly refresh = input(false);
  readonly search = input<PageSearch | null>(null);
  /** Where the back button leads for those who came from outside. */
  readonly back = input(panelRoot());
}
