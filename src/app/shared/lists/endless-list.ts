import { type Signal, computed, linkedSignal } from '@angular/core';
import { type Observable, switchMap, timer } from 'rxjs';
import { areAlike } from '../../rules/alike.ts';
import { asAsked } from '../../rules/as-asked.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import type { Paged, Paging } from '../../services/records/paging.ts';
import { type Loaded, loaded } from '../calls/loaded.ts';

/** A list that grows page by page; `<app-endless>` below it asks for more as the reader comes near. */
export interface EndlessList<Item> extends Omit<Loaded<readonly Item[]>, 'look' | 'latest' | 'update'> {
  readonly items: Signal<readonly Item[]>;
  /** How many pages have been answered. */
  readonly pages: Signal<number>;
  /** Nothing is left to ask for. */
  readonly isWhole: Signal<boolean>;
  /** Asks for the next page, or once more for one that failed; nothing while a page is on its way. */
  more(): void;
}

/**
 * Collects the pages of one list; call it where a component builds its fields.
 * - `first`: the request for page 1, or undefined while there is nothing to ask. Another request starts another list.
 * - `load`: the call. It gets the first request, then the first answer with its items emptied and its page raised.
 * - `items`: the answer's field that holds the items.
 */
export function endlessList<
  Request extends Paging,
  Page extends Paged & Record<Name, { id: number }[]>,
  Name extends string,
>({
  first,
  load,
  items,
}: {
  first: () => Request | undefined;
  load: (request: Request) => Observable<Answer<Page>>;
  items: Name;
}): EndlessList<Page[Name][number]> {
  const start = computed(first, { equal: areAlike });
  const wanted = linkedSignal(start);
  const answer = loaded(
    wanted,
    (request) => timer(request.pageId > 1 ? 1500 : 0).pipe(switchMap(() => load(request))),
    { refused: generalError, failed: generalError },
  );

  // Each page is read before the next one is asked for, so none can be missed here.
  const collected = linkedSignal<
    { start: Request | undefined; pageId: number; page: Page | null | undefined },
    { first?: Page; pages: number; items: Page[Name][number][] }
  >({
    source: () => ({ start: start(), pageId: wanted()?.pageId ?? 1, page: answer.value() }),
    computation: ({ start, pageId, page }, previous) => {
      const before = previous && previous.source.start === start ? previous.value : { pages: 0, items: [] };
      if (page === undefined) return before;
      const known = new Set(before.items.map(({ id }) => id));
      const added = (page?.[items] ?? []).filter(({ id }) => !known.has(id));
      return { first: before.first ?? page ?? undefined, pages: pageId, items: [...before.items, ...added] };
    },
  });
  /** The first answer's `endPage` may only end the pager's window. */
  const lastPage = computed(() => Math.max(collected().first?.endPage ?? 1, collected().first?.pageCount ?? 1));
  const isWhole = computed(() => answer.value() !== undefined && (wanted()?.pageId ?? 1) >= lastPage());

  return {
    items: computed(() => collected().items),
    value: computed(() => (collected().pages ? collected().items : undefined)),
    pages: computed(() => collected().pages),
    isLoading: answer.isLoading,
    hasFailed: answer.hasFailed,
    retry: () => answer.retry(),
    isWhole,
    more: () => {
      const { first: record } = collected();
      if (answer.hasFailed()) answer.retry();
      else if (record && !isWhole() && !answer.isLoading())
        wanted.update((last) => ({ ...asAsked(last!, record), [items]: [], pageId: last!.pageId + 1 }));
    },
  };
}
