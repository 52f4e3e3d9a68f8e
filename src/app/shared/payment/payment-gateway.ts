import { DOCUMENT, Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { NEVER, type Observable, filter, fromEvent, merge, take, timer } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { type Outcomes, UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import type { Answer } from '../../services/contract.ts';
import { staysAfterAll } from '../page/shown-again.ts';
import { payer } from './kept-returns.ts';

/** The gateway's code for a payment; that of a cart comes in a record. */
type Code = string | { url?: string };

/**
 * Starts payments. The back end opens one and answers its code, with which this window leaves for the gateway's page;
 * the gateway sends the payer back to a return screen.
 */
@Injectable({ providedIn: 'root' })
export class PaymentGateway {
  private readonly appSettings = inject(AppSettings);
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly session = inject(UserSession);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  /** The payment for which this window is leaving, as long as nothing shows that it stays. */
  private underWay: { purchase: unknown; code: string } | undefined;

  /**
   * The phone application has operations of its own, so that its members return there; only one of the two is sent.
   * `purchase` is plain data that tells one payment of a page from another: the same one is not opened twice.
   */
  async start<Data extends Code, Refused>(
    purchase: unknown,
    onWebsite: Observable<Answer<Data, Refused>>,
    onPhone: Observable<Answer<Data, Refused>>,
    refusals: Outcomes<Data, Refused> = { other: 'انجام نشد' },
  ): Promise<boolean> {
    const { underWay } = this;
    if (underWay && areAlike(underWay.purchase, purchase)) {
      this.leave(purchase, underWay.code);
      return true;
    }
    const lead = fromHere(this.router);
    return this.run(this.appSettings.IsAndroid() ? onPhone : onWebsite, {
      // Nothing has been taken yet, and to open it again does no harm.
      failed: () => this.ui.toast('انجام نشد'),
      ...refusals,
      Success: (code: Code) => lead(() => this.leave(purchase, typeof code === 'string' ? code : code.url)),
    });
  }

  /** Nothing can be pressed until the gateway's page has come. Whoever comes back, or goes back before, can go on. */
  private leave(purchase: unknown, code = ''): void {
    this.underWay = { purchase, code };
    payer.note(this.session.email());
    this.ui.loading();
    const steps = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    // The phone application hands the address over and stays: that may look like a stop.
    const stops = this.appSettings.IsAndroid() ? NEVER : staysAfterAll();
    const returns = merge(fromEvent(this.document, 'visibilitychange'), steps, stops).pipe(take(1));
    returns.subscribe(() => (this.underWay = undefined));
    // Browsers that don't tell of a stop may still be on their way by then.
    merge(returns, window.navigation ? NEVER : timer(15_000))
      .pipe(take(1))
      .subscribe(() => this.ui.dismissLoading());
    this.document.location.assign(`${settings.gateway}/pg/StartPay/${code}`);
  }
}
