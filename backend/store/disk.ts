import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { dirname } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import type { Shape } from '../shapes/shape.ts';
import { type Change, type Settle, watchStore } from './changes.ts';
import { fill, store } from './index.ts';

/** Keeps the store in an SQLite file, a row for each record. Handlers know nothing of it. */

export interface Disk {
  /** Writes what has changed since the last time, all of it or nothing; what can't be written is undone. */
  keep(): void;
  close(): void;
}

/** Where the data are kept; tests have them in memory alone. */
let disk: Disk | undefined;

/**
 * Runs what may change the store. What it changed is on disk when this returns; if that fails, it has changed nothing.
 * The records must be looked up in here, and nothing awaited: so no other request's changes are written or undone with it.
 */
export function kept<Answer>(act: () => Answer): Answer {
  keepViews();
  try {
    return act();
  } finally {
    disk?.keep();
  }
}

/**
 * Reading doesn't wait for the file, and goes on when it is full: the views that it counts are written within a second,
 * or just before the next act, so that a failure of one is no failure of the other.
 */
function keepViews(): void {
  try {
    disk?.keep();
  } catch (failure) {
    console.warn(`The latest views are not counted: ${(failure as Error).message}`);
  }
}

interface Wish {
  /** The types of the store; data that were written under other types are not read. */
  shape: Shape;
  /** Fills the store when there is nothing to go on with. */
  seed(): void;
  isAnew: boolean;
}

/** Fills the store from the file. One that can't be used is set aside, never overwritten. */
export function openDisk(file: string, wish: Wish): Disk {
  const version = createHash('sha256').update(JSON.stringify(wish.shape)).digest('hex');
  mkdirSync(dirname(file), { recursive: true, mode: 0o700 });
  const database = new DatabaseSync(file);
  let settle: Settle;
  try {
    // The lock is held to the end: two servers on one file would undo each other's writes.
    database.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA synchronous = FULL; BEGIN EXCLUSIVE; COMMIT');
    settle = database.prepare('SELECT 1 FROM sqlite_schema').get()
      ? load(database, version, wish)
      : create(database, version, wish);
  } catch (failure) {
    database.close();
    if (codeOf(failure) === busy) throw new Error(`${file} is in use by another server.`, { cause: failure });
    if (!isUnusable(failure)) throw failure;
    const reason = failure instanceof Outdated ? failure.message : `can't be read (${failure.message})`;
    console.warn(`${file} ${reason}: it is now ${setAside(file)}, and the demonstration data start anew.`);
    return openDisk(file, { ...wish, isAnew: false });
  }
  const timer = setInterval(keepViews, 1000).unref();
  disk = {
    keep: () => settle((changes) => write(database, changes)),
    close() {
      clearInterval(timer);
      database.close();
      disk = undefined;
    },
  };
  return disk;
}

class Outdated extends Error {}

/** SQLite's codes: the file is locked; a table is missing, the file is damaged, or it is no database. */
const busy = 5;
const damages = [1, 11, 26];

const codeOf = (failure: unknown): number => (failure as { errcode: number }).errcode & 0xff;

const isUnusable = (failure: unknown): failure is Error =>
  failure instanceof Outdated || failure instanceof SyntaxError || damages.includes(codeOf(failure));

function setAside(file: string): string {
  const aside = `${file}.${new Date().toISOString().replaceAll(':', '-')}`;
  for (const ending of ['', '-journal']) if (existsSync(file + ending)) renameSync(file + ending, aside + ending);
  return aside;
}

function load(database: DatabaseSync, version: string, { isAnew }: Wish): Settle {
  if (isAnew) throw new Outdated('is no longer wanted');
  if (database.prepare('SELECT version FROM shape').get()?.version !== version)
    throw new Outdated('is of an older shape');
  const read = database.prepare('SELECT record FROM records WHERE collection = ? ORDER BY position');
  const collections = Object.entries(store).map(([name, value]) => {
    const records = read.all(name).map(({ record }) => JSON.parse(String(record)));
    return [name, Array.isArray(value) ? records : records[0]];
  });
  fill(Object.fromEntries(collections));
  const settle = watchStore();
  settle(() => undefined);
  return settle;
}

function create(database: DatabaseSync, version: string, wish: Wish): Settle {
  wish.seed();
  // One transaction with the first records: a start that is cut short leaves an empty file, not an empty shop.
  database.exec(`BEGIN;
    CREATE TABLE shape (version TEXT NOT NULL);
    CREATE TABLE records (collection TEXT, position INTEGER, record TEXT NOT NULL, PRIMARY KEY (collection, position))`);
  database.prepare('INSERT INTO shape VALUES (?)').run(version);
  const settle = watchStore();
  settle((changes) => write(database, changes));
  return settle;
}

function write(database: DatabaseSync, changes: Change[]): void {
  const put = database.prepare('INSERT OR REPLACE INTO records VALUES (?, ?, ?)');
  const cut = database.prepare('DELETE FROM records WHERE collection = ? AND position >= ?');
  if (!database.isTransaction) database.exec('BEGIN');
  try {
    for (const { collection, position, record } of changes) {
      if (record === undefined) cut.run(collection, position);
      else put.run(collection, position, JSON.stringify(record));
    }
    database.exec('COMMIT');
  } finally {
    if (database.isTransaction) database.exec('ROLLBACK');
  }
}
