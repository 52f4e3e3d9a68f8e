import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, linkedSignal, signal, viewChild } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { Router, RouterLink } from '@angular/router';
import { type Observable, catchError, of, tap } from 'rxjs';
import { AppSettings } from '../../core/app-settings.ts';
import { AppUrls } from '../../core/app-urls.ts';
import { SharedState } from '../../core/shared-state.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import { UserSession } from '../../core/user-session.ts';
import { cartFigures } from '../../rules/cart.ts';
import { outOfCourierReach } from '../../rules/shipping.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartDetail, PayCartAnswer } from '../../services/records/order.ts';
import type { UserAddress } from '../../services/records/person.ts';
import { UserService } from '../../services/user.service.ts';
import { FactComponent } from '../../shared/item/fact.ts';
import { found } from '../../shared/lists/found.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
import { NoticeCardComponent } from '../../shared/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { onComeBack } from '../../shared/payment/come-back.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { RialPipe } from '../../shared/pipes.ts';
import { CartLinesComponent, type Removal } from './cart-lines.ts';
import { DeliveryAddressComponent } from './delivery-address.ts';
import { explainCode } from './explain-code.ts';
import { OffCodeComponent } from './off-code.ts';

/** The cart, up to its payment. What it costs is reckoned here for the eye; the back end charges by the same rules. */
@Component({
  selector: 'app-cart',
  imports: [
    CartLinesComponent,
    DeliveryAddressComponent,
    FactComponent,
    ListOutcomeComponent,
    NgTemplateOutlet,
    NoticeCardComponent,
    OffCodeComponent,
    PageComponent,
    RialPipe,
    RouterLink,
  ],
  templateUrl: './cart.html',
  styleUrl: './cart.css',
})
export class CartComponent {
  private readonly orders = inject(OrderService);
  private readonly users = inject(UserService);
  private readonly gateway = inject(PaymentGateway);
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  private readonly session = inject(UserSession);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);

  /** Another member has another cart. A visitor's question is answered by the sign-in page. */
  private readonly member = () => this.session.token() ?? 'visitor';
  protected readonly answer = rxResource({ params: this.member, stream: () => this.load() });
  protected readonly book = rxResource({
    params: this.member,
    stream: () => found(this.users.GetUserProductAddress()),
  });

  /** Null when there is none, undefined while nothing is known. */
  protected readonly cart = computed(() => (this.answer.hasValue() ? this.answer.value() : undefined));
  /** As the member knew it, when it was asked for again because something may have changed. */
  protected readonly before = signal<CartDetail | undefined>(undefined);
  private readonly courses = computed(() => this.cart()?.courses ?? []);
  protected readonly products = computed(() => this.cart()?.products ?? []);
  protected readonly isEmpty = computed(() => !this.courses().length && !this.products().length);
  protected readonly figures = computed(() => {
    const cart = this.cart();
    return cart && cartFigures(cart);
  });

  private readonly showing = signal(0);
  private leave = false;
  protected readonly selectedAddress = signal<UserAddress | undefined>(undefined);
  protected readonly selectedPay = signal<'bank' | 'wallet'>('bank');
  protected readonly isChecked = signal(false);
  protected readonly isWide = computed(() => this.settings.getWindowWidth() >= 992);

  private readonly closed = computed(() =>
    [
      this.products().length &&
        this.settings.IsProductDisabled() &&
        'فروشگاه موقت تعطیل شده\nبرای تهیه دوره، کالا ها را از سبد خرید حذف کنید',
      this.courses().length &&
        this.settings.IsCourseDisabled() &&
        'آموزشگاه موقت تعطیل شده\nبرای تهیه کالا، دوره ها را از سبد خرید حذف کنید',
    ]
      .filter(Boolean)
      .join('\n\n'),
  );
  /** The cart was found closed for paying, which holds until the page is shown anew. */
  protected readonly found = linkedSignal<{ showing: number; closed: string }, boolean>({
    source: () => ({ showing: this.showing(), closed: this.closed() }),
    computation: ({ showing, closed }, previous) =>
      !!closed || (previous?.source.showing === showing && previous.value),
  });
  protected readonly onCheckBuy = computed(
    () => this.isChecked() && !this.found() && !!this.figures()?.totalPayPrice && !this.answer.isLoading(),
  );

  private readonly offCode = viewChild(OffCodeComponent);
  private readonly addresses = viewChild(DeliveryAddressComponent);
  /** Paid from the wallet, perhaps: the answer got lost. */
  private unsure: CartDetail | undefined;
  /** The stock notice that the payment has just led to; the cart's next answer repeats it. */
  private told = '';

  constructor() {
    onComeBack(() => {
      if (!this.leave) this.compare();
    });
    effect(() => {
      const cart = this.cart();
      if (cart !== undefined) this.shared.takeCart(cart);
    });
    effect(() => {
      this.showing();
      const closed = this.closed();
      if (closed && !this.leave) void this.ui.notice(closed, 'بستن');
    });
  }

  ionViewWillEnter(): void {
    this.leave = false;
    this.unsure = undefined;
    this.selectedAddress.set(undefined);
    // The first time, both are on their way already.
    if (this.showing()) this.reload();
    this.showing.update((count) => count + 1);
  }

  ionViewWillLeave(): void {
    this.leave = true;
  }

  /** Settings come with the application, also the one that opens the shop again. */
  protected readonly restart = () => location.reload();

  protected reload(): void {
    this.before.set(undefined);
    this.answer.reload();
    this.book.reload();
  }

  /** Asks for the cart again and marks what has changed. */
  private compare(): void {
    this.before.set(this.cart() ?? undefined);
    this.answer.reload();
  }

  private load(): Observable<CartDetail | null> {
    const held = this.cart();
    return found(this.orders.GetUserCartDetail2()).pipe(
      tap((cart) => this.take(cart)),
      catchError((failure: unknown) => {
        if (!held) throw failure;
        this.ui.toast('خطایی رخ داده است');
        return of(held);
      }),
    );
  }

  private take(cart: CartDetail | null): void {
    const { unsure } = this;
    this.unsure = undefined;
    if (unsure && cart?.id !== unsure.id) return this.finish(unsure);
    if (unsure) this.ui.unSuccessToast();
    if (cart) void this.explain(cart, !this.before());
  }

  private async explain(cart: CartDetail, isNew: boolean): Promise<void> {
    const notice = cart.changeAbleProducts.length ? stockNotice(cart.changeAbleProducts) : '';
    if (notice && notice !== this.told) await this.ui.notice(notice);
    this.told = '';
    if (isNew) await explainCode(cart, this.ui);
  }

  protected change(terms: Partial<CartDetail>): void {
    this.answer.update((cart) => cart && { ...cart, ...terms });
    const cart = this.cart();
    if (cart) void explainCode(cart, this.ui);
  }

  protected async onDelete({ list, id }: Removal): Promise<void> {
    if (!(await this.ui.confirm('آیا مطمئن به حذف هستید؟', 'حذف'))) return;
    await this.ui.run(list === 'courses' ? this.orders.RemoveCourseById2(id) : this.orders.RemoveProductById(id), {
      Success: () => {
        this.ui.successToast();
        this.answer.update((cart) => cart && { ...cart, [list]: cart[list]?.filter((line) => line.id !== id) });
        // An off code may mean something else for what is left.
        this.compare();
      },
      other: () => this.ui.unSuccessToast(),
      failed: 'خطایی رخ داده است',
    });
  }

  protected async onPay(): Promise<void> {
    const cart = this.cart();
    const address = this.selectedAddress();
    if (!cart) return;
    if (this.products().length) {
      if (!address) return this.askForAddress();
      if (outOfCourierReach(this.products(), address)) {
        return this.ui.toast('امکان ارسال با پیک موتوری برای آدرس شما وجود ندارد');
      }
    }
    const request = { cartId: cart.id, addressId: address?.id ?? -1 };
    const refused = () => {
      this.ui.unSuccessToast();
      this.compare();
    };
    const refusals = {
      AccessDenied: (answer: PayCartAnswer | null | undefined) => this.presentLimitProductCart(answer),
      Error: () => {
        this.ui.toast('اعتبار کد تخفیف منقضی شده است');
        void this.offCode()?.onRemoveOffPrice();
      },
      other: refused,
    };
    if (this.selectedPay() === 'bank') {
      await this.gateway.payCart(request, { ...refusals, failed: 'انجام نشد' });
    } else if (cart.walletStock < cartFigures(cart).totalPayPrice) {
      this.ui.toast('موجوی کیف پول کم است');
      await this.router.navigateByUrl(`${AppUrls.UserPanelUrl}/1`);
    } else {
      await this.ui.run(this.orders.PayCartByWallet(request), {
        ...refusals,
        Success: () => this.finish(cart),
        failed: () => {
          this.unsure = cart;
          this.compare();
        },
      });
    }
  }

  private async presentLimitProductCart(answer: PayCartAnswer | null | undefined): Promise<void> {
    this.told = stockNotice(answer?.productCartViewModels ?? []);
    await this.ui.notice(this.told, 'بروزرسانی سبد');
    this.compare();
  }

  private askForAddress(): void {
    this.ui.toast('آدرس انتخاب نشده');
    this.addresses()?.focus();
  }

  /** The cart is paid: it is gone, and what was in it belongs to the member. */
  private finish({ courses = [], products = [] }: CartDetail): void {
    this.ui.successToast();
    this.answer.set(null);
    this.shared.MyCourseIds.update((ids) => [...ids, ...courses.map(({ courseId }) => courseId)]);
    this.shared.MyProductIds.update((ids) => [...ids, ...products.map(({ productId }) => productId)]);
    void this.router.navigateByUrl(`${AppUrls.UserPanelUrl}/${courses.length ? 4 : 14}`);
  }
}
