import {
  DestroyRef,
  Injectable,
  type Signal,
  type WritableSignal,
  computed,
  effect,
  inject,
  signal,
  untracked,
} from '@angular/core';
import { NavigationEnd, NavigationSkipped, Router } from '@angular/router';
import { areAlike } from '../../rules/alike.ts';
import { Overlays } from '../overlays/overlays.ts';
import { openAddress } from './here.ts';
import { type Inner, PageHistory, pathOf } from './history.ts';

export interface InnerStep<Value> {
  readonly value: Signal<Value | undefined>;
  open(value: Value): void;
  close(): void;
}

/** The step of a record that stands in the place of its list. */
const RECORD = 'opened';

/** Where somebody is: on which page, and what stands open there. */
export interface Place {
  path: string;
  address: string;
  inner: Inner;
}

/** Tells each page what stands open there, which the history knows. */
@Injectable({ providedIn: 'root' })
export class InnerSteps {
  private readonly history = inject(PageHistory);
  private readonly overlays = inject(Overlays);
  private readonly router = inject(Router);
  private readonly pages = new Map<string, WritableSignal<Inner>>();

  constructor() {
    // The router skips a step that keeps the address, but tells of it.
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationEnd || event instanceof NavigationSkipped) this.follow(pathOf(event.url));
    });
  }

  /**
   * Of the page whose fields are being built: all that stands open there, and as `inner` the record alone, to which what is
   * typed belongs. A form stays as it is while something opens beside it.
   */
  ofThisPage(): { path: string; all: Signal<Inner>; inner: Signal<Inner> } {
    const path = pathOf(openAddress(this.router));
    if (!this.pages.has(path)) this.pages.set(path, signal({}, { equal: areAlike }));
    const all = this.pages.get(path)!;
    if (path === pathOf(this.history.path())) all.set(this.history.inner);
    const inner = computed(() => (RECORD in all() ? { [RECORD]: all()[RECORD] } : {}), { equal: areAlike });
    return { path, all, inner };
  }

  /** Of who uses the application: also the page that is on its way to them. */
  place(): Place {
    const address = openAddress(this.router);
    return { path: pathOf(address), address, inner: this.history.inner };
  }

  open(path: string, name: string, value: unknown): void {
    // An answer may come when its user has gone elsewhere.
    if (path !== pathOf(openAddress(this.router))) return;
    this.history.show({ ...this.history.inner, [name]: value });
    this.pages.get(path)!.set(this.history.inner);
  }

  close(path: string, name: string): void {
    const { inner } = this.history;
    // Nor is anybody called back from the way to another page.
    const isHere = [this.history.path(), openAddress(this.router)].every((address) => pathOf(address) === path);
    if (!(name in inner) || !isHere) return;
    // What is open within it goes with it.
    const names = Object.keys(inner);
    const left = names.slice(0, names.indexOf(name));
    this.history.show(Object.fromEntries(left.map((each) => [each, inner[each]])));
    this.follow(path);
  }

  private follow(path: string): void {
    const page = this.pages.get(path);
    const { inner } = this.history;
    if (!page || areAlike(page(), inner)) return;
    // A question goes with what it was about.
    this.overlays.leavePage();
    page.set(inner);
  }
}

/**
 * Something that stands in the place of a page's usual content, such as a record in the place of its list. It is a step in
 * the history at the same address: every way back closes it, and Forward, a reload or a return from another page find it
 * again. `Value` is plain data that tells what is open, such as an id.
 *
 * One within another needs a name of its own, and closes first. Call it where a component builds its fields.
 */
export function innerStep<Value>(name = RECORD): InnerStep<Value> {
  const steps = inject(InnerSteps);
  const owner = inject(DestroyRef);
  const { path, all } = steps.ofThisPage();
  return {
    value: computed(() => all()[name] as Value | undefined),
    open: (value) => void (owner.destroyed || steps.open(path, name, value)),
    close: () => steps.close(path, name),
  };
}

/**
 * The same for what the component holds itself, such as an answer that it has read; the history only knows its id. Once the
 * component has been built anew there is nothing to show, so the step closes.
 */
export function heldStep<Value>(name: string, idOf: (value: Value) => string | number): InnerStep<Value> {
  const step = innerStep<string | number>(name);
  const held = signal<Value | undefined>(undefined);
  const value = computed(() => {
    const one = held();
    return one !== undefined && idOf(one) === step.value() ? one : undefined;
  });
  effect(() => {
    if (step.value() !== undefined && value() === undefined) untracked(step.close);
  });
  return {
    value,
    open(next) {
      held.set(next);
      step.open(idOf(next));
    },
    close: step.close,
  };
}
