/*
 * Drives the admin's user operations against a small store of four members and checks both the
 * answers and the records left behind. The members are built so that each order and filter gives a
 * different result, and they are rebuilt before each test. Sign-in and sessions are the real ones,
 * so blocking and locking are judged by whether a member can still get in.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { identity } from '../../operations/identity.ts';
import { users } from '../../operations/users.ts';
import type { Identity } from '../../store/identities.ts';
import { fill, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { aCourse, as, aUser } from '../../testing/fixtures.ts';
import { aCode } from '../../testing/shop.ts';
import { hashPassword } from '../access/passwords.ts';
import { callerOf, isLocked, openSession } from '../access/sessions.ts';
import { signIn } from '../account/sign-in.ts';

/**
 * Hashed once and shared by all members; login sends the same words in plain.
 */
const password = hashPassword('secret-words');
/**
 * A higher id means a later createDate, here from 2026-01-11 for member 1 to 2026-01-21 for member
 * 11. Points are ten times the id unless overridden.
 */
const member = (id: number, name: string, more: Partial<User> = {}) =>
  aUser(id, {
    name,
    family: `${name}i`,
    email: `${name}@mail.example`,
    phone: `091200000${id}`,
    password,
    createDate: `2026-01-${id + 10}`,
    wallet: 300,
    points: id * 10,
    ...more,
  });
/**
 * The markup in the name is there for the export test, which expects it unchanged.
 */
const papers = (buyerUserId: number, isVerify: boolean, isSeen: boolean) =>
  ({ id: buyerUserId, buyerUserId, name: '<b>Sara</b>', isVerify, isSeen }) as Identity;

/**
 * The tests read results straight off these variables, so the store has to hold these very
 * objects.
 */
let sara: User, omid: User, owner: User;
/**
 * Returns a function, because toThrow has to make the call itself.
 */
const login = (email: string) => () => signIn({ email, password: 'secret-words', token: 'captcha' });

beforeEach(() => {
  [sara, omid] = [member(1, 'sara', { emailConfirm: true }), member(11, 'omid')];
  // Member 4 gets no identity record below, which the tests of missing records rely on. With 5
  // points, nima is last by points though not the oldest.
  owner = member(3, 'owner', { roles: { SuperAdmin: 'Active' } });
  fill({
    users: [sara, omid, owner, member(4, 'nima', { points: 5 })],
    identities: [papers(1, false, false), papers(11, true, false), papers(3, true, true)],
    courses: [aCourse(7)],
  });
});

// Each row gives the searchId, the typed title and the ids in the expected order. Newest first is
// 11, 4, 3, 1, while points of 110, 30, 10 and 5 give 11, 3, 1, 4. The row with 'omidi' under kind
// 3 finds nobody, because that is a family name.
describe('the search', () => {
  it.each<[number, string | null, number[] | undefined]>([
    [1, null, [11, 4, 3, 1]],
    [1, 'SARA@', [1]],
    [2, '۰۹۱۲۰۰۰۰۰۴', [4]],
    [3, 'omid', [11]],
    [3, 'omidi', undefined],
    [4, 'omidi', [11]],
    [5, '۱', [1]],
    [5, 'sara', undefined],
    [6, 'a text left in the box', [1]],
    [7, null, [11, 3]],
    [8, null, [11, 3, 1]],
    [9, null, [11]],
    [10, null, [3]],
    [11, null, [11, 3, 1, 4]],
    [12, null, [4, 1, 3, 11]],
    [13, '10', [1]],
  ])('of kind %i for %s finds %j', (searchId, title, ids) => {
    const { data } = users.Admin.GetUserListByFilter({ pageId: 1, takeEntity: 10, title, searchId }, as(owner));
    // A search without a match carries no list, so undefined is what such a row expects.
    expect(data?.userList.map(({ buyerUserId }) => buyerUserId)).toEqual(ids);
  });
});

describe('an account', () => {
  const { Account } = users;

  it('that is blocked loses its sessions for good, and signs in again once it is activated', () => {
    const token = openSession(sara);
    // The address is sent in other capitals to show that the lookup ignores case.
    Account.BlockAdminUserByEmail({ email: 'SARA@mail.example' }, as(owner));
    expect(login(sara.email)).toThrow('قفل');
    Account.ActiveAdminUserByEmail(sara, as(owner));
    // Asked after the activation: the old token must stay dead even though the account is open
    // again.
    expect(callerOf(token).user).toBeUndefined();
    expect(login(sara.email)).not.toThrow();
  });

  it('is locked for twelve hours; unlocking also forgives wrong passwords', () => {
    // Enough wrong passwords to hold the member up even without the admin's lock.
    for (let count = 0; count < 10; count++)
      expect(() => signIn({ email: sara.email, password: 'wrong', token: 'captcha' })).toThrow();
    Account.ActiveLockout({ email: sara.email, token: 'failed' }, as(owner));
    // One decimal place allows a difference of under 0.05 hours, or three minutes, for the time
    // that passes during the test.
    expect((Date.parse(sara.lockedUntil!) - Date.now()) / 3_600_000).toBeCloseTo(12, 1);
    expect([isLocked(sara), isLocked(omid)]).toEqual([true, false]);
    Account.DeActiveLockout({ email: sara.email, token: 'failed' }, as(owner));
    // Succeeds only if unlocking cleared both the lock and the count of mistakes.
    expect(login(sara.email)).not.toThrow();
  });

  it('of the super admin is not closed by themselves', () => {
    // A copy is needed, since comparing owner with itself would pass whatever had changed. It also
    // shows that a refusal does not stamp lastUpdateDate.
    const before = structuredClone(owner);
    const answers = [
      Account.BlockAdminUserByEmail(owner, as(owner)),
      Account.ActiveLockout({ email: owner.email, token: 'failed' }, as(owner)),
      Account.AdminForceDeActive({ buyerId: 3, role: 'SuperAdmin' }, as(owner)),
    ];
    expect([answers.map(({ status }) => status), owner]).toEqual([['Error', 'Error', 'Error'], before]);
  });

  it('keeps a role that is taken away, and tells its roles even without an identity record', () => {
    Account.AdminForceActive({ buyerId: 4, role: 'Seller' }, as(owner));
    Account.AdminForceDeActive({ buyerId: 4, role: 'Seller' }, as(owner));
    // Member 4 never held Admin, so there is nothing to suspend. Seller was given first and
    // therefore remains, as false, in the roles below.
    expect(Account.AdminForceDeActive({ buyerId: 4, role: 'Admin' }, as(owner)).status).toBe('Error');
    expect(users.User.GetAdminUserDetail(4, as(owner))).toEqual({
      status: 'NotFound',
      data: { roles: { Buyer: true, Seller: false } },
    });
  });

  it('takes a new e-mail that is valid and free, which is then not confirmed', () => {
    const change = (email: string) => users.Admin.AdminChangeEmailUser({ userId: 1, email }, as(owner)).status;
    // The first is omid's address with a space and a capital, so it counts as taken. The last is
    // accepted and stored without its spaces.
    expect([' Omid@mail.example', 'no address', ' new@mail.example '].map(change)).toEqual([
      'Error',
      'Error',
      'Success',
    ]);
    // sara starts out confirmed, so false here comes from the change.
    expect(sara).toMatchObject({ email: 'new@mail.example', emailConfirm: false });
    expect(login('sara@mail.example')).toThrow('یافت نشد');
  });
});

// Each row gives the operation, the amount, the status and sara's wallet and points afterwards,
// starting from 300 and 10. Reducing by 500 succeeds and stops at 0; a refused amount leaves both
// as they were.
describe('wallets and points', () => {
  it.each([
    ['AdminAddWallet', 999_999_699, 'Success', 999_999_999, 10],
    ['AdminAddWallet', 999_999_700, 'Error', 300, 10],
    ['AdminAddWallet', 0, 'Error', 300, 10],
    ['AdminReduceWallet', -5, 'Error', 300, 10],
    ['AdminReduceWallet', 500, 'Success', 0, 10],
    ['AdminAddPoint', 0, 'Success', 300, 10],
    ['AdminAddPoint', 1.5, 'Error', 300, 10],
    ['AdminReducePoint', 4, 'Success', 300, 6],
  ] as const)('%s by %d', (operation, cash, status, wallet, points) => {
    expect(users.User[operation]({ id: 1, cash }, as(owner)).status).toBe(status);
    // omid is checked too, so that a booking for one member cannot spill over to another.
    expect([sara, omid]).toMatchObject([
      { wallet, points },
      { wallet: 300, points: 110 },
    ]);
  });

  it('change for everybody within their limits, and never fall below 0', () => {
    const { User } = users;
    expect(User.AdminAddAllWallet(150_001, as(owner)).status).toBe('Error');
    expect(User.AdminAddAllPoint(900_001, as(owner)).status).toBe('Error');
    // The amount at the limit itself is accepted.
    User.AdminAddAllWallet(150_000, as(owner));
    User.AdminReduceAllWallet(100, as(owner));
    // Taking points before adding one makes the floor visible: sara's 10 falls to 0, not -10, and
    // ends at 1.
    User.AdminReduceAllPoint(20, as(owner));
    User.AdminAddAllPoint(1, as(owner));
    // Wallets come to 300 + 150,000 - 100 = 150,200. Points of 110 and 30 end at 91 and 11, and
    // nima's 5 ends at 1.
    expect(store.users.map(({ wallet, points }) => [wallet, points])).toEqual([1, 91, 11, 1].map((n) => [150_200, n]));
  });
});

it('grants only what exists, once, and takes away only what is owned', () => {
  const { AddCourseToUser, RemoveCourseToUser } = users.Course;
  const add = (courseId: number) => AddCourseToUser({ courseId, userId: 1 }, as(owner)).status;
  const remove = (userId: number) => RemoveCourseToUser({ courseId: 7, userId }, as(owner)).status;
  // Course 8 does not exist. Course 7 is granted twice with success but listed once; courseIds is
  // read after the calls, as the array is evaluated from left to right.
  expect([[8, 7, 7].map(add), sara.courseIds]).toEqual([['NotFound', 'Success', 'Success'], [7]]);
  // Member 11 does not own the course, so only the second removal succeeds.
  expect([[11, 1].map(remove), sara.courseIds]).toEqual([['NotFound', 'Success'], []]);
});

it('writes to one member alone, without script, and tells them of no code but their own', () => {
  const own = (buyerUserId: number, offPercent: number) => ({ oneUserOnly: true, buyerUserId, offPercent });
  // HIS has the larger discount, so it would be the one named if its owner were ignored.
  store.offCodes = [aCode('HERS', own(1, 10)), aCode('HIS', own(11, 50))];
  const email = { userId: 1, title: 'Hello', description: '<p>text</p><script>x()</script>', isVerified: false };
  users.Admin.AdminSendEmailToUser(email, as(owner));
  users.User.ShowPointBySms(1, as(owner));
  // The e-mail comes first and the text message second, in the order of the calls.
  expect(store.outbox).toMatchObject([
    { to: sara.email, text: '<p>text</p>' },
    { to: sara.phone, text: expect.stringContaining('HERS') },
  ]);
});

it('marks an identity seen when it is opened, verifies it for its member, and hands it out as plain text', () => {
  users.User.GetAdminUserDetail(1, as(owner));
  users.User.VerifyAdminUserById(1, as(owner));
  // Index 0 is sara's record, the first one filled in.
  expect(store.identities[0].isSeen).toBe(true);
  // Read back through the member's own operation, not the admin's.
  expect(identity.User.GetUserDetail(undefined, as(sara)).data?.isVerify).toBe(true);
  // Member 4 exists but has no identity record to verify.
  expect(users.User.VerifyAdminUserById(4, as(owner)).status).toBe('NotFound');
  expect(users.User.GetUserDetailFile(1, as(owner))).toEqual({
    type: 'text/plain',
    content: expect.stringContaining('<b>Sara</b>'),
  });
});
