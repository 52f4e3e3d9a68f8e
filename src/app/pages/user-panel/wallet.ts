import { Component, inject, signal } from '@angular/core';
import { form, submit } from '@angular/forms/signals';
import { OrderService } from '../../services/order.service.ts';
import type { WalletChargeHistoryFilter, WalletChargeHistoryPage } from '../../services/records/order.ts';
import { paging } from '../../services/requests.ts';
import { type Field, rules } from '../../shared/fields/field.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { PersianDatePipe, RialPipe } from '../../shared/facts/pipes.ts';
import { BalanceComponent } from './balance.ts';

interface Charge {
  amount: number | null;
}

/** The member's wallet: its balance, a way to charge it, and what became of former charges. */
@Component({
  selector: 'app-wallet',
  imports: [
    BalanceComponent,
    FieldsComponent,
    ListOutcomeComponent,
    PageComponent,
    PagerComponent,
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
