/*
 * Builds the product, starts its back end and lets Lighthouse visit one address after another,
 * then prints a table with a row for each. The order matters: the build comes before the server,
 * and the server's first output before the first visit. Visits never overlap, as they write to the
 * same report file and would slow each other down.
 */
import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { findBrowser } from './browser.mjs';
import { build } from './tools.mjs';

/**
 * How fast the built product is on a slow phone: medians of five visits to each address, as a real connection of that
 * speed shows them. `npm run measure -- /Account /c/8` measures some addresses only.
 */
const addresses =
  process.argv.length > 2
    ? process.argv.slice(2)
    : ['/', '/Home/Search', '/c/8', '/p/1', '/a/1', '/Product', '/Account'];
const visits = 5;
const port = '4299';

interface Request {
  resourceType?: string;
  networkEndTime: number;
  transferSize: number;
}

interface Visit {
  audits: Record<string, { numericValue: number; details: { items: Request[] } }>;
  categories: Record<string, { score: number }>;
}

const run = promisify(execFile);
const folder = mkdtempSync(join(tmpdir(), 'measure-'));
const CHROME_PATH = await findBrowser();
await build();

async function visit(address: string): Promise<Visit> {
  // Each visit overwrites this file, so it has to be read before the next visit starts.
  const report = join(folder, 'report.json');
  await run(
    'lighthouse',
    [
      `http://localhost:${port}${address}`,
      '--quiet',
      '--form-factor=mobile',
      '--throttling-method=devtools',
      '--chrome-flags=--headless --no-sandbox --disable-background-networking',
      '--output=json',
      `--output-path=${report}`,
    ],
    { env: { ...process.env, CHROME_PATH } },
  );
  return JSON.parse(readFileSync(report, 'utf8')) as Visit;
}

/**
 * Counts bytes as transferred, and only of scripts that had arrived completely by the largest
 * paint; one still loading then adds nothing.
 */
function scriptBeforeLargestPaint({ audits }: Visit): number {
  const largestPaint = audits['largest-contentful-paint'].numericValue;
  return audits['network-requests'].details.items
    .filter((request) => request.resourceType === 'Script' && request.networkEndTime <= largestPaint)
    .reduce((sum, { transferSize }) => sum + transferSize, 0);
}

function figures(results: Visit[]): Record<string, string> {
  // Of five sorted values this takes index 2, the middle one; an even number of visits would give
  // the upper of the two in the middle. Each figure has its own median, so one row can mix
  // different visits.
  const median = (of: (visit: Visit) => number) =>
    results.map(of).sort((one, other) => one - other)[Math.floor(results.length / 2)];
  const audit = (name: string) => median(({ audits }) => audits[name].numericValue);
  // Lighthouse gives milliseconds: 2340 becomes "2.34 s".
  const seconds = (name: string) => `${(audit(name) / 1000).toFixed(2)} s`;
  // Scores run from 0 to 1, so 0.97 is shown as "97".
  const score = (name: string) => (median(({ categories }) => categories[name].score) * 100).toFixed(0);
  return {
    'first paint': seconds('first-contentful-paint'),
    'largest paint': seconds('largest-contentful-paint'),
    'blocking time': seconds('total-blocking-time'),
    'layout shift': audit('cumulative-layout-shift').toFixed(3),
    'script before largest paint': `${(median(scriptBeforeLargestPaint) / 1000).toFixed(0)} kB`,
    score: score('performance'),
    accessibility: score('accessibility'),
    'best practices': score('best-practices'),
    SEO: score('seo'),
  };
}

/**
 * Standard output is piped because its first data is awaited below; errors go straight to the
 * terminal.
 */
const server = spawn('node', ['backend/server.ts'], {
  env: { ...process.env, PORT: port, FAULTS: '1' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
// Registered before any visit, so the server also ends when a visit fails and its error ends this
// process.
process.on('exit', () => server.kill());
await once(server.stdout, 'data');
const rows: Record<string, Record<string, string>> = {};
for (const address of addresses) {
  // The server compresses a file when it is first asked for; that visit doesn't count.
  await visit(address);
  const results: Visit[] = [];
  while (results.length < visits) results.push(await visit(address));
  rows[address] = figures(results);
}
console.table(rows);
// The running server and its pipe would otherwise keep this process alive; leaving also sets off
// the handler that stops the server.
process.exit();
