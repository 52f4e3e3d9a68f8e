/*
 * Checks what a product form sends and writes it to the store. One function picks out and checks
 * what a seller decides, another the terms that are the super admin's. A seller's save uses the
 * first alone: with a product id it becomes a proposal on the existing product, without one a new
 * product under the usual terms. The super admin's save merges both parts and overwrites at once.
 * The checks run while the new values are being built, so a refused request leaves the products as
 * they were.
 */
import { isGivenAway } from '../../../src/app/rules/cart.ts';
import { placeholderImages } from '../../../src/app/rules/placeholders.ts';
import type { ProductEditRequest } from '../../../src/app/services/records/product.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isAmount, isBetween, isPrice, isText } from '../common/checks.ts';
import { overwrite, propose } from '../common/edits.ts';
import { authored, managed } from '../items/managed.ts';
import { newItem, soundImages, soundTexts } from '../items/writing.ts';

/**
 * The cap holds for stock, weight and the order size that earns a discount.
 */
const isQuantity = (value: number): boolean => isAmount(value) && value <= 20_000_000;

/** What a product has, and each of its designs. */
type Figures = Record<'price' | 'offPrice' | 'count' | 'weight', number>;

/**
 * A price of 5000 with an offPrice of 6000 fails, since the price must reach the larger of 1000
 * and offPrice. Weight has a floor of 1, which count lacks.
 */
export const isSellable = ({ price, offPrice, count, weight }: Figures): boolean =>
  [price, offPrice].every(isPrice) &&
  price >= Math.max(1000, offPrice) &&
  [count, weight].every(isQuantity) &&
  weight >= 1;

/** What a new product starts with of all that the super admin alone decides. */
const usualTerms = {
  point: 100,
  portionPercent: 10,
  portionPrice: 0,
  isSpecial: false,
  madeByKalvenmora: false,
  isCallOnly: false,
};

/** What a seller decides. A category that was deleted meanwhile is left out: no form offers to untick it. */
function sellersPart(sent: ProductEditRequest) {
  const { productId, productName, isOffPrice, isActive, isEdited, ...product } = sent;
  // The six terms are taken out here, so a seller who sends them changes nothing.
  const { point, portionPercent, portionPrice, isSpecial, madeByKalvenmora, isCallOnly, ...own } = product;
  // Doubles go too: [3, 3, 9] becomes [3] once category 9 is deleted.
  const categoryIds = [...new Set(own.categoryIds)].filter((id) =>
    store.productCategories.some(({ productCategoryId }) => productCategoryId === id),
  );
  // A length of 0 counts as false, so at least one existing category must remain.
  demand(isSellable(own) && categoryIds.length);
  demand(isAmount(own.sendTime) && own.sendTime <= 180 && isQuantity(own.discountOrderCount));
  demand(!own.hasDiscountLargeOrder || own.discountOrderCount >= 2);
  demand(!isGivenAway(own));
  demand([own.discountPrice, own.maxDiscountPrice, own.referableReducePrice, own.extraDeliveryPrice].every(isPrice));
  demand(
    [own.discountPercent, own.maxDiscountPercent, own.referableReducePercent].every((percent) =>
      isBetween(percent, 0, 100),
    ),
  );
  demand([own.guaranteeDescription, own.referableDescription].every((text) => isText(text, 0, 1_000_000)));
  const { imageUrl: imageName, imageNamePNG } = soundImages({
    imageName: own.imageName || placeholderImages.imageUrl,
    imageNamePNG: own.imageNamePNG || placeholderImages.imageNamePNG,
  });
  // The order matters: the results of soundTexts must come after the raw fields to replace them.
  return { ...own, ...soundTexts({ ...own, name: productName }), imageName, imageNamePNG, categoryIds };
}

function adminsPart(sent: ProductEditRequest): typeof usualTerms {
  const { point, portionPercent, portionPrice, isSpecial, madeByKalvenmora, isCallOnly } = sent;
  demand(isBetween(point, 0, 100) && isBetween(portionPercent, 0, 100) && isPrice(portionPrice));
  demand(isCallOnly !== undefined);
  return { point, portionPercent, portionPrice, isSpecial, madeByKalvenmora, isCallOnly };
}

/** A new product waits for its activation, a changed one for approval. */
export function writeProduct(sent: ProductEditRequest, user: User) {
  if (sent.productId) propose(authored(user, 'product', sent.productId), sellersPart(sent));
  else {
    // The usual terms and the fresh item fields follow the seller's part, so they win over a field
    // of the same name.
    store.products.push({
      ...sellersPart(sent),
      ...usualTerms,
      ...newItem(),
      sellerId: user.id,

      soldCount: 0,
      designs: [],
      details: [],
      videos: [],
      images: [],
    });
  }
  return success();
}

/** The super admin's save. */
export function correctProduct(sent: ProductEditRequest, user: User) {
  overwrite(managed(user, 'product', sent.productId ?? 0), { ...sellersPart(sent), ...adminsPart(sent) });
  return success();
}
