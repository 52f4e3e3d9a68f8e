import { InjectionToken, type Provider, computed, effect, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import { lastValueFrom } from 'rxjs';
import { fromHere } from '../../../core/navigation/here.ts';
import { leadingInt } from '../../../rules/numbers.ts';
import { generalError } from '../../../rules/texts.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { panelRoot } from '../kit/panel-page.ts';
import { firstPage } from '../kit/unseen.ts';
import { readFilter, writeFilter } from './inbox-address.ts';
import { inboxCalls } from './inbox-calls.ts';
import type { Inbox } from './inbox-operations.ts';
import { type ItemWords, kindWords } from './inbox-words.ts';

/** The address of an item's new posts, wherever they stand. */
export const newPosts: Params = { ...firstPage, h: 'new' };

export const INBOX = new InjectionToken<ReturnType<typeof inbox>>('inbox');

/** Makes a screen one of the inboxes; each of its parts finds there what it is about. */
export const inboxOf = (operations: Inbox, itemWords: ItemWords): Provider => ({
  provide: INBOX,
  useFactory: () => inbox(operations, itemWords),
});

/** The item is the path's id, and each has a page of its own; segment, list and thread are the query. */
function inbox(operations: Inbox, itemWords: ItemWords) {
  const { kind, item, role } = operations;
  const route = inject(ActivatedRoute);
  const router = inject(Router);
  const words = { ...kindWords[kind], ...itemWords };

  const root = panelRoot();
  const address = `${root}/${role === 'Admin' && item === 'Product' ? item : ''}${kind}s`;
  const itemId = Math.max(0, leadingInt(route.snapshot.params['id']));
  const query = toSignal(route.queryParams, { initialValue: {} as Params });
  const isHidden = computed(() => query()['h'] === 'true');
  const calls = inboxCalls(operations, itemId);

  const isForNew = computed(() => query()['h'] === newPosts['h']);
  const lead = fromHere();
  effect(() => void (isForNew() && showNew()));

  /** New posts stand first in their segment, and no one tells which of the two that is. */
  async function showNew(): Promise<void> {
    const hasNew = async (isHidden: boolean) => {
      const answer = await lastValueFrom(calls.page(readFilter({}), isHidden)).catch(() => undefined);
      return answer?.data?.posts.some(({ isSeen }) => !isSeen);
    };
    const h = (!(await hasNew(false)) && (await hasNew(true))) || null;
    await lead(() => router.navigate([address, itemId], { queryParams: { ...firstPage, h }, replaceUrl: true }));
  }

  return {
    kind,
    item,
    role,
    words,
    calls,
    root,
    address,
    /** 0 while none is chosen. */
    itemId,
    publicAddress: item === 'Course' ? '/c' : '/p',
    isHidden,
    /** The segment that holds what is new is still looked for. */
    isForNew,
    /** How many posts the segment has; also known while one of its threads is open. */
    count: loaded(() => (itemId && !isForNew() ? isHidden() : undefined), calls.count, { failed: generalError }),
    /** 0 while the list shows. */
    threadId: computed(() => leadingInt(query()[words.threadKey])),
    /** Where a thread leads back to. */
    listAddress: computed(() => {
      const filter = readFilter(query());
      const queryParams = { ...writeFilter(filter, filter.pageId, isHidden()), title: filter.title };
      return router.createUrlTree([address, itemId], { queryParams });
    }),
  };
}
