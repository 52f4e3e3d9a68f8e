import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { openAddress } from './open-address.ts';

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
