import { type LocationChangeListener, PathLocationStrategy } from '@angular/common';
import { DestroyRef, Injectable, Injector, effect, inject, untracked } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';

interface Entry {
  /** How many steps back stay within the application. */
  depth?: number;
  /** Which of the things that lie over the page it stands for, from the lowest, 1, up; 0 is the page itself. */
  over?: number;
  /** The path that one step back leads to. */
  before?: string;
}

/** Closes something that lies over the page. */
type Close = () => void;

const current = (): Entry => (history.state as Entry | null) ?? {};
const pathOf = (address: string): string => address.split(/[?#]/)[0];
/** Steps from where the application began: what lies over a page has its places between that page and the next one. */
const placeOf = ({ depth = 0, over = 0 }: Entry): number => depth + over;

/**
 * The browser's history as people mean it: Back closes what was opened last, and where nothing lies over the page it leaves
 * that. So each thing over a page has an entry too, with the page's address; the router hears nothing of these.
 *
 * | what happens          | entries, the present one in brackets | over the page    |
 * | --------------------- | ------------------------------------ | ---------------- |
 * | a course is open      | /About [/c/9]                        |                  |
 * | its gallery opens     | /About /c/9 [/c/9 over 1]            | gallery          |
 * | a notice comes        | /About /c/9 /c/9 over 1 [/c/9 over 2]| gallery, notice  |
 * | Back                  | /About /c/9 [/c/9 over 1] …          | gallery          |
 * | Back                  | /About [/c/9] …                      |                  |
 * | Back                  | [/About] …                           |                  |
 *
 * A step that people take leads here by `follow`, which closes what has lost its entry. What closes by itself leads here by
 * `cover`, which steps back from its entry. Browsers take such a step when they find the time: until then `goal` holds.
 *
 * Browsers pass over entries that a page has added without being touched, and over the page with them. Chrome looks for a
 * touch since the last step, so until then nothing gets an entry. Safari's engine passes over what was added some 10 s after
 * the last touch: only notices of late answers meet that.
 */
@Injectable({ providedIn: 'root' })
export class PageHistory extends PathLocationStrategy {
  /** The router needs this class before it is there itself. */
  private readonly injector = inject(Injector);
  /** All that lies over the page, from the lowest. */
  private things: readonly Close[] = [];
  /** The entry in which the application stands, and the page that the router knows; a step may already have led elsewhere. */
  private last = { entry: current(), address: location.href };
  /** The place that a step of our own leads to, until it is reached: browsers add up what is asked for meanwhile. */
  private goal: number | undefined;
  private isTouched = false;

  /**
   * Leads from a page or view up to the list that it belongs to. Afterwards no step back leads here again, and none shows
   * that list twice.
   */
  goUp(list: UrlTree | string): void {
    if (current().before === pathOf(list.toString())) this.leavePage();
    else void this.injector.get(Router).navigateByUrl(list, { replaceUrl: true });
  }

  /** The same for a page that must not find anything of what this document holds. */
  goUpAnew(address: string): void {
    if (current().before !== pathOf(address)) return location.replace(location.origin + address);
    const loadAnew = (step: Event) => {
      step.stopImmediatePropagation();
      location.reload();
    };
    addEventListener('popstate', loadAnew, { capture: true, once: true });
    this.leavePage();
  }

  /** Whether a step back stays within the application. */
  hasPageBefore = (): boolean => !!current().depth;

  /** Sees to it that each thing over the page has an entry, and that none is left of what has gone. */
  cover(things: readonly Close[]): void {
    this.things = things;
    this.arrive();
    if (this.goal !== undefined) return;
    const opening = this.injector.get(Router).currentNavigation();
    const { over = 0 } = current();
    // On the way through the history the browser stands at the next page already, which must not lose what comes after it.
    if (opening?.trigger !== 'popstate') {
      const covered = this.isTouched ? things.length : over;
      for (let next = over + 1; next <= covered; next++) history.pushState({ ...history.state, over: next }, '');
      this.last.entry = current();
    }
    // A page that is on its way takes the place of what has gone.
    if (things.length < over && !opening) this.step(things.length - over);
  }

  override onPopState(tellRouter: LocationChangeListener): void {
    const coverAgain = () => this.cover(this.things);
    const touch = () => {
      this.isTouched = true;
      coverAgain();
    };
    for (const sign of ['click', 'input']) {
      addEventListener(sign, touch);
      this.injector.get(DestroyRef).onDestroy(() => removeEventListener(sign, touch));
    }
    // The next page has come, or does not come: what has lain over the former one may have left its entries.
    effect(() => this.injector.get(Router).currentNavigation() ?? untracked(coverAgain), { injector: this.injector });
    super.onPopState((event) => this.follow(event, tellRouter));
  }

  /** The browser has taken a step. */
  private follow(event: Parameters<LocationChangeListener>[0], tellRouter: LocationChangeListener): void {
    const { depth = 0, over = 0 } = this.last.entry;
    const now = current();
    const isOwnStep = placeOf(now) === this.goal;
    if (!isOwnStep) this.goal = undefined;
    // A busy browser tells so late of a step that the application has already gone on from there.
    const isKnown = placeOf(now) === depth + over && location.href === this.last.address;
    if (isOwnStep || isKnown) return this.cover(this.things);
    this.isTouched = false;
    // Meant for something without an entry, the step has left the page beneath it.
    if (this.things.length > over && placeOf(now) < depth + over) {
      this.step(depth + over - placeOf(now));
      return this.closeDownTo(this.things.length - 1);
    }
    this.note();
    const left = now.over ?? 0;
    if (now.depth !== depth || left === over) return tellRouter(event);
    if (left < over) this.closeDownTo(left);
    this.cover(this.things);
  }

  private closeDownTo(left: number): void {
    // The entry was that of something that had just closed by itself: the step was meant for the page.
    if (!this.things.length) return history.back();
    do this.things.at(-1)!();
    while (this.things.length > left);
  }

  /** Steps back past all that lies over the page, and past the page. */
  private leavePage(): void {
    history.go((current().depth ?? 0) - 1 - (this.goal ?? placeOf(current())));
  }

  private step(by: number): void {
    this.goal = placeOf(current()) + by;
    history.go(by);
  }

  override pushState(state: object | null, title: string, url: string, query: string): void {
    this.arrive();
    const { depth = 0, over = 0 } = current();
    const next = { ...state, depth: depth + 1, before: pathOf(this.path()) };
    // The next page takes the place of what lay over this one.
    if (over) super.replaceState({ ...next, over: over - 1 }, title, url, query);
    else super.pushState(next, title, url, query);
    this.note();
  }

  override replaceState(state: object | null, title: string, url: string, query: string): void {
    this.arrive();
    const { depth = 0, before, over } = current();
    super.replaceState({ ...state, depth, before, over }, title, url, query);
    this.note();
  }

  /**
   * A step of our own has led to its goal, which the browser shows before it tells. A page that came on the way was written
   * where the step began: it belongs where that has led.
   */
  private arrive(): void {
    if (this.goal === undefined || placeOf(current()) !== this.goal) return;
    this.goal = undefined;
    const { entry, address } = this.last;
    const over = placeOf(current()) - (entry.depth ?? 0);
    if (over < 0) history.pushState({ ...entry, over: 0 }, '', address);
    else history.replaceState({ ...entry, over }, '', address);
    this.note();
  }

  private note(): void {
    this.last = { entry: current(), address: location.href };
  }
}
