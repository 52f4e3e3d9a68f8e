/*
 * Shows the price of whatever Choice currently gives as its ware, so picking another design
 * changes the figures here. The main price arrives from Choice as finished text, while the
 * struck-out price, the saving and the percentage appear only where the ware has a non-zero
 * offPrice.
 */
import { Component, computed, inject } from '@angular/core';
import { discountPercent } from '../../rules/cart.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { Choice } from './choice.ts';

/** What one piece of the chosen thing costs. */
@Component({
  selector: 'app-price-block',
  imports: [RialPipe],
  template: `
    @let ware = choice.ware();
    @if (ware?.offPrice) {
      <p class="muted">
        قیمت کالا:
        <del>{{ ware!.price | rial }}</del>
      </p>
    }
    <p>
      قیمت کالا:
      <strong>{{ choice.price() }}</strong>
    </p>
    @if (ware?.offPrice) {
      <p class="off">
        <span>میزان تخفیف: {{ ware!.price - ware!.offPrice | rial }}</span>
        <span>
          درصد تخفیف:
          <b class="badge" dir="ltr">{{ discount() }}%</b>
        </span>
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    p {
      margin: 0;
    }
    strong {
      color: var(--good);
      font-size: 1.35rem;
      white-space: nowrap;
    }
    .off {
      display: flex;
      flex-wrap: wrap;
      gap: 0 20px;
      font-size: 0.9rem;
    }
  `,
})
export class PriceBlockComponent {
  protected readonly choice = inject(Choice);
  /**
   * Undefined while the ware is unknown, which the template never prints because it reads this
   * only where offPrice is set. A price of 200000 with an offPrice of 150000 gives a saving of
   * 50000 beside it.
   */
  protected readonly discount = computed(() => {
    const ware = this.choice.ware();
    return ware && discountPercent(ware.price, ware.offPrice, 1);
  });
}
