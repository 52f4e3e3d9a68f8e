/*
 * Opens the school's front page at `/` and the shop's at `/Product` in a browser and checks what a
 * visitor sees of the bar, carousels, search, notices and recordings. Where a test needs other
 * data or a failure, it changes the server's answers through a route, `changeAnswer` or `fault`
 * before it goes to the page, because the page asks for them on load. Carousels are found by their
 * accessible name, and their position is read from the dot marked as current.
 */
import type { Locator, Page } from '@playwright/test';
import type { OffCodeRequest } from '../src/app/services/records/site.ts';
import { changeAnswer } from './change-answer.ts';
import { expect, test } from './fixtures.ts';

const carousel = (page: Page, name = 'جدید ترین دوره ها') => page.getByRole('group', { name });
/** The number of the slide that the dots tell. */
const current = (slides: Locator) => slides.locator('[aria-current=true]');

/** Some site settings other than the demonstration's. */
async function withSettings(page: Page, changes: object): Promise<void> {
  // The real answer is fetched and the given fields of `data` are laid over it, since the later
  // spread wins; status and headers stay. Of several handlers for one address Playwright runs the
  // latest first, so a second call in a test starts from the server's settings again, not from the
  // first call's changes.
  await page.route('**/api/Site/GetSetting', async (route) => {
    const response = await route.fetch();
    const answer = await response.json();
    await route.fulfill({ response, json: { ...answer, data: { ...answer.data, ...changes } } });
  });
}

test('both front pages open before the application has arrived', async ({ page }) => {
  await page.route('**/{main,chunk}-*.js', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Kalvenmora' })).toBeVisible();
  await page.goto('/Product');
  const picture = page.mainFrame().locator('#frame img[src*="slider/product-1-phone"]');
  await expect(picture).toBeInViewport();
  await expect(picture).toHaveJSProperty('naturalWidth', 720);
});

test('the bar shows what fits the window, for visitors and members', async ({ page, signIn }) => {
  // Reads once without waiting, so callers poll it; each poll sets the width again. Hidden links
  // don't count, because `getByRole` passes over them.
  const shown = async (width: number) => {
    await page.setViewportSize({ width, height: 800 });
    const links = page.getByRole('banner').getByRole('link');
    return links.evaluateAll((all) => all.map((link) => link.getAttribute('href')));
  };
  await page.goto('/');
  // The widths sit on both sides of a step: one pixel more than 350 makes room for a second link,
  // and for members 341 does what 340 doesn't yet.
  await expect.poll(() => shown(350)).toEqual(['/Account']);
  await expect.poll(() => shown(351)).toEqual(['/Account', '/RidirIrov']);
  await expect.poll(() => shown(401)).toEqual(['/Account', '/RidirIrov', '/RurudeRira']);
  await signIn('buyer');
  await page.goto('/Product');
  await expect.poll(() => shown(300)).toEqual(['/Cart']);
  await expect.poll(() => shown(340)).toEqual(['/Cart', '/UserPanel']);
  await expect.poll(() => shown(341)).toEqual(['/Cart', '/UserPanel', '/RidirIrov']);
});

test('an off code tells what it takes off, and for which course', async ({ page }) => {
  const terms = { offCode: 'TURBO', isPriceOff: true, offPrice: 500_000, oneCourseOnly: true, courseId: 12 };
  await changeAnswer(page, 'GetAllOffCodes', ([code]: OffCodeRequest[]) => [code, { ...code, ...terms, id: 99 }]);
  await page.goto('/');
  const codes = page.getByRole('group', { name: 'کد های تخفیف' }).locator('p');
  // A list of patterns demands as many paragraphs, in this order: the untouched code first, then
  // its copy with the new terms.
  await expect(codes).toHaveText([/20%\s*:\s*TUNER20/, /فقط دوره با کد 12\s*500,000 تومان\s*:\s*TURBO/]);
});

test('a search and a category lead to the school’s search', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'جستجو' }).click();
  const box = page.getByPlaceholder('جستجوی آموزشگاه');
  await box.press('Enter');
  await expect(page).toHaveURL('/');
  await box.fill(' ');
  await box.press('Enter');
  await expect(page).toHaveURL(/\/Home\/Search\?title=(%20|\+)$/);

  await page.goto('/Home');
  await page.getByRole('button', { name: 'تیونینگ' }).click();
  await page.getByRole('link', { name: 'توربو و سوپرشارژر' }).click();
  await expect(page).toHaveURL(/\/Home\/Search\?page=1&categoryIds=\d+$/);
});

test.describe('under a finger', () => {
  test.use({ hasTouch: true });

  test('slides go round both ways, however fast', async ({ page }) => {
    await page.goto('/Product');
    const touch = await page.context().newCDPSession(page);
    const swipe = async (slides: Locator, way: number) => {
      const { x, y, width } = (await slides.boundingBox())!;
      // `moved` runs from 0 to 1 across 80% of the width. At a width of 400 and `way` -1 the
      // finger goes from x + 360 to x + 40, with `way` 1 the other way round.
      const at = (moved: number) => [{ x: x + width / 2 + way * (moved - 0.5) * 0.8 * width, y: y + 90 }];
      await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(0) });
      for (const moved of [0.2, 0.4, 0.6, 0.8, 1]) {
        await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: at(moved) });
      }
      await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    };

    const banner = carousel(page, 'تازه های کالونمورا');
    await expect(current(banner)).toHaveAccessibleName('1 از 2');
    await swipe(banner, -1);
    await expect(current(banner)).toHaveAccessibleName('2 از 2');

    const products = carousel(page, 'جدید ترین محصولات');
    const cards = products.getByRole('listitem');
    // The touches go to points in the window, so the carousel has to be in view before its box is
    // measured.
    await products.scrollIntoViewIfNeeded();
    // Ten turns through nine slides go once round and one further, from 1 back to 1 and on to 2.
    // No turn waits for the one before to settle.
    for (let count = 0; count < 10; count++) await swipe(products, 1);
    await expect(current(products)).toHaveAccessibleName('2 از 9');
    await expect(cards.nth(1)).toBeInViewport({ ratio: 0.9 });
    await expect(cards.nth(0)).not.toBeInViewport();
    // A swipe that starts on a card mustn't open its link.
    await expect(page).toHaveURL('/Product');
  });
});

test('slides move on by themselves, also after a turn by hand, unless somebody points at them or prefers stillness', async ({
  page,
}) => {
  // The clock has to be replaced before the page loads, or its timers would run on the real one.
  await page.clock.install();
  await page.goto('/');
  const slides = carousel(page);
  await slides.scrollIntoViewIfNeeded();
  // In a window of this shape all of them would need a moment to be seen.
  await expect(slides.getByRole('listitem').first()).toBeInViewport({ ratio: 0.6 });
  // Small steps of one second with a short look after each, because a long jump could pass the
  // second slide.
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(current(slides)).toHaveAccessibleName('2 از 9', { timeout: 100 });
  }).toPass();
  // The click brings the first slide back and leaves the pointer over the carousel, which is why
  // 20 seconds change nothing until the mouse moves away.
  await slides.getByRole('button', { name: 'قبلی' }).click();
  await page.clock.runFor(20_000);
  await expect(current(slides)).toHaveAccessibleName('1 از 9');
  await page.mouse.move(0, 0);
  await expect(async () => {
    await page.clock.runFor(5000);
    await expect(current(slides)).not.toHaveAccessibleName('1 از 9', { timeout: 100 });
  }).toPass();

  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.reload();
  await slides.scrollIntoViewIfNeeded();
  await expect(slides.getByRole('listitem').first()).toBeInViewport({ ratio: 0.6 });
  // The pointer still lies in the corner, where it didn't stop the slides a moment ago, so it is
  // the wish for less motion that holds them now.
  await page.clock.runFor(20_000);
  await expect(current(slides)).toHaveAccessibleName('1 از 9');
});

test('coming back to a front page asks for no list again', async ({ page }) => {
  const asked: string[] = [];
  page.on('request', (request) => /GetHome\w+/.test(request.url()) && asked.push(request.url()));
  await page.goto('/');
  await expect(carousel(page, 'دوره های تخفیف دار').getByRole('listitem')).toHaveCount(9);
  expect(new Set(asked).size).toBe(asked.length);
  await page.getByRole('link', { name: 'فروشگاه', exact: true }).click();
  await expect(carousel(page, 'محصولات تخفیف دار').getByRole('listitem')).not.toHaveCount(0);
  // Emptied in place, because the listener goes on adding to this same array. From here the way
  // goes by links and `goBack`; a `goto` would load the application anew and with it the lists.
  asked.length = 0;
  await page.getByRole('link', { name: 'آموزشگاه', exact: true }).click();
  await carousel(page).getByRole('link').first().click();
  await expect(page).toHaveURL(/\/c\/\d+/);
  await page.goBack();
  await expect(carousel(page).getByRole('link').first()).toBeInViewport();
  expect(asked).toEqual([]);
});

test('every answer ends the waiting, and a broken connection can be tried again', async ({ page, fault }) => {
  // `times: 1` lets the second try succeed, so the newest products and the categories can recover,
  // while the other two faults have no such limit.
  await fault({ operation: 'GetHomeNewProducts', status: 404, times: 1 });
  await fault({ operation: 'GetHomeTopViewedProducts', answer: 'Error' });
  await fault({ operation: 'GetSliders', answer: 'Error' });
  await fault({ operation: 'GetAllProductsCategory', answer: 'Error', times: 1 });
  await page.goto('/Product');
  await expect(page.getByRole('region', { name: 'محصولات کالونمورا' })).toContainText('خطایی رخ داده است');
  const newest = page.getByRole('region', { name: 'جدید ترین محصولات' });
  await expect(newest).toContainText('خطایی رخ داده است');
  await newest.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(newest.getByRole('listitem')).toHaveCount(9);
  // No empty room stays where slides would be.
  await expect(page.getByRole('button', { name: 'مکانیک' })).toHaveCSS('position', 'static');
  const top = async () => (await page.getByRole('button', { name: 'مکانیک' }).boundingBox())!.y;
  await expect.poll(top).toBeLessThan(120);

  await page.getByRole('button', { name: 'مکانیک' }).click();
  const categories = page.locator('app-category-list');
  await categories.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(categories.getByRole('link').first()).toBeVisible();
});

test('a sale that is over and a closed school say so', async ({ page }) => {
  // The sale is still switched on, but its end lies in the past, which has to win.
  await withSettings(page, { isOff: true, limitTitle: 'جشنواره', offDate: '2020-05-01 10:00' });
  await page.goto('/');
  await expect(page.getByRole('region', { name: 'جدید ترین دوره ها' })).toContainText('جشنواره: اتمام یافت');

  await withSettings(page, { isCourseDisabled: true });
  await page.goto('/');
  await expect(page.getByText('آموزشگاه موقت تعطیل شده')).toBeVisible();
  await expect(carousel(page)).toHaveCount(0);
  await page.getByRole('link', { name: 'فروشگاه', exact: true }).click();
  await expect(carousel(page, 'جدید ترین محصولات')).toBeVisible();
});

test('students are heard one after the other', async ({ page }) => {
  await page.goto('/');
  const voices = page.getByRole('region', { name: 'صدای هنرجویان' });
  await voices.getByRole('button', { name: 'پخش' }).click();
  await expect(voices.getByRole('button', { name: 'مکث' })).toBeVisible();
  // End takes the slider to the end of the recording, so the next voice has to start by itself;
  // the pressed button tells whose it is.
  await voices.getByRole('slider').press('End');
  await expect(voices.getByRole('button', { pressed: true })).toHaveText('یاسر عبدی');
  await expect(voices.getByRole('button', { name: 'مکث' })).toBeVisible();
});
