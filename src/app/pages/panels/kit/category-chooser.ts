/*
 * Offers the categories of a course or product as checkboxes under their root categories and keeps
 * the ticked ids in one signal. The categories for the kind pass through groups into the template.
 * A tick goes through toggle into value, which the form reads and writes, and the boxes follow
 * from it again.
 */
import { Component, computed, input, model } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { categoriesOf, isAmong, roots } from '../../../shared/categories/categories.ts';
import type { Kind } from '../../../shared/item/item-calls.ts';
import { WithCategoriesComponent } from '../../../shared/categories/with-categories.ts';

/** For the forms that the chooser stands in. */
export const categoryLabels = { categoryIds: 'گروه های دسته بندی' };

/** The categories of a course or product, for `[formField]`: their ids in the order in which they were ticked. */
@Component({
  selector: 'app-category-chooser',
  imports: [WithCategoriesComponent],
  host: { role: 'group', '[attr.aria-label]': 'title' },
  template: `
    <p class="title" aria-hidden="true">{{ title }}</p>
    <p class="muted hint">{{ hint() }}</p>
    <app-with-categories [kind]="kind()">
      @for (group of groups(); track group.id) {
        <fieldset>
          <legend>{{ group.text }}</legend>
          @for (category of group.categories; track category.id) {
            <label>
              <input type="checkbox" [checked]="isAmong(value(), category.id)" (change)="toggle(category.id)" />
              {{ category.title }}
            </label>
          }
        </fieldset>
      }
    </app-with-categories>
  `,
  styles: `
    :host {
      display: block;
      margin-block-start: 12px;
    }
    .title {
      margin: 0;
      padding-block-end: 6px;
      border-block-end: 1px solid var(--line);
      color: var(--accent);
      font-weight: 700;
    }
    .hint {
      margin-block: 6px 0;
      font-size: 0.85rem;
    }
    fieldset {
      display: flex;
      flex-wrap: wrap;
      gap: 8px;
      margin: 14px 0 0;
      padding: 0;
      border: 0;
    }
    legend {
      margin-block-end: 6px;
      font-size: 0.9rem;
      font-weight: 600;
    }
    label {
      display: flex;
      align-items: center;
      gap: 8px;
      min-height: 44px;
      padding-inline: 10px 12px;
      border: 1px solid var(--line);
      border-radius: 10px;
      font-size: 0.9rem;
      cursor: pointer;
    }
    label:has(:checked) {
      border-color: var(--accent);
    }
  `,
})
export class CategoryChooserComponent implements FormValueControl<number[]> {
  /**
   * Also names the group through aria-label; the visible title is aria-hidden so that it isn't
   * read out twice.
   */
  protected readonly title = categoryLabels.categoryIds;
  readonly kind = input.required<Kind>();
  readonly hint = input.required<string>();
  readonly value = model<number[]>([]);

  /**
   * A template reaches only its component's members, so the imported function needs this one.
   */
  protected readonly isAmong = isAmong;
  /**
   * Takes the input signal itself, not its value: a required input can't be read yet while fields
   * are built.
   */
  private readonly categories = categoriesOf(this.kind);
  /**
   * A root without categories is dropped, as is every root while categories() is undefined, so no
   * empty fieldset is drawn.
   */
  protected readonly groups = computed(() =>
    roots
      .map((root) => ({ ...root, categories: this.categories()?.filter(({ parentId }) => parentId === root.id) }))
      .filter(({ categories }) => categories?.length),
  );

  protected toggle(id: number): void {
    // Builds a new array, since a signal wouldn't notice a change within the old one. From [4, 9],
    // toggling 4 gives [9] and toggling 2 gives [4, 9, 2]. Number() lets an id held as text be
    // removed too.
    this.value.update((ids) => (isAmong(ids, id) ? ids.filter((other) => Number(other) !== id) : [...ids, id]));
  }
}
