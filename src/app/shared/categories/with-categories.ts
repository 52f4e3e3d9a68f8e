import { Component, computed, input } from '@angular/core';
import { categoriesOf } from './categories.ts';
import type { Kind } from '../item/item-calls.ts';
import { categoryStore } from './category-store.ts';

/** Around what needs the categories. They are read once, at the start; if they did not come, it offers to ask again. */
@Component({
  selector: 'app-with-categories',
  host: { style: 'display: contents' },
  template: `
    @if (areMissing()) {
      <div class="center">
        <p class="bad" role="alert">گروه ها بارگذاری نشد</p>
        <button type="button" class="button quiet" (click)="retry($event)">تلاش دوباره</button>
      </div>
    } @else {
      <ng-content />
    }
  `,
  styles: `
    div {
      grid-column: 1 / -1;
      padding-block-end: 8px;
    }
  `,
})
export class WithCategoriesComponent {
  readonly kind = input.required<Kind>();

  private readonly categories = categoriesOf(this.kind);
  /** An empty list means that reading them failed, for the three roots are always among them. */
  protected readonly areMissing = computed(() => this.categories()?.length === 0);
  private readonly stores = { course: categoryStore('course'), product: categoryStore('product') };

  protected retry(click: Event): void {
    // A popover around it would take the click for a choice, and close.
    click.stopPropagation();
    void this.stores[this.kind()].reload();
  }
}
