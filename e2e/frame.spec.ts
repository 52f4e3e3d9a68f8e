import { existsSync, readdirSync } from 'node:fs';
import { extname } from 'node:path';
import type { Page } from '@playwright/test';
import { settings } from '../src/settings.ts';
import { button } from './find.ts';
import { expect, test } from './fixtures.ts';

const heading = (page: Page) => page.getByRole('banner').getByRole('heading');
const scrolled = (page: Page) => page.locator('ion-content .inner-scroll').evaluate((content) => content.scrollTop);

test('the first visit is written in the site’s typeface, also when that comes late', async ({ page, context }) => {
  await page.route('**/*.woff2', (route) =>
    heading(page)
      .waitFor()
      .then(() => route.continue()),
  );
  await page.goto('/Teachers', { waitUntil: 'commit' });
  await expect(heading(page)).toHaveText('مدرسین');

  const tools = await context.newCDPSession(page);
  await tools.send('DOM.enable');
  await tools.send('CSS.enable');
  const { root } = await tools.send('DOM.getDocument');
  const { nodeId } = await tools.send('DOM.querySelector', { nodeId: root.nodeId, selector: 'h1' });
  await expect
    .poll(async () => (await tools.send('CSS.getPlatformFontsForNode', { nodeId })).fonts)
    .toMatchObject([{ isCustomFont: true }]);
});

test('browsers keep for good what the build names by its content, and nothing else', async ({ request }) => {
  const files = readdirSync('dist/browser', { recursive: true, encoding: 'utf8' }).filter((file) => extname(file));
  const kept: string[] = [];
  for (const file of files) {
    const answer = await request.head(`/${file}`, { headers: { 'accept-encoding': 'identity' } });
    if (answer.headers()['cache-control']?.includes('immutable')) kept.push(file);
  }
  expect(kept).toEqual(files.filter((file) => /\.(js|css|woff2)$/.test(file) && !file.includes('worker')));
});

test('the build carries the licences of what it holds, and no site map without a site', async ({ request }) => {
  const licences = await (await request.get('/3rdpartylicenses.txt')).text();
  expect(licences).toContain('Package: @ionic/core');
  expect(licences).toContain('SIL OPEN FONT LICENSE');
  // The local back end writes one itself.
  expect(existsSync('dist/browser/sitemap.xml')).toBe(settings.publicAddress !== '');
});

test('the back control stays in the site, and knows the way after a reload', async ({ page }) => {
  await page.goto('/robots.txt');
  await page.goto('/c/12');
  const toQuestions = page.getByRole('link', { name: 'پرسش سوال در دوره' });
  for (const reloads of [false, true]) {
    await toQuestions.click();
    await expect(page).toHaveURL('/Questions/12');
    if (reloads) await page.reload();
    await button(page, 'بازگشت').click();
    await expect(page).toHaveURL('/c/12');
    await expect(toQuestions).toBeVisible();
  }
  await button(page, 'بازگشت').click();
  await expect(page).toHaveURL('/');
});

test('keys scroll a page, wherever the focus is', async ({ page }) => {
  for (const key of ['PageDown', 'Space']) {
    await page.goto('/Home/Search');
    await expect(page.locator('app-item-card').first()).toBeVisible();
    if (key === 'PageDown') await button(page, 'منو').focus();
    await page.keyboard.press(key);
    await expect.poll(() => scrolled(page), key).toBeGreaterThan(300);
  }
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
  await expect(page.getByRole('main').locator(':focus')).toHaveCount(1);

  await button(page, 'فیلتر').press('Enter');
  await expect(page.getByRole('dialog')).toBeFocused();
  await button(page.locator('ion-modal'), 'بستن').press('Enter');
  await expect(button(page, 'فیلتر')).toBeFocused();

  await button(page, 'منو').press('Enter');
  await page.locator('ion-menu').getByRole('link', { name: 'مدرسین' }).click();
  await expect(page).toHaveURL('/Teachers');
  await expect(heading(page)).toBeFocused();
});

test('signing out in one tab signs out the others', async ({ page, context, signIn }) => {
  await signIn('buyer');
  const other = await context.newPage();
  await other.goto('/UserPanel/1');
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
  expect(tokens).toEqual([false, true]);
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
    await expect.poll(() => page.evaluate(() => caches.match('/index.html').then(Boolean))).toBe(true);
    await page.reload();
    await context.setOffline(true);
    await page.goto('/Home/Search');
    await expect(page.locator('#frame').getByRole('alert')).toHaveText('اینترنت قطع است');
    await context.setOffline(false);
    await expect(page.locator('app-item-card').first()).toBeVisible();
  });
});
