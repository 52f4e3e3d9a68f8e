/*
 * Lists a member's payments, wallet charges, discount codes and password changes, and the courses
 * of one cart. Payments and charges share a table of sort orders, in which each sortId names a
 * chain of steps that sorted runs one after another. The member's lists then go through historyOf,
 * which refuses an empty one before sheetOf shapes the answer.
 */
import type { PayHistoryFilter, UserHistoryFilter } from '../../../src/app/services/records/history.ts';
import type { PayHistoryEntry } from '../../../src/app/services/records/order.ts';
import { store } from '../../store/index.ts';
import { isUsedUp, isValid, worthOf } from '../cart/off-codes.ts';
import { demand, success } from '../common/answers.ts';
import { newestFirst } from '../common/lists.ts';
import { byId } from '../common/records.ts';
import { chargesOf } from '../payments/histories.ts';
import { type Bill, billsOf, contentOf, sheetOf } from '../payments/ledger.ts';
import { userById } from '../people/people.ts';

/** The past of one member. A history without entries is NotFound. */

const historyOf: typeof sheetOf = (filter, name, entries) => {
  demand(entries.length, 'NotFound');
  return sheetOf(filter, name, entries);
};

type Step = <Entry extends PayHistoryEntry>(entries: Entry[]) => Entry[];

/**
 * The day is that of the server's own time zone.
 */
const dayOf = ({ createDate }: PayHistoryEntry): string => new Date(createDate).toDateString();

const newest: Step = (entries) => entries.toSorted(newestFirst);
/**
 * Reversing is harmless to the caller's list, since newest returns a copy.
 */
const oldest: Step = (entries) => newest(entries).reverse();
const dearest: Step = (entries) => entries.toSorted((one, other) => other.price - one.price);
const cheapest: Step = (entries) => entries.toSorted((one, other) => one.price - other.price);
const successful: Step = (entries) => entries.filter(({ isSuccess }) => isSuccess);
const failed: Step = (entries) => entries.filter(({ isSuccess }) => !isSuccess);

/** No two payments are equally new, so the price orders those of one day. */
const eachDay =
  (byPrice: Step): Step =>
  (entries) =>
    [...new Set(entries.map(dayOf))].flatMap((day) => byPrice(entries.filter((entry) => dayOf(entry) === day)));

/**
 * Doubles each order, first with the successes and then with the failures: [newest] gives [newest,
 * successful] and [newest, failed].
 */
const byOutcome = (orders: Step[][]) => orders.flatMap((steps) => [successful, failed].map((only) => [...steps, only]));
const byDate = [[newest], [oldest]];
/**
 * The date step must come first, because eachDay takes the days in the order in which it meets
 * them and sorts only within each. The result is newest and dearest, newest and cheapest, then the
 * same two for oldest.
 */
const byDateAndPrice = byDate.flatMap((steps) => [dearest, cheapest].map((byPrice) => [...steps, eachDay(byPrice)]));

/** The steps of each sortId, from 0 to 22. */
const sorts: Step[][] = [
  [],
  ...byDate,
  [dearest],
  [cheapest],
  ...byOutcome([[newest], ...byDate]),
  ...byDateAndPrice,
  ...byOutcome(byDateAndPrice),
];

function sorted<Entry extends PayHistoryEntry>(entries: Entry[], sortId: number): Entry[] {
  // Tests for an existing index, so 23, -1 and 1.5 are refused. As an example, sortId 12 puts the
  // newest day first with its cheapest payment on top, and 17 keeps only the successes of that.
  demand(sortId in sorts);
  return sorts[sortId].reduce((list, step) => step(list), entries);
}

/** A bill stands as the transaction that paid it, else as the last one tried. */
function summaryOf({ id, transactions }: Bill): PayHistoryEntry {
  // Needs at least one transaction in the bill. The fallback takes index 0, which relies on
  // billsOf putting the latest attempt first.
  const { isDelete, isSuccess, createDate, price } = transactions.find((each) => each.isSuccess) ?? transactions[0];
  return { id, isDelete, isSuccess, createDate, price, refIds: transactions.filter(({ authority }) => authority) };
}

export const paymentHistory =
  <Name extends string>(kind: 'cart' | 'exam', name: Name) =>
  (filter: PayHistoryFilter) => {
    // An unknown member has no bills and so ends as NotFound.
    const bills = billsOf(kind).filter(({ userId }) => userId === filter.userId);
    // sorted runs before historyOf, so a bad sortId is refused even when there are no bills.
    return historyOf(filter, name, sorted(bills.map(summaryOf), filter.sortId));
  };

export const chargeHistory = (filter: PayHistoryFilter) =>
  historyOf(filter, 'walletChargeHistories', sorted(chargesOf(userById(filter.userId)), filter.sortId));

export function courseInvoice(cartId: number) {
  const { courseCart } = contentOf(byId(store.carts, cartId));
  demand(courseCart.length, 'NotFound');
  return success(courseCart.map(({ courseId, courseName }) => ({ id: courseId, name: courseName })));
}

export function offCodeHistory(filter: UserHistoryFilter) {
  const user = userById(filter.userId);
  // The filter has already made a new array, so sorting in place leaves the store's order alone.
  const bought = store.codePurchases.filter(({ userId }) => userId === user.id).sort(newestFirst);
  // A code counts as active only if it is valid for this member and not yet used up by them.
  const entries = bought.map(({ offCodeId, point, createDate }) => {
    const code = byId(store.offCodes, offCodeId);
    return {
      id: offCodeId,
      isDelete: !!code.isDelete,
      isActive: isValid(code, user) && !isUsedUp(code, user),
      createDate,
      offCode: code.offCode,
      ...worthOf(code),
      limitDate: code.isLimited ? code.limitDate : null,
      point,
    };
  });
  return historyOf(filter, 'pointHistories', entries);
}

export function passwordHistory(filter: UserHistoryFilter) {
  const { createDate, passwordChanges = [] } = userById(filter.userId);
  const dates = [createDate, ...passwordChanges];
  // Expects the dates from oldest to newest. With two changes the ids are 1, 2 and 3, and only 3,
  // the password now in use, is not marked as deleted. Reversing afterwards puts it on top without
  // renumbering.
  const entries = dates.map((date, index) => ({ id: index + 1, isDelete: index < dates.length - 1, createDate: date }));
  return historyOf(filter, 'passHistories', entries.reverse());
}
