/*
 * Declares which fields of a member are shown, in what order and under which label. Each fact
 * pairs a label with a function that picks the value from the record, and may name a format. The
 * lists are plain constants without state, and pieces that several of them need are spread in, so
 * a change to such a piece shows in each list that uses it.
 */
import type { Papers, UserListEntry, UserSocial } from '../../../services/records/user.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import { moment, truth } from '../kit/common-facts.ts';

/** The lines of a member's card in the list, and of the cards of their record. */

const names: Fact<UserListEntry>[] = [
  { label: 'نام:', of: ({ name }) => name },
  { label: 'نام خانوادگی:', of: ({ family }) => family },
  ...moment<UserListEntry>('عضویت:', ({ createDate }) => createDate, 'عضویت'),
];

/**
 * Typed by the one date field it reads, so the same lines fit a list entry, the social record and
 * the papers alike. The next constant does likewise for the creation date.
 */
const updated = moment<{ lastUpdateDate: string }>('بروزرسانی:', ({ lastUpdateDate }) => lastUpdateDate, 'بروزرسانی');
const entered = moment<{ createDate: string }>('ثبت:', ({ createDate }) => createDate, 'ثبت');

/**
 * The order here is the order on the card, with the shared names and joining date in the middle.
 */
export const cardFacts: Fact<UserListEntry>[] = [
  { label: 'Email:', of: ({ email }) => email },
  { label: 'موبایل:', of: ({ phoneNumber }) => phoneNumber },
  ...names,
  truth('تایید موبایل:', ({ phoneNumberConfirm }) => phoneNumberConfirm),
  truth('تایید ایمیل:', ({ emailConfirm }) => emailConfirm),
  truth('وضعیت:', ({ isActive }) => isActive),
  { label: 'امتیاز:', of: ({ point }) => point },
  { label: 'کد عضویت:', of: ({ buyerUserId }) => buyerUserId },
];

/**
 * Reads the same list entry as cardFacts, but adds the inviter's code and the last update, and
 * leaves out the states and points.
 */
export const summaryFacts: Fact<UserListEntry>[] = [
  { label: 'کد کاربر', of: ({ buyerUserId }) => buyerUserId },
  { label: 'کد معرف', of: ({ inviteId }) => inviteId },
  { label: 'ایمیل', of: ({ email }) => email },
  { label: 'شماره موبایل:', of: ({ phoneNumber }) => phoneNumber },
  ...names,
  ...updated,
];

export const socialFacts: Fact<UserSocial>[] = [
  { label: 'شناسه:', of: ({ id }) => id },
  { label: 'اینستاگرام:', of: ({ instagram }) => instagram },
  { label: 'تلگرام:', of: ({ telegram }) => telegram },
  { label: 'واتساپ:', of: ({ whatsApp }) => whatsApp },
  { label: 'لینکداین:', of: ({ linkedIn }) => linkedIn },
  { label: 'سایت:', of: ({ site }) => site },
  { label: 'بیوگرافی:', of: ({ resume }) => resume },
  ...entered,
  ...updated,
];

/**
 * The identity card uses this list twice, to display the papers and to describe their latest
 * state, so a line added here appears in both. The first birth date is cut to its day and set at
 * noon: 1990-05-04T00:00:00 becomes 1990-05-04T12:00. An empty or missing date passes through
 * unchanged, so no broken date is built. The second one shows the value as it came.
 */
export const identityFacts: Fact<Papers>[] = [
  { label: 'شناسه:', of: ({ id }) => id },
  { label: 'نام', of: ({ name }) => name },
  { label: 'نام خانوادگی:', of: ({ family }) => family },
  { label: 'نام پدر:', of: ({ fatherName }) => fatherName },
  { label: 'کد ملی:', of: ({ nationalCode }) => nationalCode },
  { label: 'شماره شناسنامه:', of: ({ identificationCode }) => identificationCode },
  { label: 'عکس کد ملی:', of: ({ nationalImage }) => nationalImage },
  { label: 'عکس شماره شناسنامه:', of: ({ identificationImage }) => identificationImage },
  { label: 'محل صدور:', of: ({ placeOfIssue }) => placeOfIssue },
  { label: 'محل تولد:', of: ({ placeOfBirth }) => placeOfBirth },
  { label: 'آدرس:', of: ({ address }) => address },
  { label: 'کدپستی:', of: ({ postCode }) => postCode },
  { label: 'تایید شده؟:', of: ({ isVerify }) => isVerify, as: 'flag' },
  // At noon, it is the same day in every time zone.
  { label: 'تاریخ تولد شمسی:', of: ({ birthDate }) => birthDate && `${birthDate.slice(0, 10)}T12:00`, as: 'date' },
  { label: 'تاریخ تولد میلادی:', of: ({ birthDate }) => birthDate },
  { label: 'شماره موبایل:', of: ({ phoneNumber }) => phoneNumber },
  ...entered,
  ...updated,
];
