import { type WritableSignal, computed } from '@angular/core';
import { type Observable, tap } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import { type Loaded, loaded } from '../calls/loaded.ts';

/** A list that is asked for once; its service keeps it, so that whoever shows it next asks for nothing. */
export function keptList<Item>(
  kept: WritableSignal<Item[] | null>,
  ask: () => Observable<Answer<Item[]>>,
): Loaded<Item[]> {
  const answer = loaded(
    () => (kept() ? undefined : 'ask'),
    () => ask().pipe(tap(({ status, data }) => status === 'Success' && kept.set(data ?? []))),
  );
  return { ...answer, value: computed(() => kept() ?? answer.value()) };
}
