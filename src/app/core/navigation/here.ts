import { inject } from '@angular/core';
import { Router } from '@angular/router';

/** The address that is being opened or, when none is, stands open. Until the first one has come, the router knows of none. */
export function openAddress(router: Router): string {
  const opening = router.currentNavigation();
  if (opening) return router.serializeUrl(opening.finalUrl ?? opening.extractedUrl);
  return router.navigated ? router.url : location.pathname + location.search;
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
