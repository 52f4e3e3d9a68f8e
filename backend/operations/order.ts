/*
 * Runs the shopping cart from the first line to the payment, along with wallet charges and paying
 * again for what is owed. Cart operations find the caller's open cart, change it or its lines in
 * place, and answer through the shared answer helpers. Paying goes through payCart, which checks
 * the cart and prices it before handing the sale to a bank or wallet function. Bank payments are
 * merely started here and come back through verifyPayment, while wallet payments settle at once.
 */
import type { orderOperations } from '../../src/app/services/order.operations.ts';
import type {
  CartOffCode,
  PayCartAnswer,
  PayCartRequest,
  ProductCartItem,
  UserCart,
} from '../../src/app/services/records/order.ts';
import { member } from '../access.ts';
import { denied, error, notFound, success, type Handlers } from '../answers.ts';
import { cartDetail, changedLines, lineFor, noticeOf, openCart, putLine, shortLines, showCart } from '../carts.ts';
import { chargesOf, ordersOf } from '../histories.ts';
import { pageOf } from '../lists.ts';
import { codeOf, isValid, servesCart, termsOf, useOf } from '../off-codes.ts';
import { owedBy, settleOwed, startPayment, verifyPayment } from '../payments.ts';
import { saleOf, sell, type Sale } from '../sales.ts';
import { store, type Cart, type CartLine, type User } from '../store.ts';
import type { Wanted } from '../wares.ts';

const outcome = (isDone: boolean) => (isDone ? success() : error());

/**
 * Names a product line by item, design and way of sending, leaving out the count, so a lookup
 * doesn't depend on how many are wanted.
 */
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
const addProduct = member((item: ProductCartItem, user) => {
  const wanted = wantedOf(item);
  const line = lineFor(openCart(user), wanted);
  // With 2 in the cart and 3 added, putLine receives 5. A count of zero or less gives an error
  // before putLine is reached, so adding can't shrink a line.
  return outcome(item.count > 0 && putLine(user, line ?? wanted, (line?.count ?? 0) + item.count));
});

/** A line that is gone already is a line removed. */
function removeLine(user: User, isMeant: (line: CartLine) => boolean) {
  const cart = openCart(user);
  if (cart) cart.lines = cart.lines.filter((line) => !isMeant(line));
  return success();
}

/**
 * The kind is compared as well as the id, so the course operation can't take out a product line.
 */
const removeById = (kind: CartLine['kind']) =>
  member((id: number, user) => removeLine(user, (line) => line.id === id && line.kind === kind));

const withCart = <View>(view: (cart: Cart, user: User) => View) =>
  member((_: void, user) => {
    const cart = openCart(user);
    return cart ? success(view(cart, user)) : notFound();
  });

/**
 * A shorter view than showCart: courses shrink to id and name, and the lines that run short are
 * added as notices.
 */
function shortCart(cart: Cart, user: User): UserCart {
  const { courses, products } = cartDetail(cart, user);
  return {
    courses: courses.map(({ courseId, name }) => ({ id: courseId, name })),
    products,
    changeAbleProducts: shortLines(cart, user).map(noticeOf),
  };
}

const applyCode = member(({ OffCode }: CartOffCode, user) => {
  const cart = openCart(user);
  const code = store.offCodes.find(({ offCode }) => offCode === OffCode);
  // A code that is unknown, invalid or unfit for this cart gives an error, while one already used
  // by this caller is denied, which lets the client tell the two apart.
  if (!cart || !code || !isValid(code, user) || !servesCart(code, cart)) return error();
  if (store.usedOffCodes.has(useOf(code, user))) return denied();
  // Just the id is kept, and there is room for one, so a second code replaces the first.
  cart.offCodeId = code.id;
  return success(termsOf(code, cart));
});

const removeCode = member((_: void, user) => {
  const cart = openCart(user);
  if (cart) cart.offCodeId = null;
  return success();
});

/** Pays the caller's cart in the given way, once it is sure that they get what they saw at the price they saw. */
const payCart = (pay: (sale: Sale, user: User, addressId: number) => PayCartAnswer | undefined) =>
  member(({ cartId, addressId }: PayCartRequest, user) => {
    const cart = openCart(user);
    // The id must match because a window may still show an earlier cart. One line of a kind that
    // is not being sold is enough to hold back the whole cart.
    if (!cart || cart.id !== cartId || isClosed(cart)) return notFound();
    const changed = changedLines(cart, user);
    // Checked before any money moves; the changed lines go back with the refusal so that the
    // caller can look at them again.
    if (changed.length) return denied({ productCartViewModels: changed });
    // The client drops the code on an error, and on nothing else.
    const code = codeOf(cart);
    // A code can lapse between being applied and being paid with, so it is tested again; a cart
    // without a code skips this.
    if (cart.offCodeId && !(code && isValid(code, user))) return error();
    const sale = saleOf(cart, user, addressId);
    // The pay function refuses by returning undefined, which ends as not found. An empty object is
    // truthy and therefore counts as paid.
    const paid = sale && pay(sale, user, addressId);
    return paid ? success(paid) : notFound();
  });

/** The school or the shop may stop selling for a while. */
const isClosed = (cart: Cart): boolean =>
  cart.lines.some(({ kind }) =>
    kind === 'course' ? store.settings.isCourseDisabled : store.settings.isProductDisabled,
  );

/**
 * Answers with the address to pay at and sells nothing yet.
 */
const payCartByBank = (phone: boolean) =>
  payCart(({ cart, price }, user, addressId) => ({
    url: startPayment('cart', user, cart.id, price, { phone, addressId }),
  }));

/**
 * Both limits are included: 2000 passes, 1999 and 2500.5 do not. The 0 stands where a cart or
 * request id would be, as a charge belongs to neither.
 */
const chargeWallet = (phone: boolean) =>
  member((amount: number, user) =>
    Number.isInteger(amount) && amount >= 2000 && amount <= 999_999_999
      ? success(startPayment('wallet', user, 0, amount, { phone }))
      : error(),
  );

/**
 * The price comes from the stored request, so the client sends an id and no amount.
 */
const payAgainByBank = (phone: boolean) =>
  member((requestId: number, user) => {
    const owed = owedBy(user, requestId);
    return owed ? success(startPayment('payAgain', user, requestId, owed.request.price, { phone })) : error();
  });

const payAgainByWallet = member((requestId: number, user) => {
  const owed = owedBy(user, requestId);
  // A balance equal to the price is enough and leaves 0.
  if (!owed || user.wallet < owed.request.price) return error();
  user.wallet -= owed.request.price;
  settleOwed(owed);
  return success();
});

export const order: Handlers<typeof orderOperations> = {
  GetUserCart: withCart(shortCart),
  GetUserCartDetail2: withCart(showCart),

  AddCourseById: member((id, user) => {
    const wanted: Wanted = { kind: 'course', itemId: id, designId: 0, orderSendTypeId: 0 };
    return outcome(!lineFor(openCart(user), wanted) && putLine(user, wanted, 1));
  }),
  AddProductById: addProduct,
  AddMoreProductById: addProduct,
  ChangeProductCartCount: member((item, user) => {
    // Here the count replaces the old one: a line of 5 sent with 3 becomes 3. The line must exist
    // already, unlike when adding.
    const wanted = wantedOf(item);
    return outcome(!!lineFor(openCart(user), wanted) && putLine(user, wanted, item.count));
  }),
  RemoveCourseById2: removeById('course'),
  RemoveProductById: removeById('product'),
  RemoveProductByModel: member((item, user) => {
    // The filter compares by identity, so lineFor has to return the very object held in the cart.
    // If it finds nothing, no line matches and the removal still succeeds.
    const meant = lineFor(openCart(user), wantedOf(item));
    return removeLine(user, (line) => line === meant);
  }),

  AddOffCodeToCart: applyCode,
  RemoveOffPrice: removeCode,

  PayCartByBank: payCartByBank(false),
  PhonePayCartByBank: payCartByBank(true),
  PayCartByWallet: payCart((sale, user) => {
    if (user.wallet < sale.price) return undefined;
    // Nothing is awaited between the balance test and this line, so no other request can spend the
    // same money in between. With 100000 in the wallet and a price of 80000, 20000 stays.
    user.wallet -= sale.price;
    sell(sale, user);
    return {};
  }),
  // Not wrapped in member: verification gets the kind and the request, but no user.
  OnlinePayment: (request) => verifyPayment('cart', request),

  ChargeWallet: chargeWallet(false),
  ChargeWalletPhone: chargeWallet(true),
  OnlinePaymentWallet: (request) => verifyPayment('wallet', request),
  GetWalletChargeHistoryByFilter: member((filter, user) =>
    success(pageOf({ ...filter, title: null }, 'walletChargeHistories', chargesOf(user), 6)),
  ),

  GetUserOrdersByFilter: member((filter, user) => success(pageOf(filter, 'orders', ordersOf(user, filter.title)))),
  PayAgainByBank: payAgainByBank(false),
  PayAgainByBankPhone: payAgainByBank(true),
  PayAgainByWallet: payAgainByWallet,
  OnlinePaymentPayAgain: (request) => verifyPayment('payAgain', request),
};
