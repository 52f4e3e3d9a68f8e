/*
 * Rewrites API answers so that optional text and nested lists become null, then opens a range of
 * screens as different accounts and searches their markup for the words null and undefined.
 * Signing in comes before the rewriting, which must be in place before the first screen loads.
 */
import type { Page } from '@playwright/test';
import { type Account, expect, test } from './fixtures.ts';

/** No item, person or message is stored without these. */
const always = /^(status|title|email|comment|answer|offCode|token|url|siteVersion)$/;

/** A record without any list, or with empty ones, and without all that its author or owner may leave open. */
function leftOpen(value: unknown, isWithin = false): unknown {
  if (Array.isArray(value)) return value.map((each) => leftOpen(each, true));
  if (!value || typeof value !== 'object') return value;
  const isPerson = 'family' in value;
  const members = Object.entries(value).map(([name, held]) => {
    // A person's name may be emptied but a thing's is kept: { title: 'A', text: 'B' } becomes {
    // title: 'A', text: null }.
    if (typeof held === 'string') return [name, always.test(name) || (name === 'name' && !isPerson) ? held : null];
    // Lists inside a listed record become null, while those of a single record are walked. Numbers
    // and booleans pass unchanged.
    return [name, isWithin && Array.isArray(held) ? null : leftOpen(held, isWithin)];
  });
  return Object.fromEntries(members);
}

/**
 * Account calls are excluded, so their answers arrive as the server gave them.
 */
const leaveOpen = (page: Page) =>
  page.route(/\/api\/(?!Account)/, async (route) => {
    const response = await route.fetch();
    const { status, data } = await response.json();
    await route.fulfill({ response, json: { status, data: leftOpen(data) } });
  });

const screens: [Account | '', string[]][] = [
  ['', ['/', '/c/8', '/p/1', '/a/1', '/Teachers', '/Teachers/1', '/RidirIrov']],
  ['buyer', ['/c/9', '/UserPanel/4', '/UserPanel/13', '/UserPanel/14', '/Exam/9']],
  ['teacher', ['/TeacherPanel/Exam/8', '/TeacherPanel/Rules']],
  ['admin', ['/AdminPanel/ActivateTeacher', '/AdminPanel/ActivateSeller']],
];

for (const [account, addresses] of screens)
  test(`what records leave open is nowhere shown as null, to ${account || 'visitors'}`, async ({ page, signIn }) => {
    test.slow();
    if (account) await signIn(account);
    await leaveOpen(page);
    for (const address of addresses) {
      await page.goto(address);
      const content = page.locator('ion-router-outlet > .ion-page');
      await expect(content.locator('.card').first(), address).toBeVisible();
      // The markup is read only after loading ends, or an unfinished screen would pass.
      await expect(content.getByRole('progressbar'), address).toHaveCount(0);
      await expect(page.getByText(/خطایی رخ داده است/), address).toHaveCount(0);
      const html = await content.evaluate((element) => element.outerHTML);
      // The neighbouring characters show in a failure where the word stands.
      expect(html.match(/.{40}\b(null|undefined)\b.{20}/), address).toBeNull();
    }
  });
