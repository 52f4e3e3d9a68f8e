/*
 * Tests the owner's side of the site through its operations: settings, off codes, links, banners,
 * mailings and upkeep jobs. Before each test a shop is opened, the owner is added and the settings
 * are taken from the seed. Most cases send one changed field in an otherwise acceptable request
 * and compare the status, and several also check that a refusal left the store alone. The upkeep
 * jobs are run twice where a second run must find nothing to do.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { ExamQuestionWithTests } from '../../../src/app/services/records/exam.ts';
import type { OffCodeDraft, SiteSetting } from '../../../src/app/services/records/site.ts';
import { cart } from '../../operations/cart.ts';
import { site } from '../../operations/site.ts';
import { upkeep } from '../../operations/upkeep.ts';
import { settings, sliders } from '../../seed/site.ts';
import type { Exam } from '../../store/exams.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { anEntry, as, aUser, visitor } from '../../testing/fixtures.ts';
import { addressId, goods, openShop } from '../../testing/shop.ts';
import { startPayment } from '../payments/payments.ts';

/**
 * The confirmed email matters: it makes the owner the one recipient of the mailing to verified
 * members.
 */
const ownerUser = aUser(9, { email: 'owner@example', emailConfirm: true, roles: { SuperAdmin: 'Active' } });
const owner = as(ownerUser);
let sara: User;

beforeEach(() => {
  ({ sara } = openShop());
  store.users.push(ownerUser);
  store.settings = settings();
});

describe('settings', () => {
  it.each<[Partial<SiteSetting>, string]>([
    [{ limitTitle: '', offDate: '', isOff: false }, 'Success'],
    [{ offDate: null }, 'Success'],
    [{ telegram: 'javascript:alert(1)' }, 'Error'],
    [{ ridirIrovVideo: '../elsewhere' }, 'Error'],
    [{ siteVersion: '' }, 'Error'],
    [{ offDate: 'tomorrow' }, 'Error'],
    [{ limitTitle: 'x'.repeat(1001) }, 'Error'],
  ])('case %#', (change, status) => {
    // Must be a copy, because saving writes into the stored object itself.
    const before = { ...store.settings };
    expect(site.Site.UpdateSetting({ ...before, ...change }, owner).status).toBe(status);
    // Read as a visitor, so this also shows that the settings are open to everybody and that a
    // refused save changed none of them.
    expect(site.Site.GetSetting(undefined, visitor).data).toEqual(
      status === 'Success' ? { ...before, ...change } : before,
    );
  });
});

it('a stored value that is refused today keeps nothing else from being saved', () => {
  // Neither value would pass as a new one.
  const old = { ...store.settings, iosApp: '-', ridirIrovVideo: 'a-b' };
  store.settings = { ...old };
  const save = (change: Partial<SiteSetting>) => site.Site.UpdateSetting({ ...old, ...change }, owner).status;
  expect(save({ isCourseDisabled: true })).toBe('Success');
  // An old value passes only unchanged and under its own name: "-" is stored for iosApp, yet
  // refused for androidApp.
  expect([save({ iosApp: '--' }), save({ iosApp: '' }), save({ androidApp: '-' })]).toEqual(Array(3).fill('Error'));

  // Gives the stored banners a link and an image that a new banner could not have.
  store.sliders = sliders().map((banner) => ({ ...banner, link: '//old', imageName: 'old.png' }));
  const banner = { ...store.sliders[0] };
  expect(site.Site.AddOrUpdateSlider({ ...banner, title: 'new' }, owner).status).toBe('Success');
  // Changing the link ends the exception, even though the new one looks just like the old.
  expect(site.Site.AddOrUpdateSlider({ ...banner, link: '//new' }, owner).status).toBe('Error');
});

describe('off codes', () => {
  // Has the empty values of a form, such as '' and null, which must be stored as 0.
  const blank = {
    id: null,
    isActive: true,
    isProduct: true,
    offPercent: 10,
    offPrice: '',
    buyerUserId: null,
    courseId: 0,
  };
  const save = (code: Partial<OffCodeDraft>) =>
    site.User.AddOffCodeByAdminId(
      { ...blank, offCode: 'NEW10', limitDate: '2030-01-02T03:04', ...code } as OffCodeDraft,
      owner,
    ).status;

  it('a new one works in the cart, a deleted one only when it is restored', () => {
    cart.Order.AddProductById(goods(1), as(sara));
    const apply = () => cart.Order.AddOffCodeToCart({ OffCode: 'NEW10' }, as(sara)).status;
    save({});
    const [stored] = store.offCodes;
    // The date arrives without seconds, and ":00" is appended on saving.
    expect(stored).toMatchObject({ offPrice: 0, buyerUserId: 0, limitDate: '2030-01-02T03:04:00' });
    expect(apply()).toBe('Success');
    site.User.AdminDeleteOffCode(stored.id!, owner);
    // The save succeeds, but its isDelete is ignored in favour of the stored mark, so the next
    // attempt to use the code still fails.
    expect(save({ id: stored.id, isDelete: false })).toBe('Success');
    expect(apply()).toBe('Error');
    site.User.AdminRestoreOffCode(stored.id!, owner);
    expect(apply()).toBe('Success');
  });

  // The first is NEW10 with Persian digits, which counts as the same code. The second is empty
  // once trimmed. The ids 404 belong to no user and no course.
  it.each<Partial<OffCodeDraft>>([
    { offCode: 'NEW۱۰' },
    { offCode: ' ' },
    { offPercent: 101 },
    { offPrice: -1 },
    { isLimited: true, limitDate: '' },
    { oneUserOnly: true, buyerUserId: 404 },
    { oneCourseOnly: true, courseId: 404 },
  ])('refuses %o', (code) => {
    save({});
    // OTHER is a free code, so a case that doesn't set offCode fails through its own field and not
    // because NEW10 is taken.
    expect(save({ offCode: 'OTHER', ...code })).toBe('Error');
    expect(store.offCodes).toHaveLength(1);
  });
});

// The id of 0 used below makes each link new, so "/Course" can't pass as a stored path.
it.each([
  ['https://example.org/a', 'Success'],
  ['javascript:alert(1)', 'Error'],
  ['/Course', 'Error'],
  ['plain words', 'Error'],
])('a helpful link to %s: %s', (url, status) => {
  expect(site.Site.AddOrUpdateHelpfulLink({ id: 0, name: 'link', url }, owner).status).toBe(status);
});

// A colon inside the query is fine, but a leading slash or backslash and a full address are
// refused. An empty link is accepted too.
it.each([
  ['', 'Success'],
  ['Home/Search?title=a:b', 'Success'],
  ['/elsewhere.example', 'Error'],
  ['\\elsewhere.example', 'Error'],
  ['https://elsewhere.example', 'Error'],
])('a banner that leads to "%s": %s', (link, status) => {
  // The seed's banner is sent as a new one; with its own id, an unchanged link would pass
  // unchecked.
  expect(site.Site.AddOrUpdateSlider({ ...sliders()[0], id: 0, link }, owner).status).toBe(status);
});

it('mails all members or the confirmed ones, without what would run', () => {
  const mail = { userId: 0, title: 'news', description: '<p>hello</p><script>steal()</script>' };
  site.Admin.AdminSendEmailToUsers({ ...mail, isVerified: true }, owner);
  site.Admin.AdminSendEmailToUsers({ ...mail, isVerified: false }, owner);
  // The first mail reaches the owner alone and keeps the paragraph without the script; the second
  // includes Sara, whose email is not confirmed.
  expect(store.outbox).toMatchObject([
    { to: 'owner@example', text: '<p>hello</p>' },
    { to: expect.stringContaining(sara.email) },
  ]);
});

// Ten characters is the least a description may have, which leaves the empty token as the reason
// for the refusal.
it('takes no message to the support without a captcha token', () => {
  expect(site.User.UserMessage({ title: 'help', description: 'x'.repeat(10), token: '' }, as(sara)).status).toBe(
    'Error',
  );
});

it('keeps the password of the social account nowhere', () => {
  const message = {
    userName: 'site',
    password: 'top-secret',
    msg: 'hi',
    link: '',
    linkMsg: '',
    profileUserName: '',
    sendProfile: false,
  };
  site.Site.InstagramBotUserDirectMsg({ ...message, targetUserName: 'omid' }, owner);
  site.Site.InstagramBotFollowersDirectMsg(message, owner);
  // Both ways of sending must have left a message, or the next check would prove nothing.
  expect(store.outbox).toHaveLength(2);
  // Searches the whole store as text, so the password would be found in whatever field it had
  // ended up.
  expect(JSON.stringify(store)).not.toContain('top-secret');
});

describe('upkeep', () => {
  // Returns the statuses of two runs in a row; the second shows whether the first left anything to
  // do.
  const twice = (job: (argument: undefined, caller: typeof owner) => { status: string }) =>
    [1, 2].map(() => job(undefined, owner).status);

  it('settles what was paid at the gateway once, and nothing else', () => {
    cart.Order.AddProductById(goods(1), as(sara));
    startPayment('cart', sara, store.carts[0].id, 130_000, { phone: false, addressId });
    startPayment('wallet', sara, 0, 5000, { phone: false });
    // Marks the two payments made so far as paid. The one of 70,000 is started after this loop, so
    // it stays unpaid and must never reach the wallet.
    for (const payment of store.payments) payment.state = 'paid';
    startPayment('wallet', sara, 0, 70_000, { phone: false });

    expect(twice(upkeep.Order.CheckUnVerifyPayments)).toEqual(['Success', 'NotFound']);
    // The first job settles the cart alone: the stock has gone down, while the wallet still lacks
    // the 5000 that the second job adds.
    expect([store.products[0].count, sara.wallet]).toEqual([2, 1_000_000]);
    expect(twice(upkeep.Order.CheckUnVerifyWalletCharges)).toEqual(['Success', 'NotFound']);
    expect(sara.wallet).toBe(1_005_000);
  });

  it('mails the admins only about what is unseen', () => {
    // Only the first entry counts. The second is seen already, and the third belongs to a product
    // although its item has the same id, so the job for course questions finds nothing.
    store.entries = [
      anEntry('course', 'comment', 1, { itemId: 7 }),
      anEntry('course', 'question', 2, { itemId: 7, isSeen: true }),
      anEntry('product', 'question', 3, { itemId: 7 }),
    ];
    expect(upkeep.Course.SendAdminUnSeenCourseQuestionsList(undefined, owner).status).toBe('NotFound');
    upkeep.Course.SendAdminUnSeenCourseCommentsList(undefined, owner);
    expect(store.outbox).toMatchObject([{ to: 'owner@example', text: 'item 7: 1' }]);
  });

  it('gives a question of an issued exam its no-answer option once', () => {
    // Starts with a single option; two afterwards means that the second run added none.
    const question = { question: { id: 1 }, tests: [{ isActive: true }] } as ExamQuestionWithTests;
    store.exams = [{ questions: [question] } as Exam];
    expect(twice(upkeep.Course.AddNoOneTestsIfNotExist)).toEqual(['Success', 'NotFound']);
    expect(question.tests).toHaveLength(2);
  });

  it('blocks addresses in the spelling in which callers arrive, and frees them', () => {
    const block = (model: string) => upkeep.Site.SetBlockIp({ id: 0, model }, owner).status;
    // Empty and incomplete addresses are refused. The third has a space in front and is stored
    // without it, so the fourth is a repeat: it succeeds but adds no second entry. The last is
    // stored in lower case with its zeros shortened, as 2001:db8::1.
    expect(['', '1.2.3', ' 1.2.3.4', '1.2.3.4', '2001:DB8:0:0::1'].map(block)).toEqual([
      'Error',
      'Error',
      'Success',
      'Success',
      'Success',
    ]);
    expect(store.blockedAddresses).toEqual(['1.2.3.4', '2001:db8::1']);
    upkeep.Site.SetUnBlockIp({ id: 0, model: '1.2.3.4' }, owner);
    expect(upkeep.Site.GetBlockIps(undefined, owner)).toEqual({ type: 'text/plain', content: '2001:db8::1' });
  });
});
