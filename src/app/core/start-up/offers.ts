import { Component, Injectable, computed, inject, output, signal } from '@angular/core';
import { Overlays } from '../overlays/overlays.ts';

/** Something useful that nobody has asked for, such as a new version. */
interface Offer {
  text: string;
  /** The word on the button that takes it. */
  verb: string;
  take(): void;
}

/** What the application offers unasked: one thing after the other, each until it is answered. */
@Injectable({ providedIn: 'root' })
export class Offers {
  private readonly open = signal<readonly Offer[]>([]);
  readonly first = computed(() => this.open().at(0));

  make(offer: Offer): void {
    this.open.update((open) => [...open.filter(({ text }) => text !== offer.text), offer]);
  }

  drop(offer: Offer): void {
    this.open.update((open) => open.filter((other) => other !== offer));
  }
}

/**
 * Stands below the page, which gives it room: nothing lies under it, and whatever somebody is doing goes on. It needs no
 * further script, for after a release there may be none.
 */
@Component({
  selector: 'app-offer-bar',
  host: { role: 'status', '[inert]': '!overlays.isClear()' },
  template: `
    @if (offers.first(); as offer) {
      <div>
        <p>{{ offer.text }}</p>
        <button type="button" class="button" (click)="close(offer)">بعدا</button>
        <button type="button" class="button" (click)="close(offer); offer.take()">{{ offer.verb }}</button>
      </div>
    }
  `,
  styles: `
    :host {
      /* Above the served frame, which covers the page that is still to come. */
      position: relative;
      z-index: 1;
      background: var(--surface);
      color: var(--text);
      font-size: var(--bar-text);
    }
    div {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: flex-end;
      padding: 4px 16px calc(4px + env(safe-area-inset-bottom));
      border-block-start: 1px solid var(--line);
      /* It has moved the page's foot: for a second a finger still means what was here before. */
      animation: rest 1ms 1s backwards;
    }
    p {
      flex: 1 1 8em;
      margin: 0;
      line-height: 1.5;
    }
    /* As quiet as those of a question: the page's own buttons come first. */
    .button {
      padding-inline: 12px;
      background: none;
      color: var(--accent);
    }
    @keyframes rest {
      from {
        pointer-events: none;
      }
    }
  `,
})
export class OfferBarComponent {
  protected readonly offers = inject(Offers);
  protected readonly overlays = inject(Overlays);
  readonly answered = output();

  protected close(offer: Offer): void {
    this.offers.drop(offer);
    this.answered.emit();
  }
}
