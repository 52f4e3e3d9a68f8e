import { type Signal, computed, inject } from '@angular/core';
import { Router, isActive } from '@angular/router';

/** Whether the page that is being built is the one on show, and not about to be left: pages stay alive below others. */
export function pageIsOnTop(): Signal<boolean> {
  const router = inject(Router);
  const isHere = isActive(router.url, router, { paths: 'exact', queryParams: 'ignored' });
  return computed(() => isHere() && !router.currentNavigation());
}
