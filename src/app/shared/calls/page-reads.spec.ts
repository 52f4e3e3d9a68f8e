/*
 * Checks how `PageReads` reaches a read made by `loadedOnce`, which enters itself there under the
 * path of its page. `watch` is called on that same path, so its `look` and `lookAgain` find the
 * read without being handed it. One test lets looks fail and then succeed, the other puts a look
 * between a question and its answer.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, Subject, defer, of, throwError } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';
import { loadedOnce } from './loaded.ts';
import { PageReads } from './page-reads.ts';

const found = (cash: number): Observable<Answer<number>> => of({ status: 'Success', data: cash });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async () => new Response());
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('shows what a back end does half a minute after its answer got lost, and nothing of a reading that fails', async () => {
  const toast = vi.fn();
  const ui = { toast, showsSuccess: () => false };
  TestBed.configureTestingModule({ providers: [{ provide: UiHelper, useValue: ui }] });
  let answer = found(1000);
  const balance = TestBed.runInInjectionContext(() => loadedOnce(() => defer(() => answer), { failed: 'انجام نشد' }));
  await vi.advanceTimersByTimeAsync(100);

  answer = throwError(() => new Error());
  TestBed.inject(PageReads).watch().lookAgain();
  await vi.advanceTimersByTimeAsync(20_000);
  expect([balance.value(), balance.hasFailed(), toast.mock.calls]).toEqual([1000, false, []]);
  answer = found(3000);
  await vi.advanceTimersByTimeAsync(11_000);
  expect(balance.value()).toBe(3000);

  // Who asks for it is told.
  answer = throwError(() => new Error());
  // `retry` clears the mark of a quiet look, so `ask` no longer falls back on 3000 and the error
  // gets through.
  balance.retry();
  await vi.advanceTimersByTimeAsync(100);
  expect([balance.hasFailed(), toast.mock.calls]).toEqual([true, [['انجام نشد']]]);
});

it('asks anew when an act has ended while an answer was on its way, which may not know of it', async () => {
  const answers: Subject<Answer<number>>[] = [];
  // Each load gets a subject of its own, so the test can still answer the first question after the
  // second has been asked.
  const list = TestBed.runInInjectionContext(() => loadedOnce(() => (answers.push(new Subject()), answers.at(-1)!)));
  const arrive = async (place: number, data: number) => {
    answers[place].next({ status: 'Success', data });
    await vi.advanceTimersByTimeAsync(1);
  };
  await vi.advanceTimersByTimeAsync(1);
  // There is no value yet and the first load is still running, so `look` makes `switchMap` drop
  // subject 0 and ask again, which adds subject 1.
  TestBed.inject(PageReads).watch().look();
  await arrive(0, 1);
  expect(list.value()).toBeUndefined();
  await arrive(1, 2);
  expect(list.value()).toBe(2);
});
