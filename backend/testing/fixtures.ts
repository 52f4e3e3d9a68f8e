/*
 * Builds store records and callers for tests from an id and a few fields. Courses and products
 * start from one common set of item fields, and what a test gives is spread last, so it wins over
 * the default. Each call of a builder makes new objects and arrays, so a record changed in one
 * test leaves the next one's alone.
 */
import type { Caller } from '../domain/access/audience.ts';
import type { Kind } from '../store/common.ts';
import type { StoredCourse } from '../store/courses.ts';
import type { Entry } from '../store/entries.ts';
import type { User } from '../store/people.ts';
import type { StoredProduct } from '../store/products.ts';

/** Small stores for tests: each record has what most of them need, and what a test is about is given with it. */

export const aUser = (id: number, user: Partial<User> = {}) =>
  ({
    id,
    name: `member ${id}`,
    family: '',
    roles: { Buyer: 'Active' },
    courseIds: [],
    productIds: [],
    ...user,
  }) as User;

const item = (id: number) => ({
  id,
  name: `item ${id}`,
  price: 1000,
  offPrice: 0,
  viewCount: 0,
  point: 70,
  categoryIds: [],
  createDate: '2026-01-01T00:00:00.000Z',
  isActive: true,
});

/**
 * The double cast silences the compiler about fields that are left out here; code that reads one
 * gets undefined unless the test gives it.
 */
export const aCourse = (id: number, course: Partial<StoredCourse> = {}) =>
  ({ ...item(id), teacherId: 0, lessons: [], images: [], tags: [], ...course }) as unknown as StoredCourse;

export const aProduct = (id: number, product: Partial<StoredProduct> = {}) =>
  ({ ...item(id), sellerId: 0, isShow: true, ...product }) as unknown as StoredProduct;

/** An approved public entry on item 1. */
export const anEntry = (kind: Kind, type: Entry['type'], id: number, entry: Partial<Entry> = {}): Entry => ({
  id,
  kind,
  type,
  itemId: 1,
  parentId: null,
  title: type === 'question' ? `title ${id}` : '',
  description: `text ${id}`,
  userId: 0,
  createDate: new Date(2026, 0, 1, 0, id).toISOString(),
  viewCount: 0,
  isActive: true,
  isPrivate: false,
  isTeacherAnswer: false,
  isSeen: false,
  isBest: false,
  isClosed: false,
  ...entry,
});

export const visitor: Caller = { user: undefined };
/**
 * Keeps the same user object, so later changes to that record show through the caller.
 */
export const as = (user: User): Caller => ({ user });
