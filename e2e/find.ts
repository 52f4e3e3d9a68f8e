import { type Locator, type Page, expect } from '@playwright/test';
import { callsOf } from './operations.ts';

/** Things on a page, found as people find them. */

type Within = Page | Locator;

export const button = (within: Within, name: string) => within.getByRole('button', { name, exact: true });
export const link = (within: Within, name: string) => within.getByRole('link', { name, exact: true });
export const sideMenu = (page: Page) => page.getByRole('dialog', { name: 'منو', exact: true });
export const toast = (page: Page, text: string | RegExp) => page.locator('.toasts p', { hasText: text }).last();
/** A picker's card. */
export const card = (page: Page, name: string) => page.getByRole('button').filter({ hasText: name });
/** A label with its value. */
export const fact = (page: Page, label: string) => page.locator('app-fact', { hasText: label });

/** Answers the alert that is open, and waits until it has gone. */
export async function confirm(page: Page, word = 'بله'): Promise<void> {
  const answer = button(page.getByRole('alertdialog'), word);
  const pressed = await answer.elementHandle();
  await answer.click();
  await expect.poll(() => pressed!.evaluate((element) => element.isConnected).catch(() => false)).toBe(false);
}

/** Answers all that toasts have said since, also those that have gone again. */
export async function noteToasts(page: Page): Promise<() => Promise<string[]>> {
  const told = await page.evaluateHandle(() => {
    const texts: string[] = [];
    const note = (changes: MutationRecord[]) =>
      changes.forEach(({ addedNodes }) => addedNodes.forEach(({ textContent }) => texts.push(textContent!)));
    new MutationObserver(note).observe(document.querySelector('.toasts')!, { childList: true });
    return texts;
  });
  return () => told.jsonValue();
}

/** Whoever lost an answer is told that it may be done, not that it has failed. */
export async function readOutcomeIsUnknown(page: Page): Promise<void> {
  await expect(page.getByRole('alertdialog')).toContainText('شاید این کار انجام شده باشد');
  await expect(toast(page, /انجام نشد|خطایی رخ داده است/)).toHaveCount(0);
  await confirm(page, 'متوجه شدم');
}

/** Presses a button and answers its question. */
export async function press(page: Page, name: string, verb = 'بله') {
  await button(page, name).last().click();
  await confirm(page, verb);
}

/** Presses a button, waits for the answer and gives what was sent. */
export async function send(page: Page, name: string, operation: string, verb?: string) {
  const [answer] = await Promise.all([page.waitForResponse(callsOf(operation)), press(page, name, verb)]);
  return answer.request().postDataJSON();
}
