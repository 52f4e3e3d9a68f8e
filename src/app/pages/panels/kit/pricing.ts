import type { Field } from '../../../shared/fields/field.ts';

/** How the forms of courses and products ask for a price. */

const priceTypes = { free: 'رایگان', price: 'نقدی', offPrice: 'با تخفیف' };
export type PriceType = keyof typeof priceTypes;

export interface Priced {
  priceType: PriceType;
  price: number | null;
  offPrice: number | null;
}

export const highestPrice = 90_000_000_000;

/** The choice among the price types in `rewrites`, which says what each does to the prices typed so far. */
export const priceTypeField = (label: string, rewrites: Partial<Record<PriceType, Partial<Priced>>>) =>
  ({
    name: 'priceType',
    label,
    type: 'radio',
    options: () => (Object.keys(rewrites) as PriceType[]).map((value) => ({ value, text: priceTypes[value] })),
    changes: ({ priceType }: Priced) => rewrites[priceType] ?? {},
  }) satisfies Field<Priced>;

const amount = { type: 'amount', required: true, min: 0, max: highestPrice, placeholder: 'قیمت به تومان' } as const;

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

/** The type that a stored item opens with; `unpriced` is 'price' where nothing can be free. Prices may come as texts. */
export const priceTypeOf = ({ price, offPrice }: Omit<Priced, 'priceType'>, unpriced: PriceType = 'free'): PriceType =>
  !Number(price) ? unpriced : Number(offPrice) ? 'offPrice' : 'price';

/** The `objection` of a course's or product's form. */
export function saleProblem({ categoryIds, price, offPrice }: Priced & { categoryIds: number[] }): string | undefined {
  if (!categoryIds.length) return 'گروهی انتخاب نشده است';
  return Number(offPrice) > Number(price) ? 'تخفیف بیشتر از قیمت اصلی است' : undefined;
}
