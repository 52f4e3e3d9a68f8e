import { Component, ElementRef, afterNextRender, inject, input, output, signal, viewChild } from '@angular/core';
import arrowUp from 'icons/arrow-up.svg';
import close from 'icons/close.svg';
import shareSocial from 'icons/share-social.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { SocialLinksComponent } from './social-links.ts';

/** Pixels that a resting finger moves a page without meaning a direction. */
const tremor = 12;

/**
 * The round buttons in a page's lower corners: the site's accounts on other networks, and the way back up. They cover
 * what passes beneath, so they hide while the user scrolls down or types, and come back on the way up and at both ends.
 */
@Component({
  selector: 'app-corner-buttons',
  imports: [IconDirective, SocialLinksComponent],
  host: {
    '[class.away]': 'isAway() && !isOpen()',
    '(keydown.escape)': 'close()',
    '(document:click)': 'leave($event)',
  },
  template: `
    @if (up()) {
      <button type="button" class="icon-button up" aria-label="بالای صفحه" (click)="goTop.emit()">
        <app-icon name="arrow-up" />
      </button>
    }
    <div class="share">
      <button
        #toggle
        type="button"
        class="icon-button"
        aria-label="شبکه های اجتماعی"
        [attr.aria-expanded]="isOpen()"
        (click)="isOpen.set(!isOpen())"
      >
        <app-icon [name]="isOpen() ? 'close' : 'share-social'" />
      </button>
      @if (isOpen()) {
        <app-social-links />
      }
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      inset: auto 16px 16px;
      display: flex;
      justify-content: space-between;
      align-items: flex-end;
      pointer-events: none;
      transition: opacity 0.15s;
    }
    /* Hidden ones can still get the focus, and then show. */
    :host(.away:not(:has(:focus-visible))) {
      opacity: 0;
    }
    :host(.away:not(:has(:focus-visible))) .icon-button {
      pointer-events: none;
    }
    .icon-button {
      background: var(--ink);
      color: #fff;
      box-shadow:
        0 0 0 1px rgb(255 255 255 / 25%),
        0 2px 10px rgb(0 0 0 / 30%);
      pointer-events: auto;
    }
    .share {
      display: flex;
      flex-direction: column-reverse;
      margin-inline-start: auto;
    }
    app-social-links {
      width: 44px;
      max-height: 70vh;
      overflow: auto;
      margin-block-end: 8px;
      pointer-events: auto;
    }
  `,
})
export class CornerButtonsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly up = input(false);
  readonly goTop = output();
  protected readonly isOpen = signal(false);
  protected readonly isAway = signal(false);
  private readonly toggle = viewChild.required<ElementRef<HTMLElement>>('toggle');

  constructor() {
    addIcons({ arrowUp, close, shareSocial });
    afterNextRender(async () => this.makeWay(await this.host.closest('ion-content')!.getScrollElement()));
  }

  /** The listeners go with the page's element. Unlike a template's, they cause no redraw until `isAway` changes. */
  private makeWay(page: HTMLElement): void {
    const isWriting = () => !!document.activeElement?.matches('ion-content :is(input, textarea):read-write');
    let last = page.scrollTop;
    page.addEventListener('scroll', () => {
      const { scrollTop, scrollHeight, clientHeight } = page;
      const isAtEnd = scrollTop < 1 || scrollTop > scrollHeight - clientHeight - tremor;
      if (!isAtEnd && Math.abs(scrollTop - last) < tremor) return;
      this.isAway.set(isWriting() || (!isAtEnd && scrollTop > last));
      last = scrollTop;
    });
    page.addEventListener('focusin', () => isWriting() && this.isAway.set(true));
  }

  protected close(): void {
    this.isOpen.set(false);
    this.toggle().nativeElement.focus();
  }

  protected leave({ target }: Event): void {
    if (!this.host.contains(target as Node)) this.isOpen.set(false);
  }
}
