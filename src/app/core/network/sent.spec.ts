/*
 * Checks how `sent` turns the end of a call into an answer or into `mayBeDone`, with failures made
 * by hand instead of a back end.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { of, throwError } from 'rxjs';
import { sent } from './sent.ts';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['a broken connection', { status: 0 }, true],
  ['a proxy that gave up', { status: 502 }, true],
  ['a proxy that waited too long', { status: 504 }, true],
  ['a device without a connection', { status: 0, onLine: false }, false],
  ['a fault of the back end', { status: 500 }, false],
  ['a back end that rests', { status: 503 }, false],
  ['a failed captcha', {}, false],
] as [string, { status?: number; onLine?: boolean }, boolean][])(
  'after %s the act may be done: %j, %s',
  async (_, { status, onLine = true }, mayBeDone) => {
    // Must come before the call, as `sent` reads `onLine` first.
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(onLine);
    // A row without a status stands for a failure that is no HTTP response, so `mayBeDone` is
    // false.
    const failure = status === undefined ? new Error('Too late') : new HttpErrorResponse({ status });
    expect(await sent(throwError(() => failure))).toEqual({ mayBeDone });
  },
);

it('hands an answer on', async () => {
  expect(await sent(of('done'))).toEqual({ answer: 'done' });
});
