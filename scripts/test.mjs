// All that must hold before a change goes out; what the tests need is installed on the way.
import { existsSync, mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { install, run } from './tools.mjs';

const counts = join(mkdtempSync(join(tmpdir(), 'tests-')), 'counts');

process.on('exit', (code) => {
  const lines = existsSync(counts) ? readFileSync(counts, 'utf8').trim().split('\n') : [];
  const runs = lines.map((line) => JSON.parse(line));
  const sum = (name) => runs.reduce((total, run) => total + run[name], 0);
  const triedTwice = runs.flatMap((run) => run.triedTwice);
  if (triedTwice.length) console.log(`\nFailed at the first try, whose trace is kept:\n  ${triedTwice.join('\n  ')}`);
  // A run that was broken off by something else has no result.
  if (code === 0 || sum('failed')) console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
});

await install();
const CHROME_BIN = await findBrowser();
await run('npm run lint');
await run('npm run types');
await run('ng test --no-watch', { TEST_COUNTS: counts });
await run('vitest run --config backend/vitest.config.ts', { TEST_COUNTS: counts });
await run('vitest run --config scripts/vitest.config.ts', { TEST_COUNTS: counts });
await run('npm run build:local');
await run('playwright test', { TEST_COUNTS: counts, CHROME_BIN });
