import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { operationAddress, type Operation } from '../../src/app/services/contract.ts';
import type { Handler } from '../domain/access/audience.ts';
import { shapes } from '../shapes/index.ts';
import type { Shape } from '../shapes/shape.ts';

export interface Served {
  /** As the client calls it: "Course.GetCourseTags". */
  readonly method: string;
  readonly line: Operation<never, unknown>;
  readonly takes: Shape;
  readonly handle: Handler<never, unknown>;
}

type Table<Entry> = Record<string, Record<string, Entry>>;

/** What the files of a folder hold, by service and name. A new subject is found by itself. */
async function entriesIn<Entry>(path: string): Promise<Map<string, Entry>> {
  const folder = fileURLToPath(new URL(path, import.meta.url));
  const files = readdirSync(folder).filter((file) => /^[\w-]+\.ts$/.test(file));
  const subjects = await Promise.all(
    files.map((file) => import(folder + file) as Promise<Record<string, Table<Entry>>>),
  );
  const found = new Map<string, Entry>();
  for (const [service, entries] of subjects
    .flatMap((subject) => Object.values(subject))
    .flatMap((table) => Object.entries(table))) {
    for (const [name, entry] of Object.entries(entries)) {
      if (found.has(`${service}.${name}`)) throw new Error(`${service}.${name} stands twice in ${folder}`);
      found.set(`${service}.${name}`, entry);
    }
  }
  return found;
}

export const lines = await entriesIn<Served['line']>('../../src/app/services/operations/');

/** Every operation by its address below /api/, in lower case. */
export const operations = new Map<string, Served>();

for (const [method, handle] of await entriesIn<Served['handle']>('../operations/')) {
  const line = lines.get(method);
  if (!line) throw new Error(`${method} has a handler, but stands in no table`);
  const [service, name] = method.split('.');
  const address = operationAddress(service, name, line).toLowerCase();
  // Two methods may share an address; then they share its handler.
  const other = operations.get(address);
  if (other && other.handle !== handle)
    throw new Error(`${method} and ${other.method} have one address, but two handlers`);
  operations.set(address, { method, line, takes: shapes.arguments[method], handle });
}
