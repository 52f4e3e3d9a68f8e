import type { PayHistoryEntry } from '../../../services/records/order.ts';
import { type Fact, type Tone, day } from '../../../shared/facts/facts.ts';

/** A moment as two lines, its day and its time: `moment('ایجاد:', …)` has "تاریخ ایجاد:" and "ساعت ایجاد:". */
export const moment = <Item>(name: string, of: (item: Item) => string | null, timeName = name): Fact<Item>[] => [
  day(`تاریخ ${name}`, of),
  { ...day(`ساعت ${timeName}`, of), as: 'time' },
];

/** "true" in green, "false" in red. */
export const truth = <Item>(label: string, of: (item: Item) => boolean): Fact<Item> => ({
  label,
  of,
  tone: (item) => (of(item) ? 'good' : 'bad'),
});

/** Expired, or else what `living` says. */
export function status<Item>(isExpired: (item: Item) => boolean, living: (item: Item) => [string, Tone]): Fact<Item> {
  const state = (item: Item): [string, Tone] => (isExpired(item) ? ['منقضی شده', 'bad'] : living(item));
  return { label: 'وضعیت:', of: (item) => state(item)[0], tone: (item) => state(item)[1] };
}

export const paymentFacts: readonly Fact<PayHistoryEntry>[] = [
  { label: 'کد تراکنش:', of: ({ id }) => id },
  status(
    ({ isDelete }) => isDelete,
    ({ isSuccess }) => (isSuccess ? ['انجام شده', 'good'] : ['درحال بررسی', 'warn']),
  ),
  { label: 'تاریخ:', of: ({ createDate }) => createDate, as: 'date' },
  { label: 'ساعت:', of: ({ createDate }) => createDate, as: 'time' },
  { label: 'مبلغ:', of: ({ price }) => price, as: 'rial' },
];

/** The two codes by which the gateway knows a transaction. */
export const gatewayFacts: readonly Fact<{ authority: string; refId: string }>[] = [
  { label: 'کد authority:', of: ({ authority }) => authority },
  { label: 'کد پیگیری:', of: ({ refId }) => refId },
];
