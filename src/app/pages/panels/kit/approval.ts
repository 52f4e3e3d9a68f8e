import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import { areAlike } from '../../../rules/alike.ts';
import { type Objection, acts, reading } from '../../../shared/calls/acts.ts';
import { dataOf } from '../../../shared/calls/loaded.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { keepers } from './keepers.ts';

const waiting = 'ویرایشی در انتظار تایید است؛ ذخیره ی این فرم جای آن را می گیرد.';

/**
 * An admin's own save takes the place of an edit that its author still waits with: the notice of that stands in the form and
 * in the question before the save, and an unchanged form isn't sent. One that has come since the question is told, and nothing
 * is sent. Authors get none of it. Call it where a component builds its fields.
 */
export function replacement(
  role: 'Admin' | 'Teacher' | 'Seller',
  open: () => { isEdited?: boolean } | null | undefined,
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

export const hasChanged = 'اطلاعات تازه را در صفحه بررسی کنید، سپس دوباره اقدام کنید';
export const isGone = 'این مورد دیگر در این لیست نیست';

/** Reads what there is now of something, and puts it on the screen. Nothing is found once it is gone from its list. */
export type Latest<Item> = (item: Item) => Observable<Answer<Item | undefined, unknown>>;

/**
 * Only what is on the screen may be decided on. Before an act is sent, what it is about is read again; where that has changed
 * it shows, and has to be decided on anew. The answer is the act's `objection`. Call it where a component builds its fields.
 */
export function unseenChange() {
  const act = acts();
  const reads = inject(PageReads);
  return async <Item>(shown: Item, latest: Latest<Item>, gone?: () => void): Promise<Objection> => {
    const found = (answer: Answer<Item | undefined, unknown>) => ({ status: 'Success', data: dataOf(answer) }) as const;
    const place = reads.watch();
    const now = await act(latest(shown).pipe(map(found)), reading);
    if (areAlike(now?.data, shown)) return undefined;
    // Whoever has stepped back meanwhile sees what there is now without being told.
    if (!now || place.isLeft()) return null;
    if (now.data) return hasChanged;
    gone?.();
    return isGone;
  };
}
