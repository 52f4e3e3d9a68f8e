import { Component, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { UserService } from '../../services/user.service.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { found } from '../../shared/lists/found.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';

/** What is in the member's wallet. */
@Component({
  selector: 'app-balance',
  imports: [RialPipe],
  template: `
    <span>موجودی کیف پول</span>
    <b aria-live="polite">
      @if (wallet.hasValue()) {
        {{ wallet.value()?.cash | rial }}
      } @else if (wallet.error()) {
        <button type="button" class="button quiet" (click)="reload()">تلاش دوباره</button>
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
  `,
})
export class BalanceComponent {
  private readonly users = inject(UserService);
  protected readonly wallet = rxResource({ stream: () => found(this.users.GetUserWallet()) });

  constructor() {
    whenShownAgain(() => this.reload());
  }

  reload(): void {
    this.wallet.reload();
  }
}
