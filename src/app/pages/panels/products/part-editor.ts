import { signal } from '@angular/core';
import { type SchemaPath, form, readonly } from '@angular/forms/signals';
import { type Observable, map, of, switchMap, tap } from 'rxjs';
import { onlyNamed } from '../../../rules/alike.ts';
import type { Answer } from '../../../services/contract.ts';
import type { Product } from '../../../services/records/product.ts';
import type { Act } from '../../../shared/calls/acts.ts';
import { dataOf, taking } from '../../../shared/calls/loaded.ts';
import { type Start, localForm } from '../../../shared/fields/form-state.ts';
import { type Latest, replacement } from '../kit/approval.ts';
import { productsOf } from '../kit/item-sources.ts';
import { type Picking, picking } from '../kit/pick-page.ts';
import { type RecordList, type Records, type State, activity, recordList } from '../kit/record-list.ts';
import type { Part, PartKind, Read } from './part-kinds.ts';

/** The lists of designs and of further details. Call them where a component builds its fields. */

/** A published part with the seller's version of what can be edited, where that is known. */
export type Reviewed<Row, Model = object> = Row & { edit?: Model };

/** A product without parts opens with an empty list; a list that is refused must not pass for one. */
const rowsOf = <Row>(answer: Answer<Row[]>): Row[] => dataOf(answer) ?? [];
const found = <Row>(data: Row[]): Answer<Row[]> => ({ status: 'Success', data });

function partList<Row extends Part, Shown extends Row, Model extends object>(
  kind: PartKind<Row, Model>,
  role: 'seller' | 'admin',
  products: Picking<Product, Shown[]>,
  { saving, ...own }: Pick<Records<Shown, Model>, 'states' | 'toRow'> & { saving?: Act },
) {
  const { noun, none, fields, blank, check } = kind;
  const first = signal(kind.first);
  const list = recordList<Shown, Model>({
    ...own,
    none,
    fields,
    blank,
    check,
    rows: products.detail,
    heading: `${noun} ها`,
    text: ({ title }, number) => `${number}- ${title}`,
    details: kind.summary,
    adding: { heading: `درج ${noun}`, action: 'درج', start: first },
    changing: { heading: `ویرایش ${noun}`, action: 'ویرایش', ...saving },
    save(typed, row) {
      const productId = products.item()!.id;
      const state = { id: row?.id ?? 0, productId, isActive: row?.isActive ?? false, isEdited: !!row };
      return kind[role]
        .save(state, typed)
        .pipe(tap(({ status }) => status === 'Success' && !row && first.set(undefined)));
    },
    remove: { ask: 'آیا مطمئن به حذف هستید؟', call: ({ id }) => kind[role].remove(id) },
  });
  return list;
}

const waitingEdit: State = { text: '- ویرایش شده', tone: 'warn' };
const states = (part: Part): State[] => (part.isEdited ? [...activity(part), waitingEdit] : activity(part));

/**
 * A seller works on the own versions, whether or not they are approved; each goes by the id of its part. Whether a change
 * waits, only the back end knows, so the list is read again after it.
 */
export function partEditor<Row extends Part, Model extends object>(kind: PartKind<Row, Model>) {
  const read: Read<Row> = (productId) =>
    kind.seller
      .edits(productId)
      .pipe(map((edits) => found(rowsOf(edits).map((edit) => ({ ...edit, id: kind.idOf(edit) })))));
  const products = picking(productsOf('Seller'), ({ id }) => read(id));
  const list = partList(kind, 'seller', products, { states });
  return { products, list };
}

/** An admin works on what is published. A change counts at once, and takes the place of the seller's. */
export function partReview<Row extends Part & Model, Model extends object>(kind: PartKind<Row, Model>) {
  const names = Object.keys(kind.blank) as (keyof Model)[];
  const editable = (edit: Row): Model => Object.fromEntries(names.map((name) => [name, edit[name]])) as Model;
  const withEdits = (productId: number, parts: Row[]): Observable<Reviewed<Row, Model>[]> =>
    kind.admin.edits(productId).pipe(
      map(rowsOf),
      map((edits) =>
        parts.map((part) => {
          const edit = edits.find((edit) => kind.idOf(edit) === part.id);
          return { ...part, edit: edit && editable(edit) };
        }),
      ),
    );
  const read = (productId: number): Observable<Reviewed<Row, Model>[]> =>
    kind.admin.published(productId).pipe(
      map(rowsOf),
      switchMap((parts) => (parts.length ? withEdits(productId, parts) : of([]))),
    );
  const products = picking(kind.admin.products, ({ id }) => read(id).pipe(map(found)));
  const { notice, saving } = replacement('Admin', () => list.selected(), 'آیا مطمئن هستید؟');
  const list: RecordList<Reviewed<Row, Model>, Model> = partList(kind, 'admin', products, {
    saving,
    states,
    toRow: (typed, row) => ({ ...row, ...typed, isEdited: false, edit: typed }),
  });
  const { model } = localForm(kind, () => list.selected()?.edit as Start<Model>);
  // What is approved is the seller's version, whatever would be typed here.
  const proposal = form(model, (version) => readonly(version as SchemaPath<Model>));
  const latest: Latest<Reviewed<Row, Model>> = {
    shows: (part) => ({ id: part.id, ...onlyNamed([...names, 'isActive', 'isEdited'] as string[], part) }),
    read: ({ id }) => products.detail.latest().pipe(taking((parts) => parts.find((part) => part.id === id) ?? null)),
  };
  return { kind, products, list, notice, proposal, latest };
}

export type PartReview<Row extends Part & Model, Model extends object> = ReturnType<typeof partReview<Row, Model>>;
