/*
 * Turns the route's parameters into a verification request, passes it to UnknownOutcomes and shows
 * what comes back. An effect drives this: each different request ends the subscription to the one
 * before and starts anew, while an address without a usable request leads home. The answer signal
 * is the shared state, from which the outcome, the tracking code and the offer to return to the
 * phone application are computed.
 */
import { Component, booleanAttribute, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, RouterLink } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import alertCircle from 'icons/alert-circle.svg';
import checkmarkCircle from 'icons/checkmark-circle.svg';
import closeCircle from 'icons/close-circle.svg';
import { type Subscription, combineLatest, firstValueFrom } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { areAlike } from '../../rules/alike.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';
import { NoticeCardComponent } from '../page/notice-card.ts';
import { PageComponent } from '../page/page.ts';
import { type PaymentKind, returnRequest } from './return-request.ts';
import { UnknownOutcomes, type Verified } from './unknown-outcomes.ts';

interface Words {
  settled: string;
  failed: string;
  links: readonly { text: string; address: string }[];
}

const home = { text: 'بازگشت به صفحه اصلی', address: AppUrls.HomeUrl };
/**
 * Shared by cart and payAgain as one object; offersPhone recognizes both by that identity, so a
 * copy for either would change its result.
 */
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

/**
 * Receives a payer back from the gateway: has the back end settle the payment, tells how it ended, and hands back to the
 * phone application where the payment began there. As long as that isn't known, it is asked for again.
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
  private readonly outcomes = inject(UnknownOutcomes);
  private readonly lead = fromHere();

  readonly kind = input.required<PaymentKind>();
  /** Begun in the phone application. */
  readonly phone = input(false, { transform: booleanAttribute });

  private readonly route = inject(ActivatedRoute);
  /**
   * The snapshot gives the signal a value from the start, so that request never takes apart
   * undefined.
   */
  private readonly address = toSignal(combineLatest([this.route.paramMap, this.route.queryParamMap]), {
    initialValue: [this.route.snapshot.paramMap, this.route.snapshot.queryParamMap],
  });
  /**
   * For a cart, the id "12-34" gives id 12 and tid 34. Comparing by content keeps a navigation
   * that repeats the same parameters from starting another verification.
   */
  private readonly request = computed(
    () => {
      const [path, query] = this.address();
      return returnRequest(this.kind(), path.get('id'), query.get('Status'), query.get('Authority'));
    },
    { equal: areAlike },
  );

  /**
   * Undefined until something is known, 'lost' when no outcome could be had, otherwise the back
   * end's answer.
   */
  private readonly answer = signal<Verified | 'lost' | undefined>(undefined);
  /**
   * Any answer but Success counts as failed. 'lost' is passed on as it is, but gives way to
   * undefined while this kind is being asked about.
   */
  protected readonly success = computed(() => {
    const answer = this.answer();
    if (typeof answer === 'object') return answer.status === 'Success' ? 'settled' : 'failed';
    return this.outcomes.stageOf(this.kind()) === 'asking' ? undefined : answer;
  });
  /** The tracking code. */
  protected readonly refId = computed(() => {
    const answer = this.answer();
    return (typeof answer === 'object' && answer.data) || '';
  });
  protected readonly words = computed(() => words[this.kind()]);
  /**
   * For payments begun on the phone: a cart or payAgain offers the way back whatever the outcome,
   * a wallet or exam only until it is settled.
   */
  protected readonly offersPhone = computed(
    () => this.phone() && (this.words() === purchase || this.success() !== 'settled'),
  );

  constructor() {
    addIcons({ alertCircle, checkmarkCircle, closeCircle });
    // The link that opened the phone application has found its screen.
    inject(AppSettings).IsPhonePayState.set(false);
    // Only request() is tracked. What verify reads runs untracked, or a change in the outcome's
    // signals could start the verification again. The cleanup also runs when the component is
    // destroyed; a refusal leaves no subscription to end.
    effect((whenOver) => {
      const request = this.request();
      const asked = untracked(() => (request ? this.verify(request) : void this.refuse()));
      whenOver(() => asked?.unsubscribe());
    });
  }

  /**
   * Nothing is taken from the result here: a new answer reaches the page through the subscription
   * that verify left open.
   */
  protected readonly retry = () => this.outcomes.retry();

  /**
   * Clears the answer to an earlier request first. Two listeners then share the outcome: waitFor
   * takes its first value for the loading overlay, and the returned subscription takes each value
   * until the effect ends it, so a 'lost' can still be followed by an outcome.
   */
  private verify(request: PaymentVerifyRequest): Subscription {
    this.answer.set(undefined);
    const outcome = this.outcomes.verify(this.kind(), request);
    void this.waitFor(firstValueFrom(outcome));
    return outcome.subscribe((answer) => {
      // Set before the check below, since success() is computed from it.
      this.answer.set(answer);
      // Who has gone on is not called away.
      if (this.phone() && this.success() === 'settled') this.lead(() => this.forwardUrl());
    });
  }

  /**
   * Covers the page until the first value only, even if that is 'lost'; later ones bring neither
   * overlay nor toast.
   */
  private async waitFor(first: Promise<Verified | 'lost'>): Promise<void> {
    this.ui.loading();
    const answer = await first;
    this.ui.dismissLoading();
    if (answer === 'lost') this.ui.toast('نتیجه پرداخت هنوز مشخص نیست');
  }

  /** An address that says too little is no return from the gateway; going back must not lead here again. */
  private async refuse(): Promise<void> {
    this.ui.toast('تراکنش با خطا مواجه شد');
    await this.nav.navigateRoot(AppUrls.HomeUrl, { replaceUrl: true });
  }

  /** Back to the phone application, which listens to its own kind of link. */
  protected forwardUrl(): void {
    // Leaves by the browser's location because the router knows only paths of this site. The link
    // carries neither kind nor tracking code.
    location.href = `${settings.phoneScheme}://success`;
  }
}
