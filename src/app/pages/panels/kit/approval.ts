import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import { type Objection, acts, reading } from '../../../shared/calls/acts.ts';
import { keepers } from './keepers.ts';

interface Editable {
  id: number;
  isEdited?: boolean;
}

const waiting = 'ویرایشی در انتظار تایید است؛ ذخیره ی این فرم جای آن را می گیرد.';

/**
 * An admin's own save takes the place of an edit that its author still waits with: the notice of that stands in the form and
 * in the question before the save, and an unchanged form isn't sent. One that has come since the question is told, and nothing
 * is sent. Authors get none of it. Call it where a component builds its fields.
 */
export function replacement(
  role: 'Admin' | 'Teacher' | 'Seller',
  open: () => Partial<Editable> | null | undefined,
  question = role === 'Admin' ? keepers.Admin.changing.ask : 'آیا مطمئن هستید؟',
) {
  const ui = inject(UiHelper);
  const needsChange = role === 'Admin';
  let asked = '';
  const notice = () => (needsChange && open()?.isEdited ? waiting : '');
  const ask = () => [(asked = notice()), question].filter(Boolean).join('\n');
  function objection(): Objection {
    if (asked || !notice()) return undefined;
    ui.toast(waiting);
    return null;
  }
  return { notice, saving: { ask, needsChange, objection } };
}

/**
 * The `objection` of an act that publishes something or takes its place: only what is on the screen may be decided on. It is
 * read again, for its author may have changed it since. Where the screen shows something else, the latest takes its place
 * and has to be decided on anew. Call it where a component builds its fields.
 */
export function unseenEdits() {
  const ui = inject(UiHelper);
  const act = acts();
  return async <Latest>(
    read: Observable<Answer<Latest>>,
    isOnScreen: (latest: NonNullable<Latest>) => boolean,
    show: (latest: NonNullable<Latest>) => unknown,
    told = 'ویرایش تازه را در صفحه بررسی کنید، سپس تایید کنید',
  ): Promise<Objection> => {
    const latest = await act(read, reading);
    if (!latest?.data) return latest ? 'انجام نشد' : null;
    if (isOnScreen(latest.data)) return undefined;
    show(latest.data);
    ui.toast(told);
    return null;
  };
}
