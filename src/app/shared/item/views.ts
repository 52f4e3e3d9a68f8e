import { type Signal, computed, inject } from '@angular/core';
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
  const own = loaded(
    () => (session.IsBuyer() ? itemId() : undefined),
    (id) => record(id).pipe(map((answer) => ({ ...answer, data: 1 }))),
  );
  return computed(() => (others.isLoading() ? undefined : (others.value() ?? otherwise() ?? 1) + (own.value() ?? 0)));
}
