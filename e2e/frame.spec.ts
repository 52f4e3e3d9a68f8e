/*
 * Drives the built site in a browser and checks what its screens have in common: typeface and text
 * size, history, scrolling, focus, sign-out across tabs, loading and new versions. Fixtures give
 * each test its page, and data that start anew. Tests first hold back, abort or replace answers,
 * or take over the page's clock, and only then open an address, since routes, init scripts and
 * clocks must stand before the page's own scripts run. What settles over time is polled; a plain
 * read follows only where the moment is already fixed. Two tests read dist/local/browser from the
 * disk, so a build has to exist.
 */
import { existsSync, readdirSync } from 'node:fs';
import { extname } from 'node:path';
import type { Page } from '@playwright/test';
import { holdAnswer } from './change-answer.ts';
import { button, link, sideMenu } from './find.ts';
import { expect, test } from './fixtures.ts';
import { callsOf } from './operations.ts';
import { scriptsWith } from './scripts.ts';

const heading = (page: Page) => page.getByRole('banner').getByRole('heading');
/**
 * The element inside ion-content does the scrolling, not the document, so positions are read here
 * and window.scrollY would tell nothing.
 */
const content = (page: Page) => page.locator('ion-content .inner-scroll');
const scrolled = (page: Page) => content(page).evaluate(({ scrollTop }) => scrollTop);
/** How far the page can be scrolled: it grows while it is drawn. */
const room = (page: Page) => content(page).evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);

test('the first visit is written in the site’s typeface, also when that comes late', async ({ page, context }) => {
  // Holds each font file until the heading is visible, so the text is first drawn in a fallback
  // face and the typeface arrives afterwards.
  await page.route('**/*.woff2', (route) =>
    heading(page)
      .waitFor()
      .then(() => route.continue()),
  );
  await page.goto('/Teachers');
  await expect(heading(page)).toHaveText('مدرسین');

  const tools = await context.newCDPSession(page);
  await tools.send('DOM.enable');
  await tools.send('CSS.enable');
  // Node ids exist only within a document that was asked for in this protocol session, so
  // getDocument has to precede the query for the h1.
  const { root } = await tools.send('DOM.getDocument');
  const { nodeId } = await tools.send('DOM.querySelector', { nodeId: root.nodeId, selector: 'h1' });
  // Asks which fonts really drew the glyphs, not which the styles name. The array must match in
  // length too: a heading drawn partly in a system font gives two entries and fails. Polled,
  // because the swap follows the drawing.
  await expect
    .poll(async () => (await tools.send('CSS.getPlatformFontsForNode', { nodeId })).fonts)
    .toMatchObject([{ isCustomFont: true }]);
});

test('a text of twice the size stays on the screen, beside its box, and leaves the page its room', async ({
  page,
  context,
  signIn,
}) => {
  const tools = await context.newCDPSession(page);
  await tools.send('Page.enable');
  // 32 is twice the usual 16 pixels. Only text sized relative to the browser's setting grows by
  // this, and the pages opened afterwards are laid out with it.
  await tools.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.goto('/');
  await expect(page.getByRole('main').getByRole('heading', { name: 'Kalvenmora' })).toBeInViewport({ ratio: 1 });

  await page.goto('/c/8');
  const buying = page.getByRole('region', { name: 'قیمت و ثبت نام' });
  // The bound is about 140.7 pixels: with doubled text, the price region may not grow over the
  // page it belongs to.
  expect((await buying.boundingBox())!.height).toBeLessThan(844 / 6);

  await signIn('buyer');
  await page.goto('/RidirIrov/AtmosphericPressure');
  // Width of the content beyond its box: content of 320 pixels in a box of 300 gives 20, and
  // content that fits gives 0.
  const cutOff = (box: HTMLElement) => box.scrollWidth - box.clientWidth;
  expect(await page.getByText('فشار هوای دریا').first().evaluate(cutOff)).toBeLessThan(1);
  await page.goto('/UserPanel/14');
  const order = page.locator('app-order').filter({ has: button(page, 'پرداخت آنلاین') });
  expect(await order.evaluate(cutOff)).toBeLessThan(1);
});

test("in somebody's own colours, the chosen segment differs from the others and a button has an edge", async ({
  page,
  signIn,
}) => {
  await page.emulateMedia({ forcedColors: 'active' });
  await signIn('admin');
  await page.goto('/AdminPanel/OffCode');
  // As painted: the styles still tell of the colours that were taken away.
  const painted = async (name: string, left: number) => {
    // Takes one pixel at half the button's height, `left` pixels from its left side. A button at x
    // 100, y 200 and 40 high, with left 12, gives the pixel at 112, 220. Two such pictures have
    // the same hex text when their colours are equal.
    const { x, y, height } = (await button(page, name).boundingBox())!;
    return (await page.screenshot({ clip: { x: x + left, y: y + height / 2, width: 1, height: 1 } })).toString('hex');
  };
  // Twelve pixels in lies the filling, so this compares the chosen segment's surface with that of
  // another; the next line compares a button's outermost pixel with its own filling.
  expect(await painted('ایجاد', 12)).not.toBe(await painted('ویرایش', 12));
  expect(await painted('ایجاد کد تخفیف', 0)).not.toBe(await painted('ایجاد کد تخفیف', 12));
});

test('browsers keep for good what the build names by its content, and nothing else', async ({ request }) => {
  // The recursive listing also holds folders; those without a dot in their name drop out by having
  // no extension. Paths are relative to the build folder and so serve as addresses.
  const files = readdirSync('dist/local/browser', { recursive: true, encoding: 'utf8' }).filter((file) =>
    extname(file),
  );
  const headers = { 'accept-encoding': 'identity' };
  const answers = await Promise.all(files.map((file) => request.head(`/${file}`, { headers })));
  // Promise.all keeps the order of its input, so answers[index] belongs to the file at the same
  // index.
  const kept = files.filter((_, index) => answers[index].headers()['cache-control']?.includes('immutable'));
  // Both lists are filtered from the same one, so their order agrees and equality works both ways:
  // a script lacking "immutable" fails, and so does a page that has it. Scripts with "worker" in
  // their name must be asked for again, or browsers would hold on to an old one.
  expect(kept).toEqual(files.filter((file) => /\.(js|css|woff2)$/.test(file) && !file.includes('worker')));
});

test('the build carries the licences of what it holds, and no site map without a site', async ({ request }) => {
  const licences = await (await request.get('/3rdpartylicenses.txt')).text();
  expect(licences).toContain('Package: @ionic/core');
  expect(licences).toContain('SIL OPEN FONT LICENSE');
  // The local back end writes one itself.
  expect(existsSync('dist/local/browser/sitemap.xml')).toBe(false);
});

test('the back control stays in the site, and knows the way after a reload', async ({ page }) => {
  // Puts an entry outside the application into the history, right before the course, for the last
  // step to run into.
  await page.goto('/robots.txt');
  await page.goto('/c/12');
  const toQuestions = page.getByRole('link', { name: 'پرسش سوال در دوره' });
  // The second round reloads in between, which wipes whatever the running application remembers;
  // the way back must then come from something that outlives it.
  for (const reloads of [false, true]) {
    await toQuestions.click();
    await expect(page).toHaveURL('/Questions/12');
    if (reloads) await page.reload();
    await button(page, 'بازگشت').click();
    await expect(page).toHaveURL('/c/12');
    await expect(toQuestions).toBeVisible();
  }
  // Behind the course the browser's history holds /robots.txt. A plain step back would land there,
  // but the control has to lead to the home page.
  await button(page, 'بازگشت').click();
  await expect(page).toHaveURL('/');
});

test('keys scroll a page, wherever the focus is', async ({ page }) => {
  for (const key of ['PageDown', 'Space']) {
    await page.goto('/Home/Search');
    // A page still being drawn may be too short to scroll by the 300 pixels asked for below.
    await expect.poll(() => room(page)).toBeGreaterThan(1000);
    // Space is tried without this focus, because on a button it would press the button instead of
    // scrolling.
    if (key === 'PageDown') await button(page, 'منو').focus();
    await page.keyboard.press(key);
    await expect.poll(() => scrolled(page), key).toBeGreaterThan(300);
  }
});

// `open` names the button that brings up the box. Where it is absent, the case runs as a visitor
// and the element below is a link, not a button.
for (const { what, address, open, box, below } of [
  { what: 'a reply is cancelled', address: '/c/9', open: 'ثبت پاسخ', box: 'پاسخ شما:', below: 'لغو' },
  { what: 'an address is cancelled', address: '/Cart', open: 'آدرس جدید', box: 'آدرس', below: 'لغو' },
  { what: 'a seller applies', address: '/Account', box: 'رمز عبور', below: 'درخواست فروشنده شدن' },
])
  test(`a mouse needs one click below an empty box: ${what}`, async ({ page, signIn, member }) => {
    // The cart lies with the back end under the account, so another session of the buyer can fill
    // it before the page opens.
    const goods = { productId: 9, count: 1, orderSendTypeId: 4, designId: 0, weight: 0, extraDeliveryPrice: 0 };
    await (
      await member('buyer')
    )('Order/AddProductById', goods);
    if (open) await signIn('buyer');
    await page.goto(address);
    if (open) await button(page, open).first().click();
    const empty = page.getByLabel(box, { exact: true });
    await empty.click();
    // The mouse button stays down for 200 ms. Pressing it takes the focus from the empty box; if a
    // message then appeared and moved the target before the release, the click would be lost.
    await (open ? button(page, below) : link(page, below)).click({ delay: 200 });
    await expect(empty).toHaveCount(0);
  });

test.describe('an empty box says so to whoever leaves it', () => {
  // Without this, `tap` throws, and both the first step and one of the ways to leave use it.
  test.use({ hasTouch: true });
  for (const [way, leave] of Object.entries({
    'by keyboard': (page: Page) => page.keyboard.press('Tab'),
    'with a finger': (page: Page) => page.getByLabel('ایمیل').tap(),
    'with the mouse': (page: Page) => page.getByRole('heading', { name: 'همکاری با کالونمورا' }).click(),
  }))
    test(way, async ({ page }) => {
      await page.goto('/Account');
      const empty = page.getByLabel('رمز عبور');
      await empty.tap();
      await leave(page);
      await expect(empty).toHaveAccessibleDescription('این مورد را وارد کنید');
    });
});

test('after a page number is tapped, the page does not pull a scrolling hand back', async ({ page }) => {
  // Must come before the page opens, so that its timers and dates run on the clock the test
  // controls.
  await page.clock.install();
  await page.goto('/Home/Search');
  const number = button(page, 'صفحه 2').last();
  await expect(number).toBeVisible();
  // Stops the page's time ten seconds ahead of its own now; from here it moves only by runFor.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
  // Only now the page has its height.
  await number.click({ trial: true });
  const start = await scrolled(page);
  await number.click();
  // Lets the page's time run in steps of 100 ms until it is well on its way up: from 3000, this
  // ends at the first reading below 1500.
  await expect(async () => {
    await page.clock.runFor(100);
    expect(await scrolled(page)).toBeLessThan(start / 2);
  }).toPass();
  const place = await scrolled(page);
  await page.mouse.wheel(0, 200);
  await expect.poll(() => scrolled(page)).toBeGreaterThan(place);
  // Gives anything left of the page's own scrolling time to run; if it still went on, the position
  // would fall back below `place`.
  await page.clock.runFor(1500);
  expect(await scrolled(page)).toBeGreaterThan(place);
});

test('the focus follows to the next page and back, and outlives a page change and a dialog', async ({ page }) => {
  await page.goto('/Home/Search');
  const course = page.locator('app-item-card').getByRole('link').first();
  await course.press('Enter');
  await expect(heading(page)).toBeFocused();
  await page.goBack();
  await expect(course).toBeFocused();

  await button(page, 'صفحه 2').last().press('Enter');
  await expect(page).toHaveURL(/page=2/);
  // Which element has the focus is left open, but it has to lie in the main part: had the pressed
  // button taken the focus away with it, the count would be 0.
  await expect(page.getByRole('main').locator(':focus')).toHaveCount(1);

  await button(page, 'فیلتر').press('Enter');
  // The dialog itself takes the focus, not a control in it, and on closing gives it back to the
  // button that opened it.
  await expect(page.getByRole('dialog')).toBeFocused();
  await button(page.getByRole('dialog'), 'بستن').press('Enter');
  await expect(button(page, 'فیلتر')).toBeFocused();

  await button(page, 'منو').press('Enter');
  await sideMenu(page).getByRole('link', { name: 'مدرسین' }).click();
  await expect(page).toHaveURL('/Teachers');
  await expect(heading(page)).toBeFocused();
});

test('the focus outlives an answer that comes before anything is drawn', async ({ page, signIn }) => {
  await page.clock.install();
  await signIn('teacher');
  await page.goto('/TeacherPanel/Students?title=آموزش تیونینگ پیشرفته');
  await page.getByRole('button', { name: 'آموزش تیونینگ پیشرفته' }).click();
  const buyer = page.getByRole('button', { name: '1 - ' });
  await expect(buyer).toBeVisible();
  // With the clock stopped, nothing the page has put on a timer runs between the key press and the
  // answer.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
  // The wait is listed first, so it is already listening when the key is pressed; a fast answer
  // would otherwise be missed.
  await Promise.all([page.waitForResponse(/GetCartHistoryDetail/), buyer.press('Enter')]);
  // The waiting indicator goes as soon as the page has the answer, without being drawn anew.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.clock.resume();
  await button(page, 'بازگشت به لیست دانشجو ها').click();
  await expect(buyer).toBeFocused();
});

test('signing out in one tab signs out the others', async ({ page, context, signIn }) => {
  await signIn('buyer');
  // Pages of one context share their storage, as tabs of one browser do, so the session stored
  // through the first page holds here too.
  const other = await context.newPage();
  await other.goto('/UserPanel/1');
  // Makes sure that this tab is open as a member before the other signs out; otherwise reaching
  // /Account would prove nothing.
  await expect(other.getByLabel('مبلغ شارژ به تومان')).toBeVisible();
  await page.goto('/Teachers');
  await button(page, 'منو').click();
  await button(page, 'خروج از حساب').click();
  await button(page, 'خروج').click();
  await expect(other).toHaveURL('/Account');
  await expect(other.getByLabel('ایمیل')).toBeVisible();
});

test('a first list is asked for once: early for visitors, with the token for members', async ({ page, signIn }) => {
  const tokens: boolean[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/GetCoursesByFilter')) tokens.push('authorization' in request.headers());
  });
  await page.goto('/Home/Search');
  await expect(page.locator('app-item-card').first()).toBeVisible();
  await signIn('buyer');
  await page.goto('/Home/Search');
  await expect(page.locator('app-item-card').first()).toBeVisible();
  // Compares number and order at once: a second request on either visit, or a member's early one
  // without the token, would make the list differ. Signing in between goes by /robots.txt and adds
  // nothing.
  expect(tokens).toEqual([false, true]);
});

for (const [address, ...parts] of [
  ['/', 'app-voices', 'app-refresher'],
  ['/RurudeRira', 'app-footer', 'app-corner-buttons'],
  [
    '/c/8',
    'app-footer',
    'app-corner-buttons',
    'app-course-actions',
    'app-course-related',
    'app-comments app-text-card',
  ],
  ['/p/1', 'app-product-related', 'app-comments app-text-card'],
])
  test(`the lower parts come although the page never rests: ${address}`, async ({ page, signIn }) => {
    await signIn('buyer');
    await page.addInitScript(() => {
      // Plays a browser that is never idle: work with a timeout runs when that has passed, marked
      // as late, and work without one never runs. Parts that wait for idleness alone would
      // therefore stay away.
      window.requestIdleCallback = (work, { timeout } = {}) =>
        timeout ? window.setTimeout(() => work({ didTimeout: true, timeRemaining: () => 0 }), timeout) : 0;
    });
    await page.goto(address);
    for (const part of parts) await expect(page.locator(part), part).not.toHaveCount(0);
  });

const frame = (page: Page) => page.locator('#frame');
const scripts = '**/chunk-*.js';

test.describe('a first screen whose script did not come', () => {
  // Aborts the separately loaded scripts for every test of this group. Routes added later are
  // asked first, so a test can put its own rule above this one.
  test.beforeEach(async ({ page }) => page.route(scripts, (route) => route.abort()));

  // Another spelling leads the second one on, and a guard the third.
  for (const [address, end] of [
    ['/Home/Search?search=turbo', '/Home/Search?search=turbo'],
    ['/about?from=mail', '/About?from=mail'],
    ['/UserPanel/4?from=mail', '/Account'],
  ])
    test(`is opened by a reload and by the retry: ${address}`, async ({ page }) => {
      await page.goto(address);
      await expect(frame(page).getByRole('alert')).toHaveText('خطایی رخ داده است');
      await page.reload();
      await expect(frame(page).getByRole('alert')).toBeVisible();
      // While the screen is missing, the address stays as typed, with its query, so that a reload
      // or a retry still knows where to go.
      await expect(page).toHaveURL(address);
      await page.unroute(scripts);
      await button(frame(page), 'تلاش دوباره').click();
      await expect(frame(page)).toHaveCount(0);
      await expect(page).toHaveURL(end);
    });

  test('comes by itself with a new version of the site', async ({ page }) => {
    let openings = 0;
    page.on('request', (request) => void (openings += Number(request.isNavigationRequest())));
    // The first opening counts 1 and gets its scripts aborted; the reload that the application
    // makes itself counts 2 and lets them through.
    await page.route(scripts, (route) => (openings > 1 ? route.continue() : route.abort()));
    // Runs at every opening, but `??=` writes only where nothing is stored, so a version the
    // application has saved meanwhile survives the reload.
    await page.addInitScript(() => (localStorage['version'] ??= 'an older one'));
    await page.goto('/Home/Search?page=2');
    await expect(frame(page)).toHaveCount(0);
    await expect(page).toHaveURL('/Home/Search?page=2');
  });
});

for (const host of ['localhost', 'site.example'])
  test(`a new version is offered while the first screen is awaited, at ${host}`, async ({ page, server }) => {
    // The script of the screen is kept back until `deliver` is called, which keeps the first
    // screen awaited for as long as the test needs.
    const deliver = await holdAnswer(page, scriptsWith('app-teachers'));
    await page.addInitScript(() => (localStorage['version'] ??= 'an older one'));
    // Over plain HTTP, other sites than the machine's own have neither caches nor workers.
    await page.goto(`${server.replace('localhost', host)}/Teachers`, { waitUntil: 'commit' });
    await expect(page.getByText('نسخه جدید کالونمورا آماده است')).toBeVisible();
    await expect(frame(page)).toBeVisible();
    await button(page, 'بعدا').click();
    deliver();
    await expect(heading(page)).toHaveText('مدرسین');
  });

test('what every screen needs may be nothing at all', async ({ page }) => {
  const categories = ['GetAllCoursesCategory', 'GetAllProductsCategory'];
  const asked = new Set([...categories, 'GetAllHelpfulLink', 'GetAllOffCodes', 'GetSliders', 'GetSetting']);
  for (const operation of asked)
    await page.route(callsOf(operation), (route) => {
      // Strikes the operation off once it is called. Nothing is struck off during the loop, as the
      // page opens only after it.
      asked.delete(operation);
      return route.fulfill({ json: { status: 'Success', data: null } });
    });
  await page.goto('/Product');
  await expect(page.locator('app-item-card').first()).toBeVisible();
  // Empty means that all six were asked for and got null. One that was never called stays in the
  // list and is named by the failure.
  await expect.poll(() => [...asked]).toEqual([]);
});

test.describe('with the offline worker', () => {
  test.use({ serviceWorkers: 'allow' });

  test('a screen that was never opened says that the connection is gone, and comes with it', async ({
    page,
    context,
  }) => {
    await page.goto('/');
    await page.evaluate(() =>
      navigator.serviceWorker.register('/ngsw-worker.js').then(() => navigator.serviceWorker.ready),
    );
    await page.reload();
    // Going offline before the worker has stored the index page would leave nothing to open. The
    // answer is turned into a boolean because a Response cannot be handed from the page to the
    // test.
    await expect.poll(() => page.evaluate(() => caches.match('/index.html').then(Boolean))).toBe(true);
    await page.reload();
    await context.setOffline(true);
    // Opens an address not visited before, with the network gone: the page itself can come only
    // from the worker's store.
    await page.goto('/Home/Search');
    await expect(page.locator('#frame').getByRole('alert')).toHaveText('اینترنت قطع است');
    await context.setOffline(false);
    // Nothing is pressed or reloaded by the test here; the return of the connection alone has to
    // bring the screen.
    await expect(page.locator('app-item-card').first()).toBeVisible();
    await expect(page).toHaveURL('/Home/Search');
  });
});
