/*
 * Joins the generic record form to products: it fills the form from the stored product, checks
 * prices, cleans descriptions and sends the result to the call that fits the role. productForm
 * makes the state and the component draws it, adding the category chooser, the notice and the
 * stored commission. The stored product is read through a function each time, so a product that
 * loads later still reaches the form. A page creates the state, passes it in and listens for
 * saved.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { rial } from '../../../rules/numbers.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { ProductDetail } from '../../../services/records/product.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { replacement } from '../kit/approval.ts';
import { CategoryChooserComponent, categoryLabels } from '../kit/category-chooser.ts';
import { descriptionCleaner } from '../kit/descriptions.ts';
import { discountParts, saleProblem } from '../kit/pricing.ts';
import { type ProductModel, blankProduct, toModel, toRequest } from './product-model.ts';

/**
 * Both additions are functions, so a template that calls them follows the product that is open at
 * that moment.
 */
export type ProductForm = RecordForm<ProductModel> & {
  stored(): ProductDetail | null | undefined;
  notice(): string;
};

/** The form of the product that stands open, or without one of a new product. Call it where a component builds its fields. */
export function productForm(
  role: 'Seller' | 'Admin',
  fields: readonly Field<ProductModel>[],
  open?: Loaded<ProductDetail>,
): ProductForm {
  const api = inject(ProductService);
  const stored = () => open?.value();
  const clean = descriptionCleaner(stored);

  const { notice, saving } = replacement(role, stored);

  // The cleaned descriptions are spread last and replace the typed ones. Without a stored product
  // the id goes as null.
  function save(model: ProductModel) {
    const request = toRequest(role, stored()?.id ?? null, { ...model, ...clean(model) });
    return role === 'Admin' ? api.AdminUpdateProduct(request) : api.AddOrUpdateProduct(request);
  }

  // The objection below refers to form itself. That works only because it runs later; calling it
  // while recordForm is still building would fail, as the constant has no value yet.
  const form: RecordForm<ProductModel> = recordForm(
    {
      ...saving,
      fields,
      blank: blankProduct,
      labels: categoryLabels,
      together: discountParts,
      recordId: () => stored()?.id,
      over: open,
      // Stands after the spread of saving and therefore replaces its objection, which is why that
      // one is called here by hand. A problem with the sale comes first, and the other is asked
      // only if there is none.
      objection: () => saleProblem(form.model()) ?? saving.objection(),
      save,
    },
    () => stored() && toModel(stored()!),
  );
  // Copies the record form and adds the two functions that the component needs besides.
  return { ...form, stored, notice };
}

/** What a screen puts inside stands beside the button. */
@Component({
  selector: 'app-product-form',
  imports: [CategoryChooserComponent, FormField, RecordFormComponent],
  template: `
    @for (commission of commissions(); track $index) {
      <p class="card">
        کارمزد فروش این کالا
        <bdi class="badge">{{ commission }}</bdi>
        میباشد
      </p>
    }
    <app-record-form class="card" [of]="of()" [heading]="heading()" [action]="action()" (saved)="saved.emit()">
      @if (of().notice(); as notice) {
        <p above class="warn">{{ notice }}</p>
      }
      <app-category-chooser kind="product" [hint]="hint()" [formField]="of().form.categoryIds" />
      <ng-content ngProjectAs="[buttons]" />
    </app-record-form>
  `,
})
export class ProductFormComponent {
  readonly of = input.required<ProductForm>();
  readonly heading = input.required<string>();
  readonly action = input('ویرایش');
  readonly hint = input('کالا حداقل باید در یک گروه باشد');
  readonly saved = output();

  /** As they are stored, whatever is being typed. */
  protected readonly commissions = computed(() => {
    // A new product has nothing stored, so both values are undefined, turn into NaN and are
    // filtered out. A price of 0 with 12 percent leaves just "12%"; if both are set, both are
    // shown.
    const { portionPrice, portionPercent } = this.of().stored() ?? {};
    return [Number(portionPrice) && rial(portionPrice), Number(portionPercent) && `${portionPercent}%`].filter(Boolean);
  });
}
