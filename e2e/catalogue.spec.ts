/*
 * Tries the administrator's pages for categories, tags and likes, signed in as admin before each
 * test. The same steps run over courses, products and articles by way of loops, which put the kind
 * into the page's path and sometimes into the operation's name. Changes are looked up again
 * through the page itself, including after lost answers and failed readings, to show that lists
 * and forms keep up without a reload.
 */
import type { Page } from '@playwright/test';
import { loseAnswer } from './change-answer.ts';
import { button, press, readOutcomeIsUnknown } from './find.ts';
import { expect, test } from './fixtures.ts';

const items = (page: Page) => page.locator('app-item-card').getByRole('button');

test.beforeEach(({ signIn }) => signIn('admin'));

// For courses `side` is empty because their path is plain AddCategory, whereas the operation does
// name them; hence the fallback to Course further down, which gives AddOrUpdateCourseCategory.
for (const { side, menu, list } of [
  { side: '', menu: 'آموزشگاه', list: 'Course/GetAllCoursesCategory' },
  { side: 'Product', menu: 'فروشگاه', list: 'Product/GetAllProductsCategory' },
]) {
  test(`a category of ${menu} is added, moved and deleted without a reload`, async ({ page, fault }) => {
    async function open(entry: string): Promise<void> {
      await button(page, menu).click();
      await page.getByRole('link', { name: entry }).click();
    }
    await page.goto('/AdminPanel');
    await open('ایجاد گروه جدید');
    await expect(page).toHaveURL(`/AdminPanel/Add${side}Category`);
    await page.getByLabel('عنوان').fill('گروه تازه');
    await page.getByLabel('آدرس تصویر').fill('example.com/1.webp');
    // An image address that begins with a host name keeps the button disabled, while the path on
    // the site below is accepted.
    await expect(button(page, 'ایجاد گروه')).toBeDisabled();
    await page.getByLabel('آدرس تصویر').fill('/assets/images/course/1.webp');
    await press(page, 'ایجاد گروه');
    await expect(page.getByText('با موفقیت انجام شد')).toBeVisible();
    await expect(page.getByLabel('عنوان')).toHaveValue('');

    await page.goBack();
    await open('ویرایش گروه ها');
    // Limits the search to the row of root categories, since the same names can occur elsewhere on
    // the page.
    const roots = page.locator('app-category-page app-segments');
    await roots.getByRole('button', { name: 'مکانیک' }).click();
    await button(page, 'گروه تازه').click();
    await page.getByRole('combobox').selectOption('تیونینگ');
    // The move itself succeeds and its answer is lost, so the category has to turn up under its
    // new root afterwards.
    await loseAnswer(page, `AddOrUpdate${side || 'Course'}Category`);
    await press(page, 'ویرایش گروه');
    await readOutcomeIsUnknown(page);
    await button(page, 'بازگشت').last().click();
    await roots.getByRole('button', { name: 'تیونینگ' }).click();
    await expect(button(page, 'گروه تازه')).toBeVisible();

    await page.goBack();
    await open('حذف گروه');
    await expect(page.getByRole('heading', { name: 'حذف گروه' })).toBeVisible();
    // The fault is set after the list has been shown, so it meets the reading that follows the
    // deletion. The deleted category has to vanish even if that reading fails.
    await fault({ operation: list, status: 503, times: 1 });
    await press(page, 'گروه تازه', 'حذف');
    await expect(button(page, 'گروه تازه')).toHaveCount(0);
  });
}

for (const noun of ['Course', 'Product', 'Article', 'ProductArticle']) {
  test(`${noun}Tag adds, renames and removes the tags of an unpublished item`, async ({ page }) => {
    await page.goto(`/AdminPanel/${noun}Tag`);
    await items(page).filter({ hasText: 'درحال بررسی' }).first().click();
    for (const name of ['یکم', 'دوم']) {
      await page.getByLabel('عنوان برچسب').fill(name);
      // Enter puts the name on a list in the page; nothing is stored until the button for all tags
      // is pressed.
      await page.keyboard.press('Enter');
    }
    // What still stands in the box is meant, too.
    await page.getByLabel('عنوان برچسب').fill('آخر');
    await press(page, 'درج تمام برچسب ها');
    await expect(page.getByText('لیست درج برچسب')).toHaveCount(0);
    // This name is collected but not sent, so that the check further down can find it still
    // waiting after the visit to the editing form.
    await page.getByLabel('عنوان برچسب').fill('بعدی');
    await page.keyboard.press('Enter');

    await button(page, 'ویرایش برچسب').click();
    await expect(button(page, 'آخر')).toBeVisible();
    await button(page, 'دوم').click();
    await page.getByLabel('عنوان برچسب').fill('سوم');
    await press(page, 'اعمال ویرایش');
    await expect(button(page, 'سوم')).toBeVisible();
    // Names that are being collected wait meanwhile.
    await button(page, 'درج برچسب').first().click();
    await expect(page.getByText('بعدی', { exact: true })).toBeVisible();
    await button(page, 'ویرایش برچسب').click();
    await press(page, 'حذف یکم', 'حذف');
    await expect(button(page, 'یکم')).toHaveCount(0);
  });
}

test("a new tag shows on its course's page, and no form outlasts its item", async ({ page, fault }) => {
  await page.goto('/AdminPanel/CourseTag');
  const published = items(page).filter({ hasNotText: 'درحال بررسی' });
  // The name is read before anything is changed, because the course's public page is found by
  // searching for it at the end.
  const name = await published.first().locator('strong').innerText();
  await published.first().click();
  await page.getByLabel('عنوان برچسب').fill('برچسب تازه');
  await page.keyboard.press('Enter');
  await fault({ operation: 'Course/AddOrUpdateCourseTag', status: 503, times: 1 });
  await press(page, 'درج تمام برچسب ها');
  await expect(page.getByText('انجام نشد')).toBeVisible();
  // The names survive the failed attempt, so pressing again is enough and nothing is typed anew.
  await press(page, 'درج تمام برچسب ها');
  await button(page, 'ویرایش برچسب').click();
  await button(page, 'برچسب تازه').click();
  await button(page, 'بازگشت').last().click();

  await fault({ operation: 'Course/GetCourseTags', status: 503, times: 1 });
  // Another item is opened while its tags cannot be read. The form must be empty and locked then,
  // or a tag of the previous item could be edited under this one.
  await published.nth(1).click();
  await expect(button(page, 'تلاش دوباره')).toBeVisible();
  await expect(page.getByLabel('عنوان برچسب')).toHaveValue('');
  await expect(button(page, 'اعمال ویرایش')).toBeDisabled();

  await page.goto(`/Home/Search?title=${name}`);
  await page.getByRole('link', { name }).first().click();
  await expect(page.getByText('برچسب تازه')).toBeVisible();
});

for (const path of ['LikedCourses', 'LikedProduct', 'LikedArticles', 'LikedProductArticle']) {
  test(`${path} tells an item's counts`, async ({ page }) => {
    // The page number in the address opens the second page directly, so the counts are tried on an
    // item beyond the first page.
    await page.goto(`/AdminPanel/${path}?page=2`);
    await items(page).first().click();
    const alert = page.getByRole('alertdialog', { name: 'علاقه مندی' });
    await expect(alert).toContainText(/راضی: \d+ _ ناراضی: \d+/);
    // Given a list, the expectation also fixes the number of buttons: the dialog offers closing
    // and nothing else.
    await expect(alert.getByRole('button')).toHaveText(['بستن']);
  });
}
