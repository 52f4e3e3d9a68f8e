/*
 * Builds the whole seeded data set once while the module loads and checks it from outside:
 * references lead to existing records, asset paths lead to files, and the roles, states and totals
 * that the tests name are present. The tests share that one store and the id sets drawn from it,
 * and only read them, so they don't depend on each other's order. Several expectations are exact
 * ids or counts, so a change to the seed content often needs a matching change here.
 */
import { existsSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { type Item, kindOf } from '../domain/items/items.ts';
import { allOf } from '../domain/items/managed.ts';
import type { Kind } from '../store/common.ts';
import type { StoredCourse } from '../store/courses.ts';
import type { Entry } from '../store/entries.ts';
import { account } from './common.ts';
import { seed } from './index.ts';

const store = seed();

/**
 * The ids may be null by type, so the sets hold null as well; looking up a plain number in them
 * still works.
 */
const ids = (items: readonly { id: number | null }[]) => new Set(items.map(({ id }) => id));
const users = ids(store.users);
const items: Record<Kind, Set<number | null>> = { course: ids(store.courses), product: ids(store.products) };

describe('the demonstration data', () => {
  it('is there at once', () => {
    // Processor time, which a busy machine doesn't stretch.
    const start = process.threadCpuUsage();
    // The result is dropped. The store above was already built while the module loaded, so this
    // times a repeated build, without the cost of loading modules.
    seed();
    // Given an earlier reading, threadCpuUsage returns the difference in microseconds, so dividing
    // by 1000 compares milliseconds with the limit of 500. System time is left out.
    expect(process.threadCpuUsage(start).user / 1000).toBeLessThan(500);
  });

  it('names nothing that does not exist', () => {
    const categories = {
      course: store.courseCategories.map((category) => category.courseCategoryId),
      product: store.productCategories.map((category) => category.productCategoryId),
    };
    // Each row sets the ids that are referred to against those that exist. Only has() is asked of
    // the known side, so sets that may hold null fit beside sets of plain numbers.
    const named: [name: string, known: { has(id: number): boolean }, used: number[]][] = [
      ['teachers', users, store.courses.map((course) => course.teacherId)],
      ['sellers', users, store.products.map((product) => product.sellerId)],
      ['authors', users, [...store.articles.map((article) => article.authorId), ...store.entries.map((e) => e.userId)]],
      ['payers', users, [...store.carts, ...store.payments, ...store.exams, ...store.marks].map((of) => of.userId)],
      ['owned courses', items.course, store.users.flatMap((user) => user.courseIds)],
      ['owned products', items.product, store.users.flatMap((user) => user.productIds)],
      ['course categories', new Set(categories.course), store.courses.flatMap((course) => course.categoryIds)],
      ['product categories', new Set(categories.product), store.products.flatMap((product) => product.categoryIds)],
      ['cities', ids(store.cities), store.users.flatMap((user) => user.addresses.map((address) => address.cityId))],
      ['answered entries', ids(store.entries), store.entries.flatMap((entry) => entry.parentId ?? [])],
    ];
    // A row with at least one unknown id yields its label once, and the empty arrays of the others
    // vanish in flatMap. A row that refers to nothing passes, because every() is true for an empty
    // list.
    const missing = named.flatMap(([name, known, used]) => (used.every((id) => known.has(id)) ? [] : name));
    // The same number can be both a course and a product, so each itemId is looked up among the
    // items of its own kind.
    const astray = [...store.entries, ...store.marks, ...store.reports].filter(
      ({ kind, itemId }) => !ids(allOf(kind)).has(itemId),
    );
    expect([missing, astray]).toEqual([[], []]);
  });

  it('sells nothing before it was there', () => {
    // The item has to exist: for an unknown id find() gives undefined and reading createDate
    // throws.
    const created = (kind: Kind, id: number) =>
      (kind === 'course' ? store.courses : store.products).find((item) => item.id === id)!.createDate;
    const early = store.carts.filter(({ paidDate, lines }) =>
      lines.some(({ kind, itemId }) => created(kind, itemId) > paidDate!),
    );
    expect(early).toEqual([]);
  });

  it('shows only pictures, sounds and films that are there', () => {
    // Takes the two Android downloads out of the search, so their files need not be under public.
    // The other settings stay in.
    const { androidApp, androidAppZip, ...settings } = store.settings;
    // Turning everything into one string finds paths at any depth, even in the middle of a text. A
    // path ends at the first character outside the class, such as a quote, and the set drops
    // repeats.
    const files = new Set(JSON.stringify({ ...store, settings }).match(/\/assets\/[\w./-]+/g));
    // The path is relative, so the tests must run from the folder that holds public.
    expect([...files].filter((file) => !existsSync(`public${file}`))).toEqual([]);
  });

  it('has a member for every role and state', () => {
    expect(account('buyer')).toMatchObject({ id: 1, courseIds: [9], wallet: 5_000_000 });
    expect(account('new')).toMatchObject({ courseIds: [], productIds: [], wallet: 0 });
    expect(account('plain').roles).toEqual({});
    // Object.values follows the order in which the roles were added, so the active role has to
    // come before the waiting one.
    expect(['teacher', 'seller', 'admin'].map((name) => Object.values(account(`${name}.waiting`).roles))).toEqual(
      Array(3).fill(['Active', 'DeActive']),
    );
    expect(store.users).toHaveLength(45);
    const teachers = store.users.filter((user) => user.roles.Teacher === 'Active' && user.profile?.isShow);
    expect(teachers.length).toBeGreaterThan(25);
    expect(teachers.filter((teacher) => !store.courses.some((course) => course.teacherId === teacher.id))).toHaveLength(
      1,
    );
    expect(teachers.filter((teacher) => teacher.profile?.isRested)).toHaveLength(1);
  });

  it('has a course in every state', () => {
    const has = (is: (course: StoredCourse) => unknown) => store.courses.some(is);
    // Filtering for absent ids makes a failure print the missing courses instead of a bare false.
    expect([1, 7, 8, 9, 10, 12, 13, 14, 21, 25].filter((id) => !items.course.has(id))).toEqual([]);
    expect(items.course.has(20)).toBe(false);
    expect(store.courses.find(({ id }) => id === 8)?.lessons).toHaveLength(30);
    // some() turns any truthy result into true, so a reason text or a proposed edit counts like a
    // boolean here.
    expect([
      has((course) => course.price === 120_000 && course.offPrice === 90_000),
      has((course) => course.isStopped && course.stoppedReason),
      has((course) => !course.isBuy),
      has((course) => !course.isActive),
      has((course) => course.edit),
      has((course) => !course.lessons.length),
    ]).toEqual(Array(6).fill(true));
  });

  it.each<[Kind, number]>([
    ['course', 8],
    ['product', 1],
  ])('has pages of talk about one %s, and none about some', (kind, itemId) => {
    // Counts the threads and not the replies: an entry with a parentId is left out, and so is an
    // inactive one.
    const roots = (type: Entry['type'], isPrivate: boolean) =>
      store.entries.filter(
        (entry) =>
          entry.kind === kind &&
          entry.itemId === itemId &&
          entry.type === type &&
          entry.isPrivate === isPrivate &&
          entry.isActive &&
          !entry.parentId,
      ).length;
    const counts = [roots('question', false), roots('question', true), roots('comment', false), roots('comment', true)];
    expect(counts).toEqual([30, 3, 30, 3]);
    // Fewer distinct ids than items proves that some item has no entry, provided that entries name
    // existing items, which an earlier test checks.
    const talked = new Set(store.entries.filter((entry) => entry.kind === kind).map((entry) => entry.itemId));
    expect(talked.size).toBeLessThan(items[kind].size);
  });

  it('has orders in every state, and one with two sellers', () => {
    const lines = store.carts.filter((cart) => cart.userId === 1).flatMap((cart) => cart.lines);
    const states = new Set(lines.map((line) => line.statusCode));
    // Only missing codes are reported; a further code would pass.
    expect([97, 98, 99, 100, 101, 102, 103, 104, 105, 106].filter((state) => !states.has(state))).toEqual([]);
    // There must be exactly two requests in all of this member's orders, one paid and one not.
    // sort() compares booleans as text, which puts false first.
    expect(lines.flatMap((line) => line.payAgain.map((request) => request.isPay)).sort()).toEqual([false, true]);

    const sellerOf = (id: number) => store.products.find((product) => product.id === id)?.sellerId;
    // A course line gives false, which becomes an empty array and disappears, so each set holds
    // the distinct sellers of one cart.
    const sellers = store.carts.map(
      (cart) => new Set(cart.lines.flatMap((line) => (line.kind === 'product' && sellerOf(line.itemId)) || [])).size,
    );
    // At least one cart reaches two sellers, and none may have three.
    expect(Math.max(...sellers)).toBe(2);
  });

  it('has wallets that hold their charges, and sold counts that are those of the orders', () => {
    // Without settled wallet payments the sum is 0, so such a member must have an empty wallet.
    // The buyer's 5,000,000 has to be covered by such payments.
    const charged = (id: number) =>
      store.payments
        .filter(({ userId, kind, isSettled }) => userId === id && kind === 'wallet' && isSettled)
        .reduce((sum, { amount }) => sum + amount, 0);
    expect(store.users.filter(({ id, wallet }) => wallet !== charged(id))).toEqual([]);

    const lines = store.carts.filter(({ paidDate }) => paidDate).flatMap((cart) => cart.lines);
    // Adds up quantities, not lines: a paid line with a count of 3 adds 3. Unpaid carts have been
    // filtered out above.
    const sold = (item: Item) =>
      lines
        .filter(({ kind, itemId }) => kind === kindOf(item) && itemId === item.id)
        .reduce((sum, { count }) => sum + count, 0);
    expect([...store.courses, ...store.products].filter((item) => item.soldCount !== sold(item))).toEqual([]);
  });

  it('leaves no text of the settings empty', () => {
    expect(Object.entries(store.settings).filter(([, value]) => value === '')).toEqual([]);
  });
});
