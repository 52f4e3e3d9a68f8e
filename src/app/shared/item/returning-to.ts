import { type Observable, defer, tap } from 'rxjs';
import { storage } from '../../core/storage.ts';

/** A call that only members may make: it sends visitors to sign in, after which they are back on the given address. */
export const returningTo = <Reply>(address: string, call: Observable<Reply>): Observable<Reply> =>
  defer(() => {
    storage.set('returnUrl', address);
    return call;
  }).pipe(tap(() => storage.remove('returnUrl')));
