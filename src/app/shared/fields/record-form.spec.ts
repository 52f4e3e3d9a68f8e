/*
 * Runs one edit, a price of 100 made 90, through `recordForm` and lets the record that is read
 * before the save differ from row to row. The read either puts its record into `open`, under the
 * form, or marks the page as left. `save` writes down what was really sent, and each row compares
 * that with what it expects.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Observable, defer, of, tap, throwError } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';
import { PageReads } from '../calls/page-reads.ts';
import { recordForm } from './record-form.ts';

const stored = { id: 1, name: 'stored', price: 100, offPrice: 80, isFree: false };
type Ware = typeof stored;
type Model = Omit<Ware, 'id'>;

describe('a price that is corrected from 100 to 90', () => {
  const open = signal<Ware | undefined>(stored);
  const changed = (change: Partial<Ware>): Ware => ({ ...stored, ...change });
  const read = (ware: Ware): Observable<Answer<Ware>> => of({ status: 'Success', data: ware });
  /** It takes its place under the form, where that still stands open. */
  const found = (ware: Ware) => read(ware).pipe(tap(() => open.set(ware)));
  // `open` stays as it was here, so the form decides by comparing the record read with the one
  // seen: an equal one is sent, one named 'new' is not.
  const afterLeaving = (ware: Ware) => read(ware).pipe(tap(() => (isLeft = true)));
  let isLeft: boolean;

  // Without `sent`, nothing may go out at the first submit; `sentAgain` asks for a second one.
  it.each<[what: string, latest: Observable<Answer<Ware>>, sent?: Partial<Model>, sentAgain?: Partial<Model>]>([
    ['is sent with what has been changed elsewhere', found(changed({ name: 'new' })), { name: 'new', price: 90 }],
    ['stays here where that breaks a rule', found(changed({ offPrice: 95 })), undefined],
    [
      'stays here where the record cannot be read, but only once',
      throwError(() => new Error()),
      undefined,
      { name: 'stored', price: 90 },
    ],
    ['is sent over what was opened where nothing is found', of({ status: 'NotFound' }), { name: 'stored', price: 90 }],
    ['stays here where its box has gone meanwhile', found(changed({ offPrice: 0, isFree: true })), undefined],
    ['is sent although its user has gone back', afterLeaving(changed({})), { name: 'stored', price: 90 }],
    ['stays here where they have not seen what there is now', afterLeaving(changed({ name: 'new' })), undefined],
  ])('%s', async (_, latest, expected, expectedAgain) => {
    // The rows share these, and the first leaves the name 'new' in `open`.
    sessionStorage.clear();
    open.set(stored);
    isLeft = false;
    const place = TestBed.inject(PageReads).watch();
    vi.spyOn(TestBed.inject(PageReads), 'watch').mockReturnValue({ ...place, isLeft: () => isLeft, look: () => {} });
    const sent: Model[] = [];
    const ui = TestBed.inject(UiHelper);
    for (const name of ['loading', 'dismissLoading'] as const) vi.spyOn(ui, name).mockReturnValue();
    const form = TestBed.runInInjectionContext(() =>
      recordForm<Model>(
        {
          fields: [
            { name: 'name', label: 'name' },
            { name: 'price', label: 'price', type: 'amount', isShown: ({ isFree }) => !isFree },
          ],
          blank: { name: '', price: 0, offPrice: 0, isFree: false },
          ask: null,
          // 80 passes against 90 before the read; an `offPrice` of 95 from elsewhere fails only
          // after it.
          check: ({ price, offPrice }) => (offPrice > price ? 'The discount exceeds the price' : undefined),
          over: { value: open, latest: () => latest },
          // The form may call `save` both before and after the read. Deferred, only the call that
          // is subscribed to counts.
          save: (model) => defer(() => of<Answer<void>>({ status: 'Success', data: void sent.push(model) })),
        },
        open,
      ),
    );
    form.model.update((model) => ({ ...model, price: 90 }));
    const result = await form.submit();
    // `toEqual` takes an undefined member for a missing one, so this demands a model without `id`.
    expect(sent).toEqual(expected ? [{ ...stored, id: undefined, ...expected }] : []);
    expect(result?.price).toBe(expected?.price);
    if (!expectedAgain) return;
    await form.submit();
    expect(sent).toEqual([{ ...stored, id: undefined, ...expectedAgain }]);
  });
});
