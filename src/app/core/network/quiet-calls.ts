import { Observable, type TapObserver, defer, lastValueFrom, tap } from 'rxjs';

type Manner = 'quiet' | 'asVisitor';

let manners: readonly Manner[] = [];

/** Whether what is being sent right now is nobody's wish. */
export const isQuietCall = (): boolean => manners.includes('quiet');
/** Whether what is being sent right now leaves the session out. */
export const isVisitorsCall = (): boolean => manners.includes('asVisitor');

const inManner =
  (manner: Manner) =>
  <Reply>(call: Observable<Reply>): Observable<Reply> =>
    new Observable((subscriber) => {
      const around = manners;
      manners = [...around, manner];
      try {
        return call.subscribe(subscriber);
      } finally {
        manners = around;
      }
    });

/** For a call that nobody has asked for: whatever becomes of it, the request filter tells nothing and leads nowhere. */
export const quietly = inManner('quiet');

/** Sends such a call, which itself takes up the answer; without one all stays as it is. */
export const lookUp = (call: Observable<unknown>): void => void lastValueFrom(quietly(call)).catch(() => undefined);

/** `tap` for what a call tells or moves beside its answer: where nobody has asked for it, it does neither. */
export const tapAloud =
  <Reply>(observer: Partial<TapObserver<Reply>>) =>
  (call: Observable<Reply>) =>
    defer(() => (isQuietCall() ? call : call.pipe(tap(observer))));

/** For a call that needs no session, where the one that this window knows has ended. */
export const asVisitor = inManner('asVisitor');
