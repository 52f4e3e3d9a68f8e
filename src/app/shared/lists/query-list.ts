import { type Signal, computed, inject, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import { fromHere } from '../../core/navigation/here.ts';
import type { Observable } from 'rxjs';
import { asAsked } from '../../rules/as-asked.ts';
import type { Answer } from '../../services/contract.ts';
import { type Loaded, type ReadWords, loaded } from '../calls/loaded.ts';

/** A list whose state is its address: the parameters say what is asked, and every change writes new ones. */
export interface QueryList<Request, Page> extends Loaded<Page> {
  /** The filter in force: as it was asked, but for what the answer says otherwise. */
  readonly filter: Signal<Request>;
  /** The answer; null when nothing was found, undefined while there is none. */
  readonly page: Signal<Page | null | undefined>;
  /** Opens a page of the list, with some of its filter changed. */
  open(page: number, change?: Partial<Request>): void;
  /** The same after a write, in place of the former page: the list is read again even where its address stays. */
  reopen(page: number, change?: Partial<Request>): void;
  /** Reads another list than the address names, until the next page is opened. */
  readInstead(request: Request): void;
}

export interface ListQuery<Request, Page> {
  read(query: Params): Request;
  write(filter: Request, page: number): Params;
  load(request: Request): Observable<Answer<Page, unknown>>;
  /** What else decides the answer, such as a segment; the list waits while this is undefined. */
  given?(): unknown;
  /** The list keeps its parameters to itself, and the address stays as it is. */
  isPrivate?: boolean;
  words?: ReadWords;
}

/** Call it where a component builds its fields. The newest address wins over answers that come late. */
export function queryList<Request extends object, Page extends Request>(
  list: ListQuery<Request, Page>,
): QueryList<Request, Page> {
  const route = inject(ActivatedRoute);
  const router = inject(Router);
  const lead = fromHere();
  const own = signal<Params>({});
  const query = list.isPrivate ? own : toSignal(route.queryParams, { initialValue: {} as Params });
  const request = linkedSignal(() => list.read(query()));
  const given = () => (list.given ? list.given() : null);
  const answer = loaded(
    () => (given() === undefined ? undefined : { request: request(), given: given() }),
    ({ request }) => list.load(request),
    list.words,
  );
  const filter = computed(() => asAsked(request(), answer.value()));

  async function open(page: number, change?: Partial<Request>, replaceUrl = false): Promise<void> {
    const queryParams = list.write({ ...filter(), ...change }, page);
    if (list.isPrivate) own.set(queryParams);
    else await lead(() => router.navigate([], { relativeTo: route, queryParams, replaceUrl }));
    // The address may have stayed as it was while another list was shown.
    request.set(list.read(query()));
  }

  const refresh = () => void (answer.isLoading() || answer.retry());

  return {
    ...answer,
    filter,
    page: answer.value,
    open: (page, change) => void open(page, change),
    reopen: (page, change) => void open(page, change, true).then(refresh),
    readInstead(wanted) {
      request.set(wanted);
      refresh();
    },
  };
}
