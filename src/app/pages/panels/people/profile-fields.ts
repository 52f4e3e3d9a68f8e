/*
 * Describes the fields of a profile and of a shop as plain tables, together with the blank records
 * that forms start from. The helpers text and amount fill in what fields have in common, and
 * altered lets one form differ by copying the fields it is given, so the shared tables stay as
 * they are. Names tie it all together: a field's name is its key in the record and, for the
 * profile texts, in profileChecks as well.
 */
import { carriers, highestTariff, profileChecks } from '../../../rules/profile.ts';
import type { Identity, ProfileTexts, ShopSettings } from '../../../services/records/profile.ts';
import type { Field } from '../../../shared/fields/field.ts';

/** The profile of a teacher or seller in four groups. Each form puts them in its own order and names what differs. */

const text = <Name extends keyof ProfileTexts>(
  name: Name,
  label: string,
  own?: Pick<Field<never>, 'type' | 'group' | 'placeholder' | 'rows'>,
) => ({ name, label, placeholder: `${label} خود را وارد کنید`, ...profileChecks[name], ...own });

/**
 * What is given here beats both profileChecks and the placeholder made from the label, which is
 * why the address can have a placeholder of its own. Only the first field names the group.
 */
export const identityFields: readonly Field<Identity>[] = [
  text('name', 'نام', { group: 'مشخصات هویتی' }),
  text('family', 'نام خانوادگی'),
  text('nationalCode', 'کد ملی', { type: 'tel' }),
  text('identificationCode', 'شماره شناسنامه', { type: 'tel' }),
  text('birthDay', 'تاریخ تولد', { type: 'solarDate' }),
  text('address', 'آدرس', { type: 'textarea', placeholder: 'آدرس محل سکونت', rows: 2 }),
];

/** Most forms bound the date of birth so; the table itself doesn't. */
export const usualBirthDays = { min: '1330-01-01', max: '1400-01-01' };

export const resumeFields: readonly Field<ProfileTexts>[] = [
  text('userAvatarAddress', 'آدرس تصویر پروفایل', { type: 'url', placeholder: 'https://', group: 'معرفی' }),
  text('resume', 'رزومه', { type: 'textarea', rows: 2 }),
  text('mainResume', 'رزومه اصلی', { type: 'textarea', rows: 4 }),
];

export const socialFields: readonly Field<ProfileTexts>[] = [
  text('telegram', 'تلگرام', { group: 'راه های ارتباطی' }),
  text('instagram', 'اینستاگرام'),
  text('whatsApp', 'واتساپ'),
  text('linkedIn', 'لینکداین'),
  text('site', 'سایت'),
];

/**
 * Amounts run from 0 to highestTariff and are required unless false is passed, as it is for the
 * price that free sending starts from.
 */
const amount = (name: keyof ShopSettings, label: string, required = true): Field<ShopSettings> => ({
  name,
  label,
  placeholder: label,
  type: 'amount',
  required,
  min: 0,
  max: highestTariff,
});

/**
 * Each carrier adds two amounts, one for up to 2 kilograms and one per further kilogram. Only the
 * first carrier, at index 0, carries the group's title, so the title isn't repeated for the
 * others.
 */
export const shopFields: readonly Field<ShopSettings>[] = [
  {
    name: 'hasFreeSendPrediction',
    label: 'شرط ارسال رایگان برای خرید بالا وجود دارد؟',
    type: 'checkbox',
    group: 'ارسال رایگان',
  },
  {
    ...amount('freeSendPredictionPrice', 'مبلغ شرط ارسال رایگان برای خرید بالا به تومان', false),
    // The price is needed only while free sending is on: true with 0 gives the message, true with
    // 500000 or false with 0 gives none.
    clash: ({ hasFreeSendPrediction, freeSendPredictionPrice }) =>
      hasFreeSendPrediction && !freeSendPredictionPrice ? 'برای ارسال رایگان لازم است' : undefined,
  },
  ...carriers.flatMap(({ name, upTo2Kg, eachKg }, index) => [
    {
      ...amount(upTo2Kg, `حداقل هزینه ارسال یک مرسوله با ${name} به ازای 2 کیلوگرم`),
      group: index ? undefined : 'تعرفه های ارسال',
    },
    amount(eachKg, `هزینه ارسال با ${name} به ازای ${index ? '1' : 'هر'} کیلوگرم`),
  ]),
  { name: 'isProductDisabled', label: 'فروش محصولات متوقف شود؟', type: 'checkbox', group: 'وضعیت فروش' },
];

/** A group with what one form has its own way: `altered(identityFields, { birthDay: usualBirthDays })`. */
export const altered = <Model>(
  fields: readonly Field<Model>[],
  changes: { [Name in keyof Model]?: Partial<Field<Model>> },
): Field<Model>[] => fields.map((field) => ({ ...field, ...changes[field.name] }));

/**
 * The date of birth starts at a real date, not empty, and one that lies within usualBirthDays, so
 * a form with those bounds accepts it untouched.
 */
export const blankProfile: ProfileTexts = {
  address: '',
  resume: '',
  nationalCode: '',
  identificationCode: '',
  birthDay: '1370-01-01',
  userAvatarAddress: '',
  name: '',
  family: '',
  mainResume: '',
  site: '',
  telegram: '',
  instagram: '',
  whatsApp: '',
  linkedIn: '',
};

/**
 * Forms spread this next to blankProfile; the two have no key in common, so their order doesn't
 * matter.
 */
export const blankShop: ShopSettings = {
  burberryPriceEachKg: 0,
  minBurberryPrice: 0,
  specialPostPriceEachKg: 0,
  minSpecialPostPrice: 0,
  postPriceEachKg: 0,
  minPostPrice: 0,
  tipaxPriceEachKg: 0,
  minTipaxPrice: 0,
  bikeDeliveryPriceEachKg: 0,
  minBikeDeliveryPrice: 0,
  freeSendPredictionPrice: 0,
  hasFreeSendPrediction: false,
  isProductDisabled: false,
};
