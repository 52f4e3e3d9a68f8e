import type { CartContent, LinePrices } from '../../../src/app/services/records/history.ts';
import type { GatewayTransaction } from '../../../src/app/services/records/order.ts';
import type { Cart, CartLine } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { Payment, PaymentKind } from '../../store/payments.ts';
import { courseLine, productLine } from '../cart/stock.ts';
import { success } from '../common/answers.ts';
import { newestFirst, pageOf } from '../common/lists.ts';

/** The books: everything that was to be paid, with all that was tried to pay it. */

/** A cart, an exam permit or a seller's further request, each under its own number; or one wallet charge. */
export interface Bill {
  id: number;
  userId: number;
  /** Newest first. */
  transactions: GatewayTransaction[];
}

export const isOlderThan = (days: number, date: string): boolean => Date.now() - Date.parse(date) > days * 86_400_000;

/** It has expired once it was cancelled, or left unanswered for a day. */
export const transactionOf = ({ id, authority, refId, state, isSettled, amount, createDate }: Payment) => ({
  id,
  authority,
  refId,
  isSuccess: isSettled,
  isDelete: state === 'cancelled' || (state === 'open' && isOlderThan(1, createDate)),
  price: amount,
  createDate,
  lastUpdateDate: createDate,
});

interface Receipt {
  id: number;
  userId: number;
  price: number;
  createDate: string;
}

/** The wallet leaves no record of its own, so its payments are known from what they bought. */
const receipts: Record<PaymentKind, () => Receipt[]> = {
  cart: () =>
    store.carts.flatMap(({ id, userId, paidPrice: price, paidDate: createDate }) =>
      createDate ? { id, userId, price, createDate } : [],
    ),
  exam: () =>
    store.exams.flatMap(({ examId: id, userId, examPrice: price, walletPayDate: createDate }) =>
      createDate ? { id, userId, price, createDate } : [],
    ),
  payAgain: () =>
    store.carts.flatMap(({ userId, lines }) =>
      lines
        .flatMap((line) => line.payAgain)
        .flatMap(({ id, payHistory }) =>
          payHistory.map(({ price, createDate }) => ({ id, userId, price, createDate })),
        ),
    ),
  wallet: () => [],
};

export function billsOf(kind: PaymentKind): Bill[] {
  const bills = new Map<number, Bill>();
  const enter = (id: number, userId: number, transaction: GatewayTransaction) => {
    const transactions = [transaction, ...(bills.get(id)?.transactions ?? [])].sort(newestFirst);
    bills.set(id, { id, userId, transactions });
  };
  for (const payment of store.payments)
    if (payment.kind === kind) enter(payment.targetId || payment.id, payment.userId, transactionOf(payment));
  for (const { id, userId, price, createDate } of receipts[kind]()) {
    if (bills.get(id)?.transactions.some(({ isSuccess }) => isSuccess)) continue;
    const fromWallet = { id, authority: '', refId: '', isSuccess: true, isDelete: false };
    enter(id, userId, { ...fromWallet, price, createDate, lastUpdateDate: createDate });
  }
  return [...bills.values()];
}

/** As it was sold; while it is not, as it would be today. */
function pricesOf(line: CartLine): LinePrices {
  if (line.terms) {
    const price = line.terms.price * line.count;
    return { price, offPrice: line.paidPrice === price ? 0 : line.paidPrice };
  }
  const { price = 0, offPrice = 0 } = (line.kind === 'course' ? courseLine(line) : productLine(line)) ?? {};
  return { price: price * line.count, offPrice: offPrice * line.count };
}

const productName = ({ name, designTitle, count }: CartLine): string =>
  [name, designTitle, count > 1 && `${count} عدد`].filter(Boolean).join('، ');

export const contentOf = ({ lines }: Cart) =>
  ({
    courseCart: lines
      .filter(({ kind }) => kind === 'course')
      .map((line) => ({ courseId: line.itemId, courseName: line.name, ...pricesOf(line) })),
    productCart: lines
      .filter(({ kind }) => kind === 'product')
      .map((line) => ({ productId: line.itemId, productName: productName(line), ...pricesOf(line) })),
  }) satisfies CartContent;

/** A page of the books, whose filters have no title. */
export const sheetOf = <Filter extends { takeEntity: number; pageId: number }, Name extends string, Item>(
  filter: Filter,
  name: Name,
  items: readonly Item[],
) => success(pageOf({ ...filter, title: null }, name, items, 6));
