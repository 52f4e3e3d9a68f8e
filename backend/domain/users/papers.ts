/*
 * Shows, verifies, corrects and exports the identity records of members, and reads the links on
 * their profiles. Records are found through identityOf by member id, and a member may have none.
 * Opening a record for review also marks it as seen, so that read changes the store.
 */
import type { UserIdentityDetail } from '../../../src/app/services/records/identity.ts';
import type { Identity } from '../../store/identities.ts';
import { type Bytes, found, notFound, success } from '../common/answers.ts';
import { identityOf, storeIdentity } from '../people/identities.ts';
import { userById } from '../people/people.ts';

/** What members have said of themselves, as the super admin reviews it. */

export function reviewIdentity(id: number) {
  const held = Object.entries(userById(id).roles);
  // Turns states into booleans: Active becomes true and any other state false, so a suspended role
  // is still listed.
  const roles = Object.fromEntries(held.map(([role, state]) => [role, state === 'Active']));
  const identity = identityOf(id);
  // The roles go along with the NotFound, since they exist without an identity record.
  if (!identity) return notFound({ roles });
  identity.isSeen = true;
  // Leaves isSeen out of the answer; by now it is true in any case.
  const { isSeen, ...detail } = identity;
  return success({ ...detail, roles });
}

export const markVerified = (isVerify: boolean) => (id: number) => {
  // found refuses a missing record before anything is assigned.
  found(identityOf(id)).isVerify = isVerify;
  return success();
};

export function correctIdentity(detail: UserIdentityDetail) {
  // Looks the member up first, so the details are filed under the id of an account that exists.
  storeIdentity(userById(detail.buyerUserId).id, detail);
  return success();
}

/** The links of a member's profile; only teachers and sellers have one. */
export function socialLinks(id: number) {
  const { profile, createDate } = userById(id);
  const { instagram, telegram, whatsApp, linkedIn, site, resume, lastUpdateDate } = found(profile);
  return success({ id, instagram, telegram, whatsApp, linkedIn, site, resume, createDate, lastUpdateDate });
}

/**
 * The order here is the order of the lines in the exported text.
 */
const fileLines: readonly [label: string, key: keyof Identity][] = [
  ['کد کاربر', 'buyerUserId'],
  ['نام', 'name'],
  ['نام خانوادگی', 'family'],
  ['نام پدر', 'fatherName'],
  ['کد ملی', 'nationalCode'],
  ['شماره شناسنامه', 'identificationCode'],
  ['محل صدور', 'placeOfIssue'],
  ['محل تولد', 'placeOfBirth'],
  ['تاریخ تولد میلادی', 'birthDate'],
  ['شماره موبایل', 'phoneNumber'],
  ['کدپستی', 'postCode'],
  ['آدرس', 'address'],
  ['تصویر کارت ملی', 'nationalImage'],
  ['تصویر شناسنامه', 'identificationImage'],
  ['تاریخ بروزرسانی', 'lastUpdateDate'],
];

/**
 * The e-mail comes from the account, the other lines from the identity record. Values are written
 * as they stand, so markup in a name stays literal in the plain text.
 */
export function identityFile(id: number): Bytes {
  const identity = found(identityOf(id));
  const lines = [
    ...fileLines.map(([label, key]) => `${label}: ${String(identity[key])}`),
    `ایمیل: ${userById(id).email}`,
    `تایید شده: ${identity.isVerify ? 'بله' : 'خیر'}`,
  ];
  return { type: 'text/plain', content: lines.join('\n') };
}
