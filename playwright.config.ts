import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // A busy machine is slow, and that is no fault of the application's.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // Whoever tries the project must not pay for a test that takes its chance; `npm test` names it in the end.
  retries: 1,
  reporter: [['list'], ['./scripts/count.ts']],
  use: {
    locale: 'fa-IR',
    viewport: { width: 390, height: 844 },
    // The worker would answer in the server's place; the tests that are about it allow it.
    serviceWorkers: 'block',
    trace: 'retain-on-first-failure',
    launchOptions: {
      executablePath: process.env['CHROME_BIN'] ?? '/usr/bin/chromium',
      // The same server by a name that browsers trust less than that of the machine itself.
      args: ['--host-resolver-rules=MAP site.example 127.0.0.1'],
    },
  },
});
