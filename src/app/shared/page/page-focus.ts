import { Injectable, effect, inject, untracked } from '@angular/core';
import { Overlays } from '../../core/overlays/overlays.ts';

/** The keys that scroll from any control, and those that do only where no control takes them. */
const pageKeys = ['PageDown', 'PageUp'];
const otherScrollKeys = [' ', 'ArrowDown', 'ArrowUp', 'Home', 'End'];

/** Keeps the focus on the page on top. Browsers leave a lost focus to the body, where no key does anything. */
@Injectable({ providedIn: 'root' })
export class PageFocus {
  private readonly overlays = inject(Overlays);
  private page: HTMLElement | undefined;
  /** The element that last had the focus on each page. */
  private readonly places = new WeakMap<HTMLElement, HTMLElement>();

  constructor() {
    addEventListener('focusin', ({ target }) => {
      if (this.page?.contains(target as Node)) this.places.set(this.page, target as HTMLElement);
    });
    addEventListener('keydown', (event) => this.letScroll(event));
    effect(() => this.overlays.isClear() && untracked(() => this.recover()));
  }

  /** Pages stay in the document, while they slide away and below the next one; only the one on top can be used. */
  handOver(page: HTMLElement): void {
    this.page = page;
    this.overlays.leavePage();
    for (const other of page.parentElement!.children) other.toggleAttribute('inert', other !== page);
  }

  /** Brings a lost focus back to where it was on the page, or else to the page's beginning. */
  recover(): void {
    const { page } = this;
    if (!page || !this.overlays.isClear()) return;
    for (const place of [this.places.get(page), page.querySelector<HTMLElement>('.bar h1'), this.content()]) {
      if (!page.contains(document.activeElement)) place?.focus({ preventScroll: true });
    }
  }

  /** Keys scroll only what the focus is in. From a page's bars, which don't scroll, it moves to the content first. */
  private letScroll({ key, target, defaultPrevented }: KeyboardEvent): void {
    const from = target as HTMLElement;
    const isOutside = from === document.body || (this.page?.contains(from) && !from.closest('ion-content'));
    if (!isOutside || defaultPrevented || !this.overlays.isClear()) return;
    const scrolls = pageKeys.includes(key) || (from.tabIndex < 0 && otherScrollKeys.includes(key));
    if (scrolls) this.content()?.focus({ preventScroll: true });
  }

  private content = () => this.page?.querySelector<HTMLElement>('ion-content > .body');
}
