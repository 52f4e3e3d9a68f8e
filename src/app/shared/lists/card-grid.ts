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
  styleUrl: './card-grid.css',
})
export class CardGridComponent {
  readonly waiting = input(false);
  /** How many cards are likely to come. */
  readonly places = input(12);
  /** Smaller cards, twice as many on a wide screen. */
  readonly dense = input(false);
  protected readonly bones = computed(() => Array.from({ length: this.waiting() ? this.places() : 0 }));
}
