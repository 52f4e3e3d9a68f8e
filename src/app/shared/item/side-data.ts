import type { ResourceRef } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { type Observable, catchError, map, of } from 'rxjs';
import type { Answer } from '../../services/contract.ts';

/** The answer's data; a refusal or a failure passes in silence and gives the fallback. */
export const dataOr = <Data, Fallback>(
  call: Observable<Answer<Data>>,
  fallback: Fallback,
): Observable<Data | Fallback> =>
  call.pipe(
    map((answer) => (answer.status === 'Success' ? answer.data : fallback)),
    catchError(() => of(fallback)),
  );

/**
 * Something that a page shows beside its item: asked for as soon as `params` are known, and anew when they change; a
 * late answer to the former ones is dropped. Without a value while it is on its way.
 */
export const sideData = <Params, Data, Fallback>(
  params: () => Params | undefined,
  load: (params: Params) => Observable<Answer<Data>>,
  fallback: Fallback,
): ResourceRef<Data | Fallback | undefined> =>
  rxResource({ params, stream: ({ params }) => dataOr(load(params as Params), fallback) });
