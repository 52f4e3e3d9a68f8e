/*
 * Fills the store with a shop that is ready to sell and offers helpers to put goods in a cart and
 * to see who earned what. Call openShop first: earned looks up the seller and the teacher that it
 * stores.
 */
import type { ProductCartItem } from '../../src/app/services/records/order.ts';
import type { UserAddress } from '../../src/app/services/records/person.ts';
import type { OffCodeRequest, SiteSetting } from '../../src/app/services/records/site.ts';
import { cart } from '../operations/cart.ts';
import { fill, store } from '../store/index.ts';
import type { Shop, User } from '../store/people.ts';
import type { StoredProduct } from '../store/products.ts';
import { aCourse, aProduct, as, aUser } from './fixtures.ts';

/** A small shop for tests: course 7, product 10 with three pieces, and two members who may buy. */

const seller = 3;
const teacher = 4;
export const addressId = 5;
/**
 * Both buyers point to this one object, so a test that edits it changes the address of both.
 */
const address = { id: addressId, name: 'Sara', provinceId: 1, cityId: 1 } as UserAddress;

const buyer = (id: number): User =>
  aUser(id, { email: `${id}@example`, wallet: 1_000_000, points: 0, addresses: [address] });

export const aProductInStock = (id: number, product: Partial<StoredProduct> = {}): StoredProduct =>
  aProduct(id, {
    price: 100_000,
    count: 3,
    weight: 500,
    soldCount: 0,
    sellerId: seller,
    isExists: true,
    isTipaxSend: true,
    designs: [],
    portionPercent: 10,
    ...product,
  });

/**
 * The id is the length of the code, so "AB" and "XY" would both get 2; give an id where a test
 * needs two codes of equal length.
 */
export const aCode = (offCode: string, code: Partial<OffCodeRequest>): OffCodeRequest =>
  ({ id: offCode.length, offCode, isActive: true, offPercent: 0, offPrice: 0, ...code }) as OffCodeRequest;

export function openShop(offCodes: OffCodeRequest[] = []): { sara: User; omid: User } {
  const [sara, omid] = [buyer(1), buyer(2)];
  const shop: Shop = {
    provinceId: 1,
    cityId: 1,
    hasFreeSendPrediction: false,
    freeSendPredictionPrice: 0,
    tariffs: { 3: { upTo2Kg: 30_000, eachKg: 5_000 } },
  };
  fill({
    users: [sara, omid, aUser(seller, { earnings: 0, shop }), aUser(teacher, { earnings: 0 })],
    courses: [aCourse(7, { price: 200_000, isBuy: true, soldCount: 0, teacherId: teacher, portionPercent: 60 })],
    products: [aProductInStock(10)],
    carts: [],
    offCodes,
    provinces: [],
    cities: [],
    outbox: [],
    settings: {} as SiteSetting,
  });
  return { sara, omid };
}

/**
 * The seller comes first and the teacher second, whatever their order in the store. It throws if
 * either is absent.
 */
export const earned = (): number[] =>
  [seller, teacher].map((id) => store.users.find((user) => user.id === id)!.earnings);

/**
 * Asks for product 10, of which openShop stocks three, so goods(4) is more than there is.
 */
export const goods = (count: number, own: Partial<ProductCartItem> = {}): ProductCartItem => ({
  productId: 10,
  designId: 0,
  orderSendTypeId: 3,
  count,
  weight: 0,
  extraDeliveryPrice: 0,
  ...own,
});

export const cartOf = (user: User) => cart.Order.GetUserCartDetail2(undefined, as(user)).data;
