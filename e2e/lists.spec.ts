/*
 * Checks how the lists of courses, products and teachers are searched, filtered, sorted, continued
 * and returned to. A list is judged by its cards, by the query in the address, which carries its
 * state, and in the first test also by the requests that it sends. `askedFor` gathers those from
 * the moment it is called, so it has to come before the page is opened. Faults and changed answers
 * likewise have to be set before the step that sends the request.
 */
import type { Page } from '@playwright/test';
import { changeAnswer } from './change-answer.ts';
import { expect, test } from './fixtures.ts';

const cards = (page: Page) => page.locator('app-item-card');
/**
 * Decoded, so that Persian titles can be compared as they are read. It also blurs an escaped
 * separator, `a%26b` becoming `a&b`, so the test of other spellings compares whole addresses
 * instead.
 */
const query = (page: Page) => decodeURIComponent(new URL(page.url()).search);
/** What the page on top asks the back end for, one entry per call. */
const askedFor = (page: Page, operation: string): object[] => {
  // The array is returned at once and goes on filling while the page lives, so callers can look at
  // its end or remember its length.
  const requests: object[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith(`/${operation}`)) requests.push(request.postDataJSON() as object);
  });
  return requests;
};

test('a category leads to its courses; order, page and place survive a look at a course and a reload', async ({
  page,
}) => {
  const asked = askedFor(page, 'GetCoursesByFilter');
  await page.goto('/Course');
  await page.getByRole('link', { name: 'توربو و سوپرشارژر' }).click();
  await expect(page.getByRole('heading', { name: 'دوره ها توربو و سوپرشارژر' })).toBeVisible();
  await page.getByLabel('مرتب سازی').selectOption('ارزان ترین');
  await expect.poll(() => query(page)).toMatch(/^\?page=1&take=12&categoryIds=\d+&sortId=1$/);
  // The address can change before the request goes out. The body of the last call is used again
  // below, so it has to be the sorted one.
  await expect.poll(() => asked.at(-1)).toMatchObject({ sortId: 1 });
  // Asks the back end the same question to learn which course must be last. This call is made
  // outside the page, so it raises no `request` event there and isn't counted in `asked`.
  const sorted = await page.request.post('/api/Course/GetCoursesByFilter', { data: asked.at(-1) });
  const last = `/c/${(await sorted.json()).data.courses.at(-1).id}`;
  await expect(cards(page).last().getByRole('link')).toHaveAttribute('href', last);

  const calls = asked.length;
  await cards(page).last().click();
  await expect(page).toHaveURL(last);
  await page.goBack();
  // The last card in view means that the place in the list was restored. The unchanged number of
  // calls means that the list was not read again for it.
  await expect(cards(page).last()).toBeInViewport();
  expect(asked).toHaveLength(calls);

  await page.reload();
  await expect(page.getByLabel('مرتب سازی')).toHaveValue('1');
  await expect(cards(page).last()).toBeVisible();
  // Everything after the first `calls` entries was asked by the reload: exactly one request,
  // already with the order from the address.
  expect(asked.slice(calls)).toEqual([expect.objectContaining({ isFiltered: true, pageId: 1, sortId: 1 })]);
});

test('a filter changes the list when it is applied or cleared, and leaves no trace when it is closed', async ({
  page,
}) => {
  await page.goto('/Product/Search?title=توربو');
  // Without `exact` the name would also match longer ones that contain the word, such as that of
  // the button which clears the filters.
  const open = () => page.getByRole('button', { name: 'فیلتر', exact: true }).click();
  const dialog = page.getByRole('dialog');
  await open();
  await dialog.getByLabel('شروع قیمت').fill('۵۰۰');
  await dialog.getByRole('button', { name: 'بستن' }).click();
  await expect(dialog).toBeHidden();
  expect(query(page)).toBe('?title=توربو');

  await open();
  // The 500 typed before closing is gone: a reopened dialog starts from the filter in force.
  await expect(dialog.getByLabel('شروع قیمت')).toHaveValue('');
  await dialog.getByLabel('شروع قیمت').fill('-5');
  await dialog.getByLabel('پایان قیمت').fill('۲۰۰۰۰۰۰۰');
  await dialog.getByLabel('فقط کالا های موجود').check();
  await dialog.getByLabel('تعداد کالا در هر صفحه').fill('90');
  await dialog.getByRole('button', { name: 'اعمال' }).click();
  // The start price of -5 is left out, 90 per page comes down to 36, and the end price typed in
  // Persian digits is written as 20000000. The title of the search stays.
  await expect
    .poll(() => query(page))
    .toBe('?page=1&take=36&title=توربو&endPrice=20000000&sortId=0&onlyUsed=false&onlyExisting=true&isUsed=false');

  await open();
  await dialog.getByRole('button', { name: 'حذف فیلتر ها' }).click();
  // The word stands in both `startPrice` and `endPrice`, so one check covers the two.
  await expect.poll(() => query(page)).not.toContain('Price');
  await expect(cards(page)).toHaveCount(12);
});

test('nothing found, a failure and a late answer each end as the visitor expects', async ({ page, fault }) => {
  await page.goto('/Home/Search');
  const box = page.getByRole('searchbox');
  await box.fill('هیچ دوره‌ای');
  await box.press('Enter');
  await expect(page.locator('app-outcome').getByText('موردی یافت نشد')).toBeVisible();

  await fault({ operation: 'GetCoursesByFilter', answer: 'Error', times: 1 });
  await box.fill('موتور');
  await box.press('Enter');
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  await expect(cards(page).first()).toContainText('موتور');

  await fault({ operation: 'GetCoursesByFilter', delay: 60_000, times: 1 });
  // Waits from before the choice, as the request could otherwise be gone by the time anyone
  // listens.
  const asked = page.waitForRequest(/GetCoursesByFilter/);
  await page.getByLabel('مرتب سازی').selectOption('گران ترین');
  const late = await asked;
  await box.fill('رنگ');
  await box.press('Enter');
  await expect(cards(page).first()).toContainText('رنگ');
  // `failure()` is null unless a request has failed. Its answer is delayed by a minute, so a
  // failure here means that the new search has cancelled it.
  await expect.poll(() => late.failure(), 'nobody waits for it any more').toBeTruthy();

  // A list of null has to end like an empty one, with the words for nothing found.
  await changeAnswer(page, 'GetCoursesByFilter', { courses: null });
  await page.getByLabel('مرتب سازی').selectOption('ارزان ترین');
  await expect(page.locator('app-outcome').getByText('موردی یافت نشد')).toBeVisible();
});

test('a list with a search of its own narrows, and shows everything again for no text', async ({ page }) => {
  await page.goto('/Products/SpecialProducts');
  await expect(cards(page)).toHaveCount(6);
  await page.getByRole('button', { name: 'جستجو' }).click();
  const box = page.getByRole('searchbox');
  await box.fill('فرمان');
  await box.press('Enter');
  // An array of one pattern demands exactly one card, and that it matches.
  await expect(cards(page)).toHaveText([/فرمان/]);
  await page.reload();
  await expect(box).toHaveValue('فرمان');
  await box.fill('');
  await box.press('Enter');
  await expect(cards(page)).toHaveCount(6);
});

test('a search names the prices that it keeps, and an emptied box ends it', async ({ page }) => {
  await page.goto('/Home/Search?page=1&title=موتور&startPrice=900000000');
  await expect(page.getByText('موردی یافت نشد').first()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'دوره ها از 900,000,000 تومان، «موتور»' })).toBeVisible();
  const box = page.getByRole('searchbox');
  await box.fill('');
  await box.press('Enter');
  // The heading before it begins with the same words, so without `exact` this would pass even if
  // the title were still named.
  await expect(page.getByRole('heading', { name: 'دوره ها از 900,000,000 تومان', exact: true })).toBeVisible();
  await page.goto('/Home/Search?page=2&title=موتور');
  await box.fill('');
  await box.press('Enter');
  // The search started on page 2; ending it also leads back to page 1 and drops the title.
  await expect.poll(() => query(page)).toBe('?page=1&take=12&sortId=4');
  await expect(cards(page)).toHaveCount(12);
});

test('other spellings lead to the same list with its query', async ({ page }) => {
  // Pairs of an address and where it must end. The escaped `%26` has to survive, or the title
  // would be cut at the ampersand. The last spelling is not led anywhere, which is why a 404 page
  // stands at the end of the loop.
  for (const [address, target] of [
    ['/product/search?title=a%26b', '/Product/Search?title=a%26b'],
    ['/home/search?page=2', '/Home/Search?page=2'],
    ['/course/freeCourses?page=1', '/Course/FreeCourses?page=1'],
    ['/Products/newproducts?page=2', '/Products/NewProducts?page=2'],
    ['/Course/id/3', '/c/3'],
    ['/Course/FREECOURSES', '/Course/FREECOURSES'],
  ]) {
    await page.goto(address);
    await expect(page).toHaveURL(target);
  }
  await expect(page.getByRole('heading', { name: 'خطای 404' }).first()).toBeVisible();
});

test('the shop’s lists search and lead home within the shop; a closed search keeps its text', async ({ page }) => {
  await page.goto('/Products/NewProducts');
  const box = page.getByPlaceholder('جستجوی فروشگاه');
  await page.getByRole('button', { name: 'جستجو' }).click();
  await box.fill('توربو');
  await page.getByRole('button', { name: 'بستن' }).click();
  await page.getByRole('button', { name: 'جستجو' }).click();
  // Closing the search hides the box but does not empty it.
  await expect(box).toHaveValue('توربو');
  await page.getByRole('button', { name: 'بستن' }).click();
  await page.getByRole('link', { name: 'صفحه اصلی فروشگاه' }).click();
  await expect(page).toHaveURL('/Product');
});

test('the teachers go on as the reader scrolls, also after a failure', async ({ page, fault }) => {
  await page.goto('/Teachers');
  const teachers = page.locator('ol > li');
  await expect(teachers).toHaveCount(12);
  await fault({ operation: 'GetTeacherShowByFilter', answer: 'Error', times: 1 });
  await teachers.last().scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  // `nth` counts from 0, so this is the first teacher beyond the initial twelve and exists only
  // after the second try has succeeded.
  const thirteenth = teachers.nth(12);
  const name = await thirteenth.locator('strong').innerText();
  await fault({ operation: 'GetTeacherShowProfileDetailsById', status: 503, times: 1 });
  await thirteenth.click();
  await page.getByRole('button', { name: 'تلاش دوباره' }).click();
  // The list puts something and `- ` before the name, and the profile shows what follows. For `a-
  // b` the split gives `b`.
  await expect(page.getByRole('heading', { name: name.split('- ')[1] })).toBeVisible();
  await page.getByRole('link', { name: 'بازگشت' }).click();
  await expect(page.getByRole('heading', { name: 'مدرسین منتخب کالونمورا' })).toBeVisible();

  await page.goto('/Teachers/999');
  await expect(page).toHaveURL('/Page404');
});
