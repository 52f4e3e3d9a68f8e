import type { HttpErrorResponse } from '@angular/common/http';
import { Component, Injectable, type WritableSignal, inject, input, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  NEVER,
  type Observable,
  ReplaySubject,
  Subject,
  catchError,
  debounceTime,
  defer,
  filter,
  finalize,
  fromEvent,
  lastValueFrom,
  merge,
  of,
  retry,
  switchMap,
  takeUntil,
  tap,
  throwError,
  timer,
} from 'rxjs';
import { openAddress } from '../../core/navigation/here.ts';
import { isPaymentReturn } from '../../core/navigation/payment-returns.ts';
import { whenConnected } from '../../core/network/connection.ts';
import { asVisitor, quietly } from '../../core/network/quiet-calls.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';
import { PageReads } from '../calls/page-reads.ts';
import { type GatewayReturn, keptReturns, nameOf, payer } from './kept-returns.ts';
import type { PaymentKind } from './return-request.ts';

/** Whatever gave up on the way, the back end may still be at work, and pay some seconds later. */
const halfMinute = 30_000;
/** Longer than that, nobody is kept from paying. */
const halfHour = 60 * halfMinute;
/** These turn the caller away for now, and say nothing about the payment. */
const forNow = [401, 403, 408, 423, 429];
const isRefusal = (status: number): boolean => status >= 400 && status < 500 && !forNow.includes(status);

/** With the tracking code. */
export type Verified = Answer<string, string>;
/** "lost" each time that no answer has come, until there is one. */
type Asked<Reply> = Observable<Reply | 'lost'>;

/** A payment whose outcome is being asked for: on somebody's wish, or again after a while. */
interface Question {
  kind: PaymentKind;
  /** Whose payment it is; empty where nobody was signed in. */
  email: string;
  /** Since when the outcome isn't known. */
  date: number;
  stage: WritableSignal<'asking' | 'waiting'>;
}

/**
 * Payments whose outcome isn't known: the wallet's answer got lost, or the one call that verifies what was paid at the
 * gateway. They are asked for until there is an answer, whatever page is open. Until then none is told to have failed, and
 * pages show `<app-unknown-outcome>` where another of its kind would begin; for half an hour, in its place.
 */
@Injectable({ providedIn: 'root' })
export class UnknownOutcomes {
  private readonly courses = inject(CourseService);
  private readonly orders = inject(OrderService);
  private readonly reads = inject(PageReads);
  private readonly router = inject(Router);
  private readonly session = inject(UserSession);
  private readonly shared = inject(SharedState);
  private readonly ui = inject(UiHelper);
  private readonly member = toObservable(this.session.email);
  private readonly questions = signal<readonly Question[]>([]);
  /** The time, as it was at the last question. */
  private readonly now = signal(0);
  private readonly returns = new Map<string, Asked<Verified>>();
  private readonly again = new Subject<void>();

  constructor() {
    this.takeUp();
    // What another window verifies at once is no matter of this one.
    const otherWindows = fromEvent<StorageEvent>(window, 'storage').pipe(
      filter(({ key }) => keptReturns.isOne(key)),
      debounceTime(3000),
    );
    // A document that the browser kept asleep for its Back button has heard nothing.
    const awakening = fromEvent<PageTransitionEvent>(window, 'pageshow').pipe(filter(({ persisted }) => persisted));
    merge(otherWindows, awakening).subscribe(() => {
      this.takeUp();
      this.again.next();
    });
  }

  stageOf(kind: PaymentKind): 'asking' | 'waiting' | undefined {
    const stages = this.openOnes(kind).map(({ stage }) => stage());
    return stages.find((stage) => stage === 'asking') ?? stages[0];
  }

  /** Whether a payment of this kind has to wait. What costs nothing never does. */
  isClosed(kind: PaymentKind): boolean {
    return this.openOnes(kind).some(({ date }) => this.now() - date < halfHour);
  }

  /**
   * Asks until there is an answer; where the payment may still be made, a "no" counts only after half a minute. Undefined
   * when the member has gone before.
   */
  async findOut(kind: PaymentKind, isPaid: Observable<boolean>, mayBeMade: boolean): Promise<boolean | undefined> {
    const countsFrom = Date.now() + (mayBeMade ? halfMinute : 0);
    const email = this.session.email();
    const one = { kind, email, date: Date.now() };
    const call = isPaid.pipe(
      tap((isPaid) => {
        if (!isPaid && Date.now() < countsFrom) throw new Error('too early');
      }),
    );
    const isGone = this.member.pipe(filter((now) => !email || now !== email));
    const asked = this.ask(one, call, countsFrom, isGone);
    const outcome = await lastValueFrom(asked, { defaultValue: 'lost' as const });
    if (outcome === 'lost') return undefined;
    this.reads.watch().look();
    return outcome;
  }

  /**
   * Has the back end settle what was paid at the gateway. That takes no session, and to ask twice does no harm: it goes on
   * when the payer leaves the page, and in the next one after a reload.
   */
  verify(kind: PaymentKind, request: PaymentVerifyRequest): Asked<Verified> {
    const email = payer.take() ?? this.session.email();
    return this.settle(keptReturns.keep({ kind, request, email, date: Date.now() }));
  }

  retry(): void {
    this.again.next();
  }

  private openOnes(kind: PaymentKind): readonly Question[] {
    return this.questions().filter((question) => question.kind === kind && this.isOwn(question));
  }

  /** The next member on this device is told nothing of the last one's payments. */
  private isOwn({ email }: Pick<Question, 'email'>): boolean {
    const now = this.session.email();
    return !email || !now || email === now;
  }

  /** What was left open by a closed window or a reload, or by another window. */
  private takeUp(): void {
    for (const one of keptReturns.all()) this.settle(one);
  }

  private settle(one: GatewayReturn): Asked<Verified> {
    const name = nameOf(one);
    const underWay = this.returns.get(name);
    if (underWay) return underWay;
    const outcome = this.ask(one, this.verification(one));
    this.returns.set(name, outcome);
    void lastValueFrom(outcome).then((answer) => {
      keptReturns.forget(one);
      this.returns.delete(name);
      if (answer !== 'lost' && this.isOwn(one)) void this.tell(one.kind, answer.status === 'Success');
    });
    return outcome;
  }

  private verification({ kind, request }: GatewayReturn): Observable<Verified> {
    const call = {
      cart: () => this.orders.OnlinePayment(request),
      payAgain: () => this.orders.OnlinePaymentPayAgain(request),
      wallet: () => this.orders.OnlinePaymentWallet(request),
      exam: () => this.courses.OnlinePaymentExam(request),
    }[kind]();
    const onceMoreAsVisitor = (failure: HttpErrorResponse) =>
      failure.status === 401 ? quietly(asVisitor(call)) : throwError(() => failure);
    const asAnswer = (failure: HttpErrorResponse) =>
      isRefusal(failure.status) ? of<Verified>({ status: 'Error' }) : throwError(() => failure);
    return quietly(call).pipe(catchError(onceMoreAsVisitor), catchError(asAnswer));
  }

  /** The payer may be anywhere by now. */
  private async tell(kind: PaymentKind, isSettled: boolean): Promise<void> {
    this.reads.watch().look();
    const isHere = isPaymentReturn(openAddress(this.router));
    const success = isHere ? 'با موفقیت انجام شد' : 'پرداخت با موفقیت انجام شد';
    this.ui.toast(isSettled ? success : 'تراکنش با خطا مواجه شد');
    if (!isSettled || kind !== 'cart' || !this.session.IsLoggedIn()) return;
    // What was bought is owned from now on, without a new start.
    const { isWhole } = await lastValueFrom(quietly(defer(() => this.shared.refresh())));
    if (!isWhole) this.ui.toast(generalError);
  }

  /** Again unasked, it asks quietly: at the latest when `countsFrom` has come, from then on each half minute. */
  private ask<Reply>(
    { kind, email, date }: Omit<Question, 'stage'>,
    call: Observable<Reply>,
    countsFrom = 0,
    isOver: Observable<unknown> = NEVER,
  ): Asked<Reply> {
    const outcome = new ReplaySubject<Reply | 'lost'>(1);
    const question: Question = { kind, email, date, stage: signal('asking') };
    this.questions.update((all) => [...all, question]);
    const delay = (_: unknown, count: number) => {
      question.stage.set('waiting');
      outcome.next('lost');
      const early = countsFrom - Date.now();
      const pause = timer(Math.min(1000 * 2 ** count, early > 0 ? early : halfMinute)).pipe(switchMap(whenConnected));
      return merge(this.again.pipe(tap(() => question.stage.set('asking'))), pause);
    };
    defer(() => {
      this.now.set(Date.now());
      return question.stage() === 'asking' ? call : quietly(call);
    })
      .pipe(
        retry({ delay }),
        takeUntil(isOver),
        finalize(() => this.questions.update((all) => all.filter((one) => one !== question))),
      )
      .subscribe(outcome);
    return outcome;
  }
}

/** Says that it isn't known yet how a payment ended, in the place of what would begin another one. */
@Component({
  selector: 'app-unknown-outcome',
  host: { role: 'status' },
  template: `
    @if (outcomes.stageOf(kind()) === 'asking') {
      <p class="muted">در حال بررسی پرداخت…</p>
    } @else {
      <h3>نتیجه پرداخت هنوز مشخص نیست</h3>
      <p>ارتباط قطع شد. با تلاش دوباره فقط نتیجه بررسی می شود و مبلغی از شما کم نمی شود.</p>
      <button type="button" class="button quiet wide" (click)="outcomes.retry()">تلاش دوباره</button>
    }
  `,
  styles: `
    :host {
      display: block;
      grid-column: 1 / -1;
      text-align: center;
    }
    h3,
    p {
      margin: 0 0 8px;
    }
  `,
})
export class UnknownOutcomeComponent {
  protected readonly outcomes = inject(UnknownOutcomes);
  readonly kind = input.required<PaymentKind>();
}
