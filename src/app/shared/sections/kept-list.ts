import { type WritableSignal, computed } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { type Observable, tap } from 'rxjs';
import type { Answer } from '../../services/contract.ts';

export type KeptList<Item> = ReturnType<typeof keptList<Item>>;

/** A list that is asked for once; its service keeps it, so that whoever shows it next asks for nothing. */
export function keptList<Item>(kept: WritableSignal<Item[] | null>, ask: () => Observable<Answer<Item[]>>) {
  const answer = rxResource({
    params: () => (kept() ? undefined : 'ask'),
    stream: () => ask().pipe(tap(({ status, data }) => status === 'Success' && kept.set(data ?? []))),
  });
  return {
    items: computed(() => kept() ?? []),
    isWaiting: answer.isLoading,
    hasFailed: computed(() => answer.status() === 'error'),
    askAgain: () => answer.reload(),
  };
}
