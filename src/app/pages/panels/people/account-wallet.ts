/*
 * Shows the wallet balance of the given account and lets an amount be added to it or taken from
 * it. The account input drives the loading of the balance, and both bookings go through book,
 * which puts the service method's name together from the direction and the role.
 */
import { Component, inject, input } from '@angular/core';
import { generalError } from '../../../rules/texts.ts';
import { UserService } from '../../../services/user.service.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { AmountCardComponent, amountCard } from '../kit/amount-card.ts';
import type { Account } from './account-list.ts';

/** What a teacher or seller has earned and not yet been paid. */
@Component({
  selector: 'app-account-wallet',
  imports: [AmountCardComponent],
  template: '<app-amount-card heading="کیف پول" [of]="wallet" />',
  styles: ':host { display: grid; } app-amount-card { margin: 0; }',
})
export class AccountWalletComponent {
  private readonly api = inject(UserService);
  readonly account = input.required<Account>();

  /**
   * The account signal itself is handed to loaded while the fields are being built, so account
   * must be declared above wallet.
   */
  protected readonly wallet = amountCard({
    field: { label: 'مبلغ', placeholder: 'مبلغ به تومان', min: 1 },
    balance: loaded(this.account, ({ role, id }) => this.api[`GetAdmin${role}Wallet`](id), { failed: generalError }),
    add: (cash) => this.book('Add', cash),
    reduce: (cash) => this.book('Reduce', cash),
  });

  /**
   * Adding for a seller calls AdminAddSellerWallet, reducing for a teacher
   * AdminReduceTeacherWallet. The account is read at the moment of booking, so the cash goes to
   * the one given then.
   */
  private book(way: 'Add' | 'Reduce', cash: number) {
    const { role, id } = this.account();
    return this.api[`Admin${way}${role}Wallet`]({ id, cash });
  }
}
