import { Component, input } from '@angular/core';

/** Keeps the room of a carousel of cards while its items are on their way. */
@Component({
  selector: 'app-blank-cards',
  template: `
    @for (place of [1, 2, 3, 4]; track place) {
      <div><div class="bone"></div></div>
    }
  `,
  host: { 'aria-busy': 'true', '[style.--most]': 'most()' },
  styleUrls: ['../carousel/places.css', './blank-cards.css'],
})
export class BlankCardsComponent {
  readonly most = input(4);
}

/** Keeps the room of a whole section until the first view has been drawn. */
@Component({
  selector: 'app-blank-section',
  imports: [BlankCardsComponent],
  template: `
    <app-blank-cards [most]="most()" />
  `,
  host: { class: 'column', style: 'padding: 80px 11px 0' },
})
export class BlankSectionComponent {
  readonly most = input(4);
}
