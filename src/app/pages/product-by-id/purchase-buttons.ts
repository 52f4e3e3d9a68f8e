import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UserSession } from '../../core/user-session.ts';
import { BackAfterSignInDirective } from '../../shared/page/back-after-sign-in.ts';
import { ProductState } from './product-state.ts';
import { Purchase } from './purchase.ts';

/** The one next step of a purchase: call, sign in, put into the cart, or go on to the cart. */
@Component({
  selector: 'app-purchase-buttons',
  imports: [BackAfterSignInDirective, RouterLink],
  template: `
    @if (purchase.existInCart()) {
      <a class="button wide" routerLink="/Cart">تکمیل فرآیند خرید</a>
    } @else if (state.product()?.isCallOnly) {
      <a class="button wide" [href]="purchase.callAddress">برای قیمت تماس بگیرید</a>
    } @else if (!purchase.stock()) {
      <button type="button" class="button quiet wide" disabled>اتمام موجودی</button>
    } @else if (!session.IsLoggedIn()) {
      <a class="button wide" routerLink="/Account" appBackAfterSignIn>خرید</a>
    } @else if (purchase.hasFailed()) {
      <button type="button" class="button quiet wide" (click)="purchase.retry()">تلاش دوباره</button>
    } @else if (!purchase.isBuyReady()) {
      <button type="button" class="button quiet wide" disabled aria-busy="true">درحال دریافت</button>
    } @else {
      <button type="button" class="button wide" [disabled]="purchase.isBusy()" (click)="purchase.AddToCart()">
        اضافه کردن به سبد
      </button>
    }
  `,
})
export class PurchaseButtonsComponent {
  protected readonly purchase = inject(Purchase);
  protected readonly session = inject(UserSession);
  protected readonly state = inject(ProductState);
}
