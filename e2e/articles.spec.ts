/*
 * Walks through the public articles in a browser: finding them in the list, reading, liking and
 * sharing one, and meeting one that isn't there. The list and its search live in the address, so
 * the first test opens addresses as well as using the form. The others change or fail single
 * answers before opening a page, to see that the rest of it still stands.
 */
import { AxeBuilder } from '@axe-core/playwright';
import { changeAnswer } from './change-answer.ts';
import { button, fact } from './find.ts';
import { expect, test } from './fixtures.ts';

test('the list keeps kind, search and page in its address, and leads to the articles', async ({ page }) => {
  await page.goto('/');
  await page
    .locator('app-newest-article')
    .getByRole('link', { name: /توربو یا سوپرشارژر/ })
    .first()
    .click();
  await expect(page).toHaveURL('/a/2');

  await page.goto('/article');
  await expect(page.locator('app-article')).toHaveCount(6);
  await page.getByLabel('جستجو در مقالات').fill('راهنما');
  await page.getByLabel('جستجو در مقالات').press('Enter');
  await expect(page).toHaveURL(/title=/);
  await button(page, 'فروشگاه').click();
  await expect(page.locator('app-product-article').first()).toContainText('راهنما');

  await page.goto('/Article?page=1&take=2&title=راهنما&segment=1');
  await expect(page.getByLabel('جستجو در مقالات')).toHaveValue('راهنما');
  await button(page, 'صفحه 2').first().click();
  // The browser gives the title back percent-encoded, so the expected address needs the same.
  await expect(page).toHaveURL(`/Article?page=2&take=2&title=${encodeURIComponent('راهنما')}&segment=1`);
  await page.locator('app-product-article').getByRole('link').first().click();
  await expect(page).toHaveURL(/\/pa\/\d+$/);
  await expect(page.getByRole('heading', { level: 1 })).toContainText('راهنما');

  await page.goBack();
  await page.getByLabel('جستجو در مقالات').fill('نیست در جهان');
  await page.getByLabel('جستجو در مقالات').press('Enter');
  await expect(page.locator('app-outcome')).toContainText('موردی یافت نشد');
});

/**
 * Both addresses are loose on purpose: 0x2 is 2 in hexadecimal, and 102abc begins with 102. The
 * links on the page must carry the short path all the same.
 */
const kinds = [
  { opened: '/Article/Id/0x2', path: '/a/2', noun: 'Article', role: 'مدرس', resumeLinks: 1 },
  { opened: '/PA/102abc', path: '/pa/102', noun: 'ProductArticle', role: 'فروشنده', resumeLinks: 0 },
];

for (const { opened, path, noun, role, resumeLinks } of kinds) {
  test(`a buyer reads, likes and shares ${path}`, async ({ page, signIn, fault, baseURL }) => {
    await signIn('buyer');
    // The image in the description has a handler that would change the title of the page; no such
    // attribute may be left once it is drawn.
    await changeAnswer(page, `Get${noun}DetailById`, {
      viewCount: 700,
      shortDescription: '<b>کوتاه</b>',
      description: '<p>بلند</p><img src="/none.png" alt="" onerror="document.title = 1">',
    });
    await fault({ operation: `Get${noun}DetailViewedShowById`, status: 503 });
    await page.goto(opened);

    await expect(page.getByRole('article').getByText('کوتاه', { exact: true })).toBeVisible();
    await expect(page.locator('[onerror]')).toHaveCount(0);
    // The answer said 700 and the call that counts the view fails, so the page has to add this
    // visit itself.
    await expect(fact(page, 'تعداد بازدید:')).toContainText('701');
    await expect(page.getByRole('heading', { name: `مشخصات ${role}` })).toBeVisible();
    await expect(page.getByRole('link', { name: '(رزومه)' })).toHaveCount(resumeLinks);
    await expect(page.locator('app-share-card').getByRole('link', { name: 'WhatsApp' })).toHaveAttribute(
      'href',
      `whatsapp://send?text=${baseURL}${path}`,
    );
    await expect(page.getByRole('link', { name: /^(آموزش تیونینگ|راهنمای خرید)$/ })).toHaveAttribute('href', path);
    expect((await new AxeBuilder({ page }).analyze()).violations).toEqual([]);

    await button(page, 'میپسندم').click();
    await expect(page.getByText('پسندیده شد')).toBeVisible();
    // The offer to take the like back must survive a reload, which shows that it was stored.
    await page.reload();
    await expect(button(page, 'نمی پسندم')).toBeVisible();
  });
}

test('what is not there says so, and the site map names only what is', async ({ page, fault, request }) => {
  await page.goto('/a/91');
  await expect(page.getByRole('heading', { name: 'خطای 404' })).toBeVisible();
  // The error appears in place, and the address the reader asked for stays.
  await expect(page).toHaveURL('/a/91');
  await page.goto('/ProductArticle');
  await expect(page).toHaveTitle(/404/);

  // Only the read of the teacher fails, so the article must show without any part about its
  // teacher.
  await fault({ operation: 'GetArticleDetailTeacherById', status: 503 });
  await page.goto('/a/2');
  await expect(page.getByRole('heading', { name: 'اطلاعات مقاله' })).toBeVisible();
  await expect(page.getByText(/مشخصات مدرس|مدرس:/)).toHaveCount(0);
  await fault({ operation: 'GetArticleDetailById', status: 503 });
  await page.reload();
  const retry = page.getByRole('button', { name: 'تلاش دوباره' });
  await expect(retry).toBeVisible();
  // This fault was set without a number of times, so it has to be removed before the retry can
  // succeed.
  await request.delete('/test/fault');
  await retry.click();
  await expect(page.getByRole('heading', { name: 'اطلاعات مقاله' })).toBeVisible();

  const map = await (await request.get('/sitemap.xml')).text();
  // The closing tag ends the match, so /a/2 isn't found in a longer address such as /a/20.
  const listed = ['/Article', '/a/2', '/pa/102', '/a/91'].filter((path) => map.includes(`${path}</loc>`));
  expect(listed).toEqual(['/Article', '/a/2', '/pa/102']);
});
