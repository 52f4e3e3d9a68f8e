/*
 * Shows the cart and leads from it to the payment. CartState and Checkout are provided by the
 * component, so this page and the components in it share one instance of each. Entering the page
 * opens the cart anew, and coming back to it while it is shown compares it with what the member
 * knew. Computed flags follow the cart and the settings and tell when paying is closed; onPay then
 * checks the address and the off code before Checkout takes over.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import type { Field } from '../../shared/fields/field.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { localForm } from '../../shared/fields/form-state.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { UnknownOutcomeComponent, UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';
import { CartLinesComponent } from './cart-lines.ts';
import { CartState } from './cart-state.ts';
import { Checkout, type PayWay } from './checkout.ts';
import { DeliveryAddressComponent } from './delivery-address.ts';
import { explainCode } from './explain-code.ts';
import { OffCodeComponent } from './off-code.ts';

const payFields: readonly Field<{ selectedPay: PayWay }>[] = [
  {
    name: 'selectedPay',
    label: 'انتخاب نحوه پرداخت',
    type: 'radio',
    options: () => [
      { value: 'bank', text: 'درگاه پرداخت آنلاین' },
      { value: 'wallet', text: 'کیف پول' },
    ],
  },
];

/** The cart, up to its payment. What it costs is reckoned here for the eye; the back end charges by the same rules. */
@Component({
  selector: 'app-cart',
  imports: [
    CartLinesComponent,
    DeliveryAddressComponent,
    FactComponent,
    FieldsComponent,
    OutcomeComponent,
    NgTemplateOutlet,
    NoticeCardComponent,
    OffCodeComponent,
    PageComponent,
    RialPipe,
    RouterLink,
    UnknownOutcomeComponent,
  ],
  providers: [CartState, Checkout],
  templateUrl: './cart.html',
  styleUrl: './cart.css',
})
export class CartComponent {
  private readonly checkout = inject(Checkout);
  private readonly settings = inject(AppSettings);
  private readonly ui = inject(UiHelper);
  protected readonly state = inject(CartState);
  protected readonly outcomes = inject(UnknownOutcomes);

  protected readonly outcome = {
    value: this.state.cart,
    isLoading: this.state.isLoading,
    hasFailed: this.state.hasFailed,
    // Opens the cart as on entering, so it also forgets the marks and what was told of single
    // lines.
    retry: () => void this.state.open(),
  };
  /**
   * Follows the window's width; exactly 992 is already wide.
   */
  protected readonly isWide = computed(() => this.settings.getWindowWidth() >= 992);
  protected readonly payForm = localForm<{ selectedPay: PayWay }>({
    fields: payFields,
    blank: { selectedPay: 'bank' },
  });
  protected readonly isChecked = signal(false);
  /**
   * Undefined as long as the template doesn't draw the component, hence the optional calls in
   * onPay. The same goes for offCode.
   */
  private readonly addresses = viewChild(DeliveryAddressComponent);
  private readonly offCode = viewChild(OffCodeComponent);

  /**
   * Ionic keeps a page alive after it is left, so its effects and listeners go on. This flag stops
   * them from asking or telling anything while another page is in front.
   */
  private readonly isShown = signal(false);
  /**
   * Each entry is a text, 0 for an empty list, or false while that part is open; the filter drops
   * the last two. If both parts are closed and the cart holds both kinds, the two texts are joined
   * by a blank line. If neither applies, the result is an empty text, which counts as open.
   */
  private readonly closed = computed(() =>
    [
      this.state.products().length &&
        this.settings.IsProductDisabled() &&
        'فروشگاه موقت تعطیل شده\nبرای تهیه دوره، کالا ها را از سبد خرید حذف کنید',
      this.state.courses().length &&
        this.settings.IsCourseDisabled() &&
        'آموزشگاه موقت تعطیل شده\nبرای تهیه کالا، دوره ها را از سبد خرید حذف کنید',
    ]
      .filter(Boolean)
      .join('\n\n'),
  );
  /** Closed for paying, as long as what isn't sold now is in the cart. */
  protected readonly foundClosed = computed(() => !!this.closed());
  /** The back end sells nothing for nothing. */
  protected readonly isWorthless = computed(() => this.state.figures()?.totalPayPrice === 0);
  /** What may be paid already stays as it was paid for. */
  protected readonly isClosed = computed(() => this.outcomes.isClosed('cart') && !this.isWorthless());
  /** Nothing can be paid yet. */
  protected readonly onCheckBuy = computed(
    () => !this.isChecked() || this.foundClosed() || this.isWorthless() || this.state.isLoading(),
  );

  constructor() {
    // The flag is tested first, so a page in the background doesn't ask for the cart.
    whenShownAgain(() => this.isShown() && this.state.compare());
    // Runs on entering and whenever the text changes. With both parts closed, taking out the last
    // product leaves only the text about the courses, and the notice comes again with that. A new
    // cart that yields the same text doesn't set it off.
    effect(() => {
      const closed = this.closed();
      if (this.isShown() && closed) void this.ui.notice(closed, 'بستن');
    });
  }

  /**
   * Ionic calls this on every entry, also when the page was kept alive, where ngOnInit would not
   * run again. The flag is set before the await so that a closed shop can be told of without
   * waiting for the cart. The code is explained last, since it needs the cart that open returns.
   */
  async ionViewWillEnter(): Promise<void> {
    this.isShown.set(true);
    await explainCode(await this.state.open(), this.ui);
  }

  ionViewWillLeave(): void {
    this.isShown.set(false);
  }

  /** Starts the application anew, also with the settings that open the shop again. */
  protected readonly restart = () => location.reload();

  /**
   * The address comes first, then the off code. A cart with only courses needs no address. With
   * products, one must be selected, and addSelected must not return true. A true from holdsUp ends
   * the attempt; if the off code component isn't drawn, nothing holds it up. Only then does
   * Checkout get the cart and the chosen way to pay, 'bank' unless the member picked another.
   */
  protected async onPay(): Promise<void> {
    const cart = this.state.cart();
    if (!cart) return;
    // Nor does a parcel leave while its address is being written.
    if (cart.products?.length && (!this.state.selectedAddress() || this.addresses()?.addSelected())) {
      // The message goes with a move of the focus to the address part, if that is drawn, so the
      // member lands where the choice is made.
      this.ui.toast('آدرس انتخاب نشده');
      this.addresses()?.focus();
    } else if (!this.offCode()?.holdsUp()) await this.checkout.pay(cart, this.payForm.model().selectedPay);
  }
}
