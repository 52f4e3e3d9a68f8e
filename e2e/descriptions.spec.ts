/*
 * Checks that markup sent by an author, here a link with a class name and a table 3000 pixels
 * wide, stays in the box of its description. Each entry names the address, the operation whose
 * answer is changed, the account that looks, and a button that must remain usable; picked is a
 * card to open first.
 */
import { changeAnswer } from './change-answer.ts';
import { button, card, link } from './find.ts';
import { type Account, expect, test } from './fixtures.ts';

/** From a back end that stores whatever an author sends. */
const text =
  '<a class="ion-page" href="https://elsewhere.example">.</a><table width="3000"><tbody><tr><td>پهن</td></tr></tbody></table>';

const pages: { address: string; operation: string; account: Account; picked?: string; pressed: string }[] = [
  { address: '/p/1', operation: 'GetProductDetailById', account: 'new', pressed: 'اضافه کردن به سبد' },
  { address: '/pa/102', operation: 'GetProductArticleDetailById', account: 'new', pressed: 'میپسندم' },
  {
    address: '/AdminPanel/CourseState',
    operation: 'GetDeActiveCourseById',
    account: 'admin',
    picked: 'تنظیم لانچ کنترل',
    pressed: 'فعال کردن دوره',
  },
];

for (const { address, operation, account, picked, pressed } of pages) {
  test(`a description stays inside its box at ${address}`, async ({ page, signIn }) => {
    await signIn(account);
    await changeAnswer(page, operation, { shortDescription: text, description: text });
    await page.goto(address);
    if (picked) await card(page, picked).click();
    await expect(link(page, '.').first()).toBeVisible();
    // A trial click makes the checks of a real one, also that nothing covers the button, without
    // pressing it.
    await button(page, pressed).click({ trial: true });
    const width = () => page.locator('ion-content > .body').evaluate((body) => body.scrollWidth);
    expect(await width()).toBe(page.viewportSize()!.width);
  });
}
