/*
 * Answers from the current store what a cart line can still get. A line only holds ids, so
 * productOf and courseOf find its item and variantOf the design within it. stockOf builds on these
 * to say how many can be had, while courseLine and productLine join the line's own fields with
 * today's prices for the cart's calculations. Items that are gone give undefined or 0 rather than
 * an exception.
 */
import { unitPrice } from '../../../src/app/rules/cart.ts';
import { shippingTypesOf } from '../../../src/app/rules/shipping.ts';
import type { CartCourseLine, CartProductLine } from '../../../src/app/services/records/order.ts';
import type { ProductDesign } from '../../../src/app/services/records/product.ts';
import type { CartLine } from '../../store/cart.ts';
import type { Edited } from '../../store/common.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import type { StoredProduct } from '../../store/products.ts';
import { ownerOf, owns } from '../items/items.ts';
import { sellerUser } from '../people/sellers.ts';

/** What the lines of a cart stand for today: how much of it there is, and at which price. */

export type Wanted = Pick<CartLine, 'kind' | 'itemId' | 'designId' | 'orderSendTypeId'>;

/**
 * Both lookups go by itemId alone and ignore the kind, so callers have to pick the one that fits
 * the line.
 */
export const productOf = ({ itemId }: Wanted): StoredProduct | undefined =>
  store.products.find(({ id }) => id === itemId);
export const courseOf = ({ itemId }: Wanted): StoredCourse | undefined => store.courses.find(({ id }) => id === itemId);

/** What buyers choose from: a design, or the product itself; each has a price, a weight and a stock of its own. */
type Variant = StoredProduct | Edited<ProductDesign>;

function variantsOf(product: StoredProduct): Variant[] {
  // Hidden or inactive designs don't count. If none is left, the product itself is the one
  // variant, so the result is never empty.
  const designs = product.hasSeveralDesigns ? product.designs.filter((design) => design.isActive && design.isShow) : [];
  return designs.length ? designs : [product];
}

/**
 * The product as its own variant goes by designId 0. Its real id must not be compared: product 7
 * would otherwise answer to designId 7.
 */
export const variantOf = (product: StoredProduct, designId: number): Variant | undefined =>
  variantsOf(product).find((variant) => (variant === product ? 0 : variant.id) === designId);

/** A seller can stop the sale of all their products at once. */
export const isOffered = (product: StoredProduct): boolean =>
  product.isExists && !ownerOf(product)?.shop?.isProductDisabled;

/**
 * One variant with pieces left is enough.
 */
export const isInStock = (product: StoredProduct): boolean =>
  isOffered(product) && variantsOf(product).some(({ count }) => count > 0);

/** How many can be had; none of what is no longer for sale, or no longer sent that way. */
export function stockOf(wanted: Wanted, user: User): number {
  if (wanted.kind === 'course') {
    // A course is had once or not at all: 0 if it is stopped, free or already owned by this user.
    const course = courseOf(wanted);
    const isForSale = course?.isActive && course.isBuy && !course.isStopped && unitPrice(course) > 0;
    return isForSale && !owns(user, 'course', course.id) ? 1 : 0;
  }
  const product = productOf(wanted);
  const isForSale = product?.isActive && isOffered(product) && !product.isCallOnly;
  // A line keeps the shipping type it was given, which the product may have dropped since.
  const isSent = isForSale && shippingTypesOf(product).some(({ id }) => id === wanted.orderSendTypeId);
  // A failed check gives false and a withdrawn design gives undefined; both become 0.
  return (isSent && variantOf(product, wanted.designId)?.count) || 0;
}

/** How a line is called, also once the item has gone. */
export function namesOf(wanted: Wanted): Pick<CartLine, 'name' | 'designTitle'> {
  const product = wanted.kind === 'product' ? productOf(wanted) : undefined;
  // Searches all designs, hidden ones too, unlike variantOf, so a line keeps its design title
  // after that design is withdrawn.
  const design = product?.designs.find(({ id }) => id === wanted.designId);
  return { name: (product ?? courseOf(wanted))?.name ?? '', designTitle: design?.title ?? '' };
}

/**
 * Tells nothing about whether the course is still for sale; that is up to stockOf. The name is the
 * line's own, the prices are the course's of today.
 */
export function courseLine(line: CartLine): CartCourseLine | undefined {
  const course = courseOf(line);
  if (!course) return undefined;
  const { id, name } = line;
  return { id, courseId: course.id, name, courseName: name, price: course.price, offPrice: course.offPrice };
}

/**
 * Weight and prices come from the variant, delivery and discount rules from the product, and
 * tariffs from the seller's shop. Without a variant or an owner there is no line.
 */
export function productLine(line: CartLine): CartProductLine | undefined {
  const product = productOf(line);
  const variant = product && variantOf(product, line.designId);
  const seller = product && ownerOf(product);
  if (!variant || !seller) return undefined;
  const { id, designId, name, designTitle, count, orderSendTypeId } = line;
  // A seller without a shop, or without a tariff for this shipping type, yields 0 for both
  // delivery prices.
  const tariff = seller.shop?.tariffs[orderSendTypeId];
  return {
    id,
    productId: product.id,
    designId,
    name,
    designTitle,
    count,
    weight: variant.weight,
    price: variant.price,
    offPrice: variant.offPrice,
    orderSendTypeId,
    hasFreeSend: product.isFreeSend,
    extraDeliveryPrice: product.hasExtraDeliveryPrice ? product.extraDeliveryPrice : 0,
    defaultSendPrice: tariff?.upTo2Kg ?? 0,
    defaultPriceEachKg: tariff?.eachKg ?? 0,
    hasDiscountLargeOrder: product.hasDiscountLargeOrder,
    hasDiscountForEachOrder: product.hasDiscountForEachOrder,
    discountOrderCount: product.discountOrderCount,
    discountPercent: product.discountPercent,
    maxDiscountPercent: product.maxDiscountPercent,
    discountPrice: product.discountPrice,
    maxDiscountPrice: product.maxDiscountPrice,
    seller: sellerUser(seller),
  };
}
