/*
 * Builds display sentences from the fields of a product or a seller, without any state. Where a
 * reduction can be a percent or a sum in toman, a percent that is set goes first.
 */
import type { SellerUser } from '../../services/records/person.ts';
import type { ProductDetail } from '../../services/records/product.ts';

/** The terms of sellers as plain texts. */

export const placeOf = (seller: SellerUser | null | undefined): string =>
  [seller?.provinceName, seller?.cityName && `شهر ${seller.cityName}`].filter(Boolean).join('، ');

export function wholesaleTerms(product: ProductDetail): string {
  const { hasDiscountForEachOrder, discountOrderCount, discountPercent, discountPrice } = product;
  // This line and the next must test the same field, or the discount and its limit could differ in
  // unit: 3 and 15 give "3%" and "15%", while percent 0 falls back to both prices.
  const once = discountPercent > 0 ? `${discountPercent}% تخفیف` : `${discountPrice} تومان تخفیف`;
  const most = discountPercent > 0 ? `${product.maxDiscountPercent}%` : `${product.maxDiscountPrice} تومان`;
  const terms = hasDiscountForEachOrder
    ? `به ازای هر ${discountOrderCount} عدد سفارش این محصول، ${once} شامل میشود و محدودیت تخفیف ${most} میباشد.`
    : `با بیش از ${discountOrderCount} عدد سفارش این محصول، ${once} شامل میشود.`;
  return `${terms}\nاگر محصول تخفیف خورده باشد، شرایط تخفیف عمده اعمال نمیشود`;
}

export function refundTerms(product: ProductDetail): string {
  const { referableDescription, referableReducePercent, referableReducePrice } = product;
  // With percent and price both 0 this ends as 0, which is falsy, so the description stands alone.
  const kept = referableReducePercent
    ? `${referableReducePercent} درصد`
    : referableReducePrice && `${referableReducePrice} تومان`;
  return referableDescription + (kept ? `\n*در صورت مرجوع کالا ${kept} از وجه پرداختی کسر میشود` : '');
}
