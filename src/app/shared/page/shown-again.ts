import { DOCUMENT, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { filter, fromEvent, merge } from 'rxjs';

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
  const router = inject(Router);
  const path = () => router.url.split(/[?#]/)[0];
  const own = path();
  let isAway = false;
  router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
    if (!(event instanceof NavigationEnd)) return;
    if (isAway && path() === own) run();
    isAway = path() !== own;
  });
  return () => isAway;
}
