/*
 * Draws one button for each entry of the shared `roots` and opens a popover from the clicked one.
 * The input `kind` doesn't change the buttons, only which set of popovers they lead to.
 */
import { Component, inject, input } from '@angular/core';
import brushOutline from 'icons/brush-outline.svg';
import buildOutline from 'icons/build-outline.svg';
import carSportOutline from 'icons/car-sport-outline.svg';
import { IconDirective } from '../icons/icons.ts';
import { Overlays } from '../../core/overlays/overlays.ts';
import { roots } from '../categories/categories.ts';
import { popovers } from '../categories/header.ts';

/** The three category roots as large buttons; each opens the list of its categories. */
@Component({
  selector: 'app-category-buttons',
  imports: [IconDirective],
  template: `
    @for (root of roots; track root.key) {
      <button type="button" aria-haspopup="dialog" (click)="open($index, $event)">
        <app-icon [drawing]="icons[root.key]" />
        {{ root.text }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 10px;
    }
    button {
      display: grid;
      justify-items: center;
      gap: 4px;
      padding: 12px 4px;
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
      color: var(--text);
      box-shadow: var(--shadow);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }
    button:hover {
      border-color: var(--accent);
    }
    app-icon {
      color: var(--accent);
      font-size: 28px;
    }
  `,
})
export class CategoryButtonsComponent {
  private readonly overlays = inject(Overlays);
  readonly kind = input.required<'course' | 'product'>();

  protected readonly roots = roots;
  /**
   * Looked up by `root.key`, so a new root needs a drawing under its key here.
   */
  protected readonly icons = { mechanic: buildOutline, tuning: carSportOutline, design: brushOutline };

  /**
   * `root` is a position, not a key, and serves both lists: for products the second button passes
   * 1 and opens `popovers.product[1]` under the title `roots[1].text`. Reordering one list without
   * the other would put the wrong categories under a title.
   */
  protected open(root: number, event: Event): void {
    this.overlays.openPopover(popovers[this.kind()][root], event, roots[root].text);
  }
}
