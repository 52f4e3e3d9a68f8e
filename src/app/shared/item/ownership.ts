import { computed, inject } from '@angular/core';
import { from, map } from 'rxjs';
import { SharedState } from '../../core/session/shared-state.ts';
import { UserSession } from '../../core/session/user-session.ts';
import type { Answer } from '../../services/contract.ts';
import { loaded } from '../calls/loaded.ts';
import { whenShownAgain } from '../page/shown-again.ts';
import type { Kind } from './item-calls.ts';

/**
 * Whether the member owns an item. As long as nobody knows, the value is undefined, and it is asked for when the page opens.
 * Until it is theirs, it is asked for again each time that the page is shown again: they may have bought it elsewhere.
 * Without an id nothing is asked. Call it where a component builds its fields.
 */
export function ownership(kind: Kind, id: () => number | undefined) {
  const shared = inject(SharedState);
  const session = inject(UserSession);
  const value = computed(() => {
    const itemId = id();
    return itemId === undefined ? undefined : shared.owns(kind, itemId);
  });
  const isMissing = () => id() !== undefined && value() === undefined;
  const { isLoading, hasFailed, retry } = loaded(
    () => isMissing() || undefined,
    () =>
      from(shared.refreshMissing()).pipe(
        map((): Answer<void> => (isMissing() ? { status: 'Error' } : { status: 'Success', data: undefined })),
      ),
  );
  whenShownAgain(() => {
    if (hasFailed()) retry();
    else if (value() === false && session.IsLoggedIn()) void shared.refresh();
  });
  return { value, isLoading, hasFailed, retry };
}
