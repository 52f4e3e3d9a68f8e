import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { distinctUntilChanged, filter, fromEvent, map, merge, skip, startWith } from 'rxjs';

/**
 * Runs whenever the member comes back to this page, from another page or another window: something may have been bought
 * or paid there, or outside the phone application. Call it where a component builds its fields.
 */
export function whenShownAgain(run: () => void): void {
  const document = inject(DOCUMENT);
  const returns = fromEvent(document, 'visibilitychange').pipe(filter(() => document.visibilityState === 'visible'));
  const isAway = whenPageReturns(run);
  merge(returns, staysAfterAll())
    .pipe(takeUntilDestroyed())
    .subscribe(() => isAway() || run());
}

/** The window was about to leave the site, such as for a payment, and its user has stopped that. Old browsers don't tell. */
export const staysAfterAll = () => fromEvent(window.navigation ?? window, 'navigateerror');

/**
 * The same for other pages only: who fills a form looks things up in other windows, and what is typed must stay. Answers
 * whether another page is open now.
 */
export function whenPageReturns(run: () => void): () => boolean {
  let isAway = false;
  followPages((isHere) => {
    isAway = !isHere;
    if (isHere) run();
  });
  return () => isAway;
}

/** Runs when another page, with its path, has opened from this one. */
export const whenPageIsLeft = (run: (path: string) => void): void => followPages((isHere, path) => isHere || run(path));

function followPages(run: (isHere: boolean, path: string) => void): void {
  const router = inject(Router);
  const path = () => router.url.split(/[?#]/)[0];
  const own = path();
  router.events
    .pipe(
      filter((event) => event instanceof NavigationEnd),
      map(() => path() === own),
      startWith(true),
      distinctUntilChanged(),
      skip(1),
      takeUntilDestroyed(),
    )
    .subscribe((isHere) => run(isHere, path()));
}
