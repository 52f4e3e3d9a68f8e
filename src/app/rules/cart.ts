import type { CartCourseLine, CartDetail, CartProductLine } from '../services/records/order.ts';
import { isPriced } from './shipping.ts';

/** What a cart costs: the invoice that the member sees, and the amount that the back end charges. */
export interface CartFigures {
  coursesPrice: number;
  /** After wholesale discounts and a product off code. */
  productsPrice: number;
  productsSendPrice: number;
  /** Sending that sellers' free-send offers waive; no part of what is paid. */
  offSendPrice: number;
  /** What the off code takes off. */
  totalOffPrice: number;
  /** The only figure that is rounded. */
  totalPayPrice: number;
}

interface Ware {
  price: number;
  offPrice: number;
}

export const unitPrice = (ware: Ware): number => ware.offPrice || ware.price;

/** Points that buying one unit earns. */
export const pointsOf = (ware: Ware): number => unitPrice(ware) / 1000;

/** How much cheaper a discounted ware is, in percent; empty where there is nothing to compare. */
export function discountPercent(price: number, offPrice: number, decimals: number): string {
  if (!price || !offPrice) return '';
  const scale = 10 ** decimals;
  // One division of whole numbers, so that ties are exact and go up.
  return (Math.round((100 * scale * (price - offPrice)) / price) / scale).toFixed(decimals);
}

const sum = <Item>(items: readonly Item[] | null | undefined, amount: (item: Item) => number): number =>
  (items ?? []).reduce((total, item) => total + amount(item), 0);

const grossPrice = (line: CartProductLine): number => unitPrice(line) * line.count;

/**
 * What the product's wholesale terms take off a line; undefined when its count does not reach them. Never more than the
 * line costs: the rest would come off other sellers' goods.
 */
function wholesaleDiscount(line: CartProductLine): number | undefined {
  const { count, discountOrderCount } = line;
  if (!line.hasDiscountLargeOrder || count < discountOrderCount) return undefined;
  const grown = (once: number, most: number): number => {
    if (!line.hasDiscountForEachOrder) return once;
    return discountOrderCount ? Math.min(once * Math.floor(count / discountOrderCount), most) : most;
  };
  const discount = line.discountPercent
    ? (grossPrice(line) * grown(line.discountPercent, line.maxDiscountPercent)) / 100
    : grown(line.discountPrice, line.maxDiscountPrice);
  return Math.min(discount, grossPrice(line));
}

interface WholesaleTerms extends Ware {
  hasDiscountLargeOrder: boolean;
  discountOrderCount: number;
  discountPercent: number;
  discountPrice: number;
}

/** Whether the order that first gets a wholesale amount would cost nothing. */
export const isGivenAway = (ware: WholesaleTerms): boolean =>
  ware.hasDiscountLargeOrder &&
  !ware.discountPercent &&
  ware.discountPrice > 0 &&
  ware.discountPrice >= ware.discountOrderCount * unitPrice(ware);

/** What an off code takes off the price of what it is for. Like a wholesale discount, never more than that. */
const offOf = (price: number, { usedOffCodePercent, usedOffCodePrice }: CartDetail): number =>
  Math.min(price, usedOffCodePercent ? (price * usedOffCodePercent) / 100 : usedOffCodePrice);

/** What a product off code takes off a line, which must have no discount of its own. */
export function codeDiscount(line: CartProductLine, cart: CartDetail): number {
  if (!cart.isOffCodeUsed || !cart.isProductOffCode || line.offPrice || wholesaleDiscount(line) !== undefined) return 0;
  return offOf(grossPrice(line), cart);
}

/** What is paid for the goods of a line. */
export const productLinePrice = (line: CartProductLine, cart: CartDetail): number =>
  grossPrice(line) - (wholesaleDiscount(line) ?? codeDiscount(line, cart));

/** The price of one parcel. Grams are summed before they become kilograms, of which only full ones count. */
function getSendPrices(parcel: readonly CartProductLine[]): number {
  const kilograms = Math.floor(sum(parcel, (line) => line.weight * line.count) / 1000);
  const { defaultSendPrice, defaultPriceEachKg } = parcel[0];
  return (
    defaultSendPrice +
    Math.max(kilograms - 2, 0) * defaultPriceEachKg +
    sum(parcel, ({ extraDeliveryPrice }) => extraDeliveryPrice)
  );
}

/** What sending one line would cost by itself, as its detail card tells. */
export const lineSendPrice = (line: CartProductLine): number => (line.hasFreeSend ? 0 : getSendPrices([line]));

/** Lines that a seller sends together: one parcel for each way of sending. */
function parcelsOf(lines: CartDetail['products']): CartProductLine[][] {
  const parcels = new Map<string, CartProductLine[]>();
  for (const line of lines ?? []) {
    if (line.hasFreeSend || !isPriced(line.orderSendTypeId)) continue;
    const key = `${line.seller.id}-${line.orderSendTypeId}`;
    parcels.set(key, [...(parcels.get(key) ?? []), line]);
  }
  return [...parcels.values()];
}

/** A seller's offer of free sending is reached, or not, by the goods of one parcel. */
function isWaived(parcel: readonly CartProductLine[]): boolean {
  const { hasFreeSendPrediction, freeSendPredictionPrice } = parcel[0].seller;
  return hasFreeSendPrediction && sum(parcel, grossPrice) >= freeSendPredictionPrice;
}

/** The courses that a course off code is for: one or all, but for a percentage none that has a discount. */
function coursesWithCode(cart: CartDetail): CartCourseLine[] {
  if (!cart.isOffCodeUsed || cart.isProductOffCode) return [];
  const isMeant = ({ courseId }: CartCourseLine) => !cart.oneCourseOnly || courseId === cart.courseId;
  return (cart.courses ?? []).filter((line) => isMeant(line) && !(cart.usedOffCodePercent && line.offPrice));
}

/** What a course off code takes off all courses together. */
const getTotalOffPrice = (cart: CartDetail): number => offOf(sum(coursesWithCode(cart), unitPrice), cart);

/** What is paid for one course: those that an off code lowers share it by their prices, an amount in whole toman. */
export function courseLinePrice(line: CartCourseLine, cart: CartDetail): number {
  const courses = coursesWithCode(cart);
  const price = unitPrice(line);
  if (!courses.includes(line)) return price;
  if (cart.usedOffCodePercent) return price - offOf(price, cart);
  // Rounded as a running total, so that the shares add up to the amount.
  const shareOfFirst = (count: number) =>
    Math.round((getTotalOffPrice(cart) * sum(courses.slice(0, count), unitPrice)) / sum(courses, unitPrice));
  const place = courses.indexOf(line);
  return price - (shareOfFirst(place + 1) - shareOfFirst(place));
}

export function cartFigures(cart: CartDetail): CartFigures {
  const parcels = parcelsOf(cart.products);
  const coursesPrice = sum(cart.courses, unitPrice);
  const productsPrice = sum(cart.products, (line) => productLinePrice(line, cart));
  const productsSendPrice = sum(parcels, (parcel) => (isWaived(parcel) ? 0 : getSendPrices(parcel)));
  const courseOffPrice = getTotalOffPrice(cart);
  return {
    coursesPrice,
    productsPrice,
    productsSendPrice,
    offSendPrice: sum(parcels, getSendPrices) - productsSendPrice,
    totalOffPrice: courseOffPrice + sum(cart.products, (line) => codeDiscount(line, cart)),
    totalPayPrice: Math.round(coursesPrice + productsPrice + productsSendPrice - courseOffPrice),
  };
}
