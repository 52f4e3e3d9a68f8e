import { Injectable, computed, inject } from '@angular/core';
import { type Observable, map, tap } from 'rxjs';
import { sent } from '../../core/network/sent.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { type Recount, lineFor, withLine, withoutLine } from '../../rules/purchase.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import { generalError, unknownOutcome } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { OrderService } from '../../services/order.service.ts';
import type { ProductCartItem, UserCart } from '../../services/records/order.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { PageReads } from '../../shared/calls/page-reads.ts';
import { backAfterSignIn } from '../../shared/page/back-after-sign-in.ts';
import { Choice } from './choice.ts';
import { ProductState } from './product-state.ts';

/**
 * The page's copy of the member's cart, and the three ways to change the cart itself. Adding and counting start from
 * what the back end holds by then, so that two windows never undo each other. Every outcome is told.
 */
@Injectable()
export class CartCopy {
  private readonly choice = inject(Choice);
  private readonly orders = inject(OrderService);
  private readonly reads = inject(PageReads);
  private readonly session = inject(UserSession);
  private readonly shared = inject(SharedState);
  private readonly state = inject(ProductState);
  private readonly ui = inject(UiHelper);
  private toldChanges = '';

  /** A member who never bought anything has no cart, which is as good as an empty one. */
  readonly answer = loaded(
    () => (this.state.known() ? this.session.token() : undefined),
    () =>
      this.orders.GetUserCart().pipe(
        map(({ data }): Answer<UserCart> => ({ status: 'Success', data: data ?? {} })),
        tap(({ data }) => {
          this.shared.takeCart(data);
          this.tellChanges(data?.changeAbleProducts);
        }),
      ),
    { failed: 'انجام نشد' },
  );
  readonly cart = computed(() => this.answer.value() ?? undefined);

  add(item: ProductCartItem): Promise<void> {
    const productName = this.state.product()?.name;
    const designTitle = this.choice.design()?.title ?? '';
    const named = { ...item, productName, designTitle, sellerId: this.state.seller()?.id ?? 0 };
    return this.withNewest(item, async (cart, line) => {
      if (!(await this.isDone(line ? this.orders.AddMoreProductById(named) : this.orders.AddProductById(named))))
        return;
      this.keep(withLine(cart, line ? { ...line, count: line.count + item.count } : named));
      this.ui.toast('به سبد خرید اضافه شد');
    });
  }

  ChangeCartCount(item: ProductCartItem, recount: Recount): Promise<void> {
    return this.withNewest(item, async (cart, line) => {
      if (!line) {
        this.keep(cart);
        return this.ui.toast(generalError);
      }
      // Another window may have put it in anew, to be sent in another way.
      const changed = { count: recount(line.count), orderSendTypeId: line.orderSendTypeId };
      if (!(await this.isDone(this.orders.ChangeProductCartCount({ ...item, ...changed })))) return;
      this.keep(withLine(cart, { ...line, ...changed }));
      this.ui.toast('سبد خرید بروز شد');
    });
  }

  async remove(item: ProductCartItem): Promise<void> {
    // A line that was added on this page has no id yet.
    const id = lineFor(this.cart(), item)?.id;
    const call = id ? this.orders.RemoveProductById(id) : this.orders.RemoveProductByModel(item);
    if (!(await this.isDone(call, generalError))) return;
    this.keep(withoutLine(this.cart() ?? {}, item));
    this.ui.successToast('از سبد خرید حذف شد');
  }

  /** Reads the cart for a change; where the session has ended, signing in leads back to the product. */
  private async withNewest(item: ProductCartItem, change: (cart: UserCart, line?: ProductCartItem) => Promise<void>) {
    if (!this.choice.sendTypes().some(({ id }) => id === item.orderSendTypeId)) {
      return this.ui.toast('نوع ارسال صحیح نیست');
    }
    const { answer } = await this.ask(backAfterSignIn(`/p/${item.productId}`, this.orders.GetUserCart()));
    if (answer?.status !== 'Success' && answer?.status !== 'NotFound') return this.ui.unSuccessToast();
    const cart = answer.data ?? {};
    await change(cart, lineFor(cart, item));
  }

  private async isDone(call: Observable<Answer<void>>, failed?: string): Promise<boolean> {
    const place = this.reads.watch();
    const { answer, mayBeDone } = await this.ask(call);
    if (answer?.status === 'Success') return true;
    if (mayBeDone) void this.ui.notice(unknownOutcome);
    else this.ui.unSuccessToast(answer ? undefined : failed);
    if (!answer) place.lookAgain();
    else {
      // The page is out of date: others have bought meanwhile.
      this.state.refreshStock();
      this.answer.retry();
      void this.shared.refresh();
    }
    return false;
  }

  /** The indicator covers the page only where an answer takes its time. */
  private async ask<Reply>(call: Observable<Reply>) {
    let isCovered = false;
    const slow = setTimeout(() => {
      isCovered = true;
      this.ui.loading();
    }, 400);
    const outcome = await sent(call);
    clearTimeout(slow);
    if (isCovered) this.ui.dismissLoading();
    return outcome;
  }

  private keep(cart: UserCart): void {
    this.answer.update(() => cart);
    this.shared.takeCart(cart);
  }

  private tellChanges(lines: UserCart['changeAbleProducts']): void {
    const notice = lines?.length ? stockNotice(lines) : '';
    if (notice && notice !== this.toldChanges) void this.ui.notice(notice);
    this.toldChanges = notice;
  }
}
