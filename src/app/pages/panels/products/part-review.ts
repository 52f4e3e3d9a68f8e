/*
 * Shows an admin the parts of a product and, for the selected one, a comparison with the seller's
 * edit next to the buttons that decide on it. The selection in the list drives everything: the
 * computed changes follow it, and the offers receive the selected part as their item. A finished
 * offer hands its resulting row to the list to replace the old one, and a part that is gone clears
 * the selection. Field descriptions of the kind decide how values are worded, so a new kind needs
 * no code here.
 */
import { Component, computed, input } from '@angular/core';
import { rial } from '../../../rules/numbers.ts';
import { FactComponent } from '../../../shared/facts/fact.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { RecordListComponent } from '../kit/record-list.ts';
import type { PartReview, Reviewed } from './part-editor.ts';
import type { Part } from './part-kinds.ts';

/**
 * Puts a value in words by the type of its field. Null and an empty text both give the word for
 * empty, but a plain 0 gives "0", because it is made a string before || tests it. For an amount,
 * null becomes 0 through Number.
 */
function written<Model>({ type }: Field<Model>, value: unknown): string {
  if (type === 'checkbox') return value ? 'بله' : 'خیر';
  return type === 'amount' ? rial(Number(value)) : String(value ?? '') || 'خالی';
}

/** A product's published parts; for the selected one, what its seller wants changed and what can be decided. */
@Component({
  selector: 'app-part-review',
  imports: [FactComponent, FieldsComponent, OffersComponent, RecordListComponent],
  template: `
    @let part = of().list.selected();
    <app-record-list [of]="of().list">
      @if (part) {
        <section class="card decisions" aria-label="بررسی">
          <h2>{{ part.title }}</h2>
          @for (change of changes(); track change.label) {
            <app-fact [label]="change.label">
              <del class="muted">{{ change.from }}</del>
              ←
              <ins class="good">{{ change.to }}</ins>
            </app-fact>
          }
          <app-offers
            [item]="part"
            [offers]="offers"
            [latest]="of().latest"
            (done)="of().list.replace($event)"
            (gone)="of().list.select()"
          />
        </section>
      }
      @if (of().notice(); as notice) {
        <p aboveFields class="warn">{{ notice }}</p>
      }
      @if (part?.edit) {
        <section belowForm class="card proposal" aria-label="نسخه ی فروشنده">
          <h2>{{ of().kind.editHeading }}</h2>
          <p class="muted">نسخه ی فروشنده</p>
          <app-fields [fields]="of().kind.fields" [form]="of().proposal" />
        </section>
      }
    </app-record-list>
  `,
  styles: `
    .decisions {
      overflow-wrap: anywhere;
    }
    @media (min-width: 992px) {
      .decisions {
        margin-block-start: 0;
      }
    }
    del {
      font-weight: 400;
    }
    ins {
      text-decoration: none;
    }
    .proposal p {
      margin-block: 0 12px;
    }
  `,
})
export class PartReviewComponent<Row extends Part & Model, Model extends object> {
  readonly of = input.required<PartReview<Row, Model>>();

  /**
   * Compares the worded values and not the raw ones, so a description that went from null to an
   * empty text isn't listed as a change. The lines keep the order of the kind's fields.
   */
  protected readonly changes = computed(() => {
    const part = this.of().list.selected();
    // Both tests are needed: approving sets isEdited to false but leaves the edit on the row, and
    // the list of changes must be empty then.
    const edit = part?.isEdited && part.edit;
    if (!edit) return [];
    return this.of()
      .kind.fields.map((field) => ({
        label: field.label,
        from: written(field, part[field.name]),
        to: written(field, edit[field.name]),
      }))
      .filter(({ from, to }) => from !== to);
  });

  /**
   * Each call reads the input inside its arrow function, when it runs. A required input has no
   * value yet while the fields of the class are built, and reading it there would throw.
   */
  protected readonly offers: Offer<Reviewed<Row, Model>>[] = [
    {
      text: 'فعال سازی',
      look: 'good',
      // This and the next offer test opposite values of isActive, so exactly one of the two
      // applies to a part.
      when: ({ isActive }) => !isActive,
      call: ({ id }) => this.of().kind.admin.activate(id),
      after: (part) => ({ ...part, isActive: true }),
    },
    {
      text: 'غیر فعال کردن',
      look: 'danger',
      when: ({ isActive }) => isActive,
      call: ({ id }) => this.of().kind.admin.deactivate(id),
      after: (part) => ({ ...part, isActive: false }),
    },
    {
      text: 'تایید ویرایش',
      look: 'good',
      when: ({ isEdited }) => isEdited,
      call: ({ id }) => this.of().kind.admin.approveEdit(id),
      // The edit's values cover the published ones, and isEdited comes last so that a flag inside
      // the edit can't set it again.
      after: (part) => ({ ...part, ...part.edit, isEdited: false }),
    },
  ];
}
