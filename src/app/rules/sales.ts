import type { PurchasePrices } from '../services/records/sale.ts';

/** States of an order line: the buyer owes a further payment; it is paid and waits for its seller. */
export const OWING = 98;
export const REGISTERED = 97;

const lineStates: Record<number, { text: string; tone?: 'good' | 'warn' | 'bad' }> = {
  [REGISTERED]: { text: 'در انتظار تایید', tone: 'warn' },
  [OWING]: { text: 'نیاز به پرداخت مجدد', tone: 'bad' },
  99: { text: 'تایید شده' },
  100: { text: 'تحویل داده شده', tone: 'good' },
  101: { text: 'درحال آماده سازی' },
  102: { text: 'ارسال شده', tone: 'good' },
  103: { text: 'مرجوع شده' },
  104: { text: 'لغو شده توسط خریدار' },
  105: { text: 'لغو شده توسط کالونمورا' },
  106: { text: 'لغو شده توسط فروشنده' },
};

/** How far a line has come, as its buyer and its seller are told. */
export const lineState = (statusCode: number) => lineStates[statusCode] ?? { text: 'نامشخص' };

/** The states that a seller can give a line, in the order in which they are offered. */
export const sellerStates = [
  { value: REGISTERED, text: 'در انتظار تایید' },
  { value: OWING, text: 'نیاز به پرداخت مجدد' },
  { value: 99, text: 'تایید شده' },
  { value: 101, text: 'درحال آماده سازی' },
  { value: 102, text: 'ارسال شده' },
  { value: 100, text: 'تحویل مشتری' },
  { value: 106, text: 'لغو کردن' },
];

/** Sent or delivered. */
export const isFinal = ({ statusCode }: { statusCode: number }): boolean => statusCode === 102 || statusCode === 100;

/** What was paid for a course: an off code's percentage comes off the list price, whatever discount there was. */
export const pricePaid = ({ price, offPrice, offCodePercent }: PurchasePrices): number =>
  offCodePercent ? price - (price * offCodePercent) / 100 : offPrice || price;

/** The least and the most toman that one payout can be. */
export const payoutLimits = { min: 10_000, max: 100_000_000 };
