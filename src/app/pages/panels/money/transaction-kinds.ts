/*
 * Defines every search the transaction browser offers, each as a record whose run calls one
 * operation of OrderService and turns the answer into a ledger. purchases and carts make paged
 * lists and ignore the typed text; byNumber and byCode look up a payment from the text and ignore
 * the page. transactionKinds gives each a number and a text for the select, and the page calls run
 * on the chosen one.
 */
import { type Observable, of } from 'rxjs';
import { typedWhole } from '../../../rules/numbers.ts';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import type { OrderService } from '../../../services/order.service.ts';
import { paymentFacts } from '../kit/common-facts.ts';
import { type Ledger, entries, historyFilter, ledgerOf } from '../kit/ledger.ts';
import { cartEntries, paymentEntry } from './transaction-entries.ts';

/** One way to search the books. */
export interface Search {
  /** The searches of one family take each other's place on the screen. */
  family: string;
  /**
   * The lookups of single payments set this; the paged lists leave it out.
   */
  title?: string;
  /**
   * The page passes this on with the call; only the paged lists set it.
   */
  failed?: string;
  run(orders: OrderService, text: string, pageId: number): Observable<Answer<Ledger>>;
}

const purchases = (searchId: number): Search => ({
  family: 'purchases',
  failed: generalError,
  run: (orders, _, pageId) =>
    ledgerOf(orders.GetAdminPayHistoryByFilter(historyFilter({ pageId, sortId: 23, searchId })), (page) =>
      entries(page.payHistories, paymentFacts),
    ),
});

/**
 * Value 20 is the one that gives its own sortId. It shares searchId 9 with value 19, so these two
 * differ in the sort alone.
 */
const carts = (searchId: number, sortId = 23): Search => ({
  family: 'carts',
  failed: generalError,
  run: (orders, _, pageId) =>
    ledgerOf(orders.GetAdminCartHistoryByFilter2(historyFilter({ pageId, sortId, searchId })), (page) =>
      cartEntries(page.cartHistories),
    ),
});

/**
 * The keys are also parts of operation names: CoursePay leads to GetUserCoursePayHistory. Renaming
 * one changes which operation is called.
 */
const payments = {
  CoursePay: { title: 'تراکنش خرید دوره', entry: paymentEntry('کد سبد خرید:') },
  WalletCharge: { title: 'تراکنش شارژ کیف', entry: paymentEntry('کد نراکنش:') },
  ExamPay: { title: 'تراکنش خرید آزمون', entry: paymentEntry('کد تراکنش:', 'کد تاریخچه تراکنش:') },
  AgainPay: { title: 'تراکنش پرداخت مجدد', entry: paymentEntry('کد پرداخت:') },
};
type Payment = keyof typeof payments;

/**
 * The operation follows from the family unless it is given. Value 21 gives its own and still
 * belongs to CoursePay, so its answer takes the place of the other course payments.
 */
const byNumber = (
  family: Payment,
  operation: `GetUser${Payment}History` | 'GetUserCoursePayHistory4' = `GetUser${family}History`,
): Search => ({
  family,
  title: payments[family].title,
  run(orders, text) {
    // When typedWhole has no number to give, the search goes out for 0.
    const number = typedWhole(text) ?? 0;
    // Beyond 2^53 − 1 a number may be rounded: 9007199254740993 would turn into 9007199254740992
    // and ask for another payment. Such input gets an error answer and no request is sent.
    if (!Number.isSafeInteger(number)) return of({ status: 'Error' });
    return ledgerOf(orders[operation](number), payments[family].entry);
  },
});

/**
 * The digit ends the operation's name, so byCode(2)('ExamPay') calls GetUserExamPayHistory2. Here
 * the text is sent just as it was typed, without being read as a number.
 */
const byCode =
  (code: 2 | 3) =>
  (family: Payment): Search => ({
    family,
    title: payments[family].title,
    run: (orders, model) =>
      ledgerOf(orders[`GetUser${family}History${code}`]({ id: 1, model }), payments[family].entry),
  });
const byAuthority = byCode(2);
const byTrackingCode = byCode(3);

/**
 * The select gets its options in this order. Values needn't be in sequence but must be unique,
 * because the page takes the first match, and 1 has to exist as its starting choice.
 */
export const transactionKinds: readonly (Search & { value: number; text: string })[] = [
  { value: 13, text: 'همه تراکنش های خرید', ...purchases(-1) },
  { value: 14, text: 'تراکنش های خرید انجام شده', ...purchases(9) },
  { value: 15, text: 'تراکنش های خرید انجام نشده', ...purchases(10) },
  { value: 16, text: 'سبد های خرید', ...carts(7) },
  { value: 20, text: 'سبد های خرید بروز شده', ...carts(9, 24) },
  { value: 17, text: 'سبد های خرید منقضی شده', ...carts(6) },
  { value: 18, text: 'سبد های خرید پرداخت شده', ...carts(8) },
  { value: 19, text: 'سبد های خرید پرداخت نشده', ...carts(9) },
  { value: 1, text: 'خرید دوره', ...byNumber('CoursePay') },
  { value: 2, text: 'شارژ کیف پول', ...byNumber('WalletCharge') },
  { value: 3, text: 'مجوز آزمون', ...byNumber('ExamPay') },
  { value: 7, text: 'پرداخت مجدد', ...byNumber('AgainPay') },
  { value: 4, text: 'کد اتوریتی خرید دوره', ...byAuthority('CoursePay') },
  { value: 21, text: 'کد تراکنش خرید دوره', ...byNumber('CoursePay', 'GetUserCoursePayHistory4') },
  { value: 5, text: 'کد اتوریتی شارژ کیف پول', ...byAuthority('WalletCharge') },
  { value: 6, text: 'کد اتوریتی مجوز آزمون', ...byAuthority('ExamPay') },
  { value: 8, text: 'کد اتوریتی پرداخت مجدد', ...byAuthority('AgainPay') },
  { value: 9, text: 'کد پیگیری خرید دوره', ...byTrackingCode('CoursePay') },
  { value: 10, text: 'کد پیگیری شارژ کیف پول', ...byTrackingCode('WalletCharge') },
  { value: 11, text: 'کد پیگیری مجوز آزمون', ...byTrackingCode('ExamPay') },
  { value: 12, text: 'کد پیگیری پرداخت مجدد', ...byTrackingCode('AgainPay') },
];
