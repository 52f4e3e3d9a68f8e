import { inject } from '@angular/core';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { Files } from '../../../shared/calls/files.ts';

/** Saves a file, and says so where the device can't. Call it where a component builds its fields. */
export function fileSaver() {
  const files = inject(Files);
  const ui = inject(UiHelper);
  return ({ name, type, content }: { name: string; type: string; content: string | Blob }): void => {
    files.save(name, new Blob([content], { type })).catch(() => ui.toast('مرورگر شما از این قابلیت پشتیبانی نمیکند'));
  };
}
