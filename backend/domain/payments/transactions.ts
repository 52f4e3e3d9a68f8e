/*
 * Answers the administration's questions about payments from two sources: the bills that the
 * ledger builds for a kind of payment, and the stored carts. A lookup picks one bill, by number or
 * by code, and adds its member and, for a cart, its content. The lists choose a test by the
 * filter's search id, sort what passes it and leave the paging to `sheetOf`. Nothing here changes
 * the store.
 */
import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type {
  CartHistoryEntry,
  CartHistoryFilter,
  PayHistoryFilter,
  PaymentLookup,
} from '../../../src/app/services/records/history.ts';
import type { GatewayTransaction } from '../../../src/app/services/records/order.ts';
import type { IdModelRequest } from '../../../src/app/services/records/site.ts';
import type { Cart } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { PaymentKind } from '../../store/payments.ts';
import { codeOf, worthOf } from '../cart/off-codes.ts';
import { demand, found, success } from '../common/answers.ts';
import { newestFirst } from '../common/lists.ts';
import { fullName, userById } from '../people/people.ts';
import { withoutZero } from '../users/search.ts';
import { type Bill, billsOf, contentOf, isOlderThan, sheetOf } from './ledger.ts';

/** Everybody's payments: one of them looked up, or all of them page by page. */

function lookUp(kind: PaymentKind, isMeant: (bill: Bill) => boolean) {
  const { id, userId, transactions } = found(billsOf(kind).find(isMeant));
  const user = userById(userId);
  // Only a cart's bill has the number of a cart. For other kinds this is false, and spreading
  // false into the answer below adds no fields.
  const cart = kind === 'cart' && store.carts.find((cart) => cart.id === id);
  return success<PaymentLookup>({
    cartId: id,
    userId,
    userEmail: user.email,
    userPhone: withoutZero(user.phone),
    userName: fullName(user),
    histories: transactions,
    ...(cart && contentOf(cart)),
  });
}

/** The screens call both the bill's number and a transaction's "transaction code"; no two are equal, so either finds it. */
export const byNumber = (kind: PaymentKind) => (number: number) =>
  lookUp(kind, ({ id, transactions }) => id === number || transactions.some((each) => each.id === number));

export const byCode =
  (kind: PaymentKind, key: 'authority' | 'refId') =>
  ({ model }: IdModelRequest) => {
    // Codes may be pasted with blanks around them or typed in other digits, while the comparison
    // below is exact. One that is blank throughout is answered with NotFound before any bill is
    // searched.
    const code = latinDigits(model.trim());
    demand(code, 'NotFound');
    return lookUp(kind, ({ transactions }) => transactions.some((each) => each[key] === code));
  };

/**
 * Keyed by the search ids that the screen sends. An id without an entry yields undefined, which
 * `demand` refuses, so a new choice on the screen needs an entry here.
 */
const purchaseSearches: Partial<Record<number, (transaction: GatewayTransaction) => boolean>> = {
  [-1]: () => true,
  9: ({ isSuccess }) => isSuccess,
  10: ({ isSuccess }) => !isSuccess,
};

export function allPurchases(filter: PayHistoryFilter) {
  const isWanted = purchaseSearches[filter.searchId];
  demand(isWanted);
  // Flattened before sorting, so the order is that of the single transactions and those of one
  // bill may lie apart.
  const transactions = billsOf('cart').flatMap((bill) => bill.transactions);
  return sheetOf(filter, 'payHistories', transactions.filter(isWanted).sort(newestFirst));
}

const lastChange = (cart: Cart): string => cart.lastUpdateDate ?? cart.paidDate ?? cart.createDate;

/** A cart counts as expired when it has lain unpaid and untouched for a month; its member may still come back to it. */
const cartSearches: Partial<Record<number, (cart: Cart) => boolean>> = {
  // A cart created 40 days ago but changed 10 days ago is not expired, for the last change counts.
  // A paid cart never is.
  6: (cart) => !cart.paidDate && isOlderThan(30, lastChange(cart)),
  7: () => true,
  8: ({ paidDate }) => !!paidDate,
  9: ({ paidDate }) => !paidDate,
};

const LAST_CHANGED_FIRST = 24;

function cartEntry(cart: Cart, bills: readonly Bill[]): CartHistoryEntry {
  const dates = { createDate: cart.createDate, lastUpdateDate: lastChange(cart) };
  const code = codeOf(cart);
  // Stays empty when the cart has no code, and the entry then lists none. The dates given with a
  // code are those of the cart.
  const used = code && { offCode: code.offCode, ...worthOf(code), isCourse: code.isCourse, isProduct: code.isProduct };
  return {
    id: cart.id,
    buyerUserId: cart.userId,
    ...dates,
    payHistory: bills.find(({ id }) => id === cart.id)?.transactions ?? [],
    cartUsedOffCode: used ? [{ id: cart.id, offCodeId: cart.offCodeId ?? 0, ...used, ...dates }] : [],
    ...contentOf(cart),
  };
}

export function allCarts(filter: CartHistoryFilter) {
  const isWanted = cartSearches[filter.searchId];
  demand(isWanted);
  const carts = store.carts.filter(isWanted).sort(newestFirst);
  // The filter above made a new array, so sorting leaves the store's order alone. The sort is
  // stable: carts with the same last change remain newest first.
  if (filter.sortId === LAST_CHANGED_FIRST)
    carts.sort((one, other) => lastChange(other).localeCompare(lastChange(one)));
  const { data: page } = sheetOf(filter, 'cartHistories', carts);
  const bills = billsOf('cart');
  // Only the carts of the requested page are turned into entries, from bills that were built once
  // for all of them.
  return success({ ...page, cartHistories: page.cartHistories.map((cart) => cartEntry(cart, bills)) });
}
