/*
 * Checks the arithmetic of cart.ts: wholesale discounts, off codes, sending, the amount to pay and
 * the percentage shown for a discount. Small builders make a line, course or cart with neutral
 * values, and each case overrides just what its rule depends on. Expected sums rest on those
 * defaults, above all on a unit price of 100,000, so changing a default shifts results in many
 * tables. Most cases go through cartFigures, so they also cover how the parts are put together.
 */
import { describe, expect, it } from 'vitest';
import type { CartCourseLine, CartDetail, CartProductLine } from '../services/records/order.ts';
import { cartFigures, courseLinePrice, discountPercent, isGivenAway, lineSendPrice } from './cart.ts';

/**
 * Leaving out freeFrom means that the seller has no offer. A freeFrom of 0 would be an offer that
 * any parcel reaches, hence the test for undefined.
 */
const seller = (id: number, freeFrom?: number) =>
  ({
    id,
    hasFreeSendPrediction: freeFrom !== undefined,
    freeSendPredictionPrice: freeFrom ?? 0,
  }) as CartProductLine['seller'];

/** Without sending costs unless a case sets them. */
const line = (own: Partial<CartProductLine>): CartProductLine => ({
  id: 1,
  productId: 1,
  designId: 0,
  name: '',
  designTitle: '',
  count: 1,
  weight: 0,
  price: 100_000,
  offPrice: 0,
  orderSendTypeId: 3,
  hasFreeSend: false,
  extraDeliveryPrice: 0,
  defaultSendPrice: 0,
  defaultPriceEachKg: 0,
  hasDiscountLargeOrder: false,
  hasDiscountForEachOrder: false,
  discountOrderCount: 0,
  discountPercent: 0,
  maxDiscountPercent: 0,
  discountPrice: 0,
  maxDiscountPrice: 0,
  seller: seller(1),
  ...own,
});

/**
 * The cast is enough because the cart rules read only these three members of a course.
 */
const course = (courseId: number, price: number, offPrice = 0) => ({ courseId, price, offPrice }) as CartCourseLine;

/**
 * Products and courses are left out unless a case gives them, so the sums must also cope with
 * undefined lists.
 */
const cart = (own: Partial<CartDetail>): CartDetail => ({
  id: 1,
  walletStock: 0,
  changeAbleProducts: [],
  isOffCodeUsed: false,
  isProductOffCode: false,
  usedOffCodePercent: 0,
  usedOffCodePrice: 0,
  oneCourseOnly: false,
  courseId: 0,
  ...own,
});

describe('wholesale discounts', () => {
  // The discount grows by one step for each full 3 pieces: 7 pieces make 2 steps.
  const stepwise = { hasDiscountLargeOrder: true, hasDiscountForEachOrder: true, discountOrderCount: 3 };
  // Without steps the discount is applied once as it stands, and the maximum is not looked at.
  const flat = { ...stepwise, hasDiscountForEachOrder: false };
  const percent = { discountPercent: 10, maxDiscountPercent: 25 };
  const amount = { discountPrice: 20_000, maxDiscountPrice: 50_000 };

  // Seven pieces cost 700,000, and two steps of 10% leave 560,000. Nine pieces would get 30%, but
  // the cap of 25% leaves 675,000 of 900,000. With a wholesale count of 0 there is nothing to
  // divide by, so the cap applies at once: 100,000 becomes 75,000.
  it.each([
    { rule: 'two steps of 10%', own: { ...stepwise, ...percent, count: 7 }, price: 560_000 },
    { rule: 'three steps, capped at 25%', own: { ...stepwise, ...percent, count: 9 }, price: 675_000 },
    { rule: 'count not reached', own: { ...stepwise, ...percent, count: 2 }, price: 200_000 },
    { rule: 'a cap of 0 leaves none', own: { ...stepwise, discountPercent: 10, count: 7 }, price: 700_000 },
    { rule: 'two steps of an amount', own: { ...stepwise, ...amount, count: 6 }, price: 560_000 },
    { rule: 'three steps, capped amount', own: { ...stepwise, ...amount, count: 9 }, price: 850_000 },
    {
      rule: 'a wholesale count of 0 gives the cap',
      own: { ...stepwise, ...percent, discountOrderCount: 0 },
      price: 75_000,
    },
    { rule: 'flat, whatever the count', own: { ...flat, ...percent, count: 9 }, price: 810_000 },
    { rule: 'flat amount once per line', own: { ...flat, ...amount, count: 9 }, price: 880_000 },
    { rule: 'no more than the line costs', own: { ...flat, discountPercent: 150, count: 3 }, price: 0 },
    { rule: 'on top of the own discount', own: { ...flat, ...percent, count: 3, offPrice: 80_000 }, price: 216_000 },
  ])('$rule: $price', ({ own, price }) => {
    expect(cartFigures(cart({ products: [line(own)] })).productsPrice).toBe(price);
  });

  // The amount is compared with the price of the smallest order that earns it: 2 pieces at 100,000
  // are given away from 200,000 off, and at a discounted 80,000 from 160,000 off. A percentage
  // takes precedence over the amount, so that the amount then gives nothing away.
  it.each([
    { discountOrderCount: 20, discountPrice: 300_000, price: 190_000, isFree: false },
    { discountOrderCount: 2, discountPrice: 200_000, isFree: true },
    { discountOrderCount: 2, discountPrice: 199_999, isFree: false },
    { discountOrderCount: 2, discountPrice: 160_000, offPrice: 80_000, isFree: true },
    { discountOrderCount: 2, discountPrice: 200_000, discountPercent: 5, isFree: false },
    { discountOrderCount: 2, discountPrice: 200_000, hasDiscountLargeOrder: false, isFree: false },
  ])('give nothing away: $discountPrice off from $discountOrderCount on', ({ isFree, ...own }) =>
    expect(isGivenAway(line({ ...flat, ...own }))).toBe(isFree),
  );
});

describe('product off code', () => {
  const wholesale = { hasDiscountLargeOrder: true, discountOrderCount: 2, discountPercent: 10, count: 2 };
  // The lines cost 300,000, 40,000, 90,000 and 180,000, together 610,000. Only the first two can
  // take the code: the third has its own discount, and the fourth already gets the wholesale one.
  const products = [line({ count: 3 }), line({ price: 40_000 }), line({ offPrice: 90_000 }), line(wholesale)];
  const code = { isOffCodeUsed: true, isProductOffCode: true, products };

  // 20% takes 60,000 and 8,000 off the two open lines. An amount of 50,000 comes off each of them,
  // but the second costs only 40,000, which makes 90,000 in all. The 9 beside a percentage is
  // ignored.
  it.each([
    { rule: 'percent', own: { usedOffCodePercent: 20 }, productsPrice: 542_000, totalOffPrice: 68_000 },
    {
      rule: 'amount per line, never more than the line costs',
      own: { usedOffCodePrice: 50_000 },
      productsPrice: 520_000,
      totalOffPrice: 90_000,
    },
    {
      rule: 'percent before amount',
      own: { usedOffCodePercent: 20, usedOffCodePrice: 9 },
      productsPrice: 542_000,
      totalOffPrice: 68_000,
    },
    {
      rule: 'removed',
      own: { isOffCodeUsed: false, usedOffCodePercent: 20 },
      productsPrice: 610_000,
      totalOffPrice: 0,
    },
  ])('$rule: only on lines without another discount', ({ own, productsPrice, totalOffPrice }) => {
    // A product off code is already inside productsPrice, so the amount to pay equals it and must
    // not be lowered by totalOffPrice again.
    const figures = { productsPrice, totalOffPrice, totalPayPrice: productsPrice };
    expect(cartFigures(cart({ ...code, ...own }))).toMatchObject(figures);
  });
});

describe('course off code', () => {
  // At the prices to be paid these cost 200,000, 90,000 and 50,000, together 340,000. A percentage
  // skips the discounted second course and works on 250,000, while an amount is for all three.
  const courses = [course(7, 200_000), course(8, 120_000, 90_000), course(9, 50_000)];
  const only = (courseId: number) => ({ oneCourseOnly: true, courseId });

  it.each([
    { rule: 'percent of courses without a discount', own: { usedOffCodePercent: 10 }, off: 25_000 },
    { rule: 'whole amount', own: { usedOffCodePrice: 30_000 }, off: 30_000 },
    { rule: 'one course', own: { usedOffCodePercent: 10, ...only(7) }, off: 20_000 },
    { rule: 'one course with a discount', own: { usedOffCodePercent: 10, ...only(8) }, off: 0 },
    { rule: 'one course that is not there', own: { usedOffCodePercent: 10, ...only(1) }, off: 0 },
    { rule: 'an amount without courses', own: { usedOffCodePrice: 30_000, courses: [] }, off: 0 },
    { rule: 'no more than the courses cost', own: { usedOffCodePrice: 500_000 }, off: 340_000 },
    { rule: 'no more than its one course costs', own: { usedOffCodePrice: 500_000, ...only(8) }, off: 90_000 },
  ])('$rule: $off', ({ own, off }) => {
    // The case comes last, so that it can replace the courses too. The line of goods shows that a
    // course off code leaves products alone.
    const bought = cart({ courses, isOffCodeUsed: true, products: [line({})], ...own });
    const { coursesPrice, ...figures } = cartFigures(bought);
    expect(figures).toMatchObject({ totalOffPrice: off, totalPayPrice: coursesPrice + 100_000 - off });
    // Prices of single courses must add up to the total despite rounding. An amount of 30,000 is
    // split into 17,647, 7,941 and 4,412. The very objects of the cart are passed on, since
    // courseLinePrice finds a course by identity and would charge a copy in full.
    const paid = (bought.courses ?? []).reduce((sum, each) => sum + courseLinePrice(each, bought), 0);
    expect(paid).toBe(coursesPrice - off);
  });
});

describe('sending', () => {
  // The basic price covers anything below 3 full kilograms; from there each full kilogram above 2
  // adds 5,000.
  const tariff = { defaultSendPrice: 30_000, defaultPriceEachKg: 5_000 };
  const parcel = (own: Partial<CartProductLine>) => line({ ...tariff, ...own });

  // Lines share a parcel only if both seller and way of sending agree, and their grams are summed
  // first: 1,500 and 1,400 stay at 2 full kilograms, while 400 and 3,600 make exactly 4 and cost
  // 30,000 + 10,000. Extra delivery is not multiplied by the count.
  it.each([
    { rule: 'weightless goods cost the minimum', products: [parcel({})], sends: 30_000 },
    { rule: '2.9 kg of one seller', products: [parcel({ weight: 1500 }), parcel({ weight: 1400 })], sends: 30_000 },
    { rule: '3 kg', products: [parcel({ weight: 1500 }), parcel({ weight: 1500 })], sends: 35_000 },
    {
      rule: '4 kg that fractions would make 3.99',
      products: [parcel({ weight: 100, count: 4 }), parcel({ weight: 1200, count: 3 })],
      sends: 40_000,
    },
    { rule: 'two ways of sending', products: [parcel({}), parcel({ orderSendTypeId: 4 })], sends: 60_000 },
    { rule: 'two sellers', products: [parcel({}), parcel({ seller: seller(2) })], sends: 60_000 },
    {
      rule: 'extra delivery once per line',
      products: [parcel({ extraDeliveryPrice: 1000, count: 5 }), parcel({ extraDeliveryPrice: 500 })],
      sends: 31_500,
    },
    {
      rule: 'pick-up, carriage forward, not chosen, free',
      products: [...[1, 7, 9].map((orderSendTypeId) => parcel({ orderSendTypeId })), parcel({ hasFreeSend: true })],
      sends: 0,
    },
  ])('$rule: $sends', ({ products, sends }) => {
    // No seller here has an offer, so nothing may show up as waived; lines with free sending form
    // no parcel and don't count as waived either.
    expect(cartFigures(cart({ products }))).toMatchObject({ productsSendPrice: sends, offSendPrice: 0 });
  });

  it('is waived for a parcel whose goods reach the offer of the seller, not for two parcels that do so together', () => {
    const offer = { seller: seller(1, 200_000), extraDeliveryPrice: 1000 };
    // Two pieces make exactly 200,000, which is enough to reach the offer. The waived 31,000
    // includes the extra delivery, and the parcel of the other seller is still paid.
    const reached = [parcel({ ...offer, count: 2 }), parcel({ seller: seller(2) })];
    expect(cartFigures(cart({ products: reached }))).toMatchObject({ productsSendPrice: 30_000, offSendPrice: 31_000 });
    // The same seller sends 200,000 worth of goods, but in two parcels of 100,000, so each costs
    // its full 31,000.
    const apart = [parcel(offer), parcel({ ...offer, orderSendTypeId: 4 })];
    expect(cartFigures(cart({ products: apart }))).toMatchObject({ productsSendPrice: 62_000, offSendPrice: 0 });
  });

  it('is shown for one line by itself', () => {
    // Two pieces of 2,000 grams make 4 kilograms: 30,000 + 2 × 5,000 + 500 = 40,500.
    const heavy = { weight: 2000, count: 2, extraDeliveryPrice: 500 };
    expect(lineSendPrice(parcel(heavy))).toBe(40_500);
    expect(lineSendPrice(parcel({ ...heavy, hasFreeSend: true }))).toBe(0);
  });
});

describe('amount to pay', () => {
  it('adds courses, goods and sending, in whole toman', () => {
    // Half of 333 is 166.5, which stays unrounded in productsPrice. Only the sum 400 + 166.5 +
    // 1,000 = 1,566.5 is rounded, up to 1,567. The course keeps its price, as the code is one for
    // products.
    const products = [line({ price: 333, count: 1, defaultSendPrice: 1000 })];
    const code = { isOffCodeUsed: true, isProductOffCode: true, usedOffCodePercent: 50 };
    const figures = cartFigures(cart({ products, courses: [course(1, 500, 400)], ...code }));
    expect(figures).toMatchObject({ coursesPrice: 400, productsPrice: 166.5, totalPayPrice: 1567 });
  });

  it('is 0 for an empty cart', () => {
    // All six figures are listed, so a figure added to the result fails here until it is included.
    expect(Object.values(cartFigures(cart({})))).toEqual([0, 0, 0, 0, 0, 0]);
  });
});

describe('discount in percent', () => {
  // Ties go up: 115 off 10,000 is 1.15%, which becomes 11.5 tenths and then 12. Formatting 1.15
  // directly would give 1.1, as its binary value lies just below the tie. An offPrice of 0 means
  // no discount, not a free ware, so the result is empty.
  it.each([
    [200_000, 150_000, 1, '25.0'],
    [300_000, 200_000, 1, '33.3'],
    [10_000, 9_885, 1, '1.2'],
    [120_000, 90_000, 0, '25'],
    [1000, 875, 0, '13'],
    [0, 0, 0, ''],
    [1000, 0, 0, ''],
  ])('%i to %i with %i decimals is "%s"', (price, offPrice, decimals, percent) => {
    // The result is compared as text, because the trailing zero of "25.0" is part of it.
    expect(discountPercent(price, offPrice, decimals)).toBe(percent);
  });
});
