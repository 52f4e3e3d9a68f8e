import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Locator, Page } from '@playwright/test';
import { button, link, press, sideMenu, toast } from './find.ts';
import { type Account, test as base, credentials, expect, firstPort, startServer, watch } from './fixtures.ts';
import { isWrite } from './operations.ts';

/** Several people, each with a browser of their own, on a site that keeps its data in a file. They use screens only. */

interface Site {
  address: string;
  /** Ends the server without warning, and starts another on its file. */
  crashAndRestart(): Promise<void>;
}

interface People {
  site: Site;
  /** Somebody opens the home page, and signs in if they have an account. */
  arrive(account?: Account): Promise<Page>;
}

export const test = base.extend<People>({
  site: async ({}, use, { parallelIndex, config }) => {
    // The ports before it belong to the workers' usual servers.
    const port = firstPort + config.workers + parallelIndex;
    const settings = { PORT: String(port), DATA: await mkdtemp(join(tmpdir(), 'kalvenmora-')), FAULTS: '' };
    let server = await startServer(settings);
    const crash = async () => server.kill('SIGKILL') && once(server, 'exit');
    await use({
      address: `http://localhost:${port}`,
      async crashAndRestart() {
        await crash();
        server = await startServer(settings);
      },
    });
    await crash();
    await rm(settings.DATA, { recursive: true });
  },
  baseURL: ({ site }, use) => use(site.address),
  arrive: async ({ browser, uncaught }, use) => {
    const browsers: BrowserContext[] = [];
    await use(async (account) => {
      const own = await browser.newContext({ reducedMotion: 'reduce' });
      browsers.push(own);
      watch(own, uncaught);
      const page = await own.newPage();
      await page.goto('/');
      if (account) {
        await menu(page, 'ورود / عضویت');
        await signIn(page, credentials(account));
      }
      return page;
    });
    await Promise.all(browsers.map((own) => own.close()));
    expect(uncaught, 'uncaught errors of the application').toEqual([]);
  },
});

/** Follows an entry of the side menu, and a tile of the panel that it opens, which may lie under a segment. */
export async function menu(page: Page, entry: string, ...onward: [tile?: string] | [segment: string, tile: string]) {
  await button(page, 'منو').click();
  await link(sideMenu(page), entry).click();
  await expect(sideMenu(page)).toBeHidden();
  const [tile, segment] = onward.toReversed();
  if (segment) {
    const view = button(page.locator('app-panel-menu'), segment);
    await view.click();
    // Each has tiles of the same names.
    await expect(view).toHaveAttribute('aria-pressed', 'true');
  }
  if (tile) await link(page.locator('app-tiles'), tile).click();
}

/** Types into the boxes with these labels. */
export async function fill(within: Page | Locator, texts: Record<string, string | number>): Promise<void> {
  for (const [label, text] of Object.entries(texts)) {
    await within.getByRole('textbox', { name: new RegExp(`^${label}( \\*)?$`) }).fill(String(text));
  }
}

/** Presses a button, answers its question, and waits until the site has stored what it was about. */
export async function store(page: Page, name: string, verb?: string): Promise<void> {
  await Promise.all([page.waitForResponse((answer) => isWrite(answer.url())), press(page, name, verb)]);
  await expect(page.locator('.main-loading')).toHaveCount(0);
  expect(await toast(page, /انجام نشد|خطا/).allInnerTexts()).toEqual([]);
}

export async function signIn(page: Page, { email, password }: { email: string; password: string }): Promise<void> {
  await expect(page).toHaveURL('/Account');
  await page.getByLabel('ایمیل').fill(email);
  await page.getByLabel('رمز عبور').fill(password);
  await button(page, 'ورود').click();
  await expect(page).not.toHaveURL('/Account');
}
