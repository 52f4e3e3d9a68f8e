import { type Observable, defer, tap } from 'rxjs';
import { windowStorage } from '../device/storage.ts';

const entry = 'under way';
let count = 0;

function end(): void {
  if (--count === 0) windowStorage.remove(entry);
}

/**
 * Around a call that changes something. Whoever loads the page anew before there is an answer learns from the next document
 * that it may be done.
 */
export const rememberedWhileSent = <Reply>(call: Observable<Reply>): Observable<Reply> =>
  defer(() => {
    count++;
    windowStorage.set(entry, 'yes');
    // A document that is being left has its calls fail, and has no time for this.
    return call.pipe(tap({ next: end, error: () => setTimeout(end, 100) }));
  });

/** Whether the document before this one was left while something was under way; it is told once. */
export function wasLeftUnderWay(): boolean {
  const isSo = !!windowStorage.get(entry);
  windowStorage.remove(entry);
  return isSo;
}
