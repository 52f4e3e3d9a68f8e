import { payoutLimits } from '../../../src/app/rules/sales.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { CashRequest } from '../../../src/app/services/records/payout.ts';
import { newId, store } from '../../store/index.ts';
import type { Payout } from '../../store/payouts.ts';
import type { User } from '../../store/people.ts';
import { bankDetailOf } from '../bank/accounts.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAmount, isBetween } from '../common/checks.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { fullName } from '../people/people.ts';
import { teacherProfileOf } from '../people/profiles.ts';

type Payee = Payout['role'];

const payeeOf = ({ userId }: Payout): User => found(store.users.find(({ id }) => id === userId));

function cashRequest(payout: Payout): CashRequest {
  const { id, cash, isDone, createDate, role } = payout;
  const user = payeeOf(payout);
  const payee = { bankDetail: bankDetailOf(user, role), teacher: teacherProfileOf(user) };
  return { id, email: user.email, phone: user.phone, cash, isDone, ...payee, createDate };
}

function pageOfPayouts(filter: Paging, isWanted: (payout: Payout) => boolean) {
  const page = pageOf(filter, 'requests', store.payouts.filter(isWanted).sort(newestFirst));
  return { ...page, requests: page.requests.map(cashRequest) };
}

/** Who both teaches and sells has one balance, so the requests of both panels count against it. */
const waitingCash = (user: User): number =>
  store.payouts.filter(({ userId, isDone }) => userId === user.id && !isDone).reduce((sum, { cash }) => sum + cash, 0);

export const earningsOf = (_: void, user: User) => success({ cash: user.earnings });

export const ownPayouts = (role: Payee) => (filter: Paging, user: User) =>
  success({
    ...pageOfPayouts(filter, (payout) => payout.userId === user.id && payout.role === role),
    waitingCash: waitingCash(user),
  });

export const askForPayout = (role: Payee) => (cash: number, user: User) => {
  demand(isAmount(cash) && isBetween(cash, payoutLimits.min, payoutLimits.max));
  demand(cash <= user.earnings - waitingCash(user));
  store.payouts.push({ id: newId(), userId: user.id, role, cash, isDone: false, createDate: new Date().toISOString() });
  return success();
};

/** The requests of all teachers or all sellers: those in one state, or all. */
export const allPayouts = (role: Payee, isDone?: boolean) => (filter: Paging) =>
  success(
    pageOfPayouts(filter, (payout) => {
      if (payout.role !== role || payout.isDone !== (isDone ?? payout.isDone)) return false;
      const user = payeeOf(payout);
      return contains(filter.title, fullName(user), user.email);
    }),
  );

const payoutOf = (role: Payee, id: number): Payout =>
  found(store.payouts.find((payout) => payout.id === id && payout.role === role));

/** Money moves only when the state changes, however often it is asked for. */
export const markPayout = (role: Payee, isDone: boolean) => (id: number) => {
  const payout = payoutOf(role, id);
  if (payout.isDone === isDone) return success();
  const user = payeeOf(payout);
  demand(!isDone || user.earnings >= payout.cash);
  user.earnings += isDone ? -payout.cash : payout.cash;
  payout.isDone = isDone;
  return success();
};

/** What was paid stays paid. */
export const deletePayout = (role: Payee) => (id: number) => {
  store.payouts.splice(store.payouts.indexOf(payoutOf(role, id)), 1);
  return success();
};
