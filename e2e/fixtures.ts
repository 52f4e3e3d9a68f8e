import { type ChildProcess, spawn } from 'node:child_process';
import { type Page, test as base } from '@playwright/test';

export { expect } from '@playwright/test';

/** The demonstration accounts by the name before their "@". */
type Account =
  'buyer' | 'new' | 'plain' | 'teacher' | 'seller' | 'admin' | 'admin.waiting' | 'teacher.waiting' | 'superadmin';

interface Fault {
  operation: string;
  status?: number;
  answer?: 'Error' | 'AccessDenied' | 'NotFound';
  delay?: number;
  times?: number;
}

/** Calls an operation, "Controller/Name", and answers its status and data. */
type Call = <Data = void>(operation: string, argument?: unknown) => Promise<{ status: string; data: Data }>;

interface Tools {
  /** Signs in through the page that visitors use. */
  signIn(account: Account): Promise<void>;
  /** A member without a page, such as another window of theirs or another buyer. */
  member(account: Account): Promise<Call>;
  /** Makes an operation of the back end fail, answer something else, or answer late. */
  fault(fault: Fault): Promise<void>;
}

/** Every worker has a back end of its own, whose data start anew for each test. */
export const test = base.extend<Tools, { server: string }>({
  server: [
    async ({}, use, worker) => {
      const port = Number(process.env['TEST_PORT'] ?? 4400) + worker.parallelIndex;
      const address = `http://localhost:${port}`;
      const server = spawn('node', ['backend/server.ts'], {
        env: { ...process.env, PORT: String(port), FAULTS: '1' },
        stdio: ['ignore', 'pipe', 'inherit'],
      });
      await started(server);
      await use(address);
      server.kill();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ server }, use) => {
    await fetch(`${server}/test/reset`, { method: 'POST' });
    await fetch(`${server}/test/fault`, { method: 'DELETE' });
    await use(server);
  },
  signIn: ({ page }, use) => use((account) => signIn(page, account)),
  member: ({ server }, use) => use((account) => member(server, account)),
  fault: ({ server }, use) =>
    use(async (fault) => {
      const answer = await fetch(`${server}/test/fault`, { method: 'POST', body: JSON.stringify(fault) });
      if (!answer.ok) throw new Error(await answer.text());
    }),
});

const started = (server: ChildProcess): Promise<void> =>
  new Promise((resolve, reject) => {
    server.stdout?.once('data', () => resolve());
    server.once('exit', (code) => reject(new Error(`The back end ended with ${code}`)));
  });

const credentials = (account: Account) => ({
  email: `${account}@kalvenmora.example`,
  password: process.env['DEMO_PASSWORD'] ?? 'kalvenmora',
});

async function member(server: string, account: Account): Promise<Call> {
  const call = async (operation: string, argument?: unknown, token = '') => {
    const headers = { authorization: `Bearer ${token}` };
    const answer = await fetch(`${server}/api/${operation}`, {
      method: 'POST',
      headers,
      body: JSON.stringify(argument),
    });
    return answer.json();
  };
  const { token } = await call('Account/Login', { ...credentials(account), token: 'captcha' });
  return (operation, argument) => call(operation, argument, token);
}

async function signIn(page: Page, account: Account): Promise<void> {
  // Whoever was sent there by another page is led back to it.
  if (!page.url().endsWith('/Account')) await page.goto('/Account');
  const { email, password } = credentials(account);
  await page.getByLabel('ایمیل').fill(email);
  await page.getByLabel('رمز عبور').fill(password);
  await page.getByRole('button', { name: 'ورود', exact: true }).click();
  await page.waitForURL((address) => address.pathname !== '/Account');
}
