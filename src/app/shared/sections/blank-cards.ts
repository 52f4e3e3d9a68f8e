import { Component } from '@angular/core';

/** Keeps the room of a carousel of cards while its items are on their way. */
@Component({
  selector: 'app-blank-cards',
  template: `
    @for (place of [1, 2, 3, 4]; track place) {
      <div><div class="bone"></div></div>
    }
  `,
  host: { 'aria-busy': 'true', style: '--most: 4' },
  styleUrls: ['../carousel/places.css', './blank-cards.css'],
})
export class BlankCardsComponent {}
