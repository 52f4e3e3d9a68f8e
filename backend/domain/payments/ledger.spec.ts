/*
 * Checks the books as an admin sees them, from real purchases down to the order of single charges.
 * Carts are filled and paid through the same operations that members use; then the histories are
 * asked for bills, attempts, contents and expired carts. Where a test needs a certain date, state
 * or id, it writes that into the stored record before it asks. The last test uses the
 * demonstration data instead of the small shop.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { cart } from '../../operations/cart.ts';
import { histories } from '../../operations/histories.ts';
import { seed } from '../../seed/index.ts';
import { store } from '../../store/index.ts';
import type { Payment } from '../../store/payments.ts';
import type { User } from '../../store/people.ts';
import { as, aUser } from '../../testing/fixtures.ts';
import { addressId, cartOf, goods, openShop } from '../../testing/shop.ts';
import { addCourse, addProduct } from '../cart/changes.ts';
import { startPayment, verifyPayment } from './payments.ts';

const { Order } = histories;
const owner = as(aUser(99, { roles: { SuperAdmin: 'Active' } }));
const filter = { takeEntity: 36, pageId: 1, sortId: 1, searchId: 1, searchText: '', userId: 1 };
const code = (model: string) => ({ id: 1, model });

describe('a purchase', () => {
  let sara: User, omid: User;

  function fillCart(user: User): number {
    addCourse(7, user);
    addProduct(goods(2), user);
    return cartOf(user)!.id;
  }

  // One attempt at the gateway. The answer is written into the stored payment before the
  // verification reads it, so the state decides the outcome: the call says OK for cancelled
  // attempts too.
  function goToGateway(cartId: number, answer: Partial<Payment>): Payment {
    cart.Order.PayCartByBank({ cartId, addressId }, as(sara));
    const payment = Object.assign(store.payments.at(-1)!, answer);
    verifyPayment('cart', { id: payment.id, tid: cartId, authority: payment.authority, status: 'OK' });
    return payment;
  }

  beforeEach(() => {
    ({ sara, omid } = openShop());
    // The number is stored with its leading zero, while the history below is expected to show it
    // without.
    for (const user of [sara, omid]) user.phone = '09120000001';
  });

  it('is found by each of its numbers and codes, with every attempt and the prices of its day', () => {
    const cartId = fillCart(sara);
    const failed = goToGateway(cartId, { state: 'cancelled' });
    const paid = goToGateway(cartId, { state: 'paid', refId: '555' });
    // The price rises after the sale. The history must still show 200,000, which the line kept
    // from the day it was sold.
    store.courses[0].price = 900_000;

    const { data } = Order.GetUserCoursePayHistory(cartId, owner);
    expect(data).toMatchObject({
      userId: 1,
      userPhone: '9120000001',
      histories: [
        { id: paid.id, isSuccess: true, isDelete: false, price: 430_000 },
        { id: failed.id, isSuccess: false, isDelete: true },
      ],
      courseCart: [{ courseId: 7, price: 200_000, offPrice: 0 }],
      productCart: [{ productId: 10, price: 200_000, offPrice: 0 }],
    });
    // Each search leads to the same bill: the code of the failed attempt with blanks around it,
    // the paid one's number in Persian digits, and the payment's id.
    expect([
      Order.GetUserCoursePayHistory2(code(` ${failed.authority} `), owner).data,
      Order.GetUserCoursePayHistory3(code('۵۵۵'), owner).data,
      Order.GetUserCoursePayHistory4(paid.id, owner).data,
    ]).toEqual([data, data, data]);
    // The bill bears the number of the cart, and its attempts stand below it, the newest first.
    expect(Order.GetAdminCartHistoryByFilter(filter, owner).data?.payHistories).toMatchObject([
      { id: cartId, isSuccess: true, price: 430_000, refIds: [{ id: paid.id }, { id: failed.id }] },
    ]);

    // A cart's number must not be found among the wallet charges, nor a bill under a user who has
    // none.
    const strangers = [
      Order.GetUserCoursePayHistory3(code(''), owner),
      Order.GetUserWalletChargeHistory3(code('555'), owner),
      Order.GetAdminCartHistoryByFilter({ ...filter, userId: 2 }, owner),
    ];
    expect(strangers.map(({ status }) => status)).toEqual(Array(3).fill('NotFound'));
  });

  // A wallet payment leaves no payment record, so billsOf takes it from the cart's paid date. It
  // joins the failed attempt under the same cart number, and the bill counts as paid.
  it('stands in the books when the wallet paid it, also after a failed try at the gateway', () => {
    const cartId = fillCart(sara);
    goToGateway(cartId, { state: 'cancelled' });
    cart.Order.PayCartByWallet({ cartId, addressId }, as(sara));
    const purchases = (searchId: number) =>
      Order.GetAdminPayHistoryByFilter({ ...filter, searchId }, owner).data?.payHistories.map((each) => each.isSuccess);
    // Search 9 finds the successful payment and search 10 the failed one, so both attempts of the
    // one cart stay visible.
    expect([9, 10].map(purchases)).toEqual([[true], [false]]);
    expect(Order.GetAdminCartHistoryByFilter(filter, owner).data?.payHistories).toMatchObject([
      { isSuccess: true, isDelete: false, price: 430_000 },
    ]);
    expect(Order.GetAdminCartHistoryDetailById(cartId, owner).data).toEqual([{ id: 7, name: 'item 7' }]);
  });

  it('that is left lying expires, until its member changes it', () => {
    const [left, fresh] = [fillCart(sara), fillCart(omid)];
    // Sara's cart was filled first and is therefore the first in the store. Both dates lie years
    // back, so it counts as expired.
    Object.assign(store.carts[0], { createDate: '2020-01-01', lastUpdateDate: '2020-01-02' });
    // A minute's distance keeps this cart older than the change that sara makes below, so the
    // order doesn't hang on a millisecond.
    store.carts[1].lastUpdateDate = new Date(Date.now() - 60_000).toISOString();
    const carts = (searchId: number, sortId = 23) =>
      Order.GetAdminCartHistoryByFilter2({ ...filter, searchId, sortId }, owner).data?.cartHistories.map(
        ({ id }) => id,
      );
    // Search 6 gives the expired carts and search 7 the expired and the fresh one together.
    expect([carts(6), carts(7), carts(8)]).toEqual([[left], [fresh, left], []]);
    addProduct(goods(1), sara);
    // The change brings sara's cart back among the live ones. Sort 23 still puts it last, as it
    // was begun in 2020, but sort 24 now puts it first.
    expect([carts(6), carts(9), carts(9, 24)]).toEqual([[], [fresh, left], [left, fresh]]);
  });
});

// Charges 1 and 2 belong to the first day, 3 and 4 to the second, and only 3 is unsettled. Sort
// 11, for example, takes the later day first and the higher amount first within a day: 4 (9000), 3
// (3000), 1 (7000), 2 (2000). Sort 12 turns the amounts around within each day, which gives 3421.
// Orders without a 3 list settled charges alone.
it.each([
  [0, '4321'],
  [2, '1234'],
  [3, '4132'],
  [4, '2314'],
  [5, '421'],
  [6, '3'],
  [9, '124'],
  [11, '4312'],
  [12, '3421'],
  [14, '2134'],
  [17, '421'],
  [21, '214'],
  [22, '3'],
])('sort %i puts the charges of two days in the order %s', (sortId, order) => {
  const { sara } = openShop();
  const charges = [
    ['01T09', 7000, true],
    ['01T10', 2000, true],
    ['02T09', 3000, false],
    ['02T10', 9000, true],
  ] as const;
  charges.forEach(([time, amount, isSettled], index) => {
    startPayment('wallet', sara, 0, amount, { phone: false });
    // This relies on an empty list of payments at the start, to which each new one is added at the
    // end. Ids of one digit let the result be read as a single string.
    Object.assign(store.payments[index], { id: index + 1, isSettled, createDate: `2026-03-${time}:00` });
  });
  const { data } = Order.GetAdminWalletChargeHistoryByFilter({ ...filter, sortId }, owner);
  expect(data?.walletChargeHistories.map(({ id }) => id).join('')).toBe(order);
});

it("fills the demonstration buyer's histories, that of passwords with dates alone", () => {
  seed();
  const passwords = Order.GetAdminUserPassHistoryByFilter({ ...filter, passHistories: [] }, owner).data!.passHistories;
  // toEqual would fail on any further field with a value, so a password in the answer would be
  // noticed.
  expect(passwords.slice(0, 2)).toEqual([
    { id: 6, isDelete: false, createDate: expect.any(String) },
    { id: 5, isDelete: true, createDate: expect.any(String) },
  ]);
  const codes = Order.GetAdminUserPointHistoryByFilter({ ...filter, pointHistories: [] }, owner).data!.pointHistories;
  expect(codes.map(({ isActive }) => isActive)).toEqual([true, true, false, false, false]);
  const [exam] = Order.GetAdminExamPayHistoryByFilter(filter, owner).data!.examPayHistories;
  // The list and the detail of an exam must show the same attempts.
  expect(Order.GetUserExamPayHistory(exam.id, owner).data?.histories).toEqual(exam.refIds);
});
