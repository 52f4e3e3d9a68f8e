/*
 * Builds and shows the screen on which categories of courses or products are added, edited or
 * deleted. `categoryPage` joins the store of one kind, the opened id and a record form into one
 * object, and the component renders that object by its mode. A picked tile goes through `pick`,
 * which either starts a removal or opens an id; from that id `edited` finds the category that the
 * form then changes. After a save the template reloads the store, so that the tiles follow.
 */
import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { acts, deletion } from '../../../shared/calls/acts.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { type Category, type RootKey, categoriesOf, roots } from '../../../shared/categories/categories.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import type { Kind } from '../../../shared/item/item-calls.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';
import { OpenedComponent } from '../kit/opened.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { AdminImageCategoryComponent, AdminProductImageCategoryComponent } from './category-pickers.ts';
import { categoryStore } from '../../../shared/categories/category-store.ts';

const headings = { add: 'درج گروه', edit: 'ویرایش گروه', delete: 'حذف گروه' };

const fields: Field<Category>[] = [
  {
    name: 'parentId',
    label: 'گروه',
    type: 'select',
    group: 'انتخاب شاخه گروه',
    options: () => roots.map(({ id, text }) => ({ value: id, text })),
  },
  { name: 'title', label: 'عنوان', required: true, max: 200 },
  { name: 'urlTitle', label: 'آدرس تصویر', type: 'url', required: true, max: 200, placeholder: 'https://...' },
];

/** Call it where a component builds its fields. */
export function categoryPage(kind: Kind, mode: keyof typeof headings) {
  const act = acts();
  const store = categoryStore(kind);
  const opened = innerStep<number>();
  const all = categoriesOf(() => kind);
  inject(PageReads).add(store.look);
  // Recomputed when the opened id or the loaded list changes, and undefined while the list is
  // missing or holds no such id. Being a linked signal it can also be written: after a save the
  // template sets the emitted category here, and that value stands until the reload brings a new
  // list.
  const edited = linkedSignal<Category | undefined>(() => all()?.find(({ id }) => id === opened.value()));
  const blank: Category = { id: 0, title: '', urlTitle: '', parentId: 1 };

  // A falsy result of `act` ends the method before the store is touched, so the category stays.
  // After a success `forget` comes before the awaited reload, so the local removal does not wait
  // for the new list.
  async function remove({ id, title }: Category): Promise<void> {
    if (!(await act(store.remove(id), { ...deletion, about: title }))) return;
    store.forget(id);
    await store.reload();
  }

  return {
    kind,
    mode,
    heading: headings[mode],
    edited,
    form: recordForm({ fields, blank, over: { value: edited, latest: store.latest }, save: store.save }, edited),
    reload: store.reload,
    // One handler serves both modes that show tiles. A removal is asynchronous and reports by
    // itself, so `void` drops its promise; otherwise only the id is kept, and `edited` looks the
    // category up.
    pick: (category: Category) => (mode === 'delete' ? void remove(category) : opened.open(category.id)),
    close: opened.close,
  };
}

/** The form of a new category; or the tiles, of which one is edited or deleted. */
@Component({
  selector: 'app-category-page',
  imports: [
    AdminImageCategoryComponent,
    AdminProductImageCategoryComponent,
    OpenedComponent,
    PanelPageComponent,
    RecordFormComponent,
    SegmentsComponent,
  ],
  host: { style: 'display: contents' },
  template: `
    @let page = of();
    <app-panel-page [heading]="page.heading" [narrow]="page.mode === 'add' || !!page.edited()">
      @if (page.mode === 'add') {
        <app-record-form
          #form
          class="card"
          action="ایجاد گروه"
          [of]="page.form"
          (saved)="form.startAnew(); page.reload()"
        />
      } @else {
        <div [hidden]="page.edited()">
          <app-segments [segments]="roots" [(value)]="root" />
          @if (page.kind === 'course') {
            <app-admin-image-category [selectedCategory]="root()" (SelectEvent)="page.pick($event)" />
          } @else {
            <app-admin-product-image-category [selectedCategory]="root()" (SelectEvent)="page.pick($event)" />
          }
        </div>
        @if (page.edited(); as category) {
          <app-opened backText="بازگشت" [heading]="category.title" (back)="page.close()" />
          <app-record-form
            class="card"
            action="ویرایش گروه"
            [of]="page.form"
            (saved)="page.edited.set($event); page.reload()"
          />
        }
      }
    </app-panel-page>
  `,
  styles: 'app-record-form { --field-width: 100%; }',
})
export class CategoryPageComponent {
  /**
   * Typed by what the factory returns, so a property added there can be used in the template
   * without a separate interface.
   */
  readonly of = input.required<ReturnType<typeof categoryPage>>();

  protected readonly roots = roots;
  /**
   * Outlives the editing of a category: the tiles are then only hidden, not destroyed, so the way
   * back leads to the same root.
   */
  protected readonly root = signal<RootKey>('tuning');
}
