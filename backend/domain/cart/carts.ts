import { isDeepStrictEqual } from 'node:util';
import type {
  CartCourseLine,
  CartDetail,
  CartProductLine,
  StockChangedLine,
} from '../../../src/app/services/records/order.ts';
import type { Cart, CartLine } from '../../store/cart.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { codeOf, termsOf } from './off-codes.ts';
import { courseLine, namesOf, productLine, stockOf, type Wanted } from './stock.ts';

/** What a member has put together and not paid yet. */
export const openCart = (user: User): Cart | undefined =>
  store.carts.find((cart) => cart.userId === user.id && !cart.paidDate);

/** The line for the same item; a product has one for each of its designs. */
export const lineFor = (cart: Cart | undefined, { kind, itemId, designId }: Wanted): CartLine | undefined =>
  cart?.lines.find((line) => line.kind === kind && line.itemId === itemId && line.designId === designId);

function newCart(user: User): Cart {
  const createDate = new Date().toISOString();
  const cart: Cart = {
    id: newId(),
    userId: user.id,
    createDate,
    lines: [],
    offCodeId: null,
    paidDate: null,
    paidPrice: 0,
    address: null,
  };
  store.carts.push(cart);
  return cart;
}

/** Gives the cart that many of what is wanted, in all; false when they cannot be had. */
export function putLine(user: User, wanted: Wanted, count: number): boolean {
  if (!Number.isInteger(count) || count < 1 || count > stockOf(wanted, user)) return false;
  const cart = openCart(user) ?? newCart(user);
  cart.lastUpdateDate = new Date().toISOString();
  const line = lineFor(cart, wanted);
  if (line) Object.assign(line, { ...wanted, count });
  else {
    const blank = { paidPrice: 0, statusCode: 0, description: '', payAgain: [] };
    cart.lines.push({ ...wanted, ...namesOf(wanted), ...blank, id: newId(), count });
  }
  return true;
}

/** This back end leaves no list out. */
export type WholeCart = { [Name in keyof CartDetail]-?: NonNullable<CartDetail[Name]> };

export function cartDetail(cart: Cart, user: User): WholeCart {
  const code = codeOf(cart);
  const terms = code && termsOf(code, cart);
  return {
    id: cart.id,
    walletStock: user.wallet,
    courses: cart.lines.flatMap((line) => (line.kind === 'course' && courseLine(line)) || []),
    products: cart.lines.flatMap((line) => (line.kind === 'product' && productLine(line)) || []),
    changeAbleProducts: [],
    isOffCodeUsed: !!code,
    isProductOffCode: terms?.isProduct ?? false,
    usedOffCodePercent: terms?.offPercent ?? 0,
    usedOffCodePrice: terms?.offPrice ?? 0,
    oneCourseOnly: terms?.oneCourseOnly ?? false,
    courseId: terms?.courseId ?? 0,
  };
}

/** A line as the client lists it when it has to tell that something changed. */
export const noticeOf = ({ name, designId, designTitle }: CartLine): StockChangedLine => ({
  name,
  designId,
  designTitle,
});

export const priced = (detail: WholeCart, { id }: CartLine): CartCourseLine | CartProductLine | undefined =>
  [...detail.courses, ...detail.products].find((line) => line.id === id);

/** Lines of which less is left than the member wants. */
export const shortLines = (cart: Cart, user: User): CartLine[] =>
  cart.lines.filter((line) => line.count > stockOf(line, user));

/** What each member was last shown of the cart. Nobody pays a price that they have not seen. */
const shown = new WeakMap<Cart, WholeCart>();

/** The cart for its page, cut down to what there still is, with a list of what that concerned. */
export function showCart(cart: Cart, user: User): CartDetail {
  const short = shortLines(cart, user);
  for (const line of short) line.count = stockOf(line, user);
  cart.lines = cart.lines.filter((line) => line.count > 0);
  for (const line of cart.lines) Object.assign(line, namesOf(line));
  const detail = cartDetail(cart, user);
  shown.set(cart, detail);
  return { ...detail, changeAbleProducts: short.map(noticeOf) };
}

/** Lines that cannot be sold as the member last saw them: short ones, dearer ones, ones that another window added. */
export function changedLines(cart: Cart, user: User): StockChangedLine[] {
  const before = shown.get(cart);
  const now = cartDetail(cart, user);
  const short = shortLines(cart, user);
  return cart.lines.flatMap((line): StockChangedLine[] => {
    if (short.includes(line)) return [noticeOf(line)];
    const [seen, due] = [before && priced(before, line), priced(now, line)];
    if (!before || isDeepStrictEqual(seen, due)) return [];
    return [{ ...noticeOf(line), change: seen && countOf(seen) === countOf(due) ? 'price' : 'cart' }];
  });
}

const countOf = (line?: CartCourseLine | CartProductLine): number => (line && 'count' in line ? line.count : 1);
