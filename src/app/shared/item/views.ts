import { type Signal, computed, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { type Observable, map } from 'rxjs';
import { UserSession } from '../../core/session/user-session.ts';
import type { Answer } from '../../services/contract.ts';
import { loaded } from '../calls/loaded.ts';

/**
 * How often a course, product or article was looked at, unknown until that is answered; a buyer's visit is recorded and counts
 * too. Call it where a component builds its fields.
 */
export function countViews(
  itemId: Signal<number | undefined>,
  count: (id: number) => Observable<Answer<number>>,
  record: (id: number) => Observable<Answer<void>>,
  otherwise: () => number | undefined = () => 1,
): Signal<number | undefined> {
  const session = inject(UserSession);
  const others = loaded(itemId, count);
  // No reading: it must not be sent once more.
  const own = rxResource({
    params: () => (session.IsBuyer() ? itemId() : undefined),
    stream: ({ params: id }) => record(id).pipe(map(({ status }) => (status === 'Success' ? 1 : 0))),
  });
  const recorded = () => (own.hasValue() ? own.value() : 0);
  return computed(() => (others.isLoading() ? undefined : (others.value() ?? otherwise() ?? 1) + recorded()));
}
