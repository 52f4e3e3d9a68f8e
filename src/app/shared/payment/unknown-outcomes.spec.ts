/*
 * Runs UnknownOutcomes against a back end that always fails, to see which statuses end a payment
 * and how long an open one blocks its kind. Clock and fetch are faked; localStorage is real and
 * links one simulated window to the next.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, throwError } from 'rxjs';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import { UnknownOutcomes } from './unknown-outcomes.ts';

const request = { id: 5, tid: 7, status: 'OK', authority: 'A' };

/** A window of the site, whose back end answers each verification with this HTTP status. */
function open(status: number) {
  // throwError calls this factory at each subscription, so the mock's calls count the
  // verifications sent.
  const ask = vi.fn(() => new HttpErrorResponse({ status }));
  // Resetting gives a new service with empty memory, while localStorage stays: a second open
  // within a test acts as a reload.
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      { provide: OrderService, useValue: { OnlinePayment: () => throwError(ask) } },
      { provide: CourseService, useValue: {} },
    ],
  });
  return { ask, outcomes: TestBed.inject(UnknownOutcomes) };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async () => ({ status: 200 }));
  // Otherwise a return kept by one test would still be known in the next.
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  [400, 'a refusal'],
  [404, 'a refusal'],
  [401, 'no answer'],
  [403, 'no answer'],
  [423, 'no answer'],
  [429, 'no answer'],
  [500, 'no answer'],
])('takes HTTP %i for %s', async (status, meaning) => {
  const { outcomes } = open(status);
  const answer = await firstValueFrom(outcomes.verify('cart', request));
  expect(answer).toEqual(meaning === 'a refusal' ? { status: 'Error' } : 'lost');
  // A refusal is an outcome and leaves the kind open for paying; 'lost' closes it.
  expect(outcomes.isClosed('cart')).toBe(answer === 'lost');
});

it('keeps nobody from paying for more than half an hour, and goes on asking', async () => {
  const { ask, outcomes } = open(500);
  outcomes.verify('cart', request);
  await vi.advanceTimersByTimeAsync(29 * 60_000);
  expect([outcomes.isClosed('cart'), outcomes.isClosed('wallet')]).toEqual([true, false]);
  // Now 31 minutes have passed, just over the limit; at 29 the cart was still closed, and the
  // wallet never was.
  await vi.advanceTimersByTimeAsync(2 * 60_000);
  expect(outcomes.isClosed('cart')).toBe(false);
  const asked = ask.mock.calls.length;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask.mock.calls.length).toBeGreaterThan(asked);

  // Nor does a reload begin anew, or whoever steps back to the return.
  const reloaded = open(500).outcomes;
  // The same request is 32 minutes old by now, and its first date counts, so it starts out waiting
  // without closing the cart again.
  reloaded.verify('cart', request);
  expect([reloaded.stageOf('cart'), reloaded.isClosed('cart')]).toEqual(['waiting', false]);
});
