/*
 * Handles what a member does to an unpaid cart: adding, recounting and removing lines, viewing it,
 * and applying or removing an off code. Handlers look up the open cart anew, and additions and
 * recounts end in putLine, which checks the count against the stock. Refusals are returned as
 * answers, with the cart left as it was.
 */
import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type { CartOffCode, ProductCartItem, UserCart } from '../../../src/app/services/records/order.ts';
import type { Cart, CartLine } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { denied, error, notFound, success } from '../common/answers.ts';
import { cartDetail, lineFor, noticeOf, openCart, putLine, shortLines } from './carts.ts';
import { isUsedUp, isValid, servesCart, termsOf } from './off-codes.ts';
import type { Wanted } from './stock.ts';

/** What a member does with the cart before paying it. */

const outcome = (isDone: boolean) => (isDone ? success() : error());

const wantedOf = ({ productId, designId, orderSendTypeId }: ProductCartItem): Wanted => ({
  kind: 'product',
  itemId: productId,
  designId,
  orderSendTypeId,
});

/**
 * Two windows may add the same product: whatever each of them believes, the line grows by its count and is sent in the
 * way that was chosen first.
 */
export const addProduct = (item: ProductCartItem, user: User) => {
  const wanted = wantedOf(item);
  const line = lineFor(openCart(user), wanted);
  // Passing the existing line keeps its way of sending. The count must be above zero by itself, as
  // 2 + -1 would otherwise pass as a valid total of 1.
  return outcome(item.count > 0 && putLine(user, line ?? wanted, (line?.count ?? 0) + item.count));
};

export function addCourse(id: number, user: User) {
  const wanted: Wanted = { kind: 'course', itemId: id, designId: 0, orderSendTypeId: 0 };
  // The test for an existing line comes first, because putLine would accept a total of 1 again and
  // report success for a course already there.
  return outcome(!lineFor(openCart(user), wanted) && putLine(user, wanted, 1));
}

export function changeCount(item: ProductCartItem, user: User) {
  const wanted = wantedOf(item);
  // Without an existing line putLine would create one, so that is ruled out first. Unlike in
  // addProduct, the newly sent way of sending replaces the old one.
  return outcome(!!lineFor(openCart(user), wanted) && putLine(user, wanted, item.count));
}

/** A line that is gone already is a line removed. */
function removeLine(user: User, isMeant: (line: CartLine) => boolean) {
  const cart = openCart(user);
  // Leaves lastUpdateDate alone when there is nothing to remove.
  if (!cart?.lines.some(isMeant)) return success();
  cart.lines = cart.lines.filter((line) => !isMeant(line));
  cart.lastUpdateDate = new Date().toISOString();
  return success();
}

/**
 * Takes the id of the cart line, not of the item, and the kind must match too, so a course removal
 * cannot take out a product line.
 */
export const removeById = (kind: CartLine['kind']) => (id: number, user: User) =>
  removeLine(user, (line) => line.id === id && line.kind === kind);

export function removeProduct(item: ProductCartItem, user: User) {
  // Undefined when there is no such line; then no line is equal to it and removeLine reports
  // success.
  const meant = lineFor(openCart(user), wantedOf(item));
  return removeLine(user, (line) => line === meant);
}

export const withCart =
  <View>(view: (cart: Cart, user: User) => View) =>
  (_: void, user: User) => {
    const cart = openCart(user);
    return cart ? success(view(cart, user)) : notFound();
  };

/**
 * Reports short lines without cutting them down, and does not record the cart as shown. Prices
 * read here therefore do not count as seen when it comes to payment.
 */
export function shortCart(cart: Cart, user: User): UserCart {
  const { courses, products } = cartDetail(cart, user);
  return {
    courses: courses.map(({ courseId, name }) => ({ id: courseId, name })),
    products,
    changeAbleProducts: shortLines(cart, user).map(noticeOf),
  };
}

export const applyCode = ({ OffCode }: CartOffCode, user: User) => {
  const cart = openCart(user);
  // Both sides go through latinDigits, so it does not matter in which digits a code was written.
  const code = store.offCodes.find(({ offCode }) => latinDigits(offCode) === latinDigits(OffCode));
  if (!cart || !code || !isValid(code, user) || !servesCart(code, cart)) return error();
  // Tested only once the code is known to be valid and to suit the cart, so AccessDenied tells the
  // member that it has been used already.
  if (isUsedUp(code, user)) return denied();
  // Replaces a code applied earlier; a refused one returns before this and leaves the earlier code
  // in place.
  cart.offCodeId = code.id;
  return success(termsOf(code, cart));
};

export const removeCode = (_: void, user: User) => {
  const cart = openCart(user);
  if (cart) cart.offCodeId = null;
  return success();
};
