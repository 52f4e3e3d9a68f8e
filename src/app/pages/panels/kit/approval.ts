import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import type { Answer } from '../../../services/contract.ts';
import { areAlike } from '../../../rules/alike.ts';
import { type Objection, acts, reading } from '../../../shared/calls/acts.ts';
import { dataOf } from '../../../shared/calls/loaded.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { keepers } from './keepers.ts';

interface Editable {
  id: number;
  isEdited?: boolean;
}

/** A record that stands open, as `Loaded` holds it. */
interface Open<Stored> {
  value(): Stored | null | undefined;
  update(change: (stored: Stored) => Stored): void;
}

const waiting = 'ویرایشی در انتظار تایید است؛ ذخیره ی این فرم جای آن را می گیرد.';

/**
 * An admin's own save takes the place of an edit that its author still waits with: the notice of that stands in the form and
 * in the question before the save, and an unchanged form isn't sent. An edit may come while the form is open, so the record
 * is read again before it is sent. Authors get none of it. Call it where a component builds its fields.
 */
export function replacement<Stored extends Editable>(
  role: 'Admin' | 'Teacher' | 'Seller',
  open: Open<Stored> | undefined,
  readAgain: (stored: Stored) => Observable<Answer<Stored | undefined>>,
  question = role === 'Admin' ? keepers.Admin.changing.ask : 'آیا مطمئن هستید؟',
) {
  const unseen = unseenEdits();
  const needsChange = role === 'Admin';
  const notice = () => (needsChange && open?.value()?.isEdited ? waiting : '');
  const ask = () => [notice(), question].filter(Boolean).join('\n');
  function objection() {
    const stored = open?.value();
    if (!needsChange || !stored || stored.isEdited) return undefined;
    // Whoever has left meanwhile may have opened another record.
    const show = (latest: Stored) =>
      open!.value()?.id === stored.id && open!.update((former) => ({ ...former, ...latest }));
    return unseen(readAgain(stored), ({ isEdited }) => !isEdited, show, waiting);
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
    if (now.data) return 'اطلاعات تازه را در صفحه بررسی کنید، سپس دوباره اقدام کنید';
    gone?.();
    return 'این مورد دیگر در این لیست نیست';
  };
}
