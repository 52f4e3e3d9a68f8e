/*
 * Runs the real server on a free port and speaks to it over HTTP, from static files and caching to
 * accounts, addresses and payments. The server lives in the same process, so the tests can prepare
 * and inspect its store directly between requests. Environment variables are set before the server
 * is imported, the files are written before it listens, and the store is refilled before each
 * test. Most tests register a member through the API and use the token from that answer.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Session } from '../src/app/services/records/account.ts';
import type { UserAddress } from '../src/app/services/records/person.ts';
import { setRole } from './domain/access/roles.ts';
import type { StoredArticle } from './store/articles.ts';
import { fill, store } from './store/index.ts';
import type { Payment } from './store/payments.ts';
import { loginAddress, registerAddress, walletAddress } from './testing/addresses.ts';
import { aCourse } from './testing/fixtures.ts';

/**
 * The served folder is a subfolder of this one, which leaves room for files beside it that must
 * stay out of reach.
 */
const folder = mkdtempSync(join(tmpdir(), 'server-'));
process.env.DIST = join(folder, 'browser');
process.env.FAULTS = '1';
/**
 * Imported dynamically because static imports are evaluated before the lines above, which would
 * load the server before DIST and FAULTS are set.
 */
const { server } = await import('./server.ts');

/**
 * The repetition compresses well, and the Persian letters take more than one byte each, so a
 * length counted in characters or a wrong decoding would show up as a different text.
 */
const script = 'console.log("موتور");'.repeat(100);
let site: string;

beforeAll(async () => {
  // The name browser-old begins like browser, so comparing the start of the path alone would not
  // keep the two folders apart.
  for (const [name, content] of Object.entries({
    'secret.txt': 'secret',
    'browser-old/secret.txt': 'secret',
    'browser/index.html': '<title>کالونمورا</title>',
    'browser/ngsw.json': '{}',
    'browser/main-Nl-g_3b2.js': script,
    'browser/assets/film.mp4': '0123456789',
  })) {
    // The '..' after the file name leads to its parent folder, which may already exist from an
    // earlier file.
    mkdirSync(join(folder, name, '..'), { recursive: true });
    writeFileSync(join(folder, name), content);
  }
  // Port 0 lets the system pick a free port, which is known only once the server listens.
  await new Promise<void>((done) => server.listen(0, done));
  site = `http://localhost:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.close();
  // close() only stops new connections and waits for the open ones; fetch may keep some alive, so
  // they are ended here.
  server.closeAllConnections();
  rmSync(folder, { recursive: true });
});

beforeEach(() => {
  // Tests that count users or mails start from zero and rely on this. The second city belongs to
  // province 2, which the address test needs for a mismatch.
  fill({
    outbox: [],
    provinces: [{ id: 1, name: 'تهران' }],
    cities: [
      { id: 1, name: 'تهران', provinceId: 1 },
      { id: 2, name: 'کرج', provinceId: 2 },
    ],
  });
});

/**
 * Without a token the header is a bare "Bearer ", which stands for a visitor. Calls that need a
 * token but no body pass undefined in between.
 */
const post = (path: string, body?: unknown, token = '') =>
  fetch(site + path, {
    method: 'POST',
    body: body === undefined ? null : JSON.stringify(body),
    headers: { authorization: `Bearer ${token}` },
  });

/**
 * The capital in the e-mail address matters: several tests sign in or register with other
 * spellings of it.
 */
const sara = {
  name: 'سارا',
  family: 'کریمی',
  email: 'Sara@kalvenmora.example',
  phoneNumber: '09121111111',
  password: 'turbo-1400',
  inviteId: 0,
  token: 'captcha',
};

/**
 * Does not look at the status, so a refused registration shows only in what the test does with the
 * result.
 */
const register = async (change: Partial<typeof sara> = {}): Promise<Session> =>
  (await post(registerAddress, { ...sara, ...change })).json();

describe('the built application', () => {
  it.each(['/../secret.txt', '/..%2fsecret.txt', '/assets/..%2f..%2fsecret.txt', '/..%2fbrowser-old/secret.txt'])(
    'ends at its folder: %s',
    async (path) => {
      // fetch would tidy the address up before it sends it.
      const status = await new Promise((done) =>
        get({ port: new URL(site).port, path }, (response) => {
          // An unread body would hold the connection, so it is drained although only the status
          // matters.
          response.resume();
          done(response.statusCode);
        }),
      );
      expect(status).toBe(404);
    },
  );

  it('opens with its start page under every address but those of missing files', async () => {
    // An address without a file behind it gets the start page, so that the application's router
    // can open it. A missing script must not, or the browser would receive HTML in place of code.
    expect(await (await fetch(`${site}/Course/NewCourses?page=2`)).text()).toContain('کالونمورا');
    expect((await fetch(`${site}/main-GONE1234.js`)).status).toBe(404);
  });

  it('has a site map of its own, with the articles of the day', async () => {
    const article = { kind: 'shop', id: 7, isActive: true, lastUpdateDate: '2026-03-01T10:00:00Z' };
    // The two articles differ only in id and state, so the absence of 8 comes from its being
    // inactive. The cast allows records with just a few fields.
    fill({ articles: [article, { ...article, id: 8, isActive: false }] as StoredArticle[] });
    const map = await (await fetch(`${site}/sitemap.xml`)).text();
    expect(map).toContain('/Teachers</loc>');
    expect(map).toContain('/pa/7</loc><lastmod>2026-03-01</lastmod>');
    expect(map).not.toContain('/pa/8');
  });

  it.each([
    ['/main-Nl-g_3b2.js', /immutable/],
    ['/', /^no-cache$/],
    ['/ngsw.json', /^no-cache$/],
    ['/assets/film.mp4', /max-age=86400$/],
  ])('tells browsers how long %s keeps', async (path, caching) => {
    const first = await fetch(site + path);
    expect(first.headers.get('cache-control')).toMatch(caching);
    // Sends the tag of the first answer back, to which an unchanged file has to answer 304 without
    // a body. If there were no tag, the empty header would not match and the test would fail.
    const again = await fetch(site + path, { headers: { 'if-none-match': first.headers.get('etag') ?? '' } });
    expect(again.status).toBe(304);
  });

  it.each(['br', 'gzip', 'identity'])('sends scripts as %s', async (encoding) => {
    const response = await fetch(`${site}/main-Nl-g_3b2.js`, { headers: { 'accept-encoding': encoding } });
    // An uncompressed answer carries no such header, so its absence counts as identity. fetch
    // unpacks the others, which lets the next line compare the same text for all three.
    expect(response.headers.get('content-encoding') ?? 'identity').toBe(encoding);
    expect(await response.text()).toBe(script);
  });

  // Each digit of the film equals its offset, so the parts can be read off: both ends count, which
  // makes 2-4 three bytes, and -2 means the last two. An end beyond the file is cut to 9, while a
  // start at 10 lies past the last byte and gives 416.
  it.each([
    ['bytes=2-4', 206, '234'],
    ['bytes=7-', 206, '789'],
    ['bytes=-2', 206, '89'],
    ['bytes=8-99', 206, '89'],
    ['bytes=10-', 416, ''],
  ])('sends players the part %s', async (range, status, part) => {
    const response = await fetch(`${site}/assets/film.mp4`, { headers: { range } });
    expect([response.status, await response.text()]).toEqual([status, part]);
  });
});

describe('strangers', () => {
  // Only the plain local request gets through. A foreign host is refused, even one that begins
  // with localhost, and so is a request that says it was forwarded.
  it.each([
    [{}, 200],
    [{ host: 'evil.example' }, 404],
    [{ host: 'localhost.evil.example' }, 404],
    [{ 'x-forwarded-for': '203.0.113.7' }, 404],
    [{ forwarded: 'for=203.0.113.7' }, 404],
  ])('asking for the outbox with %o get %i', async (headers, expected) => {
    const status = await new Promise((done) =>
      get(`${site}/outbox`, { headers }, (response) => done(response.resume().statusCode)),
    );
    expect(status).toBe(expected);
  });

  it.each(['/', '/Cart', '/pg/StartPay/A1', '/outbox'])('cannot frame %s', async (path) => {
    // The status is not checked. The refilled store has no payment A1, so the header has to be
    // there on that answer as well.
    expect((await fetch(site + path)).headers.get('content-security-policy')).toBe("frame-ancestors 'self'");
  });
});

describe('operations', () => {
  it('refuse a wrong type: with Error, or with HTTP 400 where an answer has no status', async () => {
    expect(await (await post('/api/Course/GetCoursesByFilter', { title: 5 })).json()).toEqual({ status: 'Error' });
    expect((await post(loginAddress, { ...sara, email: 5 })).status).toBe(400);
  });

  it('take an answer back as the next request, and no page size as their own', async () => {
    // One course more than a page of 12 holds, which makes two pages and leaves a single course on
    // the second.
    store.courses = Array.from({ length: 13 }, (_, id) => aCourse(id + 1));
    const page = async (filter: object) => (await (await post('/api/Course/GetCoursesByFilter', filter)).json()).data;
    // null stands for "not chosen", and the answer shows what was used instead: 12 for the size
    // and 1 for the page.
    const first = await page({ takeEntity: null, pageId: null, title: null, isFiltered: false });
    expect(first).toMatchObject({ takeEntity: 12, pageId: 1, pageCount: 2 });
    // Sends the complete first answer back, courses included, with only the page changed, so an
    // operation has to put up with the fields of its own answer.
    expect((await page({ ...first, pageId: 2 })).courses).toHaveLength(1);
  });

  it('are open to visitors, or to members alone, in any spelling of the address', async () => {
    const { token } = await register();
    expect((await fetch(`${site}/api/course/getallcoursescategory`)).status).toBe(200);
    expect((await fetch(site + walletAddress)).status).toBe(401);
    const wallet = await fetch(site + walletAddress.toLowerCase(), { headers: { authorization: `Bearer ${token}` } });
    expect(await wallet.json()).toEqual({ status: 'Success', data: { cash: 0 } });
  });

  it('read numbers and switches from the address as such', async () => {
    const { token } = await register();
    store.courses = [aCourse(5)];
    // Both values arrive as text, and the text "false" is truthy. Without conversion the mark
    // would be stored as liked.
    await post('/api/Course/AddOrUpdateUserLikedCourse?id=5&like=false', { responseType: 'json' }, token);
    expect(store.marks).toMatchObject([{ itemId: 5, liked: false }]);
  });

  it('fail as a test asks, as often as it asks', async () => {
    // Asks for the site settings and gives the status inside the answer, or the HTTP status number
    // if the request failed.
    const wallet = async () => {
      const response = await fetch(`${site}/api/Site/GetSetting`);
      return response.ok ? (await response.json()).status : response.status;
    };
    // With times set to 1 the fault is used up by the first call. The array below awaits its calls
    // one after the other, so 503 has to come first.
    await post('/test/fault', { operation: 'GetSetting', status: 503, times: 1 });
    expect([await wallet(), await wallet()]).toEqual([503, 'Success']);
    // The operation may also be named with its group. Without times the fault stays until it is
    // deleted.
    await post('/test/fault', { operation: 'Site/GetSetting', answer: 'Error', delay: 50 });
    const start = Date.now();
    expect(await wallet()).toBe('Error');
    // Slightly less than the delay of 50, because timers and the clock round to milliseconds.
    expect(Date.now() - start).toBeGreaterThan(45);
    await fetch(`${site}/test/fault`, { method: 'DELETE' });
    expect(await wallet()).toBe('Success');
  });
});

describe('accounts', () => {
  const login = async (change = {}) => (await post(loginAddress, { ...sara, ...change })).status;

  it('are opened once per e-mail address, and greeted without their password', async () => {
    expect((await register()).roles).toEqual({ Buyer: 'Active' });
    // Differs from the registered address only in upper and lower case.
    expect((await post(registerAddress, { ...sara, email: 'sara@KALVENMORA.example' })).status).toBe(409);
    expect(store.users).toHaveLength(1);
    expect(store.outbox).toMatchObject([{ to: sara.email }]);
    // Searches everything that was stored or sent as one string, so the password may not appear in
    // any field.
    expect(JSON.stringify([store.outbox, store.users])).not.toContain(sara.password);
  });

  it.each([{ email: 'sara' }, { phoneNumber: '12' }, { password: 'short' }, { name: ' ' }, { token: '' }])(
    'are refused for %o',
    async (wrong) => {
      expect((await post(registerAddress, { ...sara, ...wrong })).status).toBe(400);
      expect(store.users).toHaveLength(0);
    },
  );

  it('say what was wrong with a sign-in, and hold up new sign-ins alone after ten wrong passwords', async () => {
    const { token } = await register();
    expect(await login({ email: 'SARA@kalvenmora.example' })).toBe(200);
    expect(await login({ email: 'nobody@kalvenmora.example' })).toBe(404);
    // The tenth wrong password still gets 400; it is the next attempt that gets 423, even with the
    // right password.
    for (let count = 0; count < 10; count++) expect(await login({ password: 'guess' })).toBe(400);
    expect(await login()).toBe(423);
    // The session opened before goes on working, as the hold applies to signing in.
    expect((await post('/api/Order/GetUserCart', undefined, token)).status).toBe(200);
    // Without fake timers this changes only the date and leaves real timers running, so requests
    // still work. The server sees the new time because it shares the process.
    vi.setSystemTime(Date.now() + 10 * 60_000);
    // Registered as a hook so that the clock is put right even if the last expectation fails.
    onTestFinished(() => void vi.useRealTimers());
    expect(await login()).toBe(200);
  });

  it('answer 423 to every call while the super admin has locked them', async () => {
    const { token } = await register();
    store.users[0].lockedUntil = new Date(Date.now() + 60_000).toISOString();
    // Unlike the hold after wrong passwords, this lock also stops a session that is already open.
    expect([await login(), (await post('/api/Order/GetUserCart', undefined, token)).status]).toEqual([423, 423]);
  });

  it('lose their sessions when a role changes, and get a profile and a shop with the first one that needs them', async () => {
    const { token } = await register();
    // Called on the stored user directly, without a request. Even a role that is still DeActive
    // ends the session and creates the profile and the shop.
    setRole(store.users[0], 'Seller', 'DeActive');
    expect((await post('/api/Order/GetUserCart', undefined, token)).status).toBe(401);
    expect(store.users[0]).toMatchObject({ profile: { isShow: false }, shop: { tariffs: {} } });
  });
});

describe('addresses', () => {
  // The id 0 asks for a new address. The keys listed here are also the complete list that the last
  // test of this group expects to find stored.
  const home: UserAddress = {
    id: 0,
    buyerUserId: 0,
    name: 'سارا',
    family: 'کریمی',
    title: 'خانه',
    phoneNumber: '09121111111',
    address: 'خیابان آزادی',
    provinceId: 1,
    cityId: 1,
    countryId: 1,
    homePhoneNumber: '',
    companyName: '',
    postCode: '',
  };

  it('are complete, and changed by their member alone', async () => {
    // The two registrations are awaited in turn, so the first member is surely users[0], which the
    // end of the test looks at.
    const [{ token }, other] = [await register(), await register({ email: 'omid@kalvenmora.example' })];
    const save = async (address: UserAddress, by = token) =>
      (await post('/api/User/AddOrUpdateUserProductAddress', address, by)).json();
    // City 2 lies in province 2, but the address names province 1.
    expect(await save({ ...home, cityId: 2 })).toEqual({ status: 'Error' });
    const { data: id } = await save(home);
    expect(await save({ ...home, id, title: 'کار' }, other.token)).toEqual({ status: 'AccessDenied' });
    await save({ ...home, id, title: 'کارگاه' });
    // Still a single address: saving with a known id changes it and adds none, and the other
    // member's title has left no trace.
    expect(store.users[0].addresses).toMatchObject([{ id, title: 'کارگاه' }]);
  });

  it('hold their own keys and nothing else', async () => {
    const { token } = await register();
    // The unknown key carries nine million characters. The request must still be accepted, with
    // that key dropped before saving; null as id asks for a new address like 0.
    await post('/api/User/AddOrUpdateUserProductAddress', { ...home, id: null, ballast: 'x'.repeat(9_000_000) }, token);
    expect(Object.keys(store.users[0].addresses[0]).sort()).toEqual(Object.keys(home).sort());
  });
});

describe('the payment gateway', () => {
  const payment: Payment = {
    id: 7,
    kind: 'cart',
    userId: 1,
    targetId: 9,
    amount: 1_250_000,
    phone: false,
    authority: 'A1',
    state: 'open',
    refId: '',
    isSettled: false,
    addressId: 0,
    createDate: '',
  };
  // Sends the choice as a form, as the payment page would. The redirect is not followed, because
  // its address is the result under test.
  const answer = async (reply: string) => {
    const body = new URLSearchParams({ answer: reply });
    const response = await fetch(`${site}/pg/StartPay/A1`, { method: 'POST', body, redirect: 'manual' });
    return response.headers.get('location');
  };

  it('takes one answer and keeps to it', async () => {
    // A copy, because the server changes the state of the stored payment and the next test needs
    // it open.
    store.payments = [{ ...payment }];
    expect(await (await fetch(`${site}/pg/StartPay/A1`)).text()).toContain('1,250,000 تومان');
    expect(await answer('pay')).toBe('/Cart/OnlinePayment/7-9?Status=OK&Authority=A1');
    const { refId } = store.payments[0];
    // The second answer says cancel and still leads to the address of a successful payment, since
    // the first one has settled the matter.
    expect(await answer('cancel')).toBe('/Cart/OnlinePayment/7-9?Status=OK&Authority=A1');
    // Comparing the refId kept from before shows that the second answer has not issued a new one.
    expect(store.payments).toMatchObject([{ state: 'paid', refId }]);
    expect(await (await fetch(`${site}/pg/StartPay/A1`)).text()).not.toContain('<form');
  });

  it('returns a cancelled charge to the phone application, and knows only real payments', async () => {
    store.payments = [{ ...payment, kind: 'wallet', targetId: 0, phone: true }];
    // A wallet charge has no target, so the address holds the payment id alone, where the cart
    // above had 7-9.
    expect(await answer('cancel')).toBe('/Cart/PhoneWallet/7?Status=NOK&Authority=A1');
    expect((await fetch(`${site}/pg/StartPay/A2`)).status).toBe(404);
  });
});
