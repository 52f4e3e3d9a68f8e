import type { Locator, Page } from '@playwright/test';
import { holdAnswer } from './change-answer.ts';
import { button, card, confirm, link, sideMenu, toast } from './find.ts';
import { expect, test } from './fixtures.ts';
import { scriptsWith } from './scripts.ts';

/** What lies over a page, under hands that don't wait until it rests. */

const heading = (page: Page) => page.getByRole('banner').getByRole('heading');

/** Taps a place in every frame until 300 ms after something has opened, as an impatient finger does, whatever lies there. */
const drum = (control: Locator) =>
  control.evaluate(async (element) => {
    element.scrollIntoView({ block: 'end' });
    const { x, y, width, height } = element.getBoundingClientRect();
    const tap = () => {
      const target = document.elementFromPoint(x + width / 2, y + height / 2);
      target?.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, composed: true, detail: 1 }));
    };
    let end = Infinity;
    for (; performance.now() < end; await new Promise(requestAnimationFrame)) {
      tap();
      if (end === Infinity && document.querySelector('[role$=dialog]')) end = performance.now() + 300;
    }
  });

/** Presses a control and goes a step through the history at once, before anything has had the time to open. */
const pressAndGo = (control: Locator, step: -1 | 1) =>
  control.evaluate((element: HTMLElement, step) => {
    element.click();
    history.go(step);
  }, step);

test.describe('the side menu', () => {
  test('never stays over the next page, and what is tapped while it moves presses nothing', async ({ page }) => {
    await page.goto('/About');
    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').dispatchEvent('click');
    await expect(heading(page)).toHaveText('مدرسین');
    await expect(sideMenu(page)).toBeHidden();

    await pressAndGo(button(page, 'منو'), -1);
    await expect(page).toHaveURL('/About');
    await expect(sideMenu(page)).toBeHidden();

    await drum(button(page, 'منو'));
    await expect(sideMenu(page)).toBeVisible();
    await expect(page).toHaveURL('/About');
  });

  test('opened while the next page is on its way, goes when that comes', async ({ page }) => {
    await page.goto('/About');
    await expect(heading(page)).toBeVisible();
    const deliver = await holdAnswer(page, scriptsWith('app-teachers'));
    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    await button(page, 'منو').click();
    await expect(link(sideMenu(page), 'مدرسین')).toBeVisible();
    deliver();
    await expect(heading(page)).toHaveText('مدرسین');
    await expect(sideMenu(page)).toBeHidden();
  });

  test('gives way as soon as it begins to close, and opens again', async ({ page }) => {
    await page.goto('/About');
    const menu = button(page, 'منو');
    await menu.click();
    await sideMenu(page).click({ trial: true });
    // One task: the menu has had no time to move.
    await menu.evaluate((element) => {
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
      const { x, y, width, height } = element.getBoundingClientRect();
      document
        .elementFromPoint(x + width / 2, y + height / 2)!
        .dispatchEvent(new MouseEvent('click', { bubbles: true }));
    });
    await link(sideMenu(page), 'مدرسین').click();
    await expect(page).toHaveURL('/Teachers');
  });
});

const openers = {
  'the gallery': { address: '/c/9', name: 'گالری تصاویر', script: 'app-gallery-modal' },
  'the filter': { address: '/Home/Search', name: 'فیلتر', script: 'app-filter-dialog' },
  'a category': { address: '/ProductQuestions', name: 'تیونینگ', script: undefined },
};

for (const [what, { address, name, script }] of Object.entries(openers)) {
  test(`${what} opens once, however often it is tapped, and never over another page`, async ({ page }) => {
    await page.goto(address);
    const opener = button(page, name).first();
    await button(page, 'منو').click();
    await link(sideMenu(page), 'درباره ما').click();
    await expect(page).toHaveURL('/About');
    await page.goBack();
    await expect(opener).toBeVisible();

    if (script) {
      const deliver = await holdAnswer(page, scriptsWith(script));
      await pressAndGo(opener, 1);
      await expect(page).toHaveURL('/About');
      deliver();
      await page.waitForLoadState('networkidle');
      // Nothing lies over its button.
      await button(page, 'منو').click();
      await expect(page.getByRole('dialog')).toHaveCount(1);
      await page.goBack();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await page.goBack();
    }

    await drum(opener);
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.goBack();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page).toHaveURL(address);
  });
}

test('a list of categories stays at its button when the phone is turned', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto('/Home/Search');
  await button(page, 'مکانیک').first().click();
  const list = page.getByRole('dialog', { name: 'مکانیک' });
  await expect(list).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(list).toBeInViewport({ ratio: 1 });
});

test('a dialog whose script cannot come says so, and then offers to load the page anew', async ({ page }) => {
  await page.goto('/Home/Search');
  await page.route(scriptsWith('app-filter-dialog'), (route) => route.abort());
  await button(page, 'فیلتر').click();
  await expect(toast(page, 'خطایی رخ داده است')).toBeVisible();
  await button(page, 'فیلتر').click();
  await page.unroute(scriptsWith('app-filter-dialog'));
  await confirm(page, 'بارگذاری دوباره');
  await button(page, 'فیلتر').click();
  await expect(page.getByRole('dialog', { name: 'فیلتر' })).toBeVisible();
});

test('a question stays under a double tap, and its answer is sent', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/c/9');
  await page.getByLabel('نظر شما').fill('آموزش کاملی بود');
  await drum(button(page, 'ایجاد نظر'));
  const question = page.getByRole('alertdialog');
  await expect(question).toHaveCount(1);
  await Promise.all([page.waitForRequest(/SendComment/), question.getByRole('button').last().click()]);
});

test('a session ends once, however often the button is tapped', async ({ page, signIn }) => {
  await signIn('buyer');
  await page.goto('/About');
  await button(page, 'منو').click();
  await sideMenu(page).click({ trial: true });
  await drum(button(page, 'خروج از حساب'));
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  await button(page, 'خروج').click();
  await expect(page).toHaveURL('/Account');
  await expect(sideMenu(page)).toBeHidden();
});

test('who goes back while a deletion is on its way stays there, and is told how it ended', async ({ page, signIn }) => {
  await signIn('admin');
  await page.goto('/AdminPanel');
  await link(page, 'حذف دوره').click();
  await card(page, 'توربو').first().click();
  const answer = await holdAnswer(page, 'DeleteCourseById');
  const asked = page.waitForRequest(/DeleteCourseById/);
  await confirm(page, 'حذف');
  await asked;
  await page.goBack();
  await expect(page).toHaveURL('/AdminPanel');
  answer();
  await expect(toast(page, 'با موفقیت انجام شد')).toBeVisible();
  await expect(heading(page)).toHaveText('مدیریت');
  await expect(page).toHaveURL('/AdminPanel');
});

test.describe('Back', () => {
  const comment = (page: Page) => page.getByLabel('نظر شما');
  const coverings = (page: Page) => page.locator('.overlay');
  /** Where in the history the browser stands. */
  const place = (page: Page) => page.evaluate(() => navigation.currentEntry!.index);

  test.beforeEach(async ({ page, signIn }) => {
    await signIn('buyer');
    await page.goto('/About');
  });

  for (const [what, name] of Object.entries({
    'the menu': 'منو',
    'a list of categories': 'مکانیک',
    'a dialog': 'گالری تصاویر',
    'a question': 'ایجاد نظر',
  }))
    test(`closes ${what}, and nothing else`, async ({ page }) => {
      await page.goto('/c/9');
      await comment(page).fill('آموزش کاملی بود');
      await button(page, name).first().click();
      await expect(coverings(page)).toHaveCount(1);
      await page.goBack();
      await expect(coverings(page)).toHaveCount(0);
      await expect(comment(page)).toHaveValue('آموزش کاملی بود');
      await page.goBack();
      await expect(page).toHaveURL('/About');
    });

  test('closes a notice before the dialog beneath it', async ({ page, fault }) => {
    await fault({ operation: 'GetAllHelpfulLink', status: 403 });
    const answer = await holdAnswer(page, 'GetAllHelpfulLink');
    await page.goto('/c/9');
    await button(page, 'گالری تصاویر').click();
    await expect(page.getByRole('dialog')).toHaveCount(1);
    answer();
    await expect(page.getByRole('alertdialog')).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.goBack();
    await expect(coverings(page)).toHaveCount(0);
    await expect(page).toHaveURL('/c/9');
  });

  test('finds no step left of a dialog, after a reload, a step forward, or a link in the menu', async ({ page }) => {
    await page.goto('/c/9');
    const gallery = button(page, 'گالری تصاویر');
    await expect(gallery).toBeVisible();
    const start = await place(page);

    await gallery.click();
    await expect.poll(() => place(page)).toBe(start + 1);
    await page.reload();
    await expect.poll(() => place(page)).toBe(start);

    await gallery.click();
    await expect(coverings(page)).toHaveCount(1);
    await page.keyboard.press('Escape');
    await expect.poll(() => place(page)).toBe(start);
    await page.goForward();
    await expect.poll(() => place(page)).toBe(start);

    await button(page, 'منو').click();
    await link(sideMenu(page), 'مدرسین').click();
    await expect(heading(page)).toHaveText('مدرسین');
    await page.goBack();
    await expect(gallery).toBeVisible();
    await page.goBack();
    await expect(page).toHaveURL('/About');
  });
});
