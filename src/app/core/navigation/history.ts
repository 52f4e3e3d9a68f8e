import { type LocationChangeListener, PathLocationStrategy } from '@angular/common';
import { Injectable, Injector, inject } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';
import { Subject } from 'rxjs';

interface Entry {
  depth?: number;
  /** Which of the things that lie over the page it stands for, from the lowest, 1, up; 0 is the page itself. */
  over?: number;
  /** The path that one step back leads to. */
  before?: string;
}

const current = (): Entry => (history.state as Entry | null) ?? {};
const pathOf = (address: string): string => address.split(/[?#]/)[0];
/** Steps from where the application began: what lies over a page has its places between that page and the next one. */
const placeOf = ({ depth = 0, over = 0 }: Entry): number => depth + over;

/** The place that a step of our own leads to, until it is reached: browsers take their time, and add up what is asked for. */
let goal: number | undefined;

/** How many steps back stay within the application. */
export const historyDepth = (): number => current().depth ?? 0;

/** Steps back past all that lies over the page, and past the page. */
const leavePage = (): void => history.go(historyDepth() - 1 - (goal ?? placeOf(current())));

/**
 * Leads from a page or view up to the list that it belongs to. Afterwards no step back leads here again, and none shows
 * that list twice.
 */
export function goUp(router: Router, list: UrlTree | string): void {
  if (current().before === pathOf(list.toString())) leavePage();
  else void router.navigateByUrl(list, { replaceUrl: true });
}

/** The same for a page that must not find anything of what this document holds. */
export function goUpAnew(address: string): void {
  if (current().before !== pathOf(address)) return location.replace(location.origin + address);
  const loadAnew = (step: Event) => {
    step.stopImmediatePropagation();
    location.reload();
  };
  addEventListener('popstate', loadAnew, { capture: true, once: true });
  leavePage();
}

/**
 * Writes into every entry of the history where it stands, and there that survives going back and a reload.
 *
 * Each thing over a page has an entry too, with the page's address, so that a step back closes it and nothing else. The
 * router hears nothing of these.
 */
@Injectable({ providedIn: 'root' })
export class DepthKeepingStrategy extends PathLocationStrategy {
  /** The router needs this class before it is there itself. */
  private readonly injector = inject(Injector);
  /** The user has gone back from something over the page; tells how many entries for such things are left. */
  readonly stepBack = new Subject<number>();
  private things = 0;
  /**
   * Whether anybody has done something here since the last step through the history. Browsers pass over an entry that was
   * added before that, and over the whole visit with it: until then what lies over the page has none.
   */
  private isTouched = false;
  /** The entry in which the application stands, and the page that the router knows; a step may already have led elsewhere. */
  private last = { entry: current(), address: location.href };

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

  override onPopState(tellRouter: LocationChangeListener): void {
    const touch = () => {
      this.isTouched = true;
      this.cover(this.things);
    };
    for (const sign of ['click', 'input']) addEventListener(sign, touch);
    super.onPopState((event) => {
      const { depth = 0, over = 0 } = this.last.entry;
      const now = current();
      const isOwnStep = placeOf(now) === goal;
      if (!isOwnStep) goal = undefined;
      // A busy browser tells so late of a step that the application has already gone on from there.
      const isKnown = placeOf(now) === depth + over && location.href === this.last.address;
      if (isOwnStep || isKnown) return this.cover(this.things);
      this.isTouched = false;
      // Meant for something without an entry, the step has left the page beneath it.
      if (this.things > over && placeOf(now) < depth + over) {
        goal = depth + over;
        history.go(goal - placeOf(now));
        return this.stepBack.next(this.things - 1);
      }
      this.note();
      const left = now.over ?? 0;
      if (now.depth !== depth || left === over) return tellRouter(event);
      if (left < over) this.stepBack.next(left);
      this.cover(this.things);
    });
  }

  /** Sees to it that each thing over the page has an entry, and that none is left of what has gone. */
  cover(things: number): void {
    this.things = things;
    this.arrive();
    if (goal !== undefined) return;
    const opening = this.injector.get(Router).currentNavigation();
    const { over = 0 } = current();
    // On the way through the history the browser stands at the next page already, which must not lose what comes after it.
    if (opening?.trigger !== 'popstate') {
      const covered = this.isTouched ? things : over;
      for (let next = over + 1; next <= covered; next++) history.pushState({ ...history.state, over: next }, '');
      this.last.entry = current();
    }
    // A page that is on its way takes the place of what has gone.
    if (things >= over || opening) return;
    goal = placeOf(current()) + things - over;
    history.go(things - over);
  }

  /**
   * A step of our own has led to its goal, which the browser shows before it tells. A page that came on the way was written
   * where the step began: it belongs where that has led.
   */
  private arrive(): void {
    if (goal === undefined || placeOf(current()) !== goal) return;
    goal = undefined;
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
