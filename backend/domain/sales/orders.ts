/*
 * Shows sellers the orders that hold their products and lets them move those lines from state to
 * state. Reads and changes alike go through one filter, which takes the owner from the terms kept
 * on the line and not from the product, so an order outlives its product. Reads build new records,
 * while changes are written straight to the line in the stored cart.
 */
import { OWING, sellerStates } from '../../../src/app/rules/sales.ts';
import type { ProductCartStatus, SellerCart, SellerCartFilter } from '../../../src/app/services/records/sale.ts';
import type { Cart, CartLine } from '../../store/cart.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, found, ifAny, success } from '../common/answers.ts';
import { isPrice } from '../common/checks.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { byId } from '../common/records.ts';
import { userById } from '../people/people.ts';

/** A seller's order desk. Of an order, a seller learns nothing but their own lines and where to send them. */

const linesOf = (cart: Cart, seller: User): CartLine[] =>
  cart.lines.filter(({ kind, terms }) => kind === 'product' && terms?.ownerId === seller.id);

/**
 * A cart without a line of this seller is answered like one that doesn't exist.
 */
const cartOf = (id: number, seller: User): Cart =>
  found(store.carts.find((cart) => cart.id === id && linesOf(cart, seller).length));

function sellerCart(cart: Cart, seller: User): SellerCart {
  // Also stands in as the last update until a line has been changed.
  const createDate = cart.paidDate ?? cart.createDate;
  const { email } = userById(cart.userId);
  return {
    id: cart.id,
    createDate,
    lastUpdateDate: cart.lastUpdateDate ?? createDate,
    currentSellerId: seller.id,
    productCart: linesOf(cart, seller).map((line) => ({
      id: line.id,
      productId: line.itemId,
      productName: line.name,
      designId: line.designId,
      designTitle: line.designTitle,
      email,
      description: line.description,
      statusCode: line.statusCode,
      orderSendTypeId: line.orderSendTypeId,
      count: line.count,
      isSeen: !!line.isSeen,
      isDelete: false,
      sellerId: seller.id,
      payAgain: line.payAgain.filter(({ isDelete }) => !isDelete),
    })),
    addressBackup: cart.address,
  };
}

const ordersOf = (seller: User): SellerCart[] =>
  store.carts
    .filter((cart) => linesOf(cart, seller).length)
    .map((cart) => sellerCart(cart, seller))
    .sort(newestFirst);

export function sellerOrders(filter: SellerCartFilter, seller: User) {
  // The title that is searched for is matched against the order's number.
  const orders = ordersOf(seller).filter(({ id }) => contains(filter.title, String(id)));
  return ifAny(orders, { ...pageOf(filter, 'carts', orders), sortId: 0 });
}

export const sellerOrder = (id: number, seller: User) => success(sellerCart(cartOf(id, seller), seller));

export function unseenOrders(_: void, seller: User) {
  // One unseen line is enough, and other sellers' lines don't count.
  const unseen = ordersOf(seller).filter(({ productCart }) => productCart.some(({ isSeen }) => !isSeen));
  // The order's id travels in the field courseId.
  return ifAny(
    unseen,
    unseen.map(({ id }) => ({ courseId: id, courseName: '' })),
  );
}

export function markOrderSeen(id: number, seller: User) {
  for (const line of linesOf(cartOf(id, seller), seller)) line.isSeen = true;
  return success();
}

export function changeLineState({ id, cartId, statusCode, description, price }: ProductCartStatus, seller: User) {
  const cart = cartOf(cartId, seller);
  // Searching the seller's own lines keeps another seller's line in the same cart out of reach.
  const line = byId(linesOf(cart, seller), id);
  demand(sellerStates.some(({ value }) => value === statusCode));
  // A price matters only when more money is asked for; with other states it is ignored.
  demand(statusCode !== OWING || (isPrice(price) && price > 0));
  // The buyer owes what was asked for last, and nothing once the line has moved on.
  for (const request of line.payAgain) request.isDelete = !request.isPay;
  // Must follow the loop, which would otherwise withdraw the new request as well. After asking for
  // 5000 and then 7000, the first is deleted and the second open; a request already paid stays
  // undeleted.
  if (statusCode === OWING) line.payAgain.push({ id: newId(), isPay: false, isDelete: false, price, payHistory: [] });
  // Whoever changes a line has seen it, so it no longer makes the order unseen.
  Object.assign(line, { statusCode, description: description.trim(), isSeen: true });
  cart.lastUpdateDate = new Date().toISOString();
  return success();
}
