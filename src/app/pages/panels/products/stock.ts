import { type Observable, catchError, switchMap, throwError } from 'rxjs';

interface Stocked {
  count?: number | null;
}

/**
 * Buyers go on buying while somebody corrects a description. So a stock that nobody has touched is read again just before
 * sending; without an answer nothing is sent.
 */
export function withStock<Model extends object, Sent>(
  typed: Model & Stocked,
  stored: Stocked | null | undefined,
  readAgain: () => Observable<Stocked | null | undefined>,
  send: (model: Model) => Observable<Sent>,
): Observable<Sent> {
  if (stored?.count === undefined || Number(stored.count) !== typed.count) return send(typed);
  return readAgain().pipe(
    // As a lost answer, it would say that the change may have been stored.
    catchError(() => throwError(() => new Error('The stock could not be read'))),
    switchMap((now) => send({ ...typed, count: now?.count ?? typed.count })),
  );
}
