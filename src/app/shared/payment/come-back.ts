import { DOCUMENT, DestroyRef, inject } from '@angular/core';

/**
 * Runs whenever the member comes back to this window: a payment may have ended in another one, or outside the phone
 * application. Call it where a component builds its fields.
 */
export function onComeBack(run: () => void): void {
  const document = inject(DOCUMENT);
  const look = () => {
    if (document.visibilityState === 'visible') run();
  };
  document.addEventListener('visibilitychange', look);
  inject(DestroyRef).onDestroy(() => document.removeEventListener('visibilitychange', look));
}
