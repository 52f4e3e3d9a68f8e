import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { findBrowser } from './browser.mjs';

/**
 * How fast the built product is on a slow phone: medians of five visits to each address, as a real connection of that
 * speed shows them. `npm run measure -- /Account /c/8` measures some addresses only.
 */
const addresses =
  process.argv.length > 2 ? process.argv.slice(2) : ['/', '/Home/Search', '/c/8', '/Product', '/Account'];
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

async function visit(address: string): Promise<number[]> {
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
  const { audits, categories } = JSON.parse(readFileSync(report, 'utf8')) as Visit;
  const largestPaint = audits['largest-contentful-paint'].numericValue;
  const scripts = audits['network-requests'].details.items.filter(
    (request) => request.resourceType === 'Script' && request.networkEndTime <= largestPaint,
  );
  return [
    audits['first-contentful-paint'].numericValue / 1000,
    largestPaint / 1000,
    audits['cumulative-layout-shift'].numericValue,
    scripts.reduce((sum, { transferSize }) => sum + transferSize, 0) / 1000,
    ...['accessibility', 'best-practices', 'seo'].map((name) => categories[name].score * 100),
  ];
}

const median = (values: number[]): number =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)];

const server = spawn('node', ['backend/server.ts'], {
  env: { ...process.env, PORT: port, FAULTS: '1' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
await once(server.stdout, 'data');
const rows: Record<string, Record<string, string>> = {};
for (const address of addresses) {
  // The server compresses a file when it is first asked for; that visit doesn't count.
  await visit(address);
  const results: number[][] = [];
  while (results.length < visits) results.push(await visit(address));
  const [firstPaint, largestPaint, shift, scripts, accessibility, bestPractices, seo] = results[0].map((_, column) =>
    median(results.map((row) => row[column])),
  );
  rows[address] = {
    'first paint': `${firstPaint.toFixed(1)} s`,
    'largest paint': `${largestPaint.toFixed(1)} s`,
    'layout shift': shift.toFixed(3),
    'script before it': `${scripts.toFixed(0)} kB`,
    accessibility: accessibility.toFixed(0),
    'best practices': bestPractices.toFixed(0),
    SEO: seo.toFixed(0),
  };
}
console.table(rows);
server.kill();
