// All that must hold before a change goes out; what the tests need is installed on the way.
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { install, run } from './tools.mjs';

const counts = join(mkdtempSync(join(tmpdir(), 'tests-')), 'counts');

await install();
const CHROME_BIN = await findBrowser();
await run('npm run lint');
await run('npm run types');
await run('ng test --no-watch', { TEST_COUNTS: counts });
await run('vitest run --config backend/vitest.config.ts', { TEST_COUNTS: counts });
await run('vitest run --config scripts/vitest.config.ts', { TEST_COUNTS: counts });
await run('npm run build');
await run('playwright test', { TEST_COUNTS: counts, CHROME_BIN });

const [passed, failed] = readFileSync(counts, 'utf8')
  .trim()
  .split('\n')
  .map((line) => line.split(' ').map(Number))
  .reduce(([passed, failed], [more, worse]) => [passed + more, failed + worse]);
console.log(`\n${passed} passed, ${failed} failed`);
