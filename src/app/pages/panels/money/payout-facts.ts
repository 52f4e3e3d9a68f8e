/*
 * Lists the labelled lines that describe a payout request, the bank account it goes to and the
 * person who is paid. Each entry pairs a label with a function that reads one value from the
 * record, and some add a format or a tone. Only the date of birth is computed: gregorian brings it
 * to one calendar first, and both birth lines start from its result.
 */
import { CalendarDate, GregorianCalendar, PersianCalendar, toCalendar } from '@internationalized/date';
import { persianDate } from '../../../rules/dates.ts';
import type { BankDetail } from '../../../services/records/bank.ts';
import type { CashRequest } from '../../../services/records/payout.ts';
import type { Identity } from '../../../services/records/profile.ts';
import type { Fact } from '../../../shared/facts/facts.ts';

export const requestFacts: Fact<CashRequest>[] = [
  { label: 'کد درخواست', of: ({ id }) => id },
  { label: 'ایمیل', of: ({ email }) => email },
  { label: 'موبایل', of: ({ phone }) => phone },
  { label: 'مبلغ وجه', of: ({ cash }) => cash, as: 'rial' },
  { label: 'وضعیت درخواست', of: ({ isDone }) => isDone, tone: ({ isDone }) => (isDone ? 'good' : 'bad') },
  { label: 'تاریخ درخواست', of: ({ createDate }) => createDate, as: 'date' },
  { label: 'ساعت درخواست', of: ({ createDate }) => createDate, as: 'time' },
];

export const bankFacts: Fact<BankDetail>[] = [
  { label: 'نام بانک', of: ({ bankName }) => bankName },
  { label: 'شماره شبا', of: ({ shebaCode }) => shebaCode },
  { label: 'شماره حساب', of: ({ accountCode }) => accountCode },
  { label: 'شماره کارت', of: ({ cardCode }) => cardCode },
  { label: 'نام شعبه', of: ({ bankBranchName }) => bankBranchName },
  { label: 'کد شعبه', of: ({ bankBranchCode }) => bankBranchCode },
  { label: 'نوع حساب', of: ({ accountType }) => accountType },
];

/** Profiles hold a solar date of birth; any other text is taken for a Gregorian one already. */
function gregorian(birthDay: string): string {
  // Years 1300 to 1499 count as solar. The pattern is tied to the start only, so
  // '1370-01-01T00:00' still gives 1370, 1 and 1; without a match the empty array leaves year
  // undefined.
  const [year, month, day] = /^1[34]\d\d-\d\d-\d\d/.exec(birthDay)?.[0].split('-').map(Number) ?? [];
  if (!year) return birthDay;
  // For example, 1370-01-01 becomes 1991-03-21.
  return toCalendar(new CalendarDate(new PersianCalendar(), year, month, day), new GregorianCalendar()).toString();
}

/**
 * The solar line cuts the date to its first ten characters, so a time that came with it is gone
 * before noon is put in its place.
 */
export const payeeFacts: Fact<Identity>[] = [
  { label: 'نام', of: ({ name }) => name },
  { label: 'نام خانوادگی', of: ({ family }) => family },
  { label: 'شماره شناسنامه', of: ({ identificationCode }) => identificationCode },
  { label: 'کد ملی', of: ({ nationalCode }) => nationalCode },
  { label: 'آدرس', of: ({ address }) => address },
  { label: 'تاریخ تولد میلادی', of: ({ birthDay }) => gregorian(birthDay) },
  // At noon, it is the same day in every time zone.
  { label: 'تاریخ تولد شمسی', of: ({ birthDay }) => persianDate(`${gregorian(birthDay ?? '').slice(0, 10)}T12:00`) },
];
