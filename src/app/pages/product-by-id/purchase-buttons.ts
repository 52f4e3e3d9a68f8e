import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UserSession } from '../../core/session/user-session.ts';
import { BackAfterSignInDirective } from '../../shared/page/back-after-sign-in.ts';
import { KeepsFocusDirective } from '../../shared/page/keeps-focus.ts';
import { CartCopy } from './cart-copy.ts';
import { Choice } from './choice.ts';
import { ProductState } from './product-state.ts';
import { Purchase } from './purchase.ts';

/** The one next step of a purchase: call, sign in, put into the cart, or go on to the cart. */
@Component({
  selector: 'app-purchase-buttons',
  imports: [BackAfterSignInDirective, RouterLink],
  hostDirectives: [KeepsFocusDirective],
  template: `
    @if (purchase.existInCart()) {
      <a class="button wide to-cart" routerLink="/Cart">تکمیل فرآیند خرید</a>
    } @else if (state.product()?.isCallOnly) {
      <a class="button wide" [href]="state.callAddress">برای قیمت تماس بگیرید</a>
    } @else if (!choice.stock()) {
      <button type="button" class="button quiet wide" disabled>اتمام موجودی</button>
    } @else if (!session.IsLoggedIn()) {
      <a class="button wide" routerLink="/Account" appBackAfterSignIn>خرید</a>
    } @else if (failures().length) {
      <button type="button" class="button quiet wide" (click)="retry()">تلاش دوباره</button>
    } @else if (!purchase.isBuyReady()) {
      <button type="button" class="button quiet wide" disabled aria-busy="true">درحال دریافت</button>
    } @else {
      <button type="button" class="button wide" [attr.aria-disabled]="purchase.isBusy()" (click)="purchase.AddToCart()">
        اضافه کردن به سبد
      </button>
    }
  `,
  styles: `
    /* It comes under the finger that has just tapped the button: a second tap must not press it. */
    .to-cart {
      animation: let-rest 1ms 0.6s backwards;
    }
    @keyframes let-rest {
      from {
        pointer-events: none;
      }
    }
  `,
})
export class PurchaseButtonsComponent {
  protected readonly choice = inject(Choice);
  protected readonly purchase = inject(Purchase);
  protected readonly session = inject(UserSession);
  protected readonly state = inject(ProductState);

  /**
   * The two loads whose failure is offered for another try. The state field has to be set above
   * this line, and inject() works here only because fields are filled during construction.
   */
  private readonly needed = [inject(CartCopy).answer, this.state.designs];
  /**
   * Once buying is ready the list is empty, even if a part has failed. If only the cart failed, it
   * holds that one part and the designs are not asked for again.
   */
  protected readonly failures = computed(() =>
    this.purchase.isBuyReady() ? [] : this.needed.filter((part) => part.hasFailed()),
  );

  /**
   * The loop walks the array read at its start, so a part that stops being failed during its retry
   * does not make the loop skip the next one.
   */
  protected retry(): void {
    for (const part of this.failures()) part.retry();
  }
}
