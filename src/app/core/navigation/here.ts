import { inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';

const browserAddress = () => location.pathname + location.search;

/** Where the browser stood when the router last set out for a page. */
let departure = browserAddress();

/** The root screen calls it before the first navigation. */
export function followDepartures(router: Router): void {
  router.events.subscribe((event) => {
    if (event instanceof NavigationStart) departure = browserAddress();
  });
}

/**
 * The address that is being opened or, when none is, stands open. A step through the history changes the browser's address
 * at once, and the router learns of it later: whoever has taken one since the router set out is no longer on that way.
 */
export function openAddress(router: Router): string {
  const opening = router.currentNavigation();
  const address = browserAddress();
  return opening && address === departure ? router.serializeUrl(opening.finalUrl ?? opening.extractedUrl) : address;
}

/**
 * Notes which page the user is on, or on the way to. The function that it answers makes a move only while that is still so:
 * what is answered late must not lead anybody away from where they have gone meanwhile. Call it where a component builds its
 * fields, or give it the router.
 */
export function fromHere(router = inject(Router)): <Result>(move: () => Result) => Result | undefined {
  const path = () => openAddress(router).split(/[?#]/)[0];
  const here = path();
  return (move) => (path() === here ? move() : undefined);
}
