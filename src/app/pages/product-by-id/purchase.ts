import { Injectable, type WritableSignal, computed, inject, linkedSignal, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { type Observable, lastValueFrom, map, tap } from 'rxjs';
import { settings } from '../../../settings.ts';
import { SharedState } from '../../core/shared-state.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import { UserSession } from '../../core/user-session.ts';
import { unitPrice } from '../../rules/cart.ts';
import { rial } from '../../rules/numbers.ts';
import { Turns, designsOf, lineFor, stockOf, typedCount, withLine, withoutLine } from '../../rules/purchase.ts';
import { NOT_CHOSEN, defaultShippingType, shippingTypesOf } from '../../rules/shipping.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import type { Answer } from '../../services/contract.ts';
import { OrderService } from '../../services/order.service.ts';
import type { ProductCartItem, UserCart } from '../../services/records/order.ts';
import { backAfterSignIn } from '../../shared/page/back-after-sign-in.ts';
import { ProductState } from './product-state.ts';

/**
 * What a member chooses to buy, and the line of the cart that it becomes. The count on screen is the cart's own, and what
 * the member wants more or fewer than that. Only this difference counts when it is sent, on top of what the cart holds by
 * then, so that two windows never undo each other.
 */
@Injectable()
export class Purchase {
  private readonly orders = inject(OrderService);
  private readonly session = inject(UserSession);
  private readonly shared = inject(SharedState);
  private readonly state = inject(ProductState);
  private readonly ui = inject(UiHelper);
  private readonly turns = new Turns();

  private readonly cart = rxResource({
    params: () => (this.state.known() ? this.session.token() : undefined),
    stream: () =>
      this.orders.GetUserCart().pipe(
        map(({ data }): UserCart => data ?? {}),
        tap({ next: (cart) => this.tellChanges(cart), error: () => this.ui.unSuccessToast() }),
      ),
  });
  private toldChanges = '';

  readonly designs = computed(() => {
    const { product, designs } = this.state;
    return designsOf(product() ?? { hasSeveralDesigns: false }, designs.hasValue() ? designs.value() : []);
  });
  readonly design = linkedSignal(() => this.designs().at(0));
  /** What has the price and the weight: the design, else the product. Unknown as long as designs are on their way. */
  readonly ware = computed(() => {
    const { product, designs } = this.state;
    return product()?.hasSeveralDesigns && designs.isLoading() ? undefined : (this.design() ?? product());
  });
  readonly price = computed(() => {
    const ware = this.ware();
    if (!ware) return '...';
    return ware.price ? rial(unitPrice(ware)) : 'رایگان';
  });
  readonly stock = computed(() => {
    const product = this.state.product();
    return product ? stockOf(product, this.design()) : 0;
  });

  private readonly thing = computed(() => ({
    productId: this.state.known() ?? 0,
    designId: this.design()?.id ?? 0,
  }));
  private readonly known = computed(() => (this.cart.hasValue() ? this.cart.value() : undefined));
  readonly line = computed(() => lineFor(this.known(), this.thing()));
  readonly existInCart = computed(() => !!this.line());
  /** How many more than the cart holds; another one for each design, and whenever the line comes or goes. */
  private readonly more = computed(() => {
    this.design();
    return signal(this.existInCart() ? 0 : 1);
  });
  readonly count = computed(() => (this.line()?.count ?? 0) + this.more()());

  readonly sendTypes = computed(() => {
    const product = this.state.product();
    return product ? shippingTypesOf(product) : [];
  });
  readonly sendTypeId = linkedSignal(() => {
    this.design();
    const product = this.state.product();
    return this.line()?.orderSendTypeId ?? (product ? defaultShippingType(product) : NOT_CHOSEN);
  });

  readonly isBuyReady = computed(
    () => this.cart.hasValue() && (this.state.designs.hasValue() || !this.state.product()?.hasSeveralDesigns),
  );
  private readonly parts = [this.cart, this.state.designs];
  readonly hasFailed = computed(() => !this.isBuyReady() && this.parts.some((part) => part.status() === 'error'));
  readonly callAddress = `tel:${settings.contact.phone.replace(/^0/, '+98')}`;
  /** Something is being put into the cart, or taken out. */
  readonly isBusy = signal(false);

  retry(): void {
    for (const part of this.parts) if (part.status() === 'error') part.reload();
  }

  /** Other screens and windows may have changed the cart. */
  refresh(): void {
    this.cart.reload();
  }

  /** Sends what still waits. */
  settle(): Promise<void> {
    return this.turns.flush();
  }

  onDesignChange(id: number): void {
    void this.settle();
    this.design.set(this.designs().find((design) => design.id === id));
  }

  onCountIncrease(): void {
    if (this.count() < this.stock()) this.onCountChange(this.count() + 1);
    else this.ui.toast('موجودی محدود است');
  }

  onCountDecrease(): void {
    if (this.count() > 1) this.onCountChange(this.count() - 1);
  }

  onCountTyped(typed: number): void {
    if (typed === 0 && this.existInCart()) return void this.onRemove();
    const { count, notice } = typedCount(typed, this.stock());
    if (notice) this.ui.toast(notice);
    this.onCountChange(count);
  }

  /** Shows at once; a line of the cart follows when the taps pause. */
  private onCountChange(count: number): void {
    const more = this.more();
    more.set(count - (this.line()?.count ?? 0));
    if (!this.existInCart()) return;
    const item = this.item();
    this.turns.later(() => this.patiently(() => this.ChangeCartCount(item, more)));
  }

  private async ChangeCartCount(item: ProductCartItem, more: WritableSignal<number>): Promise<void> {
    const change = more();
    if (!change) return;
    const cart = this.isSendable(item) && (await this.readCart());
    const line = cart && lineFor(cart, item);
    if (cart && !line) this.ui.toast('خطایی رخ داده است');
    if (line) {
      const count = Math.max(1, line.count + change);
      // Another window may have put it in anew, to be sent in another way.
      const { orderSendTypeId } = line;
      if (await this.isDone(this.orders.ChangeProductCartCount({ ...item, orderSendTypeId, count }))) {
        this.keep(withLine(cart, { ...line, count }));
        this.ui.toast('سبد خرید بروز شد');
      }
    }
    more.update((now) => now - change);
  }

  AddToCart(): Promise<void> {
    const more = this.more();
    return this.once(async () => {
      const item = {
        ...this.item(),
        productName: this.state.product()?.name,
        designTitle: this.design()?.title ?? '',
        sellerId: this.state.seller()?.id ?? 0,
      };
      const cart = this.isSendable(item) && (await this.readCart());
      if (!cart) return;
      const line = lineFor(cart, item);
      const call = line ? this.orders.AddMoreProductById(item) : this.orders.AddProductById(item);
      if (!(await this.isDone(call))) return;
      this.keep(withLine(cart, line ? { ...line, count: line.count + item.count } : item));
      this.ui.toast('به سبد خرید اضافه شد');
      // Taps on the count while it was on its way.
      const since = more() - item.count;
      if (since) this.onCountChange(this.count() + since);
    });
  }

  onRemove(): Promise<void> {
    this.turns.drop();
    this.more().set(0);
    return this.once(async () => {
      const line = this.line();
      if (!line) return;
      // A line that was added on this page has no id yet.
      const call = line.id ? this.orders.RemoveProductById(line.id) : this.orders.RemoveProductByModel(this.item());
      if (!(await this.isDone(call, 'خطایی رخ داده است'))) return;
      this.keep(withoutLine(this.known() ?? {}, line));
      this.ui.successToast();
    });
  }

  private item(): ProductCartItem {
    return {
      ...this.thing(),
      orderSendTypeId: this.sendTypeId(),
      count: this.count(),
      weight: this.ware()?.weight ?? 0,
      extraDeliveryPrice: 0,
    };
  }

  private isSendable({ orderSendTypeId }: ProductCartItem): boolean {
    const isSendable = this.sendTypes().some(({ id }) => id === orderSendTypeId);
    if (!isSendable) this.ui.toast('نوع ارسال صحیح نیست');
    return isSendable;
  }

  /** The cart as the back end has it now, also after another window; signing in leads back to the product. */
  private async readCart(): Promise<UserCart | undefined> {
    const call = backAfterSignIn(`/p/${this.state.known()}`, this.orders.GetUserCart());
    const answer = await lastValueFrom(call).catch(() => undefined);
    if (answer?.status === 'Success' || answer?.status === 'NotFound') return this.keep(answer.data ?? {});
    this.ui.unSuccessToast();
    return undefined;
  }

  private keep(cart: UserCart): UserCart {
    this.cart.set(cart);
    this.shared.takeCart(cart);
    return cart;
  }

  private async isDone(call: Observable<Answer<void>>, failed = 'انجام نشد'): Promise<boolean> {
    const answer = await lastValueFrom(call).catch(() => undefined);
    if (answer?.status === 'Success') return true;
    this.ui.toast(answer ? 'انجام نشد' : failed, 'main-unsuccess-toast');
    // Without an answer nobody knows whether it was done.
    if (!answer) this.refresh();
    return false;
  }

  /** A second tap while the first is being dealt with does nothing. */
  private async once(act: () => Promise<void>): Promise<void> {
    if (this.isBusy()) return;
    this.isBusy.set(true);
    await this.turns.next(() => this.patiently(act));
    this.isBusy.set(false);
  }

  /** The indicator covers the page only where an answer takes its time. */
  private async patiently(act: () => Promise<void>): Promise<void> {
    let isCovered = false;
    const slow = setTimeout(() => {
      isCovered = true;
      this.ui.loading();
    }, 400);
    await act();
    clearTimeout(slow);
    if (isCovered) this.ui.dismissLoading();
  }

  private tellChanges({ changeAbleProducts = [] }: UserCart): void {
    const notice = changeAbleProducts.length ? stockNotice(changeAbleProducts) : '';
    if (notice && notice !== this.toldChanges) void this.ui.notice(notice);
    this.toldChanges = notice;
  }
}
