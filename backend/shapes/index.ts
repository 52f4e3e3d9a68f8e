import { createHash, randomUUID } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import type { Shapes } from './shape.ts';

/**
 * The types of the operation tables and of the store, known at run time, so that no record is described twice. Deriving
 * them takes the compiler a second or two; the result is kept until one of its sources changes.
 */

const root = resolve(import.meta.dirname, '../..');
const cacheFile = join(root, '.cache/shapes.json');
const tableFolder = join(root, 'src/app/services/operations');
const tables = readdirSync(tableFolder)
  .filter((file) => !file.endsWith('.spec.ts'))
  .map((file) => join(tableFolder, file));

interface Cached {
  shapes: Shapes;
  sources: string[];
  hash: string;
}

const hashOf = (sources: string[]): string =>
  [join(import.meta.dirname, 'derive.ts'), ...tables, ...sources]
    .reduce((hash, file) => hash.update(file).update(readFileSync(file)), createHash('sha256'))
    .digest('hex');

function cached(): Shapes | undefined {
  try {
    const { shapes, sources, hash }: Cached = JSON.parse(readFileSync(cacheFile, 'utf8'));
    return hash === hashOf(sources) ? shapes : undefined;
  } catch {
    return undefined;
  }
}

async function derived(): Promise<Shapes> {
  const { derive } = await import('./derive.ts');
  const { shapes, sources } = derive(tables, join(root, 'backend/store/index.ts'));
  // Several servers may start at once: each writes a file of its own and moves it into place whole.
  const own = `${cacheFile}.${randomUUID()}`;
  mkdirSync(dirname(cacheFile), { recursive: true });
  writeFileSync(own, JSON.stringify({ shapes, sources, hash: hashOf(sources) } satisfies Cached));
  renameSync(own, cacheFile);
  return shapes;
}

export const shapes = cached() ?? (await derived());
