import { Observable } from 'rxjs';

let isQuiet = false;

/** Whether what is being sent right now is nobody's wish. */
export const isQuietCall = (): boolean => isQuiet;

/** For a call that nobody has asked for: whatever becomes of it, the request filter tells nothing and leads nowhere. */
export const quietly = <Reply>(call: Observable<Reply>): Observable<Reply> =>
  new Observable((subscriber) => {
    isQuiet = true;
    try {
      return call.subscribe(subscriber);
    } finally {
      isQuiet = false;
    }
  });
