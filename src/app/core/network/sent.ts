import { HttpErrorResponse } from '@angular/common/http';
import { type Observable, lastValueFrom } from 'rxjs';

/** The connection broke, or something on the way gave up, while the back end may have gone on. */
const lostAnswers = [0, 502, 504];

/** Sends a call. Where no answer comes, it tells whether the back end may have done what it was asked, or be about to. */
export async function sent<Reply>(call: Observable<Reply>): Promise<{ answer?: Reply; mayBeDone?: boolean }> {
  const hasLeft = navigator.onLine;
  try {
    return { answer: await lastValueFrom(call) };
  } catch (failure) {
    const isLost = failure instanceof HttpErrorResponse && lostAnswers.includes(failure.status);
    return { mayBeDone: hasLeft && isLost };
  }
}
