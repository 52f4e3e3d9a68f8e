/*
 * Runs the admin operations on teachers and sellers against the seeded store: search, activation,
 * approval of profile edits, an admin's own edit and the seller's earnings. The store is filled
 * anew before each test, and the handlers are called directly as the seeded admin. The checks look
 * both at the answers and at the user records that the handlers change in place.
 */
import { beforeEach, expect, it } from 'vitest';
import type { SellerAdminProfile } from '../../../src/app/services/records/profile.ts';
import { vendors } from '../../operations/vendors.ts';
import { account } from '../../seed/common.ts';
import { seed } from '../../seed/index.ts';
import { fill, store } from '../../store/index.ts';
import { as } from '../../testing/fixtures.ts';
import { propose } from '../common/edits.ts';
import { hasProfileEdit, sellerProfileOf } from './profiles.ts';
import { searchVendors } from './vendors.ts';

/**
 * The seed is kept as text and parsed for each test, so one test's changes to a user can't reach
 * the next.
 */
const demonstration = JSON.stringify(seed());
beforeEach(() => fill(JSON.parse(demonstration)));

const { Admin, User } = vendors;

const admin = () => as(account('admin'));

// The number in each row is the searchId, which picks the searched member by its position: 0 is
// the national code and 5 the e-mail. In the last row 'x' becomes NaN, which equals no id.
it.each([
  ['national code', 0, '0004938268', [4]],
  ['birth certificate', 1, '1548', [4]],
  ['name', 2, 'پویا', [6]],
  ['family', 3, 'كياني', [6]],
  ['whole id, also in Persian digits', 4, '۴', [4]],
  ['e-mail', 5, 'TEACHER2@', [5]],
  ['name, among teachers only', 2, 'کامران', []],
  ['id that is no number', 4, 'x', []],
])('searches teachers by %s', (_, searchId, title, ids) => {
  expect(searchVendors('Teacher', { searchId, title, pageId: 1, takeEntity: 10 }).map(({ id }) => id)).toEqual(ids);
});

it('opens and closes a panel, and ends the sessions that know the former role', () => {
  const applicant = account('teacher.waiting');
  store.sessions.push({ userId: applicant.id, tokenHash: 'x' });
  Admin.ActivateTeacherById(applicant.id, admin());
  expect([applicant.roles.Teacher, store.sessions]).toEqual(['Active', []]);
  Admin.DeActivateTeacherById(applicant.id, admin());
  expect(applicant.roles.Teacher).toBe('DeActive');
});

it('gives no role to somebody who has not applied for it', () => {
  // An account without an entry for the role isn't among the sellers at all, hence NotFound.
  expect(Admin.ActivateSellerById(account('teacher').id, admin()).status).toBe('NotFound');
  expect(account('teacher').roles.Seller).toBeUndefined();
});

it('lists the live profile and reads the waiting one until it is approved', () => {
  const teacher = account('teacher');
  const listed = () => searchVendors('Teacher', { searchId: 4, title: '4', pageId: 1, takeEntity: 1 })[0].family;
  const { family } = teacher;
  propose(teacher, { family: 'تازه' });
  expect(User.GetTeacherProfileEditById(4, admin()).data).toMatchObject({ family: 'تازه' });
  expect(listed()).toBe(family);
  Admin.ActivateTeacherEditById(4, admin());
  expect(listed()).toBe('تازه');
  // Approving again with nothing left waiting still succeeds.
  expect(Admin.ActivateTeacherEditById(4, admin()).status).toBe('Success');
});

it("stores an admin's edit at once, but neither the e-mail, the flags nor a place", () => {
  const seller = account('seller');
  // Cloned before the save, which changes the seller in place; otherwise the e-mail and city would
  // be compared with themselves.
  const { email, shop } = structuredClone(seller);
  propose(seller, { name: 'در انتظار' });
  const { provinceId, cityId, ...profile } = sellerProfileOf(seller);
  const listed = { email: 'x@y.example', phone: '1', isActive: false, isShow: false };
  const sent: SellerAdminProfile = { ...profile, ...listed, family: 'تازه', minPostPrice: 7 };

  // The negative price must fail the whole save, so the waiting edit is checked before the valid
  // save removes it.
  expect(Admin.EditSellerProfileByAdmin({ ...sent, minTipaxPrice: -1 }, admin()).status).toBe('Error');
  expect(hasProfileEdit(seller)).toBe(true);
  expect(Admin.EditSellerProfileByAdmin(sent, admin()).status).toBe('Success');
  expect(hasProfileEdit(seller)).toBe(false);
  expect(seller).toMatchObject({ email, family: 'تازه', roles: { Seller: 'Active' }, profile: { isShow: true } });
  expect(seller.shop).toMatchObject({ cityId: shop?.cityId, tariffs: { 4: { upTo2Kg: 7 } } });
});

// The top balance is 999,999,999: adding 999 to 999,999,000 just reaches it, and adding 1000 is
// refused. A reduction of 800 from 500 stops at 0.
it.each([
  ['Add', 999_999_000, 999, 'Success', 999_999_999],
  ['Add', 999_999_000, 1000, 'Error', 999_999_000],
  ['Add', 500, -100, 'Error', 500],
  ['Add', 500, 1.5, 'Error', 500],
  ['Reduce', 500, 800, 'Success', 0],
  ['Reduce', 500, -100, 'Error', 500],
] as const)('%s on %d by %d is %s', (way, earnings, cash, status, balance) => {
  // The wallet is a separate amount, set to 42 to show that booking earnings leaves it alone.
  const seller = Object.assign(account('seller'), { earnings, wallet: 42 });
  expect(User[`Admin${way}SellerWallet`]({ id: seller.id, cash }, admin()).status).toBe(status);
  expect([User.GetAdminSellerWallet(seller.id, admin()).data, seller.wallet]).toEqual([balance, 42]);
});
