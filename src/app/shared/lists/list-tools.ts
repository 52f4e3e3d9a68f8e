/*
 * Offers the orders in a select and reports what the reader does to its parent, keeping no choice
 * of its own. An order is known by its index: with three names, choosing the last emits 2, which
 * the unary plus makes from the option's string value.
 */
import { Component, input, output } from '@angular/core';
import optionsOutline from 'icons/options-outline.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';

/** The order of a list, and the way to its filter. */
@Component({
  selector: 'app-list-tools',
  imports: [IconDirective],
  template: `
    <label>
      مرتب سازی
      <select #order (change)="sorted.emit(+order.value)">
        @for (name of orders(); track name) {
          <option [value]="$index" [selected]="$index === sortId()">{{ name }}</option>
        }
      </select>
    </label>
    <button type="button" class="button quiet" aria-haspopup="dialog" (click)="filter.emit()">
      <app-icon name="options-outline" />
      فیلتر
    </button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
      margin-block: 12px;
    }
    label {
      display: flex;
      flex: 1 1 11.25rem;
      max-width: 17.5rem;
      align-items: center;
      gap: 12px;
      white-space: nowrap;
    }
  `,
})
export class ListToolsComponent {
  /**
   * The names must differ from each other, since the template tracks the options by name.
   */
  readonly orders = input.required<readonly string[]>();
  /**
   * A choice doesn't change this; the parent has to pass the new index back.
   */
  readonly sortId = input(0);
  readonly sorted = output<number>();
  readonly filter = output();

  constructor() {
    addIcons({ optionsOutline });
  }
}
