import type { GatewayTransaction, UserOrder } from '../../../src/app/services/records/order.ts';
import type { Cart } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { contains, newestFirst } from '../common/lists.ts';
import { transactionOf } from './ledger.ts';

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

/** The orders of a member, as far as they hold something of that name. */
export const ordersOf = (user: User, name: string | null): UserOrder[] =>
  store.carts
    .filter(({ userId, paidDate, lines }) => {
      const isOrder = userId === user.id && paidDate !== null;
      return isOrder && contains(name, ...lines.map((line) => line.name));
    })
    .map(orderOf)
    .sort(newestFirst);
