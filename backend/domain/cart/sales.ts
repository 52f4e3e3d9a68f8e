/*
 * Prices a cart and then books it as sold. saleOf gathers the cart, its priced detail, the total
 * and the address into a Sale, or gives undefined when one of these fails. sell takes that Sale
 * and writes to the items, the buyer, the owners and the cart itself. It checks neither stock nor
 * payment, so the caller must have a Sale from saleOf and settle the money first.
 */
import { cartFigures, courseLinePrice, pointsOf, productLinePrice, unitPrice } from '../../../src/app/rules/cart.ts';
import { REGISTERED } from '../../../src/app/rules/sales.ts';
import { outOfCourierReach } from '../../../src/app/rules/shipping.ts';
import type { CartAddress } from '../../../src/app/services/records/order.ts';
import type { UserAddress } from '../../../src/app/services/records/person.ts';
import type { Cart, CartLine } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { amend } from '../common/edits.ts';
import { ownerOf } from '../items/items.ts';
import { country, nameIn } from '../people/sellers.ts';
import { type WholeCart, cartDetail, priced, shortLines } from './carts.ts';
import { codeOf, useOf } from './off-codes.ts';
import { courseOf, productOf, variantOf } from './stock.ts';

/** A cart that can be sold as it stands. */
export interface Sale {
  cart: Cart;
  detail: WholeCart;
  /** Toman to pay; 0 cannot be paid. */
  price: number;
  /**
   * Null for a cart without products.
   */
  address: CartAddress | null;
}

/**
 * Ids of province and city become names here, so the sale holds plain text that later changes to
 * the buyer's address book don't touch.
 */
const recipient = ({ provinceId, cityId, ...address }: UserAddress): CartAddress => ({
  name: address.name,
  family: address.family,
  phoneNumber: address.phoneNumber,
  homePhoneNumber: address.homePhoneNumber,
  address: address.address,
  postCode: address.postCode,
  companyName: address.companyName,
  countryName: country.countryName,
  provinceName: nameIn(store.provinces, provinceId),
  cityName: nameIn(store.cities, cityId),
});

/** Undefined for a cart that costs nothing, lacks something or has goods that cannot reach the address. */
export function saleOf(cart: Cart, user: User, addressId: number): Sale | undefined {
  const detail = cartDetail(cart, user);
  const price = cartFigures(detail).totalPayPrice;
  if (!price || shortLines(cart, user).length) return undefined;
  // Courses alone are not shipped, so addressId is ignored for them.
  if (!detail.products.length) return { cart, detail, price, address: null };
  const address = user.addresses.find(({ id }) => id === addressId);
  if (!address || outOfCourierReach(detail.products, address)) return undefined;
  return { cart, detail, price, address: recipient(address) };
}

function sellLine(line: CartLine, { cart, detail }: Sale, user: User): void {
  const item = line.kind === 'course' ? courseOf(line) : productOf(line);
  // The figures come from the detail priced before the sale, not from the item, which changes
  // below.
  const sold = priced(detail, line);
  if (!item || !sold) return;
  const price = 'productId' in sold ? productLinePrice(sold, detail) : courseLinePrice(sold, detail);
  line.paidPrice = Math.round(price);
  item.soldCount += line.count;
  user.points += pointsOf(sold) * line.count;
  // Buying the same product again adds no second id.
  const owned = user[`${line.kind}Ids`];
  if (!owned.includes(item.id)) owned.push(item.id);

  // The portion of a course is its teacher's; that of a product is the site's, and the seller has the rest.
  const portion = item.portionPrice ? item.portionPrice * line.count : (price * (item.portionPercent ?? 0)) / 100;
  // At a line price of 200000 and a portionPercent of 10, the portion is 20000: a teacher earns
  // 20000, a seller 180000. A fixed portionPrice can exceed the price of a product line; the
  // seller then earns 0, not a negative sum.
  const owner = ownerOf(item);
  if (owner) owner.earnings += Math.round(line.kind === 'course' ? portion : Math.max(0, price - portion));

  // A course line that costs less than its unit price counts as reduced by the code; other lines
  // record an empty code and 0 percent.
  const hasCode = line.kind === 'course' && price < unitPrice(sold);
  line.terms = {
    ownerId: owner?.id ?? 0,
    price: sold.price,
    offCode: (hasCode && codeOf(cart)?.offCode) || '',
    offCodePercent: hasCode ? detail.usedOffCodePercent : 0,
  };

  const variant = 'designs' in item && variantOf(item, line.designId);
  if (variant) {
    // With 5 in stock, a waiting edit of 9 and 2 sold, amend leaves 3 and 7, so approving the edit
    // later doesn't bring sold pieces back.
    amend(variant, ({ count }) => ({ count: Math.max(0, count - line.count) }));
    line.statusCode = REGISTERED;
  }
}

/** Turns a paid cart into an order. */
export function sell(sale: Sale, user: User): void {
  const { cart, detail, price, address } = sale;
  for (const line of cart.lines) sellLine(line, sale, user);
  const code = codeOf(cart);
  // A code that took nothing off is not used up.
  if (code && cartFigures(detail).totalOffPrice) store.usedOffCodes.push(useOf(code, user));
  Object.assign(cart, { paidDate: new Date().toISOString(), paidPrice: price, address });
  delete cart.lastUpdateDate;
}
