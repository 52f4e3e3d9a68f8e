import type { Field } from '../../../shared/fields/field.ts';

/** How the forms of courses and products ask for a price. */

const priceTypes = { free: 'رایگان', price: 'نقدی', offPrice: 'با تخفیف' };
export type PriceType = keyof typeof priceTypes;

/** The prices stay as they were typed, whichever type is chosen; none is null, never 0. */
export interface Priced {
  priceType: PriceType;
  price: number | null;
  offPrice: number | null;
}

/** A discounted price means nothing without its kind. */
export const discountParts = ['priceType', 'offPrice'] as const satisfies (keyof Priced)[];

export const highestPrice = 90_000_000_000;

export const priceTypeField = (label: string, types: readonly PriceType[]) =>
  ({
    name: 'priceType',
    label,
    type: 'radio',
    options: () => types.map((value) => ({ value, text: priceTypes[value] })),
  }) satisfies Field<Priced>;

const amount = { type: 'amount', required: true, min: 1, max: highestPrice, placeholder: 'قیمت به تومان' } as const;

export const priceField = (label: string) =>
  ({
    name: 'price',
    label,
    ...amount,
    isShown: ({ priceType }: Priced) => priceType !== 'free',
  }) satisfies Field<Priced>;

export const offPriceField = {
  name: 'offPrice',
  label: 'قیمت تخفیف خورده به تومان',
  ...amount,
  isShown: ({ priceType }: Priced) => priceType === 'offPrice',
} satisfies Field<Priced>;

type Prices = Record<'price' | 'offPrice', number | null>;

/** How a stored item opens; `unpriced` is 'price' where nothing can be free. Prices may come as texts. */
export function pricedAs(stored: Prices, unpriced: PriceType = 'free'): Priced {
  const [price, offPrice] = [Number(stored.price) || null, Number(stored.offPrice) || null];
  return { priceType: !price ? unpriced : offPrice ? 'offPrice' : 'price', price, offPrice };
}

/** What the chosen type makes of the prices: those that don't show are 0. */
export const pricesInForce = ({ priceType, price, offPrice }: Priced) => ({
  price: priceType === 'free' ? 0 : Number(price),
  offPrice: priceType === 'offPrice' ? Number(offPrice) : 0,
});

export const discountProblem = ({ price, offPrice }: Prices): string | undefined =>
  Number(offPrice) > Number(price) ? 'تخفیف بیشتر از قیمت اصلی است' : undefined;

/** The `objection` of a course's or product's form. */
export const saleProblem = (item: Priced & { categoryIds: number[] }): string | undefined =>
  item.categoryIds.length ? discountProblem(pricesInForce(item)) : 'گروهی انتخاب نشده است';
