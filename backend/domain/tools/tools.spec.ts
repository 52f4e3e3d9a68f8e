/*
 * Calls the site operations for tools and cars and compares the answers and the store with the
 * seed. The store is filled anew before each test, so no test depends on another.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { tools as handlers } from '../../operations/tools.ts';
import { cars, tools } from '../../seed/tools.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, aUser, as } from '../../testing/fixtures.ts';
import { deleteItem } from '../items/deletion.ts';

const { Site } = handlers;
const boss = as(aUser(1, { roles: { SuperAdmin: 'Active' } }));

// tools() and cars() are called again here and in the expectations, so a changed record is never
// compared with itself.
beforeEach(() => fill({ tools: tools(), cars: cars(), courses: [aCourse(8), aCourse(9)] }));

describe('a tool', () => {
  const [dwell] = tools();

  it('takes its name, flags and courses, and nothing else', () => {
    const change = { name: 'Coil', isFree: true, courseIds: [8, 9] };
    // Course 8 is sent twice and must be stored once; ridirIrovId and isVip must not get through.
    Site.AddOrUpdateRidirIrov({ ...dwell, ...change, courseIds: [8, 9, 8], ridirIrovId: 5, isVip: true }, boss);
    expect(Site.GetRidirIrovById(4, as(aUser(2)))).toEqual({ status: 'Success', data: { ...dwell, ...change } });
  });

  it.each([
    [{ id: 3 }, 'NotFound'],
    [{ courseIds: [9, 77] }, 'NotFound'],
    [{ name: ' ' }, 'Error'],
  ])('stays as it is for %o', (change, status) => {
    // Course 9 exists and 77 does not, so one unknown course refuses the whole request.
    expect(Site.AddOrUpdateRidirIrov({ ...dwell, isFree: true, ...change }, boss)).toMatchObject({ status });
    expect(store.tools).toEqual(tools());
  });

  it('forgets a course that is deleted', () => {
    // Index 0 is course 8, the first one filled in.
    deleteItem(store.courses[0]);
    expect(store.tools.find(({ id }) => id === 7)?.courseIds).toEqual([9]);
  });
});

describe('a car', () => {
  const [first, second] = cars();

  it('is added, changed and removed', () => {
    // Id 0 asks for a new car, while an id in use replaces that car.
    Site.AddOrUpdateCar({ ...first, id: 0, name: 'new' }, boss);
    Site.AddOrUpdateCar({ ...second, gearRatios: [1] }, boss);
    Site.RemoveCar(first.id, boss);
    expect(Site.RemoveCar(first.id, boss)).toMatchObject({ status: 'NotFound' });
    // The new car stands last and carries the id that the store gave out most recently.
    expect(store.cars).toEqual([
      { ...second, gearRatios: [1] },
      { ...first, id: store.lastId, name: 'new' },
    ]);
  });

  it.each([
    [{ id: 9 }, 'NotFound'],
    [{ gearRatios: [] }, 'Error'],
    [{ gearRatios: [8, 7, 6, 5, 4, 3, 2, 1] }, 'Error'],
    [{ gearRatios: [3, 0] }, 'Error'],
    [{ finalDrive: -4 }, 'Error'],
  ])('is refused with %o', (change, status) => {
    expect(Site.AddOrUpdateCar({ ...first, ...change }, boss)).toMatchObject({ status });
    expect(store.cars).toEqual(cars());
  });
});
