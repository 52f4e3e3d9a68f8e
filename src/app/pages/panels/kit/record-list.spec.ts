/*
 * Checks what a record list keeps while its rows change under it. Each test starts with row 2
 * selected and a half typed name in its form, then changes the subject or the answer and waits
 * until the application is stable. A subject of undefined closes the list.
 */
import { ApplicationRef, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Observable, of, throwError } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { recordList } from './record-list.ts';

interface Row {
  id: number;
  name: string;
}
const found = (...data: Row[]) => of<Answer<Row[]>>({ status: 'Success', data });
const rows = [1, 2].map((id) => ({ id, name: `row ${id}` }));

describe('a list of records', () => {
  const subject = signal<string | undefined>('all');
  // Read anew at each load, so a test sets it before it retries or changes the subject.
  let answer: Observable<Answer<Row[]>>;
  let list: ReturnType<typeof recordList<Row, { name: string }>>;
  const settle = () => TestBed.inject(ApplicationRef).whenStable();

  beforeEach(async () => {
    subject.set('all');
    answer = found(...rows);
    // `recordList` builds forms and signals that may inject, as a component's fields would.
    list = TestBed.runInInjectionContext(() =>
      recordList({
        rows: loaded(subject, () => answer),
        heading: '',
        none: '',
        text: ({ name }) => name,
        fields: [{ name: 'name', label: 'name' }],
        blank: { name: '' },
        changing: { heading: '', action: '' },
        save: () => of({ status: 'Success', data: undefined }),
      }),
    );
    await settle();
    // Only after the first load is there a row to select; index 1 is the row with id 2.
    list.select(list.records.rows.value()![1]);
    list.changing.model.set({ name: 'half typed' });
  });

  // The cloned rows are equal but new objects, so the selection has to be found by id. In the last
  // two cases row 2 is missing from the answer, and the selected row is kept as it was.
  it.each<[string, () => void]>([
    ['cannot be read again', () => ((answer = throwError(() => new Error())), list.records.rows.retry())],
    ['is refused', () => ((answer = of({ status: 'Error', data: undefined })), list.records.rows.retry())],
    ['is read again', () => ((answer = found(...structuredClone(rows))), list.records.rows.retry())],
    ['shows another row alone', () => ((answer = found(rows[0])), subject.set('1'))],
    ['finds nothing', () => ((answer = of({ status: 'NotFound', data: undefined })), subject.set('3'))],
  ])('keeps what is typed, and whose it is, while it %s', async (_, happens) => {
    happens();
    await settle();
    expect(list.selected()?.id).toBe(2);
    expect(list.changing.model()).toEqual({ name: 'half typed' });
  });

  it('shows what it had when it cannot be read again', async () => {
    answer = throwError(() => new Error());
    list.records.rows.retry();
    await settle();
    expect([list.records.rows.value(), list.records.rows.hasFailed()]).toEqual([rows, true]);
  });

  it('selects nothing once it closes, also when another one opens; what was typed waits for its row', async () => {
    subject.set(undefined);
    await settle();
    subject.set('another');
    await settle();
    // The second answer holds row 2 again, yet the selection was dropped at the close and doesn't
    // come back by itself.
    expect([list.selected(), list.changing.model()]).toEqual([undefined, { name: '' }]);
    // Row 1 goes first, to show that the typed text belongs to row 2 and doesn't pass to whichever
    // row is selected next.
    for (const [row, name] of [
      [rows[0], 'row 1'],
      [rows[1], 'half typed'],
    ] as const) {
      list.select(row);
      expect(list.changing.model()).toEqual({ name });
    }
  });
});
