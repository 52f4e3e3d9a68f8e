import type { Router } from '@angular/router';
import { openAddress } from './open-address.ts';

/**
 * Notes the page that the user is on. The function that it answers makes a move only as long as they are still there, and
 * not on their way to another page: whatever is answered late must not lead them away from where they went meanwhile.
 */
export function fromHere(router: Router): (move: () => unknown) => void {
  const path = () => openAddress(router).split(/[?#]/)[0];
  const here = path();
  return (move) => void (path() === here && move());
}
