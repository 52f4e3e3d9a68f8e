/*
 * Shows members their own wallet charges and paid orders. Charges come from the payment records,
 * in the form that the books use too, while orders are built from carts with a paid date and carry
 * the prices paid then. Both are limited to the user's id before they are divided into pages.
 */
import type {
  GatewayTransaction,
  UserOrder,
  WalletChargeHistoryFilter,
} from '../../../src/app/services/records/order.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { Cart } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { success } from '../common/answers.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { sheetOf, transactionOf } from './ledger.ts';

/** What a member has paid so far, newest first. */

const orderOf = (cart: Cart): UserOrder => ({
  id: cart.id,
  createDate: cart.paidDate ?? '',
  price: cart.paidPrice,
  courses: cart.lines
    .filter(({ kind }) => kind === 'course')
    .map(({ id, itemId, name, paidPrice }) => ({
      id,
      courseId: itemId,
      name,
      courseName: name,
      price: paidPrice,
      offPrice: 0,
    })),
  products: cart.lines
    .filter(({ kind }) => kind === 'product')
    .map(({ kind, itemId, name, paidPrice, terms, isSeen, ...line }) => ({
      ...line,
      productId: itemId,
      productName: name,
      price: paidPrice,
    })),
  addressBackup: cart.address,
});

/** The wallet charges of a member, the failed ones too. */
export const chargesOf = (user: User): GatewayTransaction[] =>
  store.payments
    .filter(({ kind, userId }) => kind === 'wallet' && userId === user.id)
    .sort(newestFirst)
    .map(transactionOf);

/**
 * The whole history goes to sheetOf, which cuts the page out of it; the filter's own title plays
 * no part there.
 */
export const ownCharges = (filter: WalletChargeHistoryFilter, user: User) =>
  sheetOf(filter, 'walletChargeHistories', chargesOf(user));

/** The search is for the name of something in an order. */
export function ownOrders(filter: Paging, user: User) {
  // A cart without a paid date is still open and is no order yet. One matching line is enough to
  // find the order, which then shows its other lines too.
  const orders = store.carts.filter(
    ({ userId, paidDate, lines }) =>
      userId === user.id && paidDate && contains(filter.title, ...lines.map(({ name }) => name)),
  );
  // The sorting follows the conversion because orderOf puts the paid date into createDate. Sorted
  // before, the carts would be ordered by the day they were begun.
  return success(pageOf(filter, 'orders', orders.map(orderOf).sort(newestFirst)));
}
