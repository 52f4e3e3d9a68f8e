import { type Signal, type WritableSignal, computed, inject, linkedSignal, signal, untracked } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { NEVER, type Observable, Subject, catchError, identity, map, of, startWith, switchMap, take, tap } from 'rxjs';
import { quietly } from '../../core/network/quiet-calls.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { areAlike } from '../../rules/alike.ts';
import type { Answer } from '../../services/contract.ts';
import { PageReads } from './page-reads.ts';

/** Something that a screen reads from the back end. Where it has no value, `<app-outcome>` shows why. */
export interface Loaded<Value> {
  /** Null when nothing was found; undefined while there is no answer. */
  readonly value: Signal<Value | null | undefined>;
  readonly isLoading: Signal<boolean>;
  readonly hasFailed: Signal<boolean>;
  /** Asks again; what is there stays until the answer comes. */
  retry(): void;
  /** Asks again without anybody's wish: nothing is told, and what is there stays also when no answer comes. */
  look(): void;
  /** Asks what there is now, for whoever is about to change it or to decide on it. What has come takes its place here. */
  latest(): Observable<Answer<Value, unknown>>;
  /** Changes the value in place, after a write whose result is known. */
  update(change: (value: Value) => Value): void;
}

/** Toasts for a read that brings nothing, where a screen has any. */
export interface ReadWords {
  notFound?: string;
  refused?: string;
  failed?: string;
}

/** The two usual sets: "not done" for whatever goes wrong, or "nothing found" for a refusal. */
export const notDone: ReadWords = { notFound: 'انجام نشد', refused: 'انجام نشد', failed: 'انجام نشد' };
export const noneFound: ReadWords = { ...notDone, notFound: 'موردی یافت نشد', refused: 'موردی یافت نشد' };

/**
 * Reads as soon as `params`, plain data, are known, and anew when they change; then the former value goes, and an answer
 * that is still on its way is dropped. Call it where a component builds its fields, like all that uses `inject`.
 */
export function loaded<Params, Value>(
  params: () => Params | undefined,
  load: (params: Params) => Observable<Answer<Value, unknown>>,
  words: ReadWords = {},
): Loaded<Value> {
  const ui = inject(UiHelper);
  const tell = (text?: string) => text && ui.toast(text);
  const told = tap<Answer<Value, unknown>>({
    next: ({ status }) => status === 'Success' || tell(status === 'NotFound' ? words.notFound : words.refused),
    error: () => tell(words.failed),
  });
  /** The question that is on its way is nobody's wish. */
  const isLook = signal(false);
  /** An act has ended meanwhile: an answer that is on its way may not know of it. */
  const isOutdated = new Subject<void>();

  function ask(params: Params): Observable<Value | null> {
    const call = load(params);
    const known = isLook() ? value() : undefined;
    // "Was not done" right after a write would be taken for the write's outcome; the screen shows the failure anyway.
    if (known === undefined) return call.pipe(ui.showsSuccess() ? identity : told, map(dataOf));
    return quietly(call).pipe(
      map(dataOf),
      // What is the same is nobody's news.
      map((found) => (areAlike(found, known) ? known : found)),
      catchError(() => of(known)),
    );
  }

  // Coming back to a page delivers its old parameters anew; only other ones may ask again.
  const wanted = computed(params, { equal: areAlike });
  const answer = rxResource({
    params: wanted,
    stream: ({ params }) =>
      isOutdated.pipe(
        startWith(undefined),
        switchMap(() => ask(params as Params)),
        take(1),
      ),
  });
  const value: Signal<Value | null | undefined> = computed(() => (answer.hasValue() ? answer.value() : undefined));
  const look = () => {
    if (untracked(value) !== undefined && answer.reload()) isLook.set(true);
    else isOutdated.next();
  };
  inject(PageReads).add(look);

  return {
    value,
    isLoading: computed(() => answer.status() === 'loading' || (answer.status() === 'reloading' && !isLook())),
    hasFailed: computed(() => answer.status() === 'error'),
    retry() {
      const wasLook = isLook();
      isLook.set(false);
      if (!answer.reload() && wasLook) isOutdated.next();
    },
    look,
    latest: () => latestOf(wanted, load, value, (found) => answer.set(found)),
    update: (change) => {
      const now = value();
      if (now != null) answer.set(change(now));
    },
  };
}

/** Reads what is `wanted` anew, and shows it unless it is what shows already, or something else is wanted by then. */
export function latestOf<Wanted, Value>(
  wanted: () => Wanted | undefined,
  load: (wanted: Wanted) => Observable<Answer<Value, unknown>>,
  shown: () => Value | null | undefined,
  show: (value: Value) => void,
): Observable<Answer<Value, unknown>> {
  const asked = untracked(wanted)!;
  return load(asked).pipe(
    tap((answer) => {
      const isOpen = asked === untracked(wanted);
      if (isOpen && answer.status === 'Success' && !areAlike(answer.data, untracked(shown))) show(answer.data);
    }),
  );
}

/** What an answer found, null for nothing; any other refusal is a failure that can be asked for again. */
export function dataOf<Value>(answer: Answer<Value, unknown>): Value | null {
  if (answer.status === 'Success') return answer.data;
  if (answer.status === 'NotFound') return null;
  throw new Error(answer.status);
}

/** Of what a call finds, the part that is wanted. */
export const taking = <Data, Part, Refused>(part: (data: Data) => Part) =>
  map((answer: Answer<Data, Refused>): Answer<Part, Refused> =>
    answer.status === 'Success' ? { ...answer, data: part(answer.data) } : answer,
  );

/** A read without parameters, asked for at once. */
export const loadedOnce = <Value>(load: () => Observable<Answer<Value, unknown>>, words?: ReadWords): Loaded<Value> =>
  loaded(() => true, load, words);

/** The same for what is worked on: it stays until another answer comes, also when asking again fails. */
export function lasting<Value>(read: Loaded<Value>): Loaded<Value> {
  const value = linkedSignal<{ value: Value | null | undefined; isAsked: boolean }, Value | null | undefined>({
    source: () => ({ value: read.value(), isAsked: read.isLoading() || read.hasFailed() }),
    computation: ({ value, isAsked }, former) => (value === undefined && isAsked ? former?.value : value),
  });
  // What could not be read again is not mended by hand.
  return { ...read, value, update: (change) => (read.hasFailed() ? read.retry() : read.update(change)) };
}

/** Wraps a value that a screen already holds, for components that take a `Loaded`; `ways` are those to read it anew. */
export const asLoaded = <Value>(
  value: WritableSignal<Value | null | undefined>,
  ways: Partial<Loaded<Value>> = {},
): Loaded<Value> => ({
  value,
  isLoading: signal(false),
  hasFailed: signal(false),
  retry() {},
  look() {},
  latest: () => NEVER,
  update: (change) => value.update((now) => (now == null ? now : change(now))),
  ...ways,
});

/** For reads where any refusal means that there is nothing, rather than a failure to try again. */
export const refusalAsNothing = <Value>(call: Observable<Answer<Value, unknown>>): Observable<Answer<Value>> =>
  call.pipe(map((answer) => (answer.status === 'Success' ? answer : { status: 'NotFound' })));
