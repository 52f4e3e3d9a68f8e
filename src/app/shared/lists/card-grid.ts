import { Component, computed, input } from '@angular/core';

/** Cards side by side, as many as the width allows; `waiting` keeps their room while they are on their way. */
@Component({
  selector: 'app-card-grid',
  host: { '[class.dense]': 'dense()', '[attr.aria-busy]': 'waiting()' },
  template: `
    @for (bone of bones(); track $index) {
      <div class="bone" aria-hidden="true"></div>
    }
    <ng-content />
  `,
  styles: `
    :host {
      --columns: 1;
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: 16px;
    }
    /* A card's picture, and below it three lines of text. */
    .bone::before {
      content: '';
      display: block;
      margin-block-end: 119px;
      aspect-ratio: 16 / 10;
    }
    /* Cards that are one low row each. */
    :host(.rows) {
      gap: 10px;
    }
    :host(.rows) .bone::before {
      margin-block-end: 82px;
      aspect-ratio: auto;
    }
    @media (min-width: 576px) {
      :host {
        --columns: 2;
      }
    }
    @media (min-width: 768px) {
      :host(.dense) {
        --columns: 3;
      }
    }
    @media (min-width: 992px) {
      :host {
        --columns: 3;
      }
      :host(.dense) {
        --columns: 6;
      }
    }
    @media (min-width: 1200px) {
      :host:not(.dense, .rows) {
        --columns: 4;
      }
    }
  `,
})
export class CardGridComponent {
  readonly waiting = input(false);
  /** How many cards are likely to come. */
  readonly places = input(12);
  /** Smaller cards, twice as many on a wide screen. */
  readonly dense = input(false);
  protected readonly bones = computed(() => Array.from({ length: this.waiting() ? this.places() : 0 }));
}
