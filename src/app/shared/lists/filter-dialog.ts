/*
 * Lets the reader edit the price range, page size and stock choice of a list's filter. The two
 * wrapper components at the end pass their own filter into the shared dialog with a fixed kind,
 * which picks both the fields shown and the values used for clearing. Submitting and clearing both
 * end in `close`, which lays the changes over the incoming filter and gives the whole to
 * `Overlays`. The list page that opened the dialog awaits that result and opens page 1 with it.
 */
import { Component, ElementRef, inject, input, linkedSignal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { Overlays } from '../../core/overlays/overlays.ts';
import type { CourseFilter } from '../../services/records/course.ts';
import type { ProductFilter } from '../../services/records/product.ts';
import { pageSize, priceLimit } from '../../services/requests.ts';
import type { Field } from '../fields/field.ts';
import { FieldsComponent } from '../fields/fields.ts';
import type { Kind } from '../item/item-calls.ts';
import { ModalFrameComponent } from '../item/modal-frame.ts';

interface Model {
  startPrice: number | null;
  endPrice: number | null;
  takeEntity: number | null;
  onlyExisting: boolean;
}

const prices: Field<Model>[] = [
  { name: 'startPrice', label: 'شروع قیمت', type: 'number', placeholder: '0' },
  { name: 'endPrice', label: 'پایان قیمت', type: 'number', placeholder: '999999999' },
];
/**
 * `satisfies` checks the field names against `Model` yet keeps the exact keys, so that the
 * template can pick a set with `kind()`.
 */
const fields = {
  course: [...prices, { name: 'takeEntity', label: 'تعداد دوره در هر صفحه', type: 'number', placeholder: '12' }],
  product: [
    ...prices,
    { name: 'onlyExisting', label: 'فقط کالا های موجود', type: 'checkbox' },
    { name: 'takeEntity', label: 'تعداد کالا در هر صفحه', type: 'number', placeholder: '12' },
  ],
} satisfies Record<string, Field<Model>[]>;

/**
 * These values are spread over the current filter, so a key left out here keeps its old value:
 * clearing a course list keeps its `title`, while clearing a product list sets it to null.
 */
const cleared = { isFiltered: false, categoryIds: [], startPrice: null, endPrice: null, takeEntity: 12 };
const clearings = {
  course: cleared,
  product: { ...cleared, title: null, isUsed: false, onlyUsed: false, onlyExisting: false },
};

/** Edits a copy of a list's filter and hands it back when applied or cleared; closed otherwise, nothing has changed. */
@Component({
  selector: 'app-filter-dialog',
  imports: [FieldsComponent, ModalFrameComponent],
  template: `
    <app-modal-frame heading="فیلتر">
      <form (submit)="$event.preventDefault(); apply()">
        <app-fields [fields]="fields[kind()]" [form]="form" />
        <button type="submit" class="button wide">اعمال</button>
        <button type="button" class="button quiet wide" (click)="close(clearings[kind()])">حذف فیلتر ها</button>
      </form>
    </app-modal-frame>
  `,
  styles: `
    form {
      display: grid;
      gap: 12px;
    }
  `,
})
export class FilterDialogComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly overlays = inject(Overlays);

  readonly kind = input.required<Kind>();
  readonly filter = input.required<ProductFilter>();

  protected readonly fields = fields;
  protected readonly clearings = clearings;
  /**
   * Typing writes into this linked signal and not into the input; a new `filter` input starts the
   * form afresh. The defaults replace undefined only.
   */
  protected readonly form = form(
    linkedSignal((): Model => {
      const { startPrice = null, endPrice = null, takeEntity, onlyExisting = false } = this.filter();
      return { startPrice, endPrice, takeEntity, onlyExisting };
    }),
  );

  protected apply(): void {
    const { startPrice, endPrice, takeEntity, onlyExisting } = this.form().value();
    // The form holds just these four keys; others, such as `title` and `categoryIds`, survive
    // through the merge in `close`. A course list shows no stock checkbox, so its `onlyExisting`
    // goes back as it came, or as false.
    this.close({
      startPrice: priceLimit(startPrice),
      endPrice: priceLimit(endPrice),
      takeEntity: pageSize(takeEntity ?? undefined),
      onlyExisting,
    });
  }

  protected close(changes: Partial<ProductFilter>): void {
    this.overlays.close(this.host, { ...this.filter(), ...changes });
  }
}

@Component({
  selector: 'app-course-filter',
  imports: [FilterDialogComponent],
  template: `
    <app-filter-dialog kind="course" [filter]="filteredCourses()" />
  `,
})
export class CourseFilterComponent {
  /**
   * The name has to match the key that the list page passes to `openModal`.
   */
  readonly filteredCourses = input.required<CourseFilter>();
}

@Component({
  selector: 'app-product-filter',
  imports: [FilterDialogComponent],
  template: `
    <app-filter-dialog kind="product" [filter]="filteredProducts()" />
  `,
})
export class ProductFilterComponent {
  readonly filteredProducts = input.required<ProductFilter>();
}
