import { type Signal, type WritableSignal, computed, inject, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import { fromHere } from '../../core/navigation/here.ts';
import type { Observable } from 'rxjs';
import { areAlike } from '../../rules/alike.ts';
import { asAsked } from '../../rules/as-asked.ts';
import type { Answer } from '../../services/contract.ts';
import { type Loaded, type ReadWords, loaded } from '../calls/loaded.ts';
import type { Segment } from '../page/segments.ts';

/**
 * A list whose state is its address: the parameters say what is asked, and every change writes new ones. Box, page and rows
 * belong together: the box holds the text that the rows are filtered by, and another question begins on its first page.
 */
export interface QueryList<Request, Page> extends Loaded<Page> {
  /** What was asked. It changes with every page and every search, and only then. */
  readonly asked: Signal<Request>;
  /** The filter in force: as it was asked, but for what the answer says otherwise. */
  readonly filter: Signal<Request>;
  /** The answer; null when nothing was found, undefined while there is none. */
  readonly page: Signal<Page | null | undefined>;
  readonly segment: Signal<string>;
  /** What stands in the search box. A text that was only typed counts from the next search on, and goes with the page. */
  readonly text: WritableSignal<string>;
  /** Opens a page of the list, with some of its filter changed. A page that can't be read leaves the former one. */
  open(page: number, change?: Partial<Request>): void;
  /** The same after a write, in place of the former page: the list is read again even where its address stays. */
  reopen(page: number, change?: Partial<Request>): void;
  /** Searches for what stands in the box; an empty one ends the search. */
  search(): void;
  /** The same where the box holds another text than is searched for. */
  settle(): void;
  /** Shows another segment from its first page on. The search stays, and the address changes in its place. */
  show(segment: string): void;
  /** Reads another list than the address names, until the next page is opened. */
  readInstead(request: Request): void;
}

export interface ListQuery<Request, Page> {
  read(query: Params): Request;
  write(filter: Request, page: number): Params;
  load(request: Request, segment: string): Observable<Answer<Page, unknown>>;
  segments?: readonly Segment<string>[];
  /** The segment that shows while the address names none, where it isn't the first. */
  start?: string;
  /** What a search is for beside its text, such as where to look for that. */
  searchBy?(): Partial<Request>;
  /** What else decides the answer; the list waits while this is undefined. */
  given?(): unknown;
  /** The list keeps its parameters to itself, and the address stays as it is. */
  isPrivate?: boolean;
  words?: ReadWords;
}

/** Call it where a component builds its fields. The newest address wins over answers that come late. */
export function queryList<Request extends { pageId: number; title?: string | null }, Page extends Request>(
  list: ListQuery<Request, Page>,
): QueryList<Request, Page> {
  const route = inject(ActivatedRoute);
  const router = inject(Router);
  const lead = fromHere();
  const own = signal<Params>({});
  const query = list.isPrivate ? own : toSignal(route.queryParams, { initialValue: {} as Params });
  // Coming back to a page delivers its old query anew, which must not cost what was typed there.
  const request = linkedSignal(() => list.read(query()), { equal: areAlike });
  const start = list.start ?? list.segments?.[0].key ?? '';
  const segment = computed(() => list.segments?.find(({ key }) => key === query()['segment'])?.key ?? start);
  const given = () => (list.given ? list.given() : null);
  const text = linkedSignal({
    source: () => ({ request: request(), segment: segment(), given: given() }),
    computation: ({ request }) => request.title ?? '',
  });
  const answer = loaded(
    () => (given() === undefined ? undefined : { request: request(), segment: segment(), given: given() }),
    ({ request, segment }) => list.load(request, segment),
    list.words,
  );

  /** The page that was left for `next`, and comes back if that can't be read. */
  const left = signal<{ next: Request; request: Request; page: Page | null | undefined } | undefined>(undefined);
  const shown = computed(() => {
    const former = answer.hasFailed() ? left() : undefined;
    return former?.next === request() ? former : { request: request(), page: answer.value() };
  });
  const page = computed(() => shown().page);
  const filter = computed(() => asAsked(shown().request, page()));

  async function go(address: Params, replaceUrl: boolean, wanted = segment()): Promise<void> {
    const queryParams = list.segments ? { ...address, segment: wanted === start ? null : wanted } : address;
    if (list.isPrivate) own.set(queryParams);
    else await lead(() => router.navigate([], { relativeTo: route, queryParams, replaceUrl }));
  }

  async function open(page: number, change?: Partial<Request>, replaceUrl = false): Promise<void> {
    const address = list.write({ ...filter(), ...change }, page);
    const former = change || replaceUrl ? undefined : shown();
    await go(address, replaceUrl);
    // The address may have stayed as it was while another list was shown, or a page of it that couldn't be read.
    request.set(list.read(query()));
    left.set(former && { ...former, next: request() });
    if (answer.hasFailed()) answer.retry();
  }

  const show = (wanted: string) => go(filter().pageId > 1 ? list.write(filter(), 1) : query(), true, wanted);

  const refresh = () => void (answer.isLoading() || answer.retry());
  const search = () => void open(1, { title: text(), ...list.searchBy?.() } as Partial<Request>);

  return {
    ...answer,
    value: page,
    update(change) {
      if (!answer.hasFailed()) answer.update(change);
      else left.update((former) => former && { ...former, page: former.page && change(former.page) });
    },
    asked: request,
    filter,
    page,
    segment,
    text,
    open: (page, change) => void open(page, change),
    reopen: (page, change) => void open(page, change, true).then(refresh),
    search,
    settle: () => text() === (filter().title ?? '') || search(),
    show: (wanted) => void show(wanted),
    readInstead(wanted) {
      request.set(wanted);
      refresh();
    },
  };
}
