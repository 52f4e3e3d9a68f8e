/*
 * Follows one balance through a lost answer on fake time: `lookingAgain` calls `look` after 0, 5,
 * 15 and 30 seconds, and `answer` is swapped between those moments. Looks that fail leave the
 * value alone, while a failed `retry` shows.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, defer, of, throwError } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';
import { loadedOnce } from './loaded.ts';
import { lookingAgain } from './looking-again.ts';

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
  // With `showsSuccess` true, `loaded` would leave out its toasts, and the last expectation would
  // find none.
  const ui = { toast, showsSuccess: () => false };
  TestBed.configureTestingModule({ providers: [{ provide: UiHelper, useValue: ui }] });
  let answer = found(1000);
  const [balance, lookAgain] = TestBed.runInInjectionContext(() => {
    // `defer` reads `answer` at each load, so swapping the variable changes what the next one
    // gets.
    const balance = loadedOnce(() => defer(() => answer), { failed: 'انجام نشد' });
    return [balance, lookingAgain(balance.look)];
  });
  await vi.advanceTimersByTimeAsync(100);

  answer = throwError(() => new Error());
  lookAgain();
  await vi.advanceTimersByTimeAsync(20_000);
  expect([balance.value(), balance.hasFailed(), toast.mock.calls]).toEqual([1000, false, []]);
  // The looks at 0, 5 and 15 seconds have failed by now; 20 + 11 = 31, so the one at 30 finds
  // this.
  answer = found(3000);
  await vi.advanceTimersByTimeAsync(11_000);
  expect(balance.value()).toBe(3000);

  // Who asks for it is told.
  answer = throwError(() => new Error());
  balance.retry();
  await vi.advanceTimersByTimeAsync(100);
  expect([balance.hasFailed(), toast.mock.calls]).toEqual([true, [['انجام نشد']]]);
});
