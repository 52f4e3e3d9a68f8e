/*
 * Looks for the tests' browser in `CHROME_BIN`, then on the PATH; failing both, it installs
 * Chromium as root on Debian or ends the process.
 */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { run } from './tools.mjs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/**
 * Folders go before names: `chrome` in an earlier folder wins over `chromium` in a later one.
 */
const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((file) => existsSync(file));

/**
 * Windows has no `getuid`; `?.` makes the answer false there.
 */
const isDebianRoot = () => process.getuid?.() === 0 && existsSync('/usr/bin/apt-get');

/** A Chromium or Chrome for the browser tests; a bare Debian machine gets one. */
export async function findBrowser() {
  const found = process.env.CHROME_BIN ?? onPath();
  if (found) return found;
  if (isDebianRoot()) {
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    await run('apt-get install -y --no-install-recommends chromium');
    return onPath();
  }
  console.error('The browser tests need Chromium or Chrome: install one, or name it in CHROME_BIN.');
  process.exit(1);
}
