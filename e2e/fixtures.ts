import { type ChildProcess, spawn } from 'node:child_process';
import { type BrowserContext, type Page, test as base, expect } from '@playwright/test';
import { roleEntries } from '../src/app/core/session/session-entries.ts';
import { toEntries } from '../src/app/core/session/stored-session.ts';
import type { Session } from '../src/app/services/records/account.ts';
import { addressOf } from './operations.ts';
import { onTopEngine, seeOnlyPageOnTop } from './page-on-top.ts';

export { expect };

/** The demonstration accounts by the name before their "@". */
export type Account =
  | 'buyer'
  | 'new'
  | 'plain'
  | 'locked'
  | 'superadmin'
  | `${'teacher' | 'seller'}${'' | '2' | '.waiting'}`
  | `admin${'' | '.waiting'}`;

interface Fault {
  operation: string;
  status?: number;
  answer?: 'Error' | 'AccessDenied' | 'NotFound';
  delay?: number;
  times?: number;
}

/** Calls an operation, "Controller/Name", and answers its status and data. */
export type Call = <Data = void>(operation: string, argument?: unknown) => Promise<{ status: string; data: Data }>;

export interface Tools {
  /**
   * Gives the browser a session in place of any other, without opening a screen: `page.goto` comes next. Only a page that
   * stands at "/Account" signs in through the form there, and is led on as visitors are.
   */
  signIn(account: Account): Promise<void>;
  /** A member without a page, such as another window of theirs or another buyer. */
  member(account: Account): Promise<Call>;
  /** Makes an operation of the back end fail, answer something else, or answer late. */
  fault(fault: Fault): Promise<void>;
  /** What the application threw and nobody caught. A test fails by it, unless it takes out what it has provoked. */
  uncaught: string[];
}

/** A test that cuts the connection or leaves the page stops whatever script was on its way. */
const lostScript = /Failed to fetch dynamically imported module|NG0750/;

/** How many times slower than this machine's the browser's processor is: people don't wait until a cheap phone rests. */
const slowness = Number(process.env['SLOW'] ?? 1);

export const firstPort = Number(process.env['TEST_PORT'] ?? 4400);

/** Every worker has a back end of its own, whose data start anew for each test. */
export const test = base.extend<Tools, { server: string; engines: void }>({
  engines: [
    async ({ playwright }, use) => use(await playwright.selectors.register('on-top', onTopEngine)),
    { scope: 'worker', auto: true },
  ],
  server: [
    async ({}, use, worker) => {
      const port = firstPort + worker.parallelIndex;
      const server = await startServer({ PORT: String(port), FAULTS: '1' });
      await use(`http://localhost:${port}`);
      server.kill();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ server }, use) => {
    await fetch(`${server}/test/reset`, { method: 'POST' });
    await fetch(`${server}/test/fault`, { method: 'DELETE' });
    await use(server);
  },
  uncaught: ({}, use) => use([]),
  context: async ({ context, uncaught }, use) => {
    watch(context, uncaught);
    await use(context);
    // What a test holds back or alters may still be on its way.
    for (const page of context.pages()) await page.unrouteAll({ behavior: 'ignoreErrors' });
    expect(uncaught, 'uncaught errors of the application').toEqual([]);
  },
  signIn: ({ page, server }, use) =>
    use((account) =>
      page.url().endsWith('/Account') ? signInByForm(page, account) : storeSession(page, server, account),
    ),
  member: ({ server }, use) => use((account) => member(server, account)),
  fault: ({ server }, use) =>
    use(async (fault) => {
      const answer = await fetch(`${server}/test/fault`, { method: 'POST', body: JSON.stringify(fault) });
      if (!answer.ok) throw new Error(await answer.text());
    }),
});

export function watch(context: BrowserContext, uncaught: string[]): void {
  context.on('page', seeOnlyPageOnTop);
  if (slowness > 1) context.on('page', (page) => void slowDown(page));
  const note = (error: string) => void (lostScript.test(error) || uncaught.push(error));
  context.on('weberror', (thrown) => note(thrown.error().stack || thrown.error().message));
  // What a template, an effect or a listener throws, the framework catches and only writes down.
  context.on('console', (line) => /^ERROR\b/.test(line.text()) && note(line.text()));
}

async function slowDown(page: Page): Promise<void> {
  try {
    const tools = await page.context().newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: slowness });
  } catch (failure) {
    // A window for a file closes at once when there is none to show.
    if (!/closed/.test(String(failure))) throw failure;
  }
}

export function startServer(settings: Record<string, string>): Promise<ChildProcess> {
  const server = spawn('node', ['backend/server.ts'], {
    // Every test meets records that are never the same twice.
    env: { ...process.env, UNTIDY: '1', ...settings },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  return new Promise((resolve, reject) => {
    server.stdout.once('data', () => resolve(server));
    server.once('exit', (code) => reject(new Error(`The back end ended with ${code}`)));
  });
}

export const credentials = (account: Account) => ({
  email: `${account}@kalvenmora.example`,
  password: process.env['DEMO_PASSWORD'] ?? 'kalvenmora',
});

function post(server: string, operation: string, argument: unknown, token = ''): Promise<Response> {
  const headers = { authorization: `Bearer ${token}` };
  return fetch(server + addressOf(operation), { method: 'POST', headers, body: JSON.stringify(argument) });
}

async function sessionOf(server: string, account: Account): Promise<Session> {
  const answer = await post(server, 'Account/Login', { ...credentials(account), token: 'captcha' });
  if (!answer.ok) throw new Error(`${account} cannot sign in: ${await answer.text()}`);
  return answer.json();
}

async function member(server: string, account: Account): Promise<Call> {
  const { token } = await sessionOf(server, account);
  return async (operation, argument) => (await post(server, operation, argument, token)).json();
}

async function storeSession(page: Page, server: string, account: Account): Promise<void> {
  // Any file of the site reaches its storage.
  const [session] = await Promise.all([sessionOf(server, account), page.goto('/robots.txt')]);
  await page.evaluate(
    async ([gone, entries]) => {
      // By its answer, the last calls of the page that was left have arrived, too: none takes a fault set for the next one.
      await fetch(location.href, { cache: 'reload' });
      for (const entry of gone) localStorage.removeItem(entry);
      for (const [entry, text] of entries) localStorage.setItem(entry, text);
    },
    [roleEntries, toEntries({ ...session, email: credentials(account).email })] as const,
  );
}

async function signInByForm(page: Page, account: Account): Promise<void> {
  const { email, password } = credentials(account);
  await page.getByLabel('ایمیل').fill(email);
  await page.getByLabel('رمز عبور').fill(password);
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  await page.waitForURL((address) => address.pathname !== '/Account');
}
