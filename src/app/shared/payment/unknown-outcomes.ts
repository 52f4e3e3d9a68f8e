import { HttpErrorResponse } from '@angular/common/http';
import { Component, Injectable, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import {
  NEVER,
  type Observable,
  Subject,
  defer,
  filter,
  lastValueFrom,
  merge,
  retry,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { whenConnected } from '../../core/network/connection.ts';
import { UserSession } from '../../core/session/user-session.ts';
import type { PaymentKind } from './return-request.ts';

/** Whatever gave up on the way, the back end may still be at work, and pay some seconds later. */
const halfMinute = 30_000;
class TooEarly extends Error {}

/** No answer, or none for the moment: worth asking again unasked. Other failures have led the member somewhere. */
const isPassing = (failure: unknown): boolean =>
  failure instanceof TooEarly || (failure instanceof HttpErrorResponse && [0, 502, 503, 504].includes(failure.status));

/**
 * Payments whose answer got lost: perhaps they were made. Until that is known, none is told to have failed, and pages
 * show `<app-unknown-outcome>` where another of its kind would begin.
 */
@Injectable({ providedIn: 'root' })
export class UnknownOutcomes {
  private readonly session = inject(UserSession);
  private readonly member = toObservable(this.session.email);
  private readonly stages = signal<Partial<Record<PaymentKind, 'asking' | 'waiting'>>>({});
  private readonly again = new Subject<void>();
  /** A payment of this kind went otherwise than a page knows: it has to read anew. */
  readonly news = new Subject<PaymentKind>();

  stageOf = (kind: PaymentKind) => this.stages()[kind];

  /**
   * Asks until there is an answer; where the payment may still be made, a "no" counts only after half a minute. Undefined
   * when the member has gone before.
   */
  async findOut(kind: PaymentKind, isPaid: Observable<boolean>, mayBeMade: boolean): Promise<boolean | undefined> {
    const countsFrom = Date.now() + (mayBeMade ? halfMinute : 0);
    const email = this.session.email();
    const enter = (stage?: 'asking' | 'waiting') => this.stages.update((stages) => ({ ...stages, [kind]: stage }));
    const ask = defer(() => {
      enter('asking');
      return isPaid;
    }).pipe(
      tap((isPaid) => {
        if (!isPaid && Date.now() < countsFrom) throw new TooEarly();
      }),
    );
    const delay = (failure: unknown, count: number) => {
      enter('waiting');
      const longest = failure instanceof TooEarly ? countsFrom - Date.now() : halfMinute;
      const pause = timer(Math.min(1000 * 2 ** count, longest));
      return merge(this.again, isPassing(failure) ? pause.pipe(switchMap(whenConnected)) : NEVER);
    };
    const isGone = this.member.pipe(filter((now) => !email || now !== email));
    const outcome = await lastValueFrom(ask.pipe(retry({ delay }), takeUntil(isGone)), { defaultValue: undefined });
    enter();
    if (outcome !== undefined) this.news.next(kind);
    return outcome;
  }

  retry(): void {
    this.again.next();
  }

  /** Call it where a component builds its fields. */
  whenNew(kind: PaymentKind, run: () => void): void {
    this.news
      .pipe(
        filter((one) => one === kind),
        takeUntilDestroyed(),
      )
      .subscribe(run);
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
