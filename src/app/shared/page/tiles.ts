/*
 * Lays out router links in a grid, each with a drawing and a text, from the list its parent gives.
 */
import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconDirective } from '../icons/icons.ts';

export interface Tile {
  text: string;
  /** The drawing itself, as imported from "icons/". */
  icon: string;
  /**
   * Also the tracking key, so no two tiles of a list may share it. With a leading slash it counts
   * from the root, otherwise from the current route.
   */
  address: string;
}

/** The menu of a panel: a tile for each of its screens. */
@Component({
  selector: 'app-tiles',
  imports: [IconDirective, RouterLink],
  host: { role: 'navigation' },
  template: `
    @for (tile of tiles(); track tile.address) {
      <a class="card" [routerLink]="tile.address">
        <app-icon [drawing]="tile.icon" />
        {{ tile.text }}
      </a>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(40%, 200px), 1fr));
      gap: 12px;
      margin: 16px;
    }
    a {
      display: grid;
      place-content: center;
      justify-items: center;
      gap: 8px;
      margin: 0;
      padding-inline: 8px;
      font-weight: 600;
      line-height: 1.5;
      text-align: center;
    }
    a:hover {
      border-color: var(--accent);
    }
    app-icon {
      color: var(--accent);
      font-size: 30px;
    }
  `,
})
export class TilesComponent {
  /**
   * Columns follow the width: at 328px the least is 40%, about 131px, which makes two.
   */
  readonly tiles = input.required<readonly Tile[]>();
}
