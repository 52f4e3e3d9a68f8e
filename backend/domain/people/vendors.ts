/*
 * Builds the admin handlers for one vendor role, so that teachers and sellers share their search,
 * activation, profile edits and earnings. Each handler is wrapped for admins and looks accounts up
 * among the users with an entry for the role, whatever the state of that entry. Changes are made
 * to the user records in the store, while searches return flat profiles built from them.
 */
import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type { TeacherListFilter, UserAmountRequest } from '../../../src/app/services/records/person.ts';
import type { AccountProfile, TeacherAdminProfile } from '../../../src/app/services/records/profile.ts';
import { store } from '../../store/index.ts';
import type { User, Vendor } from '../../store/people.ts';
import { holder } from '../access/audience.ts';
import { hasRole, setRole } from '../access/roles.ts';
import { demand, found, success } from '../common/answers.ts';
import { highestBalance, isAmount, isBetween } from '../common/checks.ts';
import { overwrite } from '../common/edits.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { byId } from '../common/records.ts';
import { approveProfile, drafted, saveProfile, teacherProfileOf } from './profiles.ts';

/** Teachers and sellers as admins see them: all who were given the role or applied for it. */

const vendors = (role: Vendor): User[] => store.users.filter(({ roles }) => role in roles);

/**
 * Joins three sources into one flat record: the profile texts, the user's own members and the
 * flags of the profile. Here isActive is the state of this role, not of the whole account.
 */
function accountOf(user: User, role: Vendor): AccountProfile {
  const { isEdited, ...texts } = teacherProfileOf(user);
  const { isShow, isRested, lastUpdateDate } = found(user.profile);
  const { email, phone, createDate } = user;
  return { ...texts, email, phone, isActive: hasRole(user, role), isShow, isRested, createDate, lastUpdateDate };
}

/**
 * The order is part of the interface, since searchId is an index into it: 4 searches by id. Moving
 * a name changes what clients search.
 */
const searched = ['nationalCode', 'identificationCode', 'name', 'family', 'id', 'email'] as const;

/** An id is found whole: account 4 is not account 14. */
export function searchVendors(role: Vendor, { title, searchId }: TeacherListFilter): AccountProfile[] {
  const key = searched[searchId];
  demand(key);
  // An empty title matches every id. Otherwise digits are made Latin first, so '۴' finds account
  // 4, and text that is no number becomes NaN and finds nobody.
  const matches = (account: AccountProfile) =>
    key === 'id' ? !title || account.id === Number(latinDigits(title)) : contains(title, account[key]);
  return vendors(role)
    .map((user) => accountOf(user, role))
    .filter(matches)
    .sort(newestFirst);
}

export function vendorHandlers(role: Vendor) {
  const vendor = (id: number) => byId(vendors(role), id);
  const act = (change: (user: User) => unknown) =>
    holder(['Admin'], (id: number) => {
      change(vendor(id));
      return success();
    });
  const book = (sign: 1 | -1) =>
    holder(['Admin'], ({ id, cash }: UserAmountRequest) => {
      const user = vendor(id);
      // Taking 800 from 500 gives -300, which is raised to 0. Nothing is stored until the check
      // below has passed.
      const balance = Math.max(0, user.earnings + sign * cash);
      // Cash must be at least 1, or a negative reduction would add money. The upper limit on the
      // balance matters only when adding.
      demand(isAmount(cash) && isBetween(cash, 1, highestBalance) && (sign < 0 || balance <= highestBalance));
      user.earnings = balance;
      return success();
    });

  return {
    page: <Name extends string>(name: Name) =>
      holder(['Admin'], (filter: TeacherListFilter) => success(pageOf(filter, name, searchVendors(role, filter)))),
    count: holder(['Admin'], () => success(vendors(role).length)),
    readEdit: <Profile>(profileOf: (user: User) => Profile) =>
      holder(['Admin'], (id: number) => success(profileOf(drafted(vendor(id))))),
    approveEdit: act(approveProfile),
    save: holder(['Admin'], (sent: TeacherAdminProfile) => {
      // With overwrite the admin's save takes effect at once instead of waiting for approval.
      saveProfile(vendor(sent.id), role, sent, overwrite);
      return success();
    }),

    active: (isActive: boolean) => act((user) => setRole(user, role, isActive ? 'Active' : 'DeActive')),
    shown: (isShow: boolean) => act(({ profile }) => Object.assign(found(profile), { isShow })),
    resting: (isRested: boolean) => act(({ profile }) => Object.assign(found(profile), { isRested })),

    earnings: holder(['Admin'], (id: number) => success(vendor(id).earnings)),
    credit: book(1),
    debit: book(-1),
  };
}
