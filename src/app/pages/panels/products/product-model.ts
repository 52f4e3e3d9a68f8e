import type { ProductDetail, ProductEditRequest } from '../../../services/records/product.ts';
import type { Start } from '../../../shared/fields/form-state.ts';
import { imagesInProgress } from '../kit/descriptions.ts';
import { type Priced, pricedAs, pricesInForce } from '../kit/pricing.ts';

/** What the product form holds: how it starts, how a stored product gets into it, and how it is sent. */

/** What the super admin alone decides, as a seller's form sends it; the back end keeps what it has. */
const sellersTerms = { isSpecial: false, madeByKalvenmora: false, point: 100, portionPercent: 0, portionPrice: 0 };

const start = {
  name: '',
  imageName: imagesInProgress.imageUrl,
  imageNamePNG: imagesInProgress.imageNamePNG,
  weight: 1000,
  sendTime: 3,
  count: 0,
  isFreeSend: false,
  hasGuarantee: false,
  guaranteeDescription: '',
  hasDiscountLargeOrder: false,
  hasDiscountForEachOrder: false,
  discountOrderCount: 0,
  discountPrice: 0,
  maxDiscountPrice: 0,
  discountPercent: 0,
  maxDiscountPercent: 0,
  referable: false,
  referableDescription: '',
  referableReducePrice: 0,
  referableReducePercent: 0,
  hasExtraDeliveryPrice: false,
  extraDeliveryPrice: 0,
  consumption: false,
  isUsed: false,
  isCorrupt: false,
  isExists: true,
  isShow: true,
  isOwnDeliverySend: true,
  isBikeDeliverySend: true,
  isBurberrySend: true,
  isTipaxSend: true,
  isTipaxSoRentSend: true,
  isPostSend: true,
  isSpecialPostSend: true,
  hasSeveralDesigns: false,
  hasPrivateDownloadLinks: false,
  isWholesale: false,
  shortDescription: '',
  description: '',
  categoryIds: [] as number[],
  ...sellersTerms,
  isCallOnly: false,

  // The form's own: whether an amount or a percentage is asked for, and whether the user has chosen that.
  discountByPercent: false,
  referableByPercent: false,
  isDiscountModeChosen: false,
  isRefundModeChosen: false,
};

export type ProductModel = typeof start & Priced;
export const blankProduct: ProductModel = { ...start, priceType: 'price', price: 0, offPrice: null };

export const toModel = (product: ProductDetail): Start<ProductModel> => ({
  ...product,
  ...pricedAs(product, 'price'),
  discountByPercent: !!Number(product.discountPercent),
  referableByPercent: !!Number(product.referableReducePercent),
});

/**
 * What is switched off goes as 0. Of amount and percentage the one that isn't shown goes back as it came until the user
 * chooses between them, so that saving an unchanged product changes nothing.
 */
function termsInForce(product: ProductModel) {
  const { hasDiscountLargeOrder: wholesale, discountByPercent, isDiscountModeChosen } = product;
  const { referable, referableByPercent, isRefundModeChosen } = product;
  const discountAmounts = wholesale && !(isDiscountModeChosen && discountByPercent);
  const discountPercents = wholesale && !(isDiscountModeChosen && !discountByPercent);
  const refundAmount = referable && !(isRefundModeChosen && referableByPercent);
  const refundPercent = referable && !(isRefundModeChosen && !referableByPercent);
  return {
    hasDiscountForEachOrder: wholesale && product.hasDiscountForEachOrder,
    discountOrderCount: wholesale ? product.discountOrderCount : 0,
    discountPrice: discountAmounts ? product.discountPrice : 0,
    maxDiscountPrice: discountAmounts ? product.maxDiscountPrice : 0,
    discountPercent: discountPercents ? product.discountPercent : 0,
    maxDiscountPercent: discountPercents ? product.maxDiscountPercent : 0,
    referableReducePrice: refundAmount ? product.referableReducePrice : 0,
    referableReducePercent: refundPercent ? product.referableReducePercent : 0,
    extraDeliveryPrice: product.hasExtraDeliveryPrice ? product.extraDeliveryPrice : 0,
  };
}

export function toRequest(role: 'Seller' | 'Admin', productId: number | null, model: ProductModel): ProductEditRequest {
  const { discountByPercent, referableByPercent, isDiscountModeChosen, isRefundModeChosen, ...typed } = model;
  const { name, priceType, isCallOnly, ...product } = typed;
  return {
    productId,
    productName: name,
    isOffPrice: priceType === 'offPrice',
    ...product,
    ...pricesInForce(model),
    ...termsInForce(model),
    ...(role === 'Admin' ? { isCallOnly } : sellersTerms),
    isEdited: false,
    isActive: false,
  };
}
