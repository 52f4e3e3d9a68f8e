import { DestroyRef, Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { concatMap, filter, from, mergeMap, timer } from 'rxjs';
import { InnerSteps } from '../../core/navigation/inner-step.ts';
import { whenConnected } from '../../core/network/connection.ts';
import { areAlike } from '../../rules/alike.ts';

/** In seconds. Whatever gives up on the way, the back end may still be at work. */
const looks = [0, 5, 15, 30];

/**
 * What the pages show of the back end. Where an act ends otherwise than its screen can show, all of it is read again:
 * quietly, so that nobody notices but what has changed.
 */
@Injectable({ providedIn: 'root' })
export class PageReads {
  private readonly router = inject(Router);
  private readonly steps = inject(InnerSteps);
  private readonly pages = new Map<() => unknown, string>();
  /** What somebody has been stopped at, and not gone on from since. */
  private readonly stops = new Set<string>();

  /** `look` reads something of this page again without a word. Call it where a component builds its fields. */
  add(look: () => unknown): void {
    this.pages.set(look, this.steps.place().path);
    inject(DestroyRef).onDestroy(() => this.pages.delete(look));
  }

  /** For an act that is about to be sent. */
  watch() {
    const place = this.steps.place();
    /** Of the page where somebody acted, and of the one where they are by now. */
    const look = () => {
      const paths = [place.path, this.steps.place().path];
      for (const [look, path] of [...this.pages]) if (paths.includes(path)) look();
    };
    /** They have stepped back, or gone on: nobody is there to take up the answer. */
    const isLeft = () => !areAlike(this.steps.place(), place);
    /**
     * Whether an act has to wait for what was read before it. That is a help and never a gate: whoever acts again has looked,
     * and nobody is stopped twice at the same thing.
     */
    const stopsAt = (thing: unknown, isNews: boolean) => {
      const stop = JSON.stringify([place.path, thing]);
      const isFirst = isNews && !this.stops.has(stop);
      this.stops[isFirst ? 'add' : 'delete'](stop);
      return isFirst;
    };
    return {
      isLeft,
      stopsAt,
      leaving: this.router.events.pipe(filter(isLeft)),
      look,
      /** What became of an act without an answer? Looks at once, and a few times more. */
      lookAgain: () =>
        void from(looks)
          .pipe(
            mergeMap((seconds) => timer(1000 * seconds)),
            concatMap(whenConnected),
          )
          .subscribe(look),
    };
  }
}
