import type { Router } from '@angular/router';

/**
 * Notes the page that the user is on. The function that it answers makes a move only as long as they are still there, and
 * not on their way to another page: whatever is answered late must not lead them away from where they went meanwhile.
 */
export function fromHere(router: Router): (move: () => unknown) => void {
  const path = () => {
    const coming = router.currentNavigation()?.extractedUrl;
    return (coming ? router.serializeUrl(coming) : router.url).split(/[?#]/)[0];
  };
  const here = path();
  return (move) => void (path() === here && move());
}
