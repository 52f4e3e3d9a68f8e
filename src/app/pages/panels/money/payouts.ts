import { Component, computed, inject, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { payoutLimits } from '../../../rules/sales.ts';
import type { CashRequest, CashRequestPage } from '../../../services/records/payout.ts';
import { paging } from '../../../services/requests.ts';
import { UserService } from '../../../services/user.service.ts';
import { lasting, loadedOnce, notDone, refusalAsNothing } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PersianDatePipe, RialPipe } from '../../../shared/facts/pipes.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import { queryList } from '../../../shared/lists/query-list.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { PayoutStateComponent } from './payout-state.ts';

interface Wish {
  price: number | null;
}

const fields: Field<Wish>[] = [
  {
    name: 'price',
    label: 'مبلغ به تومان',
    placeholder: 'مبلغ را به تومان وارد کنید',
    type: 'amount',
    required: true,
    ...payoutLimits,
  },
];

/** Where the answer doesn't say how much waits in all, its rows are all there is to go by. */
const waitingIn = (page: CashRequestPage): number =>
  Number(
    page.waitingCash ?? (page.requests ?? []).reduce((sum, { cash, isDone }) => sum + (isDone ? 0 : Number(cash)), 0),
  );

const justAsked = (cash: number): CashRequest => {
  return { id: 0, email: '', phone: '', cash, isDone: false, createDate: new Date().toISOString() };
};

/** Earnings become a payout: how much can still be asked for, the request, and those before it. */
function payouts(role: 'Teacher' | 'Seller') {
  const users = inject(UserService);
  const wallet = lasting(loadedOnce(() => users[`Get${role}UserWallet`](), notDone));
  /** Null where there is none. */
  const bank = loadedOnce(() => refusalAsNothing(users[`Get${role}UserBankDetail`]()));
  /** What waits is counted from the first page, whichever is on show. */
  const newest = loadedOnce(() => users[`Get${role}CashRequestsByFilter`](paging()));
  const history = queryList({
    ...pagingAddress(),
    load: (filter) => users[`Get${role}CashRequestsByFilter`](filter),
    words: { ...notDone, notFound: undefined },
  });
  // All of them, or a request that was paid in the meantime would be taken off twice.
  whenPageReturns(() => [wallet, newest, history, bank].forEach(({ retry }) => retry()));

  /** It stays when a later reading fails. */
  const waiting = linkedSignal<CashRequestPage | null | undefined, number>({
    source: newest.value,
    computation: (page, before) => (page ? waitingIn(page) : (before?.value ?? 0)),
  });
  /** Undefined until it is known how much of the wallet waits already. */
  const available = computed(() =>
    newest.value() === undefined && newest.isLoading()
      ? undefined
      : Math.max(0, Number(wallet.value()?.cash) - waiting()),
  );

  const form = recordForm<Wish>({
    fields,
    blank: { price: role === 'Seller' ? 0 : null },
    objection: (): string | undefined =>
      form.model().price! > (available() ?? Infinity) ? 'مبلغ وجه بزرگ تر از موجودی است' : undefined,
    save: ({ price }) => users[`${role}CashRequest`](price!),
  });

  function asked({ price }: Wish): void {
    waiting.update((cash) => cash + price!);
    if (!history.value()) history.retry();
    history.update((page) => ({ ...page, requests: [...(page.requests ?? []), justAsked(price!)] }));
    form.reset();
    form.model.set({ price: null });
  }

  return { wallet, lacksBank: computed(() => bank.value() === null), history, available, form, asked };
}

const imports = [
  OutcomeComponent,
  PagerComponent,
  PanelPageComponent,
  PayoutStateComponent,
  PersianDatePipe,
  RecordFormComponent,
  RialPipe,
  RouterLink,
];

@Component({
  selector: 'app-cash-request',
  imports,
  templateUrl: './payouts.html',
  styleUrls: ['./rows.css', './payouts.css'],
})
export class TeacherCashRequestComponent {
  protected readonly payouts = payouts('Teacher');
}

@Component({
  selector: 'app-cash-request',
  imports,
  templateUrl: './payouts.html',
  styleUrls: ['./rows.css', './payouts.css'],
})
export class SellerCashRequestComponent {
  protected readonly payouts = payouts('Seller');
}
