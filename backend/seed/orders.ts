import { unitPrice } from '../../src/app/rules/cart.ts';
import { defaultShippingType } from '../../src/app/rules/shipping.ts';
import { useOf } from '../domain/cart/off-codes.ts';
import { saleOf, sell } from '../domain/cart/sales.ts';
import { courseOf, namesOf, productOf, stockOf, type Wanted } from '../domain/cart/stock.ts';
import type { Cart, CartLine } from '../store/cart.ts';
import { store } from '../store/index.ts';
import type { Payment } from '../store/payments.ts';
import type { User } from '../store/people.ts';
import { ago, daysSince, dice } from './common.ts';
import { regulars } from './people.ts';

type Line = Wanted & Partial<CartLine>;

/** Now and then a member has used an off code on a course: a percentage, or an amount. */
function codeFor(user: User, [line]: readonly Line[]): number | null {
  const name = { 3: 'TUNER20', 4: 'COURSE500' }[user.id % 5];
  const code = store.offCodes.find(({ offCode }) => offCode === name);
  const item = line.kind === 'course' ? courseOf(line) : undefined;
  const isWorthIt = code && item && unitPrice(item) > 1_000_000 && (code.isPriceOff || !item.offPrice);
  return isWorthIt && !store.usedOffCodes.includes(useOf(code, user)) ? code.id : null;
}

const course = (itemId: number): Line => ({ kind: 'course', itemId, designId: 0, orderSendTypeId: 0 });

/** A product that went out by the given way, and how far it came. */
const product = (itemId: number, orderSendTypeId: number, statusCode: number, more: Partial<Line> = {}): Line => ({
  kind: 'product',
  itemId,
  designId: 0,
  orderSendTypeId,
  statusCode,
  ...more,
});

/** What the demonstration buyer has ordered, by the days since then: a line in every state, and two sellers in one order. */
const buyerOrders: readonly [days: number, lines: Line[]][] = [
  [210, [course(9)]],
  [150, [product(15, 3, 100), product(31, 3, 100, { description: 'با کد رهگیری پستی تحویل شد' })]],
  [96, [product(12, 4, 103, { description: 'به درخواست شما مرجوع و وجه بازگردانده شد' })]],
  [74, [product(43, 3, 104, { designId: 431 }), product(9, 4, 100, { count: 8 })]],
  [51, [product(22, 3, 106, { description: 'رنگ انتخابی موجود نبود' }), product(21, 3, 105)]],
  [20, [product(7, 5, 102, { description: 'کد رهگیری: ۱۲۰۴۸۸' }), product(44, 3, 101)]],
  [6, [product(5, 7, 98, { description: 'مابه‌التفاوت هسته‌ی بزرگ‌تر' }), product(26, 2, 99)]],
  [1, [product(27, 3, 97, { description: 'بسته‌بندی ضدضربه' })]],
];

/** Toman charged, and what became of it. Those that were paid make up the buyer's balance. */
const charges: readonly [amount: number, state: Payment['state']][] = [
  [1_000_000, 'paid'],
  [500_000, 'paid'],
  [500_000, 'cancelled'],
  [200_000, 'paid'],
  [300_000, 'paid'],
  [2_000_000, 'open'],
  [750_000, 'paid'],
  [250_000, 'paid'],
  [100_000, 'cancelled'],
  [400_000, 'paid'],
  [600_000, 'paid'],
  [600_000, 'cancelled'],
  [500_000, 'paid'],
  [500_000, 'paid'],
];

/** Orders and payments with numbers of their own. */
function openTill() {
  let lastId = 10_000;
  const nextId = () => ++lastId;

  const pay = (
    { id: userId, addresses }: User,
    days: number,
    kind: Payment['kind'],
    targetId: number,
    amount: number,
    state: Payment['state'] = 'paid',
  ): Payment => {
    const id = nextId();
    const isPaid = state === 'paid';
    const payment: Payment = {
      id,
      kind,
      userId,
      targetId,
      amount,
      phone: id % 3 === 0,
      authority: `A${String(id * 7919).padStart(35, '0')}`,
      state,
      refId: isPaid ? String(100_000_000_000 + id * 7_654_321) : '',
      isSettled: isPaid,
      addressId: addresses[0]?.id ?? -1,
      createDate: ago(days),
    };
    store.payments.push(payment);
    return payment;
  };

  const fillCart = (user: User, days: number, lines: readonly Line[]) => {
    const blank = { count: 1, paidPrice: 0, description: '', payAgain: [] };
    const cart: Cart = {
      id: nextId(),
      userId: user.id,
      createDate: ago(days),
      lines: lines.map((line) => ({ id: nextId(), ...namesOf(line), ...blank, ...line, statusCode: 0 })),
      offCodeId: codeFor(user, lines),
      paidDate: null,
      paidPrice: 0,
      address: null,
    };
    const sale = saleOf(cart, user, user.addresses[0]?.id ?? -1);
    if (!sale) throw new Error(`Order of member ${user.id}, ${days} days ago: something in it cannot be had.`);
    store.carts.push(cart);
    return { cart, sale };
  };

  /** The server's own rules sell it, so that prices, stock, points and earnings add up. */
  const buy = (user: User, days: number, lines: readonly Line[]): Cart => {
    const { cart, sale } = fillCart(user, days, lines);
    sell(sale, user);
    cart.paidDate = ago(days);
    cart.lines.forEach((line, index) => (line.statusCode = lines[index].statusCode ?? 0));
    pay(user, days, 'cart', cart.id, sale.price);
    return cart;
  };

  return { nextId, pay, fillCart, buy };
}

type Till = ReturnType<typeof openTill>;

function addBuyerOrders(buyer: User, { nextId, pay, buy }: Till): void {
  const orders = buyerOrders.map(([days, lines]) => buy(buyer, days, lines));
  charges.forEach(([amount, state], index) => pay(buyer, 200 - index * 14, 'wallet', 0, amount, state));
  pay(buyer, 211, 'cart', orders[0].id, orders[0].paidPrice, 'cancelled');

  // One further payment is still asked for; the other was made, and its line waits for the seller again.
  const [owing, registered] = orders.slice(-2).map((order) => order.lines[0]);
  owing.payAgain = [{ id: nextId(), isPay: false, isDelete: false, price: 850_000, payHistory: [] }];
  const request = { id: nextId(), isPay: true, isDelete: false, price: 45_000 };
  const { id, createDate } = pay(buyer, 0.5, 'payAgain', request.id, request.price);
  const payHistory = [{ id, isDelete: false, isSuccess: true, createDate, price: request.price }];
  registered.payAgain = [{ ...request, payHistory }];
}

function addOtherOrders(members: readonly User[], { buy }: Till): void {
  const { whole, pick, chance } = dice(5);

  /** On some day since both member and item are there, and only if it can be had. */
  const buySome = (user: User, line: Line, latest = 0) => {
    const item = (line.kind === 'course' ? courseOf(line) : productOf(line))!;
    const days = Math.min(daysSince(item.createDate), daysSince(user.createDate));
    if (stockOf(line, user)) buy(user, whole(latest, Math.floor(days)), [line]);
  };

  // They have been taking its exam for forty days.
  for (const user of members.slice(-25)) buySome(user, course(8), 41);
  // Who speaks about a course has been there.
  for (const { buyerUserId, courseId } of store.testimonials) buySome(store.users[buyerUserId - 1], course(courseId));

  const stocked = store.products.filter(({ count }) => count > 5);
  for (const user of members) {
    for (let count = whole(2, 8); count > 0; count--) {
      const { id, teacherId } = pick(store.courses);
      if (teacherId !== user.id) buySome(user, course(id));
    }
    for (let count = user.addresses.length && whole(4, 8); count > 0; count--) {
      const wanted = pick(stocked);
      const designId = wanted.designs.find(({ isActive }) => isActive)?.id ?? 0;
      buySome(user, product(wanted.id, defaultShippingType(wanted), chance(0.8) ? 100 : 102, { designId }));
    }
  }
}

/** A member who paid at the gateway, twice, and closed it before coming back. */
function addUnverified(user: User, { pay, fillCart }: Till): void {
  const wanted = store.courses.map(({ id }) => course(id)).find((line) => stockOf(line, user))!;
  const { cart, sale } = fillCart(user, 1, [wanted]);
  pay(user, 1, 'cart', cart.id, sale.price).isSettled = false;
  pay(user, 1, 'wallet', 0, 300_000).isSettled = false;
}

/** What the others have in their wallets came in one charge. */
function addCharges(users: readonly User[], { pay }: Till): void {
  for (const user of users) if (user.wallet) pay(user, daysSince(user.createDate) / 2, 'wallet', 0, user.wallet);
}

export function addOrders(): void {
  const till = openTill();
  addBuyerOrders(store.users[0], till);
  addOtherOrders(regulars(store.users), till);
  addUnverified(regulars(store.users).at(-1)!, till);
  addCharges(store.users.slice(1), till);
}
