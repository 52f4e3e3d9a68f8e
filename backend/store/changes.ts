import { isDeepStrictEqual } from 'node:util';
import { store } from './index.ts';

/**
 * Finds what handlers have changed in the store, and undoes it if it can't be written. A collection that nobody has
 * looked at is as it was; the records of the others are compared with copies.
 */

export interface Change {
  collection: string;
  position: number;
  /** What stands there now. Without one, the collection ends before this position. */
  record?: unknown;
}

/** Hands over what has changed since the last time, at first everything. If `write` fails, the store is again as it was. */
export type Settle = (write: (changes: Change[]) => void) => void;

/** A collection as it was last written. What is no list, such as the settings, is one record. */
interface Written {
  records: unknown[];
  copies: unknown[];
}

export function watchStore(): Settle {
  const lookedAt = noteLooks();
  const written = new Map<string, Written>();

  return (write) => {
    try {
      const now = new Map([...lookedAt].map((name) => [name, taken(name, written.get(name)?.copies)]));
      const changes = [...now].flatMap(([name, { copies }]) => changesIn(name, written.get(name)?.copies, copies));
      if (changes.length) write(changes);
      for (const [name, collection] of now) written.set(name, collection);
    } catch (failure) {
      for (const [name, before] of written) if (lookedAt.has(name)) putBack(name, before);
      throw failure;
    } finally {
      lookedAt.clear();
    }
  };
}

const valueOf = (name: string): unknown => store[name as keyof typeof store];

/** Holds all names at first; once emptied, those of the collections that were read or replaced since. */
function noteLooks(): Set<string> {
  const lookedAt = new Set(Object.keys(store));
  for (const name of lookedAt) {
    let value = valueOf(name);
    Object.defineProperty(store, name, {
      configurable: true,
      enumerable: true,
      get() {
        lookedAt.add(name);
        return value;
      },
      set(other) {
        lookedAt.add(name);
        value = other;
      },
    });
  }
  return lookedAt;
}

/** The collection as it is now. A record that has not changed keeps its copy. */
function taken(name: string, before: unknown[] = []): Written {
  const value = valueOf(name);
  const records: unknown[] = Array.isArray(value) ? [...value] : [value];
  const copies = records.map((record, at) => (isDeepStrictEqual(record, before[at]) ? before[at] : copyOf(record)));
  return { records, copies };
}

function changesIn(collection: string, before: unknown[] = [], now: unknown[]): Change[] {
  const changes: Change[] = now.flatMap((record, position) =>
    record === before[position] ? [] : [{ collection, position, record }],
  );
  if (now.length < before.length) changes.push({ collection, position: now.length });
  return changes;
}

/** Each record stays the object that it was: the domain remembers some by themselves, as in a WeakMap. */
function putBack(name: string, { records, copies }: Written): void {
  for (const [at, record] of records.entries()) {
    if (isDeepStrictEqual(record, copies[at])) continue;
    for (const key of Object.keys(record as object)) Reflect.deleteProperty(record as object, key);
    Object.assign(record as object, copyOf(copies[at]));
  }
  Object.assign(store, { [name]: Array.isArray(valueOf(name)) ? [...records] : records[0] });
}

/** Shares the texts with the record, which a structured clone doesn't: so comparing them takes no time, however long they are. */
function copyOf(value: unknown): unknown {
  if (typeof value !== 'object' || !value) return value;
  if (Array.isArray(value)) return value.map(copyOf);
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, copyOf(member)]));
}
