import { Component, inject, input, signal } from '@angular/core';
import { UiHelper } from '../../core/ui-helper.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartDetail } from '../../services/records/order.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { CartState, removal } from './cart-state.ts';
import { explainCode } from './explain-code.ts';

/** Applies an off code to the cart, or takes it away. */
@Component({
  selector: 'app-off-code',
  imports: [RialPipe],
  template: `
    <h2><label for="off-code">کد تخفیف</label></h2>
    @if (cart().isOffCodeUsed) {
      <p>
        کد تخفیف اعمال شده
        <span class="badge">
          {{ cart().usedOffCodePercent ? cart().usedOffCodePercent + '%' : (cart().usedOffCodePrice | rial) }}
        </span>
      </p>
      <button type="button" class="button quiet wide" (click)="presentRemoveOffPrice()">حذف کد تخفیف</button>
    } @else {
      <form novalidate (submit)="$event.preventDefault(); onAddOffPrice()">
        <input
          id="off-code"
          dir="ltr"
          autocomplete="off"
          autocapitalize="characters"
          spellcheck="false"
          placeholder="افزودن کد تخفیف"
          [value]="offPriceCode()"
          (input)="offPriceCode.set($any($event.target).value)"
        />
        <button class="button quiet">اعمال کد تخفیف</button>
      </form>
    }
  `,
  styles: `
    p {
      display: flex;
      justify-content: space-between;
      align-items: center;
      min-height: 46px;
      margin: 8px 0;
    }
    form {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: 8px;
      margin-block-start: 8px;
    }
    input::placeholder {
      text-align: right;
    }
  `,
})
export class OffCodeComponent {
  private readonly orders = inject(OrderService);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  private readonly state = inject(CartState);

  readonly cart = input.required<CartDetail>();
  protected readonly offPriceCode = signal('');

  protected async onAddOffPrice(): Promise<void> {
    if (!this.offPriceCode()) return this.ui.toast('کد تخفیف نامعتبر است');
    await this.run(this.orders.AddOffCodeToCart({ OffCode: this.offPriceCode() }), {
      Success: ({ offPercent, offPrice, isProduct, oneCourseOnly, courseId }) => {
        this.offPriceCode.set('');
        this.ui.toast('کد تخفیف اعمال شد');
        this.state.change({
          isOffCodeUsed: true,
          usedOffCodePercent: offPercent,
          usedOffCodePrice: offPrice,
          isProductOffCode: isProduct,
          oneCourseOnly,
          courseId,
        });
        return explainCode(this.state.cart(), this.ui);
      },
      AccessDenied: 'کد تخفیف استفاده شده است',
      other: 'کد تخفیف نامعتبر است',
    });
  }

  protected async presentRemoveOffPrice(): Promise<void> {
    await this.state.onRemoveOffPrice(removal);
  }
}
