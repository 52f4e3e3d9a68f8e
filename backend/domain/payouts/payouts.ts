/*
 * Handles the payouts that teachers and sellers ask for out of their earnings. A request is only
 * stored at first and reserves its amount, because `waitingCash` is subtracted when the next one
 * is checked. The balance itself changes in `markPayout`, when an administrator marks the request
 * as done or takes that back. Most operations are made for a role first, so each panel reaches
 * only its own requests while both share one balance.
 */
import { payoutLimits } from '../../../src/app/rules/sales.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { CashRequest } from '../../../src/app/services/records/payout.ts';
import { newId, store } from '../../store/index.ts';
import type { Payout } from '../../store/payouts.ts';
import type { User, Vendor } from '../../store/people.ts';
import { bankDetailOf } from '../bank/accounts.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAmount, isBetween } from '../common/checks.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { drop } from '../common/records.ts';
import { fullName, userById } from '../people/people.ts';
import { teacherProfileOf } from '../people/profiles.ts';

function cashRequest(payout: Payout): CashRequest {
  const { id, cash, isDone, createDate, role } = payout;
  const user = userById(payout.userId);
  const payee = { bankDetail: bankDetailOf(user, role), teacher: teacherProfileOf(user) };
  return { id, email: user.email, phone: user.phone, cash, isDone, ...payee, createDate };
}

function pageOfPayouts(filter: Paging, isWanted: (payout: Payout) => boolean) {
  const page = pageOf(filter, 'requests', store.payouts.filter(isWanted).sort(newestFirst));
  // Members, bank details and teacher profiles are looked up after the page is cut, so only for
  // the requests shown on it.
  return { ...page, requests: page.requests.map(cashRequest) };
}

/** Who both teaches and sells has one balance, so the requests of both panels count against it. */
const waitingCash = (user: User): number =>
  store.payouts.filter(({ userId, isDone }) => userId === user.id && !isDone).reduce((sum, { cash }) => sum + cash, 0);

/**
 * The full balance, from which waiting requests are not yet subtracted; the list of own payouts
 * gives their sum separately.
 */
export const earningsOf = (_: void, user: User) => success({ cash: user.earnings });

export const ownPayouts = (role: Vendor) => (filter: Paging, user: User) =>
  success({
    ...pageOfPayouts(filter, (payout) => payout.userId === user.id && payout.role === role),
    waitingCash: waitingCash(user),
  });

export const askForPayout = (role: Vendor) => (cash: number, user: User) => {
  demand(isAmount(cash) && isBetween(cash, payoutLimits.min, payoutLimits.max));
  // With earnings of 100,000 and 30,000 waiting, up to 70,000 can be asked for. Without the
  // subtraction, several requests could each claim the same money.
  demand(cash <= user.earnings - waitingCash(user));
  store.payouts.push({ id: newId(), userId: user.id, role, cash, isDone: false, createDate: new Date().toISOString() });
  return success();
};

/** The requests of all teachers or all sellers: those in one state, or all. */
export const allPayouts = (role: Vendor, isDone?: boolean) => (filter: Paging) =>
  success(
    pageOfPayouts(filter, (payout) => {
      // Without a wanted state the payout's own is compared with itself, which always matches. The
      // user is looked up only for requests that pass this line.
      if (payout.role !== role || payout.isDone !== (isDone ?? payout.isDone)) return false;
      const user = userById(payout.userId);
      return contains(filter.title, fullName(user), user.email);
    }),
  );

/**
 * A payout of the other role counts as not found, even when its number exists.
 */
const payoutOf = (role: Vendor, id: number): Payout =>
  found(store.payouts.find((payout) => payout.id === id && payout.role === role));

/** Money moves only when the state changes, however often it is asked for. */
export const markPayout = (role: Vendor, isDone: boolean) => (id: number) => {
  const payout = payoutOf(role, id);
  if (payout.isDone === isDone) return success();
  const user = userById(payout.userId);
  // Checked again here, since the balance may have fallen after the request was made. Taking a
  // payout back needs no check, as it only adds money.
  demand(!isDone || user.earnings >= payout.cash);
  user.earnings += isDone ? -payout.cash : payout.cash;
  payout.isDone = isDone;
  return success();
};

/** What was paid stays paid. */
export const deletePayout = (role: Vendor) => (id: number) => {
  // The balance is left as it is. Deleting a request that still waits frees its amount, because it
  // no longer counts as waiting.
  drop(store.payouts, payoutOf(role, id).id);
  return success();
};
