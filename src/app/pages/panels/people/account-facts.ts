/*
 * Describes a vendor's account as labelled lines, for a proposed edit and for the live profile.
 * The record carries the live profile next to the values being shown, so that text can compare the
 * two field by field and mark the differences. editFacts and liveFacts put the groups together by
 * role, while stateFacts reads the live profile directly and compares nothing.
 */
import { persianDate } from '../../../rules/dates.ts';
import { carriers } from '../../../rules/profile.ts';
import type { AccountProfile, ProfileTexts, ShopSettings } from '../../../services/records/profile.ts';
import type { Fact } from '../../../shared/facts/facts.ts';

/** The lines of an account's two cards: of its edit, and of its live profile. */

export type Vendor = 'Teacher' | 'Seller';
/** What a card tells, beside the live profile. Only the edit knows of the shop. */
export type Shown = Partial<AccountProfile> & { live: AccountProfile; shop?: Partial<ShopSettings> };

export const nouns = { Teacher: 'مدرس', Seller: 'فروشنده' };

/** What the edit would change stands out. */
const text = (label: string, key: keyof ProfileTexts): Fact<Shown> => ({
  label,
  of: (shown) => shown[key],
  // The comparison is strict, so null against an empty text counts as a change too. Where the live
  // profile is shown beside itself, nothing stands out.
  tone: (shown) => (shown[key] === shown.live[key] ? undefined : 'warn'),
});

/** A date of birth is chosen in the solar calendar already; only a Gregorian one is converted. */
const solarDay = (day: string | null | undefined): string =>
  /^1[34]/.test(day ?? '') ? day!.slice(0, 10).split(/\D/).map(Number).join('/') : persianDate(day);

/**
 * A teacher's date of birth appears twice, first as stored and then as a solar day: '1370-01-05'
 * becomes 1370/1/5, as Number drops the zeros. The second keeps the tone of text and replaces only
 * how the value is read.
 */
const person = (role: Vendor): Fact<Shown>[] => [
  { label: `کد ${nouns[role]}`, of: ({ id }) => id },
  { label: 'ایمیل', of: ({ email }) => email },
  { label: 'موبایل', of: ({ phone }) => phone },
  text('نام', 'name'),
  text('نام خانوادگی', 'family'),
  text('آدرس', 'address'),
  text('تاریخ تولد', 'birthDay'),
  { ...text('تاریخ تولد', 'birthDay'), of: ({ birthDay }) => solarDay(birthDay), isShown: () => role === 'Teacher' },
];

const papers = [
  text('کد ملی', 'nationalCode'),
  text('شماره شناسنامه', 'identificationCode'),
  text('آدرس تصویر آواتار', 'userAvatarAddress'),
  text('رزومه', 'resume'),
  text('رزومه اصلی', 'mainResume'),
];

const links = [
  text('تلگرام', 'telegram'),
  text('اینستاگرام', 'instagram'),
  text('واتساپ', 'whatsApp'),
  text('لینکداین', 'linkedIn'),
  text('سایت', 'site'),
];

/**
 * The same value gives three lines: as it was received, as a day and as a time.
 */
const moment = (label: string, key: 'createDate' | 'lastUpdateDate'): Fact<Shown>[] => [
  { label: `تاریخ ${label}`, of: (shown) => shown[key] },
  { label: `تاریخ ${label}`, of: (shown) => shown[key], as: 'date' },
  { label: `ساعت ${label}`, of: (shown) => shown[key], as: 'time' },
];

/**
 * Unlike text, this sets no tone, so changed shop settings aren't marked.
 */
const setting = (label: string, key: keyof ShopSettings, as?: 'rial'): Fact<Shown> => ({
  label,
  // Without a shop the value is undefined instead of an error.
  of: ({ shop }) => shop?.[key],
  as,
});

export const shopFacts = [
  setting('توقف فروش؟', 'isProductDisabled'),
  setting('شرط ارسال رایگان؟', 'hasFreeSendPrediction'),
  setting('مبلغ شرط ارسال رایگان', 'freeSendPredictionPrice', 'rial'),
  ...carriers.flatMap(({ name, upTo2Kg, eachKg }) => {
    // The ending is cut from a carrier's name to shorten the label; names without it stay whole.
    const sending = `ارسال با ${name.replace(' موتوری', '')}`;
    // upTo2Kg and eachKg are names of shop settings, not prices. Each carrier yields two lines,
    // which flatMap puts into the one list.
    return [setting(`${sending} (2kg)`, upTo2Kg, 'rial'), setting(`${sending} هر 1kg`, eachKg, 'rial')];
  }),
];

/**
 * Being on leave is the flag where true is the unwelcome state, so it brings its own tone: true
 * warns and false is good.
 */
export const stateFacts = (role: Vendor): Fact<AccountProfile>[] => [
  { label: 'ایمیل', of: ({ email }) => email },
  { label: 'فعال', of: ({ isActive }) => isActive, as: 'flag' },
  { label: `نمایش ${nouns[role]}`, of: ({ isShow }) => isShow, as: 'flag' },
  { label: 'مرخصی', of: ({ isRested }) => isRested, as: 'flag', tone: ({ isRested }) => (isRested ? 'warn' : 'good') },
];

export const editFacts = (role: Vendor): Fact<Shown>[] => [...person(role), ...papers, ...links];

/**
 * Only a teacher's card has the dates of joining and updating, and only a seller's has the shop's
 * settings.
 */
export const liveFacts = (role: Vendor): Fact<Shown>[] =>
  role === 'Teacher'
    ? [...person(role), ...moment('عضویت', 'createDate'), ...moment('بروزرسانی', 'lastUpdateDate'), ...papers, ...links]
    : [...person(role), ...papers, ...shopFacts, ...links];
