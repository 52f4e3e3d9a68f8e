/*
 * Takes a cart to payment, from the wallet or through the bank. Both ways share one request and
 * one set of refusal handlers; the bank's calls go to the gateway, while the wallet's call is sent
 * only after a fresh reading of the cart matches the one shown. A successful wallet payment ends
 * in clearing the held cart and extending the shared lists of owned ids. When the wallet's answer
 * is lost, the present cart is looked up first to learn whether the payment went through.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { from, lastValueFrom, map, takeUntil } from 'rxjs';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { rememberedWhileSent } from '../../core/network/under-way.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { type Outcomes, UiHelper } from '../../core/overlays/ui-helper.ts';
import { areAlike } from '../../rules/alike.ts';
import { cartFigures } from '../../rules/cart.ts';
import { outOfCourierReach } from '../../rules/shipping.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartDetail, PayCartAnswer } from '../../services/records/order.ts';
import { dataOf } from '../../shared/calls/loaded.ts';
import { PageReads } from '../../shared/calls/page-reads.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';
import { CartState } from './cart-state.ts';

export type PayWay = 'bank' | 'wallet';
type Refusals = Outcomes<PayCartAnswer, PayCartAnswer>;

/** What would be bought, and for how much. */
const bargain = (cart: CartDetail) => [
  cartFigures(cart).totalPayPrice,
  ...(cart.courses ?? []).map(({ courseId }) => `${courseId}`).sort(),
  ...(cart.products ?? [])
    .map(({ productId, designId, count, orderSendTypeId }) => `${productId}-${designId}-${count}-${orderSendTypeId}`)
    .sort(),
];

/** Pays the cart, from the wallet or through the gateway. The back end has the last word on everything. */
@Injectable()
export class Checkout {
  private readonly orders = inject(OrderService);
  private readonly gateway = inject(PaymentGateway);
  private readonly outcomes = inject(UnknownOutcomes);
  private readonly shared = inject(SharedState);
  private readonly reads = inject(PageReads);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  private readonly lead = fromHere();
  private readonly state = inject(CartState);

  async pay(cart: CartDetail, selectedPay: PayWay): Promise<void> {
    const address = this.state.selectedAddress();
    // The courier check needs a chosen address. Without one the payment goes on, and the request
    // carries -1 as addressId.
    if (address && outOfCourierReach(cart.products, address)) {
      return this.ui.toast('امکان ارسال با پیک موتوری برای آدرس شما وجود ندارد');
    }
    const request = { cartId: cart.id, addressId: address?.id ?? -1 };
    const other = () => {
      this.ui.unSuccessToast();
      return this.state.compare();
    };
    const codeHasExpired = () => {
      this.ui.toast('اعتبار کد تخفیف منقضی شده است');
      return this.state.onRemoveOffPrice();
    };
    // With an off code in the cart, Error is taken to mean that the code has expired, so the code
    // is removed. Without one, Error is handled like any other refusal: a toast, then the cart is
    // compared anew.
    const refusals: Refusals = {
      AccessDenied: (answer) => this.presentLimitProductCart(answer),
      Error: cart.isOffCodeUsed ? codeHasExpired : other,
      other,
    };
    if (selectedPay === 'bank') {
      const [onWebsite, onPhone] = [this.orders.PayCartByBank(request), this.orders.PhonePayCartByBank(request)];
      await this.gateway.start({ cart, request }, onWebsite, onPhone, refusals);
    } else if (cart.walletStock < cartFigures(cart).totalPayPrice) {
      // Nothing is sent in this case. A balance of 50000 against a total of 80000 ends here, while
      // a balance of exactly 80000 is enough and goes on to the payment.
      this.ui.toast('موجوی کیف پول کم است');
      await this.router.navigateByUrl(`${AppUrls.UserPanelUrl}/1`);
    } else {
      // The wallet adds two outcomes to the shared refusals: success, and a call that failed
      // without a usable answer.
      const outcomes = {
        ...refusals,
        Success: () => this.finish(cart),
        failed: (mayBeMade: boolean) => this.findOut(cart, mayBeMade),
      };
      this.ui.loading();
      // The comparison has to finish before the order is sent, since the wallet is charged without
      // a further question. When it yields false, only the loading sign is taken away.
      if (await this.isAsShown(cart))
        await this.lead(() => this.run(rememberedWhileSent(this.orders.PayCartByWallet(request)), outcomes));
      this.ui.dismissLoading();
    }
  }

  /** The wallet pays at once, with nobody asking again: what another device has changed has to be seen before. */
  private async isAsShown(cart: CartDetail): Promise<boolean> {
    const reading = from(this.state.compare()).pipe(takeUntil(this.reads.watch().leaving));
    // Leaving the page can end the reading before it brings a value. Without the default,
    // lastValueFrom would then reject; with it, the result is undefined and the payment stops
    // without the toast below.
    const present = await lastValueFrom(reading, { defaultValue: undefined });
    if (present === undefined) return false;
    // A null cart counts as changed. Otherwise the total, the course ids and the product lines are
    // compared, sorted so that their order does not matter. A product line reads like 3-1-2-6 for
    // product 3, design 1, count 2 and sending type 6; raising the count to 3 gives 3-1-3-6, and
    // the payment is held back.
    const isSame = !!present && areAlike(bargain(present), bargain(cart));
    if (!isSame) this.ui.toast('سبد خرید شما تغییر کرده است');
    return isSame;
  }

  private async presentLimitProductCart(answer: PayCartAnswer | null | undefined): Promise<void> {
    const lines = answer?.productCartViewModels ?? [];
    // The lines are marked before the cart is read again, and that reading waits until the notice
    // has been dealt with.
    this.state.markTold(lines);
    await this.ui.notice(stockNotice(lines), 'بروزرسانی سبد');
    await this.state.compare();
  }

  /** The answer got lost, and perhaps the cart was paid: then it is gone. */
  private async findOut(cart: CartDetail, mayBeMade: boolean): Promise<void> {
    // The cart counts as gone when the member now has no cart or one with another id. If cart 7
    // was being paid, finding cart 8 gives true and finding cart 7 gives false.
    const isGone = this.orders.GetUserCartDetail2().pipe(map((answer) => dataOf(answer)?.id !== cart.id));
    const isPaid = await this.outcomes.findOut('cart', isGone, mayBeMade);
    if (isPaid) this.finish(cart);
    else if (isPaid === false) this.ui.unSuccessToast();
  }

  /** What was in the cart belongs to the member. Lists that nobody knows stay unknown. */
  private finish(cart: CartDetail): void {
    const courses = cart.courses ?? [];
    const products = cart.products ?? [];
    this.ui.successToast();
    this.state.hold(null);
    // A known but empty list is still truthy, so it does receive the new ids. Repeats are not
    // filtered out: two lines of one product in different designs add its id twice.
    this.shared.MyCourseIds.update((ids) => ids && [...ids, ...courses.map(({ courseId }) => courseId)]);
    this.shared.MyProductIds.update((ids) => ids && [...ids, ...products.map(({ productId }) => productId)]);
    // One course is enough to lead to panel section 4, even with goods beside it; a cart without
    // courses leads to 14.
    void this.lead(() => this.router.navigateByUrl(`${AppUrls.UserPanelUrl}/${courses.length ? 4 : 14}`));
  }
}
