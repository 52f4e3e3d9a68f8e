import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Objection, acts, reading } from '../../../shared/calls/acts.ts';
import { keepers } from './keepers.ts';

/**
 * An admin's own save takes the place of an edit that its author still waits with: the notice of that stands in the form and
 * in the question before the save, and an unchanged form isn't sent. Authors get none of it.
 */
export function replacement(
  role: 'Admin' | 'Teacher' | 'Seller',
  stored: () => { isEdited?: boolean } | null | undefined,
  question = role === 'Admin' ? keepers.Admin.changing.ask : 'آیا مطمئن هستید؟',
) {
  const needsChange = role === 'Admin';
  const notice = () =>
    needsChange && stored()?.isEdited ? 'ویرایشی در انتظار تایید است؛ ذخیره ی این فرم جای آن را می گیرد.' : '';
  const ask = () => [notice(), question].filter(Boolean).join('\n');
  return { notice, saving: { ask, needsChange } };
}

/**
 * The `objection` of an approval: only what is on the screen may be approved. The edit is read again, for its author may
 * have changed it since. Where the screen shows something else, the edit takes its place and has to be approved anew. Call
 * it where a component builds its fields.
 */
export function unseenEdits() {
  const ui = inject(UiHelper);
  const act = acts();
  return async <Edit>(
    read: Observable<Answer<Edit>>,
    isOnScreen: (edit: Edit) => boolean,
    show: (edit: Edit) => void,
  ): Promise<Objection> => {
    const latest = await act(read, reading);
    if (!latest?.data) return latest ? 'انجام نشد' : null;
    if (isOnScreen(latest.data)) return undefined;
    show(latest.data);
    ui.toast('ویرایش تازه را در صفحه بررسی کنید، سپس تایید کنید');
    return null;
  };
}
