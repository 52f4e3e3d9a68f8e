/*
 * Shows the cash in the wallet and reads it again whenever the page is shown again. A known value
 * is tested before a failure, so the retry button appears just when there is no value to show.
 */
import { Component, inject } from '@angular/core';
import { UserService } from '../../services/user.service.ts';
import { loadedOnce } from '../../shared/calls/loaded.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';

/** What is in the member's wallet. */
@Component({
  selector: 'app-balance',
  imports: [RialPipe],
  template: `
    <span>موجودی کیف پول</span>
    <b aria-live="polite">
      @if (wallet.value() !== undefined) {
        {{ wallet.value()?.cash | rial }}
      } @else if (wallet.hasFailed()) {
        <button type="button" class="button quiet" (click)="wallet.retry()">تلاش دوباره</button>
      }
    </b>
  `,
  styles: `
    :host {
      display: block;
    }
    span {
      color: var(--muted);
    }
    b {
      display: block;
      min-height: 44px;
      font-size: 1.6rem;
    }
    button {
      font-size: 1rem;
    }
  `,
})
export class BalanceComponent {
  private readonly users = inject(UserService);
  protected readonly wallet = loadedOnce(() => this.users.GetUserWallet());

  constructor() {
    // The cash may have changed on another page in the meantime, for instance through a payment,
    // and without this the old amount would remain.
    whenShownAgain(() => this.wallet.retry());
  }
}
