/*
 * Turns payments and carts into ledger entries: facts about the whole on top, blocks of detail
 * beneath. paymentEntry is given its labels first and returns the function that converts one
 * payment, while cartEntries converts a list of carts at once. Both put the transactions first and
 * the bought courses and products last, and a cart has its used discount codes in between.
 */
import type {
  CartContent,
  CartHistoryEntry,
  CartUsedOffCode,
  LinePrices,
  PaymentLookup,
} from '../../../services/records/history.ts';
import type { GatewayTransaction } from '../../../services/records/order.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import { gatewayFacts, moment, truth } from '../kit/common-facts.ts';
import { type Block, type LedgerEntry, blocks, entries } from '../kit/ledger.ts';

/** What the transaction browser tells of a payment and of a cart. */

interface Dated {
  /**
   * Facts written for this shape fit any record with these two dates, which is why transactions,
   * discount codes and carts can share them.
   */
  createDate: string;
  lastUpdateDate: string;
}

const daysAndTimes = [
  ...moment<Dated>('ایجاد:', ({ createDate }) => createDate),
  ...moment<Dated>('بروزرسانی:', ({ lastUpdateDate }) => lastUpdateDate),
];
/**
 * Payments and discount codes show the days alone; carts and their transactions use the full list
 * with the times.
 */
const days = daysAndTimes.filter((fact) => fact.as === 'date');

/**
 * The number's label and the date lines are left to the caller, since payments and carts differ in
 * both. A deleted transaction is marked bad, while one that isn't deleted gets no tone at all.
 */
const transactionFacts = (label: string, dates: Fact<Dated>[]): Fact<GatewayTransaction>[] => [
  { label, of: ({ id }) => id },
  ...gatewayFacts,
  truth('موفق؟', ({ isSuccess }) => isSuccess),
  { label: 'حذف شده؟', of: ({ isDelete }) => isDelete, tone: ({ isDelete }) => (isDelete ? 'bad' : undefined) },
  { label: 'قیمت:', of: ({ price }) => price, as: 'rial' },
  ...dates,
];

const priceFacts: Fact<LinePrices>[] = [
  { label: 'قیمت:', of: ({ price }) => price, as: 'rial' },
  { label: 'تخفیف قیمت:', of: ({ offPrice }) => offPrice, as: 'rial' },
];

/**
 * Courses come before products. Their ids and titles have different field names, so each has its
 * own two lines, and only the prices are shared.
 */
const linesOf = ({ courseCart, productCart }: CartContent): Block[] => [
  ...blocks(courseCart, [
    { label: 'کد دوره:', of: ({ courseId }) => courseId },
    { label: 'عنوان:', of: ({ courseName }) => courseName },
    ...priceFacts,
  ]),
  ...blocks(productCart, [
    { label: 'کد کالا:', of: ({ productId }) => productId },
    { label: 'عنوان:', of: ({ productName }) => productName },
    ...priceFacts,
  ]),
];

/**
 * paymentEntry puts these after the payment's number, which is its cartId copied into id. The
 * phone gets a 0 in front, so 9000000000 shows as 09000000000.
 */
const payerFacts: Fact<PaymentLookup>[] = [
  { label: 'کد کاربر:', of: ({ userId }) => userId },
  { label: 'ایمیل کاربر:', of: ({ userEmail }) => userEmail },
  { label: 'شماره کاربر:', of: ({ userPhone }) => `0${userPhone}` },
  { label: 'نام کاربر', of: ({ userName }) => userName },
];

/** Each kind of payment has its own words for its number and for those of its transactions. */
export const paymentEntry =
  (numberLabel: string, transactionLabel = 'کد تراکنش:') =>
  (payment: PaymentLookup): LedgerEntry[] =>
    entries([{ ...payment, id: payment.cartId }], [{ label: numberLabel, of: ({ id }) => id }, ...payerFacts], () => [
      ...blocks(payment.histories, transactionFacts(transactionLabel, days)),
      ...linesOf(payment),
    ]);

/**
 * The first line is the id of this use of the code, the second that of the code itself.
 */
const offCodeFacts: Fact<CartUsedOffCode>[] = [
  { label: 'شناسه:', of: ({ id }) => id },
  { label: 'شناسه تخفیف:', of: ({ offCodeId }) => offCodeId },
  { label: 'کد تخفیف:', of: ({ offCode }) => offCode },
  { label: 'درصد تخفیف:', of: ({ offPercent }) => offPercent, as: 'percent' },
  { label: 'قیمت تخفیف:', of: ({ offPrice }) => offPrice, as: 'rial' },
  { label: 'تخفیف دوره؟:', of: ({ isCourse }) => isCourse },
  { label: 'تخفیف کالا؟:', of: ({ isProduct }) => isProduct },
  ...days,
];

/**
 * A cart names its user buyerUserId where a payment has userId, so the payer's facts can't be used
 * here.
 */
const cartFacts: Fact<CartHistoryEntry>[] = [
  { label: 'کد سبد خرید:', of: ({ id }) => id },
  { label: 'کد کاربر:', of: ({ buyerUserId }) => buyerUserId },
  ...daysAndTimes,
];

export const cartEntries = (carts: readonly CartHistoryEntry[]): LedgerEntry[] =>
  entries(carts, cartFacts, (cart) => [
    ...blocks(cart.payHistory, transactionFacts('کد تراکنش:', daysAndTimes)),
    ...blocks(cart.cartUsedOffCode, offCodeFacts),
    ...linesOf(cart),
  ]);
