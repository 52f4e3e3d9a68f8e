/*
 * Checks that the store survives in its SQLite file: across reopening, spoiled or outdated files,
 * a full disk and a killed server. Most tests open the file in a temporary folder, change the
 * store, write, close, empty the memory with fill({}) and open again, so that what is then
 * compared was read from the file. The last test runs the real server as a process of its own.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import type { IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { Readable } from 'node:stream';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { answerOperation } from '../http/api.ts';
import { gateway } from '../outside/gateway.ts';
import { seed } from '../seed/index.ts';
import type { Shape } from '../shapes/shape.ts';
import { registerAddress, walletAddress } from '../testing/addresses.ts';
import { aCourse, aUser } from '../testing/fixtures.ts';
import { kept, openDisk } from './disk.ts';
import { fill, newId, store } from './index.ts';
import type { Payment } from './payments.ts';

let folder: string;
const file = () => join(folder, 'store.sqlite');
const setAside = () => readdirSync(folder).filter((name) => /sqlite\..*Z$/.test(name));
const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'disk-'));
  warn.mockClear();
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The shape only has to equal the one that the file was written with. The seed's three users help
 * to tell a store that was seeded anew from one that was read.
 */
const open = (shape: Shape = 'string', isAnew = false) =>
  openDisk(file(), { shape, isAnew, seed: () => fill({ users: [aUser(1), aUser(2), aUser(3)] }) });

it('gives the demonstration data back as they were', () => {
  // The first opening uses the full seed and the second a seed of three users, so equality proves
  // that the data came from the file.
  openDisk(file(), { shape: 'string', isAnew: false, seed }).close();
  const before = structuredClone(store);
  fill({});
  open().close();
  expect(store).toEqual(before);
});

it('keeps what was changed, removed and added, and gives no id twice', () => {
  const disk = open();
  store.users.shift();
  // With user 1 gone, index 1 is the user with id 3.
  store.users[1].name = 'changed';
  store.settings.isCourseDisabled = true;
  store.courses.push(aCourse(newId()));
  disk.keep();
  disk.close();
  fill({});
  open().close();
  expect(store).toMatchObject({ users: [{ id: 2 }, { id: 3, name: 'changed' }], settings: { isCourseDisabled: true } });
  expect(newId()).toBeGreaterThan(store.courses[0].id);
});

// The last row overwrites everything from byte 4096 on, so SQLite's header at the start stays
// intact and the damage lies further in.
it.each([
  ['is of an older shape', () => undefined, () => open('number')],
  ['is no longer wanted', () => undefined, () => open('string', true)],
  ["can't be read", () => writeFileSync(file(), 'no database at all '.repeat(100)), () => open()],
  ["can't be read", () => writeFileSync(file(), readFileSync(file()).fill(7, 4096)), () => open()],
])('sets a file aside that %s, and starts anew', (reason, spoil, reopen) => {
  const disk = open();
  store.users = [];
  disk.keep();
  disk.close();
  spoil();
  const content = readFileSync(file());
  reopen().close();
  expect(store.users).toHaveLength(3);
  expect(warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining(reason));
  expect(setAside().map((name) => readFileSync(join(folder, name)).equals(content))).toEqual([true]);
});

it('leaves a file alone that another server is using', () => {
  const disk = open();
  expect(() => open('number', true)).toThrow('another server');
  disk.close();
  expect(setAside()).toEqual([]);
});

/** With a way to set SQLite's own limit for the file; one page stands for the size that it has. */
function openLimited() {
  // The spy lets exec run as usual and only notes on which object it was called; the first of
  // these is the database that openDisk() opened.
  const exec = vi.spyOn(DatabaseSync.prototype, 'exec');
  const disk = open();
  const [database] = exec.mock.contexts as DatabaseSync[];
  exec.mockRestore();
  const limit = (pages: number) => database.exec(`PRAGMA max_page_count = ${pages}`);
  return { disk, limit };
}
const long = 'long '.repeat(10_000);

it('changes nothing that a full disk does not take, and goes on once there is room', () => {
  const { disk, limit } = openLimited();
  const before = structuredClone(store);
  const [user] = store.users;
  const act = () => {
    store.users.shift()!.roles.Admin = 'Active';
    store.users[0].name = long;
    store.courses = [aCourse(newId())];
    store.settings.isCourseDisabled = true;
  };
  limit(1);
  expect(() => kept(act)).toThrow('full');
  expect(store).toEqual(before);
  expect(store.users[0]).toBe(user);

  limit(1000);
  kept(act);
  disk.close();
  fill({});
  open().close();
  // The failed attempt took an id as well. Were lastId not put back with the rest, this course
  // would have lastId + 2.
  expect(store).toMatchObject({ users: [{ id: 2, name: long }, { id: 3 }], courses: [{ id: before.lastId + 1 }] });
});

it('writes what reading has counted within a second; an act does not fail with it', () => {
  // Comes before the opening, so that timers set from then on are fake ones too.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { disk, limit } = openLimited();
  store.users[0].name = 'counted';
  vi.advanceTimersByTime(1000);
  limit(1);
  // Changed outside an act and not yet written. The full disk refuses it when kept() is called,
  // which only warns; the file still has 'member 2'.
  store.users[1].name = long;
  expect(kept(() => store.users.length)).toBe(3);
  expect(warn).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('full'));
  disk.close();
  fill({});
  open().close();
  expect(store.users.map(({ name }) => name)).toEqual(['counted', 'member 2', 'member 3']);
});

it('leaves alone what a request has not looked at, and everything while it only reads', async () => {
  const disk = open();
  const look = vi.fn(() => 0);
  // Comparing or copying this user would read wallet and so call look. The keep() below settles
  // the change made here, and mockClear() forgets the reads which that took.
  Object.defineProperty(store.users[0], 'wallet', { get: look, enumerable: true });
  disk.keep();
  look.mockClear();
  kept(() => (store.settings.isCourseDisabled = true));
  const request = { method: 'GET', url: '/', headers: {} } as IncomingMessage;
  expect((await answerOperation(request, 'Site/GetSetting')).body).toContain('Success');
  expect(look).not.toHaveBeenCalled();
  disk.close();
});

it("keeps the gateway's answer before the payer is sent back", async () => {
  const disk = open();
  store.payments.push({ id: 1, kind: 'wallet', authority: 'code', state: 'open' } as Payment);
  // Writes the payment while it is still open, so that 'paid' in the file can only stem from the
  // gateway's answer.
  disk.keep();
  const request = Object.assign(Readable.from([Buffer.from('answer=pay')]), { method: 'POST' });
  expect(await gateway(request as unknown as IncomingMessage, 'code')).toMatchObject({ status: 303 });
  disk.close();
  fill({});
  open().close();
  expect(store.payments).toMatchObject([{ state: 'paid' }]);
});

async function start(): Promise<{ server: ChildProcess; site: string }> {
  // Port 0 lets the system choose a free one, and an empty FAULTS makes the server open its file
  // instead of only seeding the memory.
  const env = { ...process.env, DATA: folder, PORT: '0', FAULTS: '' };
  const server = spawn(process.execPath, ['backend/server.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] });
  onTestFinished(() => void server.kill());
  const [line] = await Promise.race([once(server.stdout, 'data'), once(server, 'exit')]);
  return { server, site: String(line).split(' ')[0] };
}

it('loses nothing that was answered when the server is killed', async () => {
  const first = await start();
  const person = { name: 'سارا', family: 'کریمی', email: 'sara@example.org', phoneNumber: '09121111111' };
  const body = JSON.stringify({ ...person, password: 'turbo-1400', token: 'captcha' });
  const { token } = await (await fetch(first.site + registerAddress, { method: 'POST', body })).json();
  first.server.kill('SIGKILL');
  // The second server needs the same file, which it could not open while the first still had it.
  await once(first.server, 'exit');
  // The token must not stand in the file as it was issued, yet the restarted server has to accept
  // it.
  expect(readFileSync(file()).includes(token)).toBe(false);

  const { site } = await start();
  const wallet = await fetch(site + walletAddress, { headers: { authorization: `Bearer ${token}` } });
  expect(await wallet.json()).toEqual({ status: 'Success', data: { cash: 0 } });
}, 60_000);
