import { Component, inject, signal } from '@angular/core';
import { form, submit } from '@angular/forms/signals';
import { OrderService } from '../../services/order.service.ts';
import type { WalletChargeHistoryFilter, WalletChargeHistoryPage } from '../../services/records/order.ts';
import { paging } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { PersianDatePipe, RialPipe } from '../../shared/facts/pipes.ts';
import { type Field, rules } from '../../shared/fields/field.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { BalanceComponent } from './balance.ts';
import { MorePagesComponent } from './more-pages.ts';

interface Charge {
  amount: number | null;
}

/** The member's wallet: its balance, a way to charge it, and what became of former charges. */
@Component({
  selector: 'app-wallet',
  imports: [
    BalanceComponent,
    FieldsComponent,
    OutcomeComponent,
    PageComponent,
    MorePagesComponent,
    PersianDatePipe,
    RialPipe,
  ],
  templateUrl: './wallet.html',
  styleUrl: './wallet.css',
})
export class WalletComponent {
  private readonly orders = inject(OrderService);
  private readonly gateway = inject(PaymentGateway);

  protected readonly fields: readonly Field<Charge>[] = [
    { name: 'amount', label: 'مبلغ شارژ به تومان', type: 'number', required: true, min: 2000, max: 999_999_999 },
  ];
  protected readonly charge = form(signal<Charge>({ amount: null }), rules(this.fields));

  protected readonly history = queryList<WalletChargeHistoryFilter, WalletChargeHistoryPage>({
    read: ({ page }) => {
      const { takeEntity, pageId } = paging(page, 6);
      return { takeEntity, pageId, sortId: 0, searchId: 0, searchText: '', userId: 0 };
    },
    write: (_, page) => ({ page }),
    load: (filter) => this.orders.GetWalletChargeHistoryByFilter(filter),
  });

  constructor() {
    whenShownAgain(() => this.history.retry());
  }

  protected async onCharge(event: Event): Promise<void> {
    event.preventDefault();
    await submit(this.charge, async () => {
      const amount = this.charge.amount().value() ?? 0;
      const isOpen = await this.gateway.start(this.orders.ChargeWallet(amount), this.orders.ChargeWalletPhone(amount));
      if (isOpen) this.charge().reset({ amount: null });
    });
  }
}
