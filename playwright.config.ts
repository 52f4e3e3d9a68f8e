import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  retries: process.env['CI'] ? 1 : 0,
  reporter: [['list'], ['./scripts/count.ts']],
  use: {
    locale: 'fa-IR',
    viewport: { width: 390, height: 844 },
    // The worker would answer in the server's place; the tests that are about it allow it.
    serviceWorkers: 'block',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: process.env['CHROME_BIN'] ?? '/usr/bin/chromium' },
  },
});
