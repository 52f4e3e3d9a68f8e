import { HttpErrorResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { lookAlike } from '../../../rules/alike.ts';
import { hasChanged, isGone, wasNotDone } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import type { Paged } from '../../../services/records/paging.ts';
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

/** How a screen knows whether its user has seen what they decide on. */
export interface Latest<Item> {
  /** What it shows of an item, and which one that is. */
  shows(item: Item): { id: unknown };
  /** Reads what there is now of it, and puts that on the screen. Null once it is gone; undefined where nothing tells. */
  read(item: Item): Observable<Answer<Item | null | undefined, unknown>>;
}

/** Whoever acts waits for them. */
const mostPages = 10;

/**
 * Looks for one of a list's records where it was found, if that is given, and then page after page where a search finds it:
 * newer ones push it on, and what is deleted lets it move up.
 */
export function seek<Item, Page extends Pick<Paged, 'pageCount'>>(
  find: (page: Page) => Item | undefined,
  search: (pageId: number) => Observable<Answer<Page, unknown>>,
  here?: Observable<Answer<Page, unknown>>,
): Observable<Answer<Item | null | undefined>> {
  const look = (pageId: number, call = search(pageId)): Observable<Answer<Item | null | undefined>> =>
    call.pipe(
      switchMap((answer) => {
        const page = dataOf(answer);
        const isEnd = pageId > 0 && pageId >= (page?.pageCount ?? 0);
        const data = (page && find(page)) ?? (isEnd ? null : undefined);
        return data === undefined && pageId < mostPages ? look(pageId + 1) : of({ status: 'Success', data } as const);
      }),
    );
  return here ? look(0, here) : look(1);
}

/**
 * Only what is on the screen may be decided on. Before an act is sent, what it is about is read again; where that tells
 * something else it shows, and has to be decided on anew. Where nothing tells what there is, the back end has the last word.
 * The answer is the act's `objection`. Call it where a component builds its fields.
 */
export function unseenChange() {
  const act = acts();
  const reads = inject(PageReads);
  const found = <Item>(data: Item) => ({ status: 'Success', data }) as const;
  return async <Item>(item: Item, { shows, read }: Latest<Item>, gone?: () => void): Promise<Objection> => {
    const shown = shows(item);
    const place = reads.watch();
    let isLost = false;
    const latest = read(item).pipe(
      map((answer) => found(dataOf(answer))),
      catchError((failure) => {
        isLost = failure instanceof HttpErrorResponse;
        return of(found(undefined));
      }),
    );
    const answer = await act(latest, reading);
    const now = answer?.data;
    const isNews = isLost || (now ? !lookAlike(shows(now), shown) : now === null);
    // Whoever has stepped back meanwhile sees what there is now without being told.
    if (!answer || (isNews && place.isLeft())) return null;
    if (!place.stopsAt(shown.id, isNews)) return undefined;
    // Without a connection, the act would only get lost too, and nobody would know whether it was done.
    if (isLost) return wasNotDone;
    if (now) return hasChanged;
    gone?.();
    return isGone;
  };
}
