import { Location } from '@angular/common';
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
import { Subject, firstValueFrom } from 'rxjs';
import { areAlike } from '../../rules/alike.ts';
import { Overlays } from '../overlays/overlays.ts';
import { openAddress } from './here.ts';

/** What stands open on a page in the place of its usual content, each by its name, from the outermost. */
export type Inner = Readonly<Record<string, unknown>>;

export interface InnerStep<Value> {
  readonly value: Signal<Value | undefined>;
  open(value: Value): void;
  /** Resolves once the browser has taken the step: whoever then opens another address waits for it. */
  close(): Promise<void>;
}

/** The step of a record that stands in the place of its list. */
const RECORD = 'opened';

const pathOf = (address: string): string => address.split(/[?#]/)[0];

/** Where somebody is: on which page, and what stands open there. */
export interface Place {
  path: string;
  address: string;
  inner: Inner;
}

/** Knows from the history what stands open on each page. */
@Injectable({ providedIn: 'root' })
export class InnerSteps {
  private readonly location = inject(Location);
  private readonly overlays = inject(Overlays);
  private readonly router = inject(Router);
  private readonly pages = new Map<string, WritableSignal<Inner>>();
  /** A step back of our own that the browser has still to take, and its end. */
  private leaving: { from: Inner; to: Inner } | undefined;
  private readonly hasLeft = new Subject<void>();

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
    if (path === pathOf(this.location.path())) all.set(this.now());
    const inner = computed(() => (RECORD in all() ? { [RECORD]: all()[RECORD] } : {}), { equal: areAlike });
    return { path, all, inner };
  }

  /** Of who uses the application: also the page that is on its way to them. */
  place(): Place {
    const address = openAddress(this.router);
    return { path: pathOf(address), address, inner: this.now() };
  }

  open(path: string, name: string, value: unknown): void {
    if (this.leaving) return void firstValueFrom(this.hasLeft).then(() => this.open(path, name, value));
    // An answer may come when its user has gone elsewhere.
    if (path !== pathOf(openAddress(this.router))) return;
    const inner = { ...this.now(), [name]: value };
    const state = { ...(this.location.getState() as object), inner };
    if (name in this.now()) this.location.replaceState(this.location.path(), '', state);
    else this.location.go(this.location.path(), '', state);
    this.pages.get(path)!.set(inner);
  }

  async close(path: string, name: string): Promise<void> {
    const from = this.now();
    const names = Object.keys(from);
    // Nor is anybody called back from the way to another page.
    const isHere = [this.location.path(), openAddress(this.router)].every((address) => pathOf(address) === path);
    if (!names.includes(name) || !isHere) return;
    // What is open within it goes with it.
    const left = names.slice(0, names.indexOf(name));
    const to = Object.fromEntries(left.map((each) => [each, from[each]]));
    const leaving = (this.leaving = { from, to });
    this.pages.get(path)!.set(to);
    // What lies over the page has steps of its own: a question goes with what it was about, a notice once it was read.
    this.overlays.leavePage();
    await this.overlays.whenClosed();
    if (this.leaving !== leaving) return;
    this.location.historyGo(left.length - names.length);
    await firstValueFrom(this.hasLeft);
  }

  private inHistory = (): Inner => (this.location.getState() as { inner?: Inner } | null)?.inner ?? {};
  private now = (): Inner => this.leaving?.to ?? this.inHistory();

  private follow(path: string): void {
    if (this.leaving && !areAlike(this.inHistory(), this.leaving.from)) {
      this.leaving = undefined;
      this.hasLeft.next();
    }
    const page = this.pages.get(path);
    if (!page || areAlike(page(), this.now())) return;
    this.overlays.leavePage();
    page.set(this.now());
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
    if (step.value() !== undefined && value() === undefined) untracked(() => void step.close());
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
