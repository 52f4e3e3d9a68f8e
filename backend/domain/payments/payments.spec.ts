/*
 * Plays the gateway's part by marking stored payments as paid or cancelled, then checks what the
 * payment code makes of the member's return. The tests work on a shared store that openShop fills
 * anew before each of them. They open a payment, let `answer` set its state, and send the
 * resulting request back, often twice. The outcome is then read from the store itself: wallets,
 * stock, owned items and messages. One rule runs through them: money counts once, either for what
 * it was meant to buy or as a wallet charge.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { PaymentVerifyRequest } from '../../../src/app/services/records/order.ts';
import { cart } from '../../operations/cart.ts';
import { payments } from '../../operations/payments.ts';
import type { Exam } from '../../store/exams.ts';
import { store } from '../../store/index.ts';
import type { Payment } from '../../store/payments.ts';
import type { User } from '../../store/people.ts';
import { as } from '../../testing/fixtures.ts';
import { addressId, cartOf, earned, goods, openShop } from '../../testing/shop.ts';
import { startPayment, verifyPayment } from './payments.ts';

let sara: User;
let omid: User;
beforeEach(() => void ({ sara, omid } = openShop()));

/** Answers a payment on the gateway's page; what comes back with the member is what the client sends on. */
function answer(authority: string | undefined, state: Payment['state'] = 'paid'): PaymentVerifyRequest {
  // Payments are found by their code alone, so a start that was refused, and gave no code, makes
  // the helper throw here instead of passing unnoticed.
  const payment = store.payments.find((payment) => payment.authority === authority)!;
  Object.assign(payment, { state, refId: state === 'paid' ? 'track-1' : '' });
  return {
    id: payment.id,
    tid: payment.targetId,
    status: state === 'paid' ? 'OK' : 'NOK',
    authority: payment.authority,
  };
}

/**
 * The url of the answer is the bare code of the payment, which is why it can go straight into
 * `answer`. Each call opens a further payment for the same cart, so several can be under way at
 * once.
 */
const payCart = (user: User) =>
  cart.Order.PayCartByBank({ cartId: cartOf(user)?.id ?? 0, addressId }, as(user)).data?.url;

const paid = { status: 'Success', data: 'track-1' };
/**
 * A failed answer still carries the tracking code, because the money did arrive and went to the
 * wallet under that code.
 */
const unpaid = { status: 'Error', data: 'track-1' };

describe('a cart paid through the gateway', () => {
  beforeEach(() => {
    cart.Order.AddProductById(goods(2), as(sara));
    cart.Order.AddCourseById(7, as(sara));
  });

  // The amount is 200,000 for two pieces, 200,000 for the course and 30,000 on top of them. The
  // seller earns 180,000, the pieces less ten percent, and the course brings its teacher 120,000.
  // The wallet stays at 1,000,000, since the gateway took the money.
  it('is settled once, however often the member returns', () => {
    const request = answer(payCart(sara));
    expect(store.payments[0].amount).toBe(430_000);
    expect([1, 2].map(() => verifyPayment('cart', request))).toEqual([paid, paid]);

    expect(store.products[0]).toMatchObject({ count: 1, soldCount: 2 });
    expect(sara).toMatchObject({ productIds: [10], courseIds: [7], points: 400, wallet: 1_000_000 });
    expect(earned()).toEqual([180_000, 120_000]);
    expect(cart.Order.GetUserCart(undefined, as(sara)).status).toBe('NotFound');
    expect(
      payments.Order.GetUserOrdersByFilter({ takeEntity: 12, pageId: 1, title: null }, as(sara)).data?.orders,
    ).toMatchObject([
      {
        price: 430_000,
        courses: [{ courseId: 7, price: 200_000 }],
        products: [{ productId: 10, count: 2, price: 200_000, statusCode: 97 }],
        addressBackup: { name: 'Sara' },
      },
    ]);
  });

  it('is not settled by a cancelled or a forged return', () => {
    const request = answer(payCart(sara), 'cancelled');
    // The client claims OK, but only the state stored with the payment decides, and that is
    // cancelled.
    expect(verifyPayment('cart', { ...request, status: 'OK' })).toEqual({ status: 'Error', data: '' });

    const real = answer(payCart(sara));
    // Number, target and code must all belong to the same payment, so swapping in a single value
    // from the cancelled one is enough to be refused.
    const forged = [{ authority: request.authority }, { id: request.id }, { tid: null }, { tid: 1 }];
    for (const change of forged) expect(verifyPayment('cart', { ...real, ...change }).status).toBe('Error');
    expect(verifyPayment('wallet', real).status).toBe('Error');
    expect([sara.productIds, sara.wallet]).toEqual([[], 1_000_000]);
    // The refused attempts have not used the payment up: the unchanged request still settles it.
    expect(verifyPayment('cart', real)).toEqual(paid);
  });

  // Each change happens after the gateway took the money and before the member returns, the one
  // span in which cart and payment can drift apart. In the last case a second payment for the same
  // cart is settled first, so no open cart is left for the first one.
  it.each([
    ['the last piece is gone', () => void (store.products[0].count = 1)],
    ['the price has changed', () => void (store.products[0].offPrice = 90_000)],
    ['the cart has changed', () => cart.Order.RemoveProductByModel(goods(1), as(sara))],
    ['the address is gone', () => void (sara.addresses = [])],
    ['another payment was faster', () => verifyPayment('cart', answer(payCart(sara)))],
  ])('goes to the wallet, once, when meanwhile %s', (_, change) => {
    const request = answer(payCart(sara));
    change();
    // Copied after the change, because in the last case the faster payment has rightly given her
    // the course. The late payment must add nothing to that.
    const owned = [...sara.courseIds];
    expect([1, 2].map(() => verifyPayment('cart', request))).toEqual([unpaid, unpaid]);
    // 1,000,000 and the 430,000 paid, added once although the request was verified twice: the
    // first pass marks the payment as cancelled, so the second finds nothing to do.
    expect(sara.wallet).toBe(1_430_000);
    expect(sara.courseIds).toEqual(owned);
    expect(store.outbox).toMatchObject([{ to: sara.email, text: expect.stringContaining('430,000') }]);
    const filter = { takeEntity: 6, pageId: 1, sortId: 0, searchId: 0, searchText: '', userId: 0 };
    expect(payments.Order.GetWalletChargeHistoryByFilter(filter, as(sara)).data?.walletChargeHistories).toMatchObject([
      { price: 430_000, isSuccess: true, refId: 'track-1' },
    ]);
  });
});

// Two pieces cost 200,000. Ten percent of that leaves 180,000, while 15,000 for each piece leaves
// 170,000, so a fixed amount replaces the percentage and is not added to it.
it.each([
  ['a percentage of the price', { portionPercent: 10, portionPrice: 0 }, 180_000],
  ['a fixed amount for each piece', { portionPercent: 10, portionPrice: 15_000 }, 170_000],
])('of two pieces the site keeps %s, and the seller gets the rest', (_, portion, rest) => {
  Object.assign(store.products[0], portion);
  cart.Order.AddProductById(goods(2), as(sara));
  verifyPayment('cart', answer(payCart(sara)));
  expect(earned()).toEqual([rest, 0]);
});

it('a wallet is charged once, within the limits', () => {
  // One too small, one too large, one with a fraction, and a string that only looks like a number.
  for (const amount of [1999, 1_000_000_000, 2000.5, '5000' as unknown as number]) {
    expect(payments.Order.ChargeWallet(amount, as(sara)).status).toBe('Error');
  }
  const request = answer(payments.Order.ChargeWalletPhone(50_000, as(sara)).data ?? undefined);
  expect(store.payments[0].phone).toBe(true);
  // Omid returns with Sara's request, yet the 50,000 goes to her: the payment itself names whose
  // wallet is charged.
  expect([1, 2].map(() => payments.Order.OnlinePaymentWallet(request, as(omid)))).toEqual([paid, paid]);
  expect([sara.wallet, omid.wallet]).toEqual([1_050_000, 1_000_000]);
});

it('a further payment for an order is taken once, by the gateway or from the wallet', () => {
  cart.Order.AddProductById(goods(1), as(sara));
  verifyPayment('cart', answer(payCart(sara)));
  const [line] = store.carts[0].lines;
  const request = (id: number) => ({ id, isPay: false, isDelete: false, price: 20_000, payHistory: [] });
  // Puts the bought line into the state of owing, with two open requests of 20,000 each.
  Object.assign(line, { statusCode: 98, payAgain: [request(1), request(2)] });

  expect(payments.Order.PayAgainByBank(1, as(omid)).status).toBe('Error');
  const returned = answer(payments.Order.PayAgainByBank(1, as(sara)).data ?? undefined);
  // The wallet pays request 1 while a gateway payment for it is already answered: 980,000 is left.
  // When the member then returns from the gateway nothing is owed any more, so those 20,000 are
  // added and the wallet is back at 1,000,000.
  expect(payments.Order.PayAgainByWallet(1, as(sara)).status).toBe('Success');
  expect([line.statusCode, sara.wallet]).toEqual([97, 980_000]);
  expect(payments.Order.OnlinePaymentPayAgain(returned, as(sara))).toEqual(unpaid);
  expect(sara.wallet).toBe(1_000_000);

  // Settling the first request has already taken the line out of the owing state. It is put back
  // so that the second payment has something to change.
  line.statusCode = 98;
  expect(verifyPayment('payAgain', answer(payments.Order.PayAgainByBank(2, as(sara)).data ?? undefined))).toEqual(paid);
  expect(line).toMatchObject({ statusCode: 97, payAgain: [{ isPay: true }, { isPay: true }] });
  expect(payments.Order.PayAgainByWallet(2, as(sara)).status).toBe('NotFound');
});

it('an exam is paid once, and a second payment for it is not lost', () => {
  store.exams = [{ examId: 50, userId: sara.id, isPay: false } as Exam];
  // Both payments are opened and paid before either is verified. The first marks the exam as paid,
  // the second finds it so and becomes 20,000 in the wallet.
  const requests = [1, 2].map(() => answer(startPayment('exam', sara, 50, 20_000, { phone: false })));
  expect(requests.map((request) => verifyPayment('exam', request))).toEqual([paid, unpaid]);
  expect([store.exams[0].isPay, sara.wallet]).toEqual([true, 1_020_000]);
});
