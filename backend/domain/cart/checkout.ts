import type { PayCartAnswer, PayCartRequest } from '../../../src/app/services/records/order.ts';
import type { Cart } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { denied, error, notFound, success } from '../common/answers.ts';
import { startPayment } from '../payments/payments.ts';
import { changedLines, openCart } from './carts.ts';
import { codeOf, isValid } from './off-codes.ts';
import { saleOf, sell, type Sale } from './sales.ts';

/** Pays the caller's cart in the given way, once it is sure that they get what they saw at the price they saw. */
const payCart =
  (pay: (sale: Sale, user: User, addressId: number) => PayCartAnswer | undefined) =>
  ({ cartId, addressId }: PayCartRequest, user: User) => {
    const cart = openCart(user);
    if (!cart || cart.id !== cartId || isClosed(cart)) return notFound();
    const changed = changedLines(cart, user);
    if (changed.length) return denied({ productCartViewModels: changed });
    // The client drops the code on an error, and on nothing else.
    const code = codeOf(cart);
    if (cart.offCodeId && !(code && isValid(code, user))) return error();
    const sale = saleOf(cart, user, addressId);
    const paid = sale && pay(sale, user, addressId);
    return paid ? success(paid) : notFound();
  };

/** The school or the shop may stop selling for a while. */
const isClosed = (cart: Cart): boolean =>
  cart.lines.some(({ kind }) =>
    kind === 'course' ? store.settings.isCourseDisabled : store.settings.isProductDisabled,
  );

export const payCartByBank = (phone: boolean) =>
  payCart(({ cart, price }, user, addressId) => ({
    url: startPayment('cart', user, cart.id, price, { phone, addressId }),
  }));

export const payCartByWallet = payCart((sale, user) => {
  if (user.wallet < sale.price) return undefined;
  user.wallet -= sale.price;
  sell(sale, user);
  return {};
});
