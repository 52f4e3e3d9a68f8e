import { type Signal, computed, inject } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router } from '@angular/router';
import type { Observable } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import { found } from './found.ts';

/** A list whose state is its address: the parameters say what is asked, and every change writes new ones. */
export interface QueryList<Request, Page> {
  /** The filter in force: as the answer repeats it, or as it was asked while there is no answer. */
  readonly filter: Signal<Request | Page>;
  /** The answer; null when nothing was found, undefined while there is none. */
  readonly page: Signal<Page | null | undefined>;
  readonly isLoading: Signal<boolean>;
  readonly hasFailed: Signal<boolean>;
  /** Opens a page of the list, with some of its filter changed. */
  open(page: number, change?: Partial<Request>): void;
  retry(): void;
}

/** Call it where a component builds its fields. The newest address wins over answers that come late. */
export function queryList<Request extends object, Page extends Request>({
  read,
  write,
  load,
}: {
  read: (query: Params) => Request;
  write: (filter: Request, page: number) => Params;
  load: (request: Request) => Observable<Answer<Page>>;
}): QueryList<Request, Page> {
  const route = inject(ActivatedRoute);
  const router = inject(Router);
  const query = toSignal(route.queryParams, { initialValue: {} as Params });
  // Coming back to a page delivers its old parameters anew; only another request may load the list again.
  const request = computed(() => read(query()), { equal: (a, b) => JSON.stringify(a) === JSON.stringify(b) });
  const answer = rxResource({ params: request, stream: ({ params }) => found(load(params)) });
  const page = computed(() => (answer.hasValue() ? answer.value() : undefined));
  const filter = computed(() => page() ?? request());

  return {
    filter,
    page,
    isLoading: answer.isLoading,
    hasFailed: computed(() => answer.status() === 'error'),
    open: (page, change) =>
      void router.navigate([], { relativeTo: route, queryParams: write({ ...filter(), ...change }, page) }),
    retry: () => answer.reload(),
  };
}
