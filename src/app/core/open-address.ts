import type { Router } from '@angular/router';

/** The address that is being opened or, when none is, stands open. Until the first one has come, the router knows of none. */
export function openAddress(router: Router): string {
  const opening = router.currentNavigation();
  if (opening) return router.serializeUrl(opening.finalUrl ?? opening.extractedUrl);
  return router.navigated ? router.url : location.pathname + location.search;
}
