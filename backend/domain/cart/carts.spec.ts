/*
 * Drives the cart operations as two members, sara and omid, in a shop that is opened afresh for
 * each test. The sums rest on its starting figures: a product at 100,000 with three in stock, a
 * course at 200,000, 30,000 for sending and 1,000,000 in a wallet. Payment depends on what the
 * cart page showed last, so the tests choose between pay, which looks at the cart first, and
 * payNow, which does not.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { ProductDesign } from '../../../src/app/services/records/product.ts';
import { cart } from '../../operations/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { as, visitor } from '../../testing/fixtures.ts';
import { aCode, addressId, aProductInStock, cartOf, goods, openShop } from '../../testing/shop.ts';
import { openCart } from './carts.ts';

let sara: User;
let omid: User;
beforeEach(() => void ({ sara, omid } = openShop()));

const add = (...item: Parameters<typeof goods>) => cart.Order.AddProductById(goods(...item), as(sara)).status;
const addCourse = (id: number) => cart.Order.AddCourseById(id, as(sara)).status;
const apply = (OffCode: string, user = sara) => cart.Order.AddOffCodeToCart({ OffCode }, as(user)).status;
/** Pays what the member saw last. */
const payNow = (user = sara) => cart.Order.PayCartByWallet({ cartId: openCart(user)?.id ?? 0, addressId }, as(user));
/**
 * Viewing the cart records its present lines and prices as seen, so a change made before this call
 * does not hold up the payment.
 */
const pay = (user = sara) => {
  cartOf(user);
  return payNow(user);
};

describe('putting goods into the cart', () => {
  it('asks a visitor to sign in', () => {
    // A visitor is stopped by an exception, whereas a member without a cart gets an ordinary
    // NotFound answer.
    expect(() => cart.Order.GetUserCart(undefined, visitor)).toThrow(expect.objectContaining({ status: 401 }));
    expect(cart.Order.GetUserCart(undefined, as(sara)).status).toBe('NotFound');
  });

  it('keeps one line per product and never more than the stock', () => {
    // Against a stock of 3: 2 fits, 2 + 2 = 4 does not, 2 + 1 = 3 does, and one more would again
    // make 4. A refused addition leaves the line as it was.
    expect([add(2), add(2), add(1), add(1)]).toEqual(['Success', 'Error', 'Success', 'Error']);
    expect(cartOf(sara)?.products).toMatchObject([{ productId: 10, count: 3, defaultSendPrice: 30_000 }]);
    // The count sent here is the new total and not an addition, so 1 brings the line down from 3.
    expect(cart.Order.ChangeProductCartCount(goods(1), as(sara)).status).toBe('Success');
    expect(cart.Order.ChangeProductCartCount(goods(4), as(sara)).status).toBe('Error');
    expect(cartOf(sara)?.products).toMatchObject([{ count: 1 }]);
    cart.Order.RemoveProductByModel(goods(1), as(sara));
    // Changing the count of a line that has been removed must not put it back.
    expect(cart.Order.ChangeProductCartCount(goods(1), as(sara)).status).toBe('Error');
  });

  it('sends all of a line in the way chosen first', () => {
    store.products = [aProductInStock(10, { isPostSend: true })];
    expect([add(1), add(1, { orderSendTypeId: 4 })]).toEqual(['Success', 'Success']);
    expect(cartOf(sara)?.products).toMatchObject([{ count: 2, orderSendTypeId: 3 }]);
  });

  // The line of 2 matters: -1 would otherwise pass as a new total of 1, and the text '1' is joined
  // to make '21', which is no integer. 0.5 fails as 2.5, while 0 and NaN already fail the test for
  // more than zero.
  it.each([0, -1, 0.5, Number.NaN, '1' as unknown as number])('refuses a count of %s', (count) => {
    add(2);
    expect(add(count)).toBe('Error');
    expect(cartOf(sara)?.products).toMatchObject([{ count: 2 }]);
  });

  it.each([
    ['inactive', { isActive: false }],
    ['call-only', { isCallOnly: true }],
    ['unavailable', { isExists: false }],
    ['not sent that way', { isTipaxSend: false, isPostSend: true }],
  ])('refuses a product that is %s', (_, change) => {
    store.products = [aProductInStock(10, change)];
    expect(add(1)).toBe('Error');
  });

  it('sells a product with designs only as one that buyers may choose, at its own price and stock', () => {
    const design = { count: 1, price: 70_000, offPrice: 0, weight: 10, isActive: true, isShow: true } as ProductDesign;
    const designs = [
      { ...design, id: 1, isActive: false },
      { ...design, id: 2, title: 'red' },
    ];
    store.products = [aProductInStock(10, { hasSeveralDesigns: true, designs })];
    // Design 0 stands for no choice and design 1 is inactive, so only design 2 can be bought.
    expect([0, 1, 2].map((designId) => add(1, { designId }))).toEqual(['Error', 'Error', 'Success']);
    // The design has a single piece, and that limit counts although the product itself has 3.
    expect(add(1, { designId: 2 })).toBe('Error');
    expect(cartOf(sara)?.products).toMatchObject([{ designTitle: 'red', price: 70_000, weight: 10 }]);
    pay();
    // Payment takes the piece from the design and leaves the product's own count alone.
    expect(designs[1].count).toBe(0);
    expect(store.products[0].count).toBe(3);
  });

  it('takes a course once, and none that is owned, free, stopped or not for sale', () => {
    expect([addCourse(7), addCourse(7)]).toEqual(['Success', 'Error']);
    const [course] = store.courses;
    // Removal goes by the id of the line, not of the course. If the line stayed, each attempt in
    // the loop would fail as a duplicate and prove nothing about the change.
    cart.Order.RemoveCourseById2(cartOf(sara)?.courses?.[0].id ?? 0, as(sara));
    for (const change of [{ price: 0 }, { isStopped: true }, { isBuy: false }, { isActive: false }]) {
      store.courses = [{ ...course, ...change }];
      expect(addCourse(7), JSON.stringify(change)).toBe('Error');
    }
    // Back to the course that can be sold, so that owning it is the only reason left for the
    // refusal.
    store.courses = [course];
    sara.courseIds.push(7);
    expect(addCourse(7)).toBe('Error');
  });
});

describe('what changes between cart and payment', () => {
  it('shows and sells an item under its present name, which the order then keeps', () => {
    addCourse(7);
    // pay looks at the cart first, which copies the present name into the line. The second
    // renaming comes after payment and must not reach the order.
    store.courses[0].name = 'renamed';
    expect(pay().status).toBe('Success');
    store.courses[0].name = 'renamed again';
    expect(store.carts[0].lines).toMatchObject([{ name: 'renamed' }]);
  });

  const notice = { productCartViewModels: [{ name: 'item 10', designId: 0, designTitle: '' }] };

  it('sells the last pieces once and tells the other member', () => {
    add(2);
    // Both get 2 of the 3 pieces, since a cart reserves nothing. Once sara has paid, 1 is left for
    // omid.
    cart.Order.AddProductById(goods(2), as(omid));
    expect(pay().status).toBe('Success');
    expect(payNow(omid)).toMatchObject({ status: 'AccessDenied', data: notice });
    expect(omid.wallet).toBe(1_000_000);
    // The cart page cuts the line down to what is left, and says so once.
    expect(cartOf(omid)).toMatchObject({ changeAbleProducts: notice.productCartViewModels, products: [{ count: 1 }] });
    // The first view has already cut the line to 1, so nothing is short any more and the notice is
    // gone.
    expect(cartOf(omid)?.changeAbleProducts).toEqual([]);
    expect(pay(omid).status).toBe('Success');
    expect(store.products[0].count).toBe(0);
  });

  it('never charges a price, or a line from another window, that the cart page has not shown', () => {
    add(1);
    cartOf(sara);
    store.products[0].price = 150_000;
    expect(payNow()).toMatchObject({ status: 'AccessDenied', data: notice });
    // A refused payment does not count as seeing the new price, so trying again is refused as
    // well. The count is unchanged, hence 'price'.
    expect(payNow().data).toMatchObject({ productCartViewModels: [{ change: 'price' }] });
    cartOf(sara);
    addCourse(7);
    // The course was added after the last view and has no earlier version to compare with, hence
    // 'cart'.
    expect(payNow()).toMatchObject({ status: 'AccessDenied', data: { productCartViewModels: [{ change: 'cart' }] } });
    expect(sara.wallet).toBe(1_000_000);
    expect(pay().status).toBe('Success');
    // The price raised to 150,000, the course and the sending make 380,000, which leaves 620,000.
    expect(sara.wallet).toBe(1_000_000 - 150_000 - 200_000 - 30_000);
  });

  it('refuses a closed shop, a foreign address, a courier out of town and an empty wallet without dropping the code', () => {
    add(1);
    // Views the cart before each attempt, so that a refusal is not due to an outdated view.
    const refused = (addressOfGoods = addressId) =>
      cart.Order.PayCartByBank({ cartId: cartOf(sara)?.id ?? 0, addressId: addressOfGoods }, as(sara)).status;
    expect(refused(99)).toBe('NotFound');
    store.settings.isProductDisabled = true;
    expect(refused()).toBe('NotFound');
    store.settings.isProductDisabled = false;
    // One less than the 100,000 for the product and 30,000 for sending.
    sara.wallet = 129_999;
    expect(pay().status).toBe('NotFound');
    store.products[0].isBikeDeliverySend = true;
    cart.Order.ChangeProductCartCount(goods(1, { orderSendTypeId: 2 }), as(sara));
    sara.addresses = [{ ...sara.addresses[0], cityId: 2 }];
    expect(refused()).toBe('NotFound');
    expect(store.payments).toEqual([]);
  });
});

describe('off codes', () => {
  // Runs after the outer hook and replaces its shop by one with codes, so both members are
  // assigned again.
  beforeEach(() => {
    ({ sara, omid } = openShop([
      aCode('GOODS', { isProduct: true, offPercent: 20, offPrice: 7 }),
      aCode('SCHOOL', { isCourse: true, isPriceOff: true, offPercent: 7, offPrice: 500_000 }),
      aCode('EXPIRED', { isProduct: true, offPercent: 20, isLimited: true, limitDate: '2020-01-01T00:00' }),
      aCode('FOR-OMID', { isProduct: true, offPercent: 20, oneUserOnly: true, buyerUserId: 2 }),
    ]));
    add(1);
  });

  it('applies what is valid for this member and cart', () => {
    const codes = ['GOODS', 'SCHOOL', 'EXPIRED', 'FOR-OMID', 'goods?'];
    // SCHOOL is for courses and the cart holds none, EXPIRED is past its date, FOR-OMID belongs to
    // the other member, and the last matches no code. The failures leave GOODS applied.
    expect(codes.map((code) => apply(code))).toEqual(['Success', 'Error', 'Error', 'Error', 'Error']);
    // GOODS works by percentage, so its offPrice of 7 is reported as 0.
    expect(cartOf(sara)).toMatchObject({ isProductOffCode: true, usedOffCodePercent: 20, usedOffCodePrice: 0 });
  });

  it('is good for one order of each member', () => {
    apply('GOODS');
    pay();
    // 20 percent off 100,000 leaves 80,000; the cost of sending is not reduced.
    expect(sara.wallet).toBe(1_000_000 - 80_000 - 30_000);
    add(1);
    expect(apply('GOODS')).toBe('AccessDenied');
    cart.Order.AddProductById(goods(1), as(omid));
    expect(apply('GOODS', omid)).toBe('Success');
  });

  it('that runs out before the payment is an error, and what costs nothing cannot be paid', () => {
    apply('GOODS');
    // The code was valid when applied, so this shows that the payment checks it again.
    store.offCodes[0].isActive = false;
    expect(pay().status).toBe('Error');
    cart.Order.RemoveOffPrice(undefined, as(sara));
    cart.Order.RemoveProductByModel(goods(1), as(sara));
    addCourse(7);
    apply('SCHOOL');
    // 500,000 off a course of 200,000 leaves nothing to pay.
    expect(pay().status).toBe('NotFound');
    expect(store.usedOffCodes.length).toBe(0);
  });

  it('leaves the goods of others at their price, however much it is worth', () => {
    addCourse(7);
    apply('SCHOOL');
    expect(pay().status).toBe('Success');
    // The 300,000 that the code is worth beyond the course is not carried over to the product or
    // its sending.
    expect(sara.wallet).toBe(1_000_000 - 100_000 - 30_000);
  });
});
