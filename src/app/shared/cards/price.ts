/*
 * Picks one of three views, in this order: the replacement text, the old price struck through
 * beside the reduced one, or the plain price. An offPrice of 0 counts as no reduction, so 500 with
 * 400 shows both, and 500 with 0 shows 500.
 */
import { Component, computed, input } from '@angular/core';
import { RialPipe } from '../facts/pipes.ts';

/** A price with its discount, or the words that stand in its place. */
@Component({
  selector: 'app-price',
  imports: [RialPipe],
  template: `
    @if (instead()) {
      <span [class]="isLacking() ? 'bad' : 'warn'">{{ instead() }}</span>
    } @else if (offPrice()) {
      <del>{{ price() | rial }}</del>
      <span>{{ offPrice() | rial }}</span>
    } @else {
      <span>{{ price() | rial }}</span>
    }
  `,
  styles: `
    :host {
      display: grid;
      align-content: end;
      min-height: 3.6em;
      margin-block-start: auto;
      padding: 6px 14px 12px;
      text-align: end;
    }
    span {
      color: var(--good);
      font-weight: 700;
    }
    .warn {
      color: var(--warn);
    }
    .bad,
    del {
      color: var(--bad);
    }
    del {
      font-size: 0.85rem;
    }
  `,
})
export class PriceComponent {
  readonly price = input(0);
  readonly offPrice = input(0);
  readonly instead = input('');
  /**
   * Matches the exact word that the product card sends; other texts get the warning colour.
   */
  protected readonly isLacking = computed(() => this.instead() === 'ناموجود');
}
