/*
 * Checks the exact Persian sentences built in terms.ts, row by row, for wholesale discounts,
 * refunds and the place of a seller. The rows carry just some fields and are cast to the full
 * records, so a function that starts to read another field finds undefined here. A changed space
 * or comma fails a row.
 */
import type { SellerUser } from '../../services/records/person.ts';
import type { ProductDetail } from '../../services/records/product.ts';
import { placeOf, refundTerms, wholesaleTerms } from './terms.ts';

/**
 * Has no hasDiscountForEachOrder, so the row that uses it bare takes the sentence for "more than
 * 5".
 */
const steps = { discountOrderCount: 5, discountPercent: 3, maxDiscountPercent: 15 };
const closing = '\nاگر محصول تخفیف خورده باشد، شرایط تخفیف عمده اعمال نمیشود';

it.each([
  [
    { ...steps, hasDiscountForEachOrder: true },
    'به ازای هر 5 عدد سفارش این محصول، 3% تخفیف شامل میشود و محدودیت تخفیف 15% میباشد.',
  ],
  [steps, 'با بیش از 5 عدد سفارش این محصول، 3% تخفیف شامل میشود.'],
  [
    {
      hasDiscountForEachOrder: true,
      discountOrderCount: 4,
      discountPercent: 0,
      discountPrice: 20000,
      maxDiscountPrice: 80000,
    },
    'به ازای هر 4 عدد سفارش این محصول، 20000 تومان تخفیف شامل میشود و محدودیت تخفیف 80000 تومان میباشد.',
  ],
])('tells wholesale terms %#', (product, terms) => {
  expect(wholesaleTerms(product as ProductDetail)).toBe(terms + closing);
});

// With 10 percent and 20000 toman both set, the percent wins; with both zero the second line is
// left out.
it.each([
  [10, 20000, 'هفت روز\n*در صورت مرجوع کالا 10 درصد از وجه پرداختی کسر میشود'],
  [0, 20000, 'هفت روز\n*در صورت مرجوع کالا 20000 تومان از وجه پرداختی کسر میشود'],
  [0, 0, 'هفت روز'],
])('tells what a refund of %i%% or %i toman costs', (referableReducePercent, referableReducePrice, terms) => {
  const product = { referableDescription: 'هفت روز', referableReducePercent, referableReducePrice };
  expect(refundTerms(product as ProductDetail)).toBe(terms);
});

// A missing name takes its separator with it, and a missing seller reads as an empty string.
it.each([
  [{ provinceName: 'فارس', cityName: 'شیراز' }, 'فارس، شهر شیراز'],
  [{ provinceName: 'فارس', cityName: '' }, 'فارس'],
  [{ provinceName: '', cityName: 'شیراز' }, 'شهر شیراز'],
  [{ provinceName: null, cityName: null }, ''],
  [undefined, ''],
])('the place %j reads %j', (seller, place) => expect(placeOf(seller as SellerUser)).toBe(place));
