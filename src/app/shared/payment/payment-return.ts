import type { HttpErrorResponse } from '@angular/common/http';
import { Component, booleanAttribute, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import alertCircle from 'icons/alert-circle.svg';
import checkmarkCircle from 'icons/checkmark-circle.svg';
import closeCircle from 'icons/close-circle.svg';
import { combineLatest, lastValueFrom, of, retry, throwError } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';
import { NoticeCardComponent } from '../page/notice-card.ts';
import { PageComponent } from '../page/page.ts';
import { type PaymentKind, returnRequest } from './return-request.ts';

interface Words {
  settled: string;
  failed: string;
  links: readonly { text: string; address: string }[];
}

const home = { text: 'بازگشت به صفحه اصلی', address: AppUrls.HomeUrl };
const purchase: Words = {
  settled: 'پرداخت با موفقیت انجام شد',
  failed: 'پرداخت شما انجام نشد',
  links: [
    { text: 'سفارشات', address: '/UserPanel/14' },
    { text: 'دوره های شما', address: '/UserPanel/4' },
    { text: 'کالا های شما', address: '/UserPanel/13' },
    home,
  ],
};
const words: Record<PaymentKind, Words> = {
  cart: purchase,
  payAgain: purchase,
  wallet: {
    settled: 'کیف پول شما شارژ شد',
    failed: 'کیف پول شما شارژ نشد',
    links: [{ text: 'صفحه ی کیف پول', address: '/UserPanel/1' }, home],
  },
  exam: {
    settled: 'مجوز آزمون شما صادر شد',
    failed: 'مجوز آزمون شما صادر نشد',
    links: [{ text: 'صفحه ی آزمون', address: '/Exam' }, home],
  },
};

/** A session that turns out to have ended is gone by then, and to verify a payment takes none. */
const onceMoreAsVisitor = {
  count: 1,
  delay: (failure: HttpErrorResponse) => (failure.status === 401 ? of(true) : throwError(() => failure)),
};

/**
 * Receives a payer back from the gateway: has the back end settle the payment, tells how it ended, and hands back to the
 * phone application where the payment began there. To ask twice does no harm, so a lost answer is asked for again.
 */
@Component({
  selector: 'app-payment-return',
  imports: [IconDirective, NoticeCardComponent, PageComponent, RouterLink],
  host: { style: 'display: contents' },
  templateUrl: './payment-return.html',
  styleUrl: './payment-return.css',
})
export class PaymentReturnComponent {
  private readonly nav = inject(NavController);
  private readonly ui = inject(UiHelper);
  private readonly shared = inject(SharedState);
  private readonly session = inject(UserSession);
  private readonly orders = inject(OrderService);
  private readonly courses = inject(CourseService);

  readonly kind = input.required<PaymentKind>();
  /** Begun in the phone application. */
  readonly phone = input(false, { transform: booleanAttribute });

  private readonly route = inject(ActivatedRoute);
  private readonly address = toSignal(combineLatest([this.route.paramMap, this.route.queryParamMap]), {
    initialValue: [this.route.snapshot.paramMap, this.route.snapshot.queryParamMap],
  });
  private readonly request = computed(
    () => {
      const [path, query] = this.address();
      return returnRequest(this.kind(), path.get('id'), query.get('Status'), query.get('Authority'));
    },
    { equal: areAlike },
  );

  private readonly answer = signal<Answer<string, string> | 'lost' | undefined>(undefined);
  protected readonly success = computed(() => {
    const answer = this.answer();
    return typeof answer === 'object' ? (answer.status === 'Success' ? 'settled' : 'failed') : answer;
  });
  /** The tracking code. */
  protected readonly refId = computed(() => {
    const answer = this.answer();
    return (typeof answer === 'object' && answer.data) || '';
  });
  protected readonly words = computed(() => words[this.kind()]);
  protected readonly offersPhone = computed(
    () => this.phone() && (this.words() === purchase || this.success() !== 'settled'),
  );

  constructor() {
    addIcons({ alertCircle, checkmarkCircle, closeCircle });
    // The link that opened the phone application has found its screen.
    inject(AppSettings).IsPhonePayState.set(false);
    effect(() => {
      const request = this.request();
      untracked(() => void (request ? this.verify(request) : this.refuse()));
    });
  }

  protected retry(): void {
    const request = this.request();
    if (request) void this.verify(request);
  }

  private async verify(request: PaymentVerifyRequest): Promise<void> {
    this.answer.set(undefined);
    this.ui.loading();
    const answer = await lastValueFrom(this.ask(request).pipe(retry(onceMoreAsVisitor))).catch(() => 'lost' as const);
    this.ui.dismissLoading();
    if (request !== this.request()) return;
    this.answer.set(answer);
    if (answer === 'lost') return this.ui.toast('نتیجه پرداخت هنوز مشخص نیست');
    const isSettled = answer.status === 'Success';
    this.ui.toast(isSettled ? 'با موفقیت انجام شد' : 'تراکنش با خطا مواجه شد');
    if (!isSettled) return;
    if (this.phone()) this.forwardUrl();
    if (this.kind() === 'cart' && this.session.IsLoggedIn()) await this.loadPurchases();
  }

  private ask(request: PaymentVerifyRequest) {
    switch (this.kind()) {
      case 'cart':
        return this.orders.OnlinePayment(request);
      case 'payAgain':
        return this.orders.OnlinePaymentPayAgain(request);
      case 'wallet':
        return this.orders.OnlinePaymentWallet(request);
      case 'exam':
        return this.courses.OnlinePaymentExam(request);
    }
  }

  /** An address that says too little is no return from the gateway; going back must not lead here again. */
  private async refuse(): Promise<void> {
    this.ui.toast('تراکنش با خطا مواجه شد');
    await this.nav.navigateRoot(AppUrls.HomeUrl, { replaceUrl: true });
  }

  /** What was bought is owned from now on, without a new start. */
  private async loadPurchases(): Promise<void> {
    const { isWhole } = await this.shared.refresh();
    if (!isWhole) this.ui.toast(generalError);
  }

  /** Back to the phone application, which listens to its own kind of link. */
  protected forwardUrl(): void {
    location.href = `${settings.phoneScheme}://success`;
  }
}
