import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { concatMap, from, timer, mergeMap } from 'rxjs';
import { whenConnected } from '../../core/network/connection.ts';

/** In seconds. Whatever gives up on the way, the back end may still be at work. */
const looks = [0, 5, 15, 30];

/**
 * What became of an act without an answer? Looks at once, and a few times more: `call.pipe(tap({ error: lookAgain }))`.
 * Call it where a component builds its fields, with something that reads quietly, such as `look` of what was `loaded`.
 */
export function lookingAgain(look: () => unknown): () => void {
  const destroyRef = inject(DestroyRef);
  return () =>
    void from(looks)
      .pipe(
        mergeMap((seconds) => timer(1000 * seconds)),
        concatMap(whenConnected),
        takeUntilDestroyed(destroyRef),
      )
      .subscribe(look);
}
