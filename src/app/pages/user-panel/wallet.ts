/*
 * Lets the member charge the wallet and page through former charges. The form hands its amount to
 * onCharge, which passes two charge calls to the payment gateway and clears the form once that
 * reports an open payment. The history is a separate paged list that is loaded again when the page
 * is shown again.
 */
import { Component, inject } from '@angular/core';
import { OrderService } from '../../services/order.service.ts';
import type { WalletChargeHistoryFilter, WalletChargeHistoryPage } from '../../services/records/order.ts';
import { paging } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { PersianDatePipe, RialPipe } from '../../shared/facts/pipes.ts';
import type { Field } from '../../shared/fields/field.ts';
import { localForm } from '../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../shared/fields/record-form.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { UnknownOutcomeComponent, UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';
import { BalanceComponent } from './balance.ts';
import { MorePagesComponent } from './more-pages.ts';

/**
 * Null stands for a field not filled in yet, which 0 could not do without looking like an amount.
 */
interface Charge {
  amount: number | null;
}

/**
 * Amounts are in toman, from 2,000 to 999,999,999. The help text repeats the minimum by hand, so
 * the two have to change together.
 */
const fields: readonly Field<Charge>[] = [
  {
    name: 'amount',
    label: 'مبلغ شارژ به تومان',
    type: 'amount',
    required: true,
    min: 2000,
    max: 999_999_999,
    help: 'حداقل 2,000 تومان',
  },
];

/** The member's wallet: its balance, a way to charge it, and what became of former charges. */
@Component({
  selector: 'app-wallet',
  imports: [
    BalanceComponent,
    OutcomeComponent,
    PageComponent,
    MorePagesComponent,
    PersianDatePipe,
    RecordFormComponent,
    RialPipe,
    UnknownOutcomeComponent,
  ],
  templateUrl: './wallet.html',
  styleUrl: './wallet.css',
})
export class WalletComponent {
  private readonly orders = inject(OrderService);
  private readonly gateway = inject(PaymentGateway);
  protected readonly outcomes = inject(UnknownOutcomes);

  protected readonly charge = localForm<Charge>({ fields, blank: { amount: null } });

  protected readonly history = queryList<WalletChargeHistoryFilter, WalletChargeHistoryPage>({
    read: ({ page }) => {
      const { takeEntity, pageId } = paging(page, 6);
      // Everything but the page is constant, so two queries differ only by their page number.
      return { takeEntity, pageId, sortId: 0, searchId: 0, searchText: '', userId: 0 };
    },
    write: (_, page) => ({ page }),
    load: (filter) => this.orders.GetWalletChargeHistoryByFilter(filter),
  });

  constructor() {
    whenShownAgain(() => this.history.retry());
  }

  protected async onCharge({ amount }: Charge): Promise<void> {
    // Both service calls are made before start runs, as they are its arguments. The ! only
    // satisfies the compiler: it relies on the required field to keep null out.
    const isOpen = await this.gateway.start(
      amount,
      this.orders.ChargeWallet(amount!),
      this.orders.ChargeWalletPhone(amount!),
    );
    // Where no payment was opened, the typed amount stays in the form for another try.
    if (isOpen) this.charge.reset();
  }
}
