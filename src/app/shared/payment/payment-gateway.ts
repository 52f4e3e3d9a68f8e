import { DOCUMENT, Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/app-settings.ts';
import { type Outcomes, UiHelper } from '../../core/ui-helper.ts';
import type { Answer } from '../../services/contract.ts';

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
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();

  constructor() {
    // Loads the alerts ahead, once the page stands.
    setTimeout(() => void this.ui.prepare(), 2000);
  }

  /** The phone application has operations of its own, so that its members return there; only one of the two is sent. */
  start<Data extends Code, Refused>(
    onWebsite: Observable<Answer<Data, Refused>>,
    onPhone: Observable<Answer<Data, Refused>>,
    refusals: Outcomes<Data, Refused> = { other: 'انجام نشد', failed: 'انجام نشد' },
  ): Promise<boolean> {
    return this.run(this.appSettings.IsAndroid() ? onPhone : onWebsite, {
      ...refusals,
      Success: (code: Code) => this.leave(typeof code === 'string' ? code : code.url),
    });
  }

  private leave(code = ''): void {
    this.document.location.assign(`${settings.gateway}/pg/StartPay/${code}`);
  }
}
