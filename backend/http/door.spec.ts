/*
 * Passes literal arguments through `admit`, mostly with the shapes that the tables give by method.
 * Expected is either the symbol `wrong`, or a copy with blanks filled in and absent optional
 * members left out. The last test chains `fromQuery` and `admit`, as a GET request does.
 */
import { expect, it } from 'vitest';
import { shapes } from '../shapes/index.ts';
import type { Shape } from '../shapes/shape.ts';
import { admit, fromQuery, wrong } from './door.ts';

/** By the tables' own types, so that deriving them is tried too. */
const through = (method: string, sent: unknown) => admit(shapes.arguments[method], sent);

// Infinity is a number, but above MAX_SAFE_INTEGER. 5001 entries and 1,000,001 characters are each
// one over the limit; only a `description` may be longer.
it.each<[string, unknown]>([
  ['Course.DeleteVideo', '5'],
  ['Course.DeleteVideo', { id: 5 }],
  ['Course.DeleteVideo', Infinity],
  ['Course.GetCoursesByFilter', []],
  ['Course.GetCoursesByFilter', { isFiltered: 'true' }],
  ['Course.GetCoursesByFilter', { categoryIds: [{}] }],
  ['Course.GetCoursesByFilter', { categoryIds: Array(5001).fill(1) }],
  ['Course.AddOrUpdateImage', { image: { url: ['/a.png'] } }],
  ['Course.AddOrUpdateImage', { image: { title: 'x'.repeat(1_000_001) } }],
])('refuses case %#, for %s', (method, sent) => {
  expect(through(method, sent)).toBe(wrong);
});

it('drops unknown keys at every depth and fills in what is missing', () => {
  // JSON.parse makes `__proto__` an own key; an object literal would set the prototype instead,
  // and nothing would be sent.
  const sent = JSON.parse('{"courseId":null,"teacherId":1,"image":{"id":null,"title":"a","__proto__":{"edit":1}}}');
  expect(through('Course.AddOrUpdateImage', sent)).toStrictEqual({
    courseId: 0,
    image: { id: null, isActive: false, title: 'a', url: '' },
  });
});

it.each([[[1, 2]], [['1', '2']], ['1,2'], [null]])(
  'takes categories as %j, and leaves absent what may be',
  (categoryIds) => {
    const filter = { isFiltered: true, pageId: 2, takeEntity: 6, title: null, categoryIds };
    expect(through('Course.GetCoursesByFilter', { ...filter, sortId: null })).toStrictEqual(filter);
  },
);

it('reads a query by the types of its members', () => {
  const shape: Shape = { members: { email: 'string', id: 'number', count: 'number', like: 'boolean' }, optional: [] };
  // "NaN" is read as null, which the door then turns into 0.
  const sent = fromQuery(shape, new URLSearchParams('email=12&id=12&count=NaN&like=false'));
  expect(admit(shape, sent)).toEqual({ email: '12', id: 12, count: 0, like: false });
});
