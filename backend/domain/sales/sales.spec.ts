/*
 * Tests what teachers see of their course sales and what sellers can do with their order lines.
 * Each test opens a shop with two owners who must not see each other's sales, and buys through the
 * real cart and sale code. The results are then read through the operations as a given user, so
 * access is tested along with the figures. Further payments that a seller asks for are followed
 * through to the buyer's wallet.
 */
import { describe, expect, it } from 'vitest';
import { OWING, pricePaid, REGISTERED } from '../../../src/app/rules/sales.ts';
import type { ProductCartStatus } from '../../../src/app/services/records/sale.ts';
import { sales } from '../../operations/sales.ts';
import type { Cart } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { aCourse, as, aUser } from '../../testing/fixtures.ts';
import { aCode, addressId, aProductInStock, openShop } from '../../testing/shop.ts';
import { openCart, putLine } from '../cart/carts.ts';
import { saleOf, sell } from '../cart/sales.ts';
import { payAgainByWallet } from '../payments/charges.ts';

function openDesks() {
  const { sara, omid } = openShop([
    aCode('TEN', { isCourse: true, offPercent: 10 }),
    aCode('FIXED', { isCourse: true, isPriceOff: true, offPrice: 100_000 }),
    aCode('EVERYTHING', { isCourse: true, isPriceOff: true, offPrice: 200_000 }),
  ]);
  // Relies on the order in which openShop creates its users: the third becomes the seller, the
  // fourth the teacher.
  const [, , seller, teacher] = store.users;
  // Both roles are active, so when the rival is refused it is for lack of ownership and not for
  // lack of a role.
  const rival = aUser(9, { earnings: 0, roles: { Seller: 'Active', Teacher: 'Active' } });
  seller.roles.Seller = teacher.roles.Teacher = 'Active';
  Object.assign(sara, { phone: '09121111111', name: 'Sara', family: 'Karimi' });
  Object.assign(omid, { phone: '09122222222', name: 'Omid', family: 'Sarabi' });
  store.users.push(rival);
  // Gives the rival a product of their own, so that one cart can hold lines of two sellers.
  store.products.push(aProductInStock(11, { sellerId: rival.id }));
  // The id is split off so that the copies below keep the ids they are given. Courses 9 and 12
  // cost the same as the first, and 8 has a discounted price.
  const { id, ...course } = store.courses[0];
  store.courses.push(aCourse(8, { ...course, offPrice: 150_000 }), aCourse(9, course), aCourse(12, course));
  return { sara, omid, seller, teacher, rival };
}

/**
 * Sells the cart at once, with no payment step. Courses are put in before products, so the cart's
 * first lines match courseIds by index.
 */
function buy(buyer: User, courseIds: number[], productIds: number[] = [], offCode?: string): Cart {
  for (const itemId of courseIds) putLine(buyer, { kind: 'course', itemId, designId: 0, orderSendTypeId: 0 }, 1);
  for (const itemId of productIds) putLine(buyer, { kind: 'product', itemId, designId: 0, orderSendTypeId: 3 }, 1);
  const cart = openCart(buyer)!;
  // Set directly on the cart by its text; without a code, or with an unknown one, it is null.
  cart.offCodeId = store.offCodes.find((code) => code.offCode === offCode)?.id ?? null;
  sell(saleOf(cart, buyer, addressId)!, buyer);
  return cart;
}

describe('the buyers of a course', () => {
  // In the shared case three courses of 200,000 less 100,000 leave 500,000, which doesn't divide
  // by three: the shares are 166,667, 166,666 and 166,667, so no unit is lost. In the last case
  // nothing is left to pay, which is reported as 100 percent.
  it.each([
    ['no code', [7, 8], undefined, [200_000, 150_000], [0, 0]],
    ['a percentage, which leaves a discounted course alone', [7, 8], 'TEN', [180_000, 150_000], [10, 0]],
    ['an amount that three courses share', [7, 9, 12], 'FIXED', [166_667, 166_666, 166_667], [0, 0, 0]],
    ['an amount as high as the price', [7], 'EVERYTHING', [0], [100]],
  ])('are shown what they paid with %s', (_, courseIds, offCode, paid, percents) => {
    const { sara, teacher } = openDesks();
    const { lines, paidPrice } = buy(sara, courseIds, [10], offCode);
    // Today's prices are spoiled after the sale, so the figures can come only from what was kept
    // with the line.
    for (const course of store.courses) course.price = 1;

    const shown = courseIds.map((_, index) => sales.Course.GetCartHistoryDetail(lines[index].id, as(teacher)).data!);
    const incomes = courseIds.map((id) => sales.Course.GetCourseSellPriceCount(id, as(teacher)).data!);
    // pricePaid is the app's own rule, so this shows that a client arrives at the paid amount from
    // the three figures.
    expect(shown.map(pricePaid)).toEqual(paid);
    expect(shown.map(({ offCodePercent }) => offCodePercent)).toEqual(percents);
    expect(incomes).toEqual(paid);
    // Product 10 was bought along and accounts for the 130,000; the courses' incomes must add up
    // to the rest exactly.
    expect(incomes.reduce((sum, income) => sum + income)).toBe(paidPrice - 130_000);
  });

  // The same text "sara" finds Sara by name and Omid, whose family name is Sarabi, by family. The
  // email is matched whatever its case, and 9121 occurs in only one of the two phone numbers.
  it.each([
    [1, '2@EXAMPLE', ['Omid']],
    [2, '9121', ['Sara']],
    [3, 'sara', ['Sara']],
    [4, 'sara', ['Omid']],
  ])('are searched by kind %i', (searchId, search, names) => {
    const { sara, omid, teacher } = openDesks();
    for (const buyer of [sara, omid]) buy(buyer, [7]);
    const filter = { takeEntity: 10, pageId: 1, courseId: 7, searchId, search };
    expect(sales.Course.GetCartHistoryByFilter(filter, as(teacher)).data?.cartHistory.map(({ name }) => name)).toEqual(
      names,
    );
  });

  it('are hidden from other teachers, and an unpaid cart makes none', () => {
    const { sara, omid, teacher, rival } = openDesks();
    const [line] = buy(sara, [7]).lines;
    // Puts the same course in Omid's cart and leaves it unpaid, so the count below must stay at 1.
    putLine(omid, line, 1);
    expect(sales.Course.GetCourseSellCount(7, as(teacher)).data).toBe(1);
    expect(sales.Course.GetCourseSellCount(7, as(rival)).status).toBe('AccessDenied');
    expect(sales.Course.GetCartHistoryDetail(line.id, as(rival)).status).toBe('AccessDenied');
  });
});

describe('the order desk', () => {
  function openOrder() {
    const people = openDesks();
    const cart = buy(people.sara, [7], [10, 11]);
    const line = cart.lines[1];
    // Sends a valid change unless the wish overrides part of it, so a refusal is due to the wish
    // or to the caller.
    const change = (wish: Partial<ProductCartStatus>, by = people.seller) => {
      const ids = { id: line.id, cartId: cart.id, productId: 10, productName: '' };
      return sales.Order.ChangeProductCartStatus({ ...ids, statusCode: 99, description: '', price: 0, ...wish }, as(by))
        .status;
    };
    return { ...people, cart, line, change };
  }

  it('shows each seller their own lines, also of a product that is gone, and keeps "seen" apart', () => {
    const { cart, seller, rival, change } = openOrder();
    // Shows that names and ownership are read from the order itself.
    store.products = [];
    const { productCart } = sales.Order.GetSellerCartDetailById(cart.id, as(seller)).data!;
    expect(productCart).toMatchObject([{ productId: 10, productName: 'item 10', isSeen: false }]);

    sales.Order.SetProductCartSeen(cart.id, as(seller));
    expect(sales.Order.GetSellerUnSeenCartList(undefined, as(seller)).status).toBe('NotFound');
    expect(sales.Order.GetSellerUnSeenCartList(undefined, as(rival)).data).toMatchObject([{ courseId: cart.id }]);
    // The rival does reach this cart through product 11, but not the seller's line in it.
    expect(change({}, rival)).toBe('NotFound');
  });

  // The first two are not states a seller may set. The others ask for more money with a price of
  // 0, the default, and with a fraction.
  it.each([{ statusCode: 0 }, { statusCode: 104 }, { statusCode: OWING }, { statusCode: OWING, price: 0.5 }])(
    'refuses %o',
    (wish) => {
      const { line, change } = openOrder();
      expect(change(wish)).toBe('Error');
      // A refused change leaves no trace, not even a request for payment.
      expect(line).toMatchObject({ statusCode: REGISTERED, payAgain: [] });
    },
  );

  // Tests both sides of the limit: one unit short changes nothing, the exact amount empties the
  // wallet and registers the line again.
  it.each([
    [4999, 'Error', 4999, OWING],
    [5000, 'Success', 0, REGISTERED],
  ])('takes a further 5000 from a wallet only if it holds them: %i', (wallet, status, left, statusCode) => {
    const { sara, line, change } = openOrder();
    change({ statusCode: OWING, price: 5000 });
    sara.wallet = wallet;
    expect(payAgainByWallet(line.payAgain[0].id, sara).status).toBe(status);
    expect([sara.wallet, line.statusCode]).toEqual([left, statusCode]);
  });

  it('lets the buyer pay the latest request only, and none once the line has moved on', () => {
    const { sara, line, change } = openOrder();
    const pay = (index: number) => payAgainByWallet(line.payAgain[index].id, sara).status;
    change({ statusCode: OWING, price: 5000 });
    change({ statusCode: OWING, price: 7000 });
    // The elements are evaluated from left to right, so state and wallet are read after both
    // attempts. Of the initial 1,000,000 only the 7000 of the second request is gone.
    expect([pay(0), pay(1), line.statusCode, sara.wallet]).toEqual(['NotFound', 'Success', REGISTERED, 993_000]);

    change({ statusCode: OWING, price: 9000 });
    change({ statusCode: 106 });
    expect(pay(2)).toBe('NotFound');
    // Closing open requests must not mark one that was paid as deleted.
    expect(line.payAgain[1]).toMatchObject({ isPay: true, isDelete: false });
  });
});
