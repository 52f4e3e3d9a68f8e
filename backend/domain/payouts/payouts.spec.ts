/*
 * Follows one payee who is teacher and seller at once, with a single balance of 100,000, from
 * asking for payouts to their being marked and deleted by an administrator. Requests go in through
 * the payee's panels, and the balance is read from the same user object that the store holds.
 */
import { beforeEach, expect, it } from 'vitest';
import { payouts } from '../../operations/payouts.ts';
import { fill, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { as, aUser } from '../../testing/fixtures.ts';
import { setRole } from '../access/roles.ts';

const boss = as(aUser(2, { roles: { SuperAdmin: 'Active' } }));
let payee: User;
const ask = (cash: number) => payouts.User.TeacherCashRequest(cash, as(payee)).status;

beforeEach(() => {
  payee = aUser(1, { earnings: 100_000 });
  fill({ users: [payee] });
  setRole(payee, 'Teacher', 'Active');
  setRole(payee, 'Seller', 'Active');
});

it.each([9999, 10_000.5, 100_000_001, -20_000])('refuses a payout of %d', (cash) => {
  // More than any of these amounts, so it is the amount itself that is refused and not a lack of
  // balance.
  payee.earnings = 500_000_000;
  expect(ask(cash)).toBe('Error');
});

it('counts all that waits against the balance, on whatever page and from either panel', () => {
  payouts.User.SellerCashRequest(30_000, as(payee));
  // The seller's 30,000 and then 20,000 wait, which leaves 50,000: 50,001 is one too many, 50,000
  // fits, and after it nothing is left for 10,000.
  expect([ask(20_000), ask(50_001), ask(50_000), ask(10_000)]).toEqual(['Success', 'Error', 'Success', 'Error']);
  const page = payouts.User.GetTeacherCashRequestsByFilter({ takeEntity: 1, pageId: 2, title: null }, as(payee));
  expect(page.data).toMatchObject({ pageCount: 2, waitingCash: 100_000 });
  expect(payee.earnings).toBe(100_000);
});

it('moves the money once for each change of state, and not when a request is deleted', () => {
  ask(60_000);
  const [{ id }] = store.payouts;
  const {
    SetDoneCashRequestById: done,
    SetUnDoneCashRequestById: undone,
    DeleteCashRequestById: remove,
  } = payouts.Admin;
  // Reads the balance after each step. Only a real change of state moves the 60,000, and deleting
  // the paid request leaves the balance at 40,000.
  const balances = [undone, done, done, undone, undone, done, remove].map((act) => act(id, boss) && payee.earnings);
  expect(balances).toEqual([100_000, 40_000, 40_000, 100_000, 100_000, 40_000, 40_000]);
  expect(store.payouts).toEqual([]);
});

it("pays nothing out of a balance that has become too low, nor through the other role's list", () => {
  ask(60_000);
  const [payout] = store.payouts;
  expect(payouts.Admin.SetDoneSellerCashRequestById(payout.id, boss).status).toBe('NotFound');
  // One less than the 60,000 asked for, as if the balance had shrunk since the request.
  payee.earnings = 59_999;
  expect(payouts.Admin.SetDoneCashRequestById(payout.id, boss).status).toBe('Error');
  expect([payout.isDone, payee.earnings]).toEqual([false, 59_999]);
});
