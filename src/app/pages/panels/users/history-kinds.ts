/*
 * Describes the histories of a member as data, so that one view can show them all. Each entry of
 * historyKinds carries its texts and a load function, which sends one request through the order
 * service and hands the answer to ledgerOf, with a function that turns the page's records into
 * entries by a list of facts. The fact lists above are built from shared pieces, and sortChoice
 * supplies the sortId that the three payment histories pass on.
 */
import type { Observable } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import type { OrderService } from '../../../services/order.service.ts';
import type { OffCodeHistoryEntry, PasswordHistoryEntry } from '../../../services/records/history.ts';
import type { GatewayTransaction, PayHistoryEntry } from '../../../services/records/order.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import { localForm } from '../../../shared/fields/form-state.ts';
import { gatewayFacts, moment, paymentFacts, status } from '../kit/common-facts.ts';
import { type Ledger, blocks, entries, historyFilter, ledgerOf } from '../kit/ledger.ts';

/** The five histories of a member, and the orders that those of payments can have. */

const byOutcome = (order: string) => [`${order} موفق`, `${order} ناموفق`];
const byDateAndPrice = ['جدید گرون', 'جدید ارزون', 'قدیمی گرون', 'قدیمی ارزون'];
/**
 * The value of an order is its place in this list, so inserting or moving a text changes what
 * sortId means. The first seven take 0 to 6, the two dates by outcome 7 to 10, date with price 11
 * to 14, and those by outcome 15 to 22.
 */
const sorts = [
  ...['بدون ترتیب', 'جدید', 'قدیمی', 'گرون', 'ارزون', 'موفق', 'ناموفق'],
  ...['جدید', 'قدیمی'].flatMap(byOutcome),
  ...byDateAndPrice,
  ...byDateAndPrice.flatMap(byOutcome),
].map((text, value) => ({ value, text }));

/**
 * Starts at sortId 1, which is the second text of sorts, the newest first.
 */
export const sortChoice = () =>
  localForm({
    fields: [{ name: 'sortId', label: 'مرتب سازی بر حسب', type: 'select', options: () => sorts }],
    blank: { sortId: 1 },
  });

export interface History {
  title: string;
  /** Its button's text, where that isn't the title. */
  button?: string;
  header?: string;
  /** What is said when the member has none. */
  none: string;
  hasInvoices?: boolean;
  /**
   * Every history takes the same wish, though the last two read only pageId and userId from it.
   */
  load(orders: OrderService, wish: { pageId: number; sortId: number; userId: number }): Observable<Answer<Ledger>>;
}

/**
 * Puts the attempt's own id before the gateway's facts, since withAttempts shows each payment's
 * refIds as separate blocks below it.
 */
const attemptFacts: Fact<GatewayTransaction>[] = [{ label: 'کد:', of: ({ id }) => id }, ...gatewayFacts];
const withAttempts = (payments: PayHistoryEntry[]) =>
  entries(payments, paymentFacts, ({ refIds }) => blocks(refIds, attemptFacts));

/**
 * A charge has no nested attempts here, so the gateway's facts are set among its own: after the
 * first payment fact and before the rest. The order of paymentFacts therefore matters.
 */
const chargeFacts: Fact<GatewayTransaction>[] = [paymentFacts[0], ...gatewayFacts, ...paymentFacts.slice(1)];

const lifeFacts = <Item extends PasswordHistoryEntry>(isExpired: (item: Item) => boolean): Fact<Item>[] => [
  { label: 'شناسه:', of: ({ id }) => id },
  status(isExpired, () => ['فعال', 'good']),
  ...moment<Item>('ایجاد:', ({ createDate }) => createDate),
];

const passwordFacts = lifeFacts(({ isDelete }) => isDelete);

/**
 * A code counts as expired when it is deleted or merely inactive: isDelete false with isActive
 * false still gives true. A password looks at isDelete alone.
 */
const offCodeFacts: Fact<OffCodeHistoryEntry>[] = [
  ...lifeFacts<OffCodeHistoryEntry>(({ isDelete, isActive }) => isDelete || !isActive),
  { label: 'کد تخفیف:', of: ({ offCode }) => offCode },
  { label: 'درصد تخفیف:', of: ({ offPercent }) => offPercent, as: 'percent' },
  { label: 'تخفیف نقدی:', of: ({ offPrice }) => offPrice, as: 'rial' },
  ...moment<OffCodeHistoryEntry>('اعتبار:', ({ limitDate }) => limitDate),
  { label: 'هزینه امتیاز:', of: ({ point }) => point },
];

export const historyKinds: readonly History[] = [
  {
    title: 'تاریخچه پرداخت',
    none: 'تراکنشی ثبت نشده است',
    hasInvoices: true,
    load: (orders, wish) =>
      ledgerOf(orders.GetAdminCartHistoryByFilter(historyFilter(wish)), (page) => withAttempts(page.payHistories)),
  },
  {
    title: 'تاریخچه شارژ کیف',
    header: 'تاریخچه پرداخت',
    none: 'تراکنشی ثبت نشده است',
    load: (orders, wish) =>
      ledgerOf(orders.GetAdminWalletChargeHistoryByFilter(historyFilter(wish)), (page) =>
        entries(page.walletChargeHistories, chargeFacts),
      ),
  },
  {
    title: 'تاریخچه مجوز آزمون',
    header: 'تاریخچه پرداخت',
    none: 'تراکنشی ثبت نشده است',
    load: (orders, wish) =>
      ledgerOf(orders.GetAdminExamPayHistoryByFilter(historyFilter(wish)), (page) =>
        withAttempts(page.examPayHistories),
      ),
  },
  {
    title: 'تاریخچه کد های تخفیف',
    button: 'تاریخچه کد های تخفیف کاربر',
    header: 'تاریخچه کد تخفیف',
    none: 'کدی ثبت نشده است',
    // Asks for four entries at a time and sends an empty list in the field where the answer brings
    // its records.
    load: (orders, { pageId, userId }) =>
      ledgerOf(orders.GetAdminUserPointHistoryByFilter({ takeEntity: 4, pageId, userId, pointHistories: [] }), (page) =>
        entries(page.pointHistories, offCodeFacts),
      ),
  },
  {
    title: 'تاریخچه رمز های عبور',
    header: 'تاریخچه رمز',
    none: 'رمزی ثبت نشده است',
    load: (orders, { pageId, userId }) =>
      ledgerOf(orders.GetAdminUserPassHistoryByFilter({ takeEntity: 4, pageId, userId, passHistories: [] }), (page) =>
        entries(page.passHistories, passwordFacts),
      ),
  },
];
