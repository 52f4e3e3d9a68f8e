import { type LocationChangeListener, PathLocationStrategy } from '@angular/common';
import { DestroyRef, Injectable, Injector, effect, inject, untracked } from '@angular/core';
import { Router, type UrlTree } from '@angular/router';

/** What stands open in the place of a page's usual content, each by its name, from the outermost. */
export type Inner = Readonly<Record<string, unknown>>;

/** Each lies one step further than the one before: the page, what stands open in its place, and what lies over that. */
interface Entry {
  /** How many steps back from the page itself stay within the application. */
  depth?: number;
  inner?: Inner;
  /** Which of the things that lie over the page it stands for, from the lowest, 1, up. */
  over?: number;
  /** The path that the step back from the page leads to. */
  before?: string;
}

/** Closes something that lies over the page. */
type Close = () => void;

const current = (): Entry => (history.state as Entry | null) ?? {};
export const pathOf = (address: string): string => address.split(/[?#]/)[0];
/** Steps from where the application began to what an entry shows, without and with all that lies over it. */
const baseOf = ({ depth = 0, inner = {} }: Entry): number => depth + Object.keys(inner).length;
const placeOf = (entry: Entry): number => baseOf(entry) + (entry.over ?? 0);

/**
 * The browser's history as people mean it: Back closes what was opened last, and where nothing is open on the page it leaves
 * that. So all that opens on a page has an entry too, with the page's address: what stands in the place of its content, which
 * Forward and a reload find again, and what lies over that.
 *
 * | what happens          | entries, the present one in brackets | on the page      |
 * | --------------------- | ------------------------------------ | ---------------- |
 * | a course is open      | /About [/c/9]                        |                  |
 * | its gallery opens     | /About /c/9 [/c/9 over 1]            | gallery          |
 * | a notice comes        | /About /c/9 /c/9 over 1 [/c/9 over 2]| gallery, notice  |
 * | Back                  | /About /c/9 [/c/9 over 1] …          | gallery          |
 * | Back                  | /About [/c/9] …                      |                  |
 * | Back                  | [/About] …                           |                  |
 *
 * The application goes ahead, and the browser follows: `last` tells at once where the application stands. Where that is
 * further back than the browser, because something has closed by itself, the browser is sent after it. It takes such a step
 * when it finds the time, and drops it if an entry is added before: so until then entries are only replaced, and the rest is
 * made up for on arrival. Nothing waits for that but the entries.
 *
 * A step that people take leads here by `follow`, which closes what has lost its entry.
 *
 * Browsers pass over entries that a page has added without being touched, and over the page with them. Chrome looks for a
 * touch since people's last step, so until then nothing that lies over the page gets an entry. Safari's engine passes over
 * what was added some 10 s after the last touch: only notices of late answers meet that.
 */
@Injectable({ providedIn: 'root' })
export class PageHistory extends PathLocationStrategy {
  /** The router needs this class before it is there itself. */
  private readonly injector = inject(Injector);
  /** All that lies over the page, from the lowest. */
  private things: readonly Close[] = [];
  /** Where the application stands. */
  private last = { entry: current(), address: location.href };
  /** A step of our own that the browser has still to take, and the place on this page where it ends, if it does. */
  private underWay: { to?: number } | undefined;
  private isTouched = false;

  /** Where people are. They may have taken a step of which the browser has still to tell. */
  private get here(): Entry {
    const isTold = this.underWay || placeOf(current()) === placeOf(this.last.entry);
    return isTold ? this.last.entry : current();
  }

  /** What stands open in the place of the page's content. */
  get inner(): Inner {
    return this.here.inner ?? {};
  }

  /** Opens something in the place of the page's content, or closes the last of it. */
  show(inner: Inner): void {
    const { here } = this;
    const shown = { ...here, inner };
    const isClosed = baseOf(shown) < baseOf(here);
    this.last.entry = { ...shown, over: placeOf(here) - baseOf(shown) };
    // What has closed keeps its entry, by which a step forward finds it again.
    if (!isClosed) this.write();
    this.cover(this.things);
  }

  /**
   * Leads from a page or view up to the list that it belongs to. Afterwards no step back leads here again, and none shows
   * that list twice.
   */
  goUp(list: UrlTree | string): void {
    if (this.isBefore(list.toString())) return this.leavePage();
    this.show({});
    void this.injector.get(Router).navigateByUrl(list, { replaceUrl: true });
  }

  /** The same for a page that must not find anything of what this document holds. */
  goUpAnew(address: string): void {
    if (!this.isBefore(address)) return location.replace(location.origin + address);
    const loadAnew = (step: Event) => {
      step.stopImmediatePropagation();
      location.reload();
    };
    addEventListener('popstate', loadAnew, { capture: true, once: true });
    this.leavePage();
  }

  /** Whether a step back stays within the application. */
  hasPageBefore = (): boolean => baseOf(this.here) > 0;

  /** Sees to it that each thing over the page has an entry, and that none is left of what has gone. */
  cover(things: readonly Close[]): void {
    this.things = things;
    // Browsers show where a step has led before they tell.
    if (placeOf(current()) === this.underWay?.to) this.write();
    if (this.underWay || this.here !== this.last.entry) return;
    const opening = this.injector.get(Router).currentNavigation();
    const { over = 0 } = this.last.entry;
    // On the way through the history the browser stands at the next page already, which must not lose what comes after it.
    if (opening?.trigger !== 'popstate' && this.isTouched) {
      for (let next = over + 1; next <= things.length; next++) {
        this.last.entry = { ...this.last.entry, over: next };
        history.pushState(this.last.entry, '');
      }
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
    const { entry, address } = this.last;
    const now = current();
    // A busy browser tells so late of a step that the application has already gone on from there.
    const isKnown = placeOf(now) === placeOf(entry) && location.href === address;
    if (placeOf(now) === this.underWay?.to || isKnown) return this.cover(this.things);
    this.underWay = undefined;
    this.isTouched = false;
    const { over = 0 } = entry;
    // Meant for something without an entry, the step has left the page beneath it.
    if (this.things.length > over && placeOf(now) < placeOf(entry)) {
      this.step(placeOf(entry) - placeOf(now));
      return this.closeDownTo(this.things.length - 1);
    }
    const left = now.over ?? 0;
    if (baseOf(now) !== baseOf(entry) || left === over) {
      this.note();
      return tellRouter(event);
    }
    // On the same page: its entry may still be that of one which it has replaced.
    this.write();
    if (left < over) this.closeDownTo(left);
    this.cover(this.things);
  }

  private closeDownTo(left: number): void {
    // The entry was that of something that had just closed by itself: the step was meant for the page.
    if (!this.things.length) return this.historyGo(-1);
    do this.things.at(-1)!();
    while (this.things.length > left);
  }

  private isBefore = (address: string): boolean => this.here.before === pathOf(address);

  /** Steps back past all that is open on the page, and past the page. */
  private leavePage(): void {
    this.historyGo((this.here.depth ?? 0) - 1 - (this.underWay?.to ?? placeOf(current())));
  }

  /** A step as people take it, of which the router hears. Browsers add it to the one that is on its way. */
  override historyGo(by: number): void {
    this.step(by, this.underWay ?? {});
  }

  private step(by: number, step: { to?: number } = { to: placeOf(current()) + by }): void {
    this.underWay = step;
    history.go(by);
    // A busy browser needs a while.
    setTimeout(() => this.underWay === step && this.stay(), 3000);
  }

  /** The browser has dropped a step, as it may when a download begins. The application stays at the entry that was to go. */
  private stay(): void {
    const { entry } = this.last;
    this.underWay = undefined;
    this.last.entry = { ...entry, depth: (entry.depth ?? 0) + placeOf(current()) - baseOf(entry) };
    this.write();
    this.cover(this.things);
  }

  override pushState(state: object | null, _title: string, url: string): void {
    const depth = baseOf(this.here) + 1;
    this.last = { entry: { ...state, depth, before: pathOf(this.path()) }, address: this.prepareExternalUrl(url) };
    this.write();
  }

  override replaceState(state: object | null, _title: string, url: string): void {
    const { depth, before } = this.here;
    this.last = { entry: { ...state, depth, before }, address: this.prepareExternalUrl(url) };
    this.write();
  }

  /** Makes the browser's entry that of where the application stands. What comes next takes the place of what has closed. */
  private write(): void {
    const { entry, address } = this.last;
    const place = placeOf(current());
    if (place === this.underWay?.to) this.underWay = undefined;
    const over = place - baseOf(entry);
    if (over >= 0) history.replaceState({ ...entry, over }, '', address);
    else if (this.underWay) return;
    else history.pushState({ ...entry, over: 0 }, '', address);
    this.note();
  }

  private note(): void {
    this.last = { entry: current(), address: location.href };
  }
}
