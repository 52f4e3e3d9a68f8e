/*
 * Runs the admin operations for course categories, tags and likes against a small store that is
 * refilled before each test. Courses and the product share ids on purpose, so a change that strays
 * to the other kind shows up. Refusals are checked twice, by their status and by the data staying
 * as it was.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseCategoryRequest } from '../../../src/app/services/records/course.ts';
import { catalogue } from '../../operations/catalogue.ts';
import { courses } from '../../operations/courses.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, aProduct, as, aUser, visitor } from '../../testing/fixtures.ts';
import { approve } from '../common/edits.ts';

const { Course } = catalogue;
const admin = as(aUser(1, { roles: { Admin: 'Active' } }));
/**
 * The defaults pass every check of saveCategory, so a refused case fails only for what it
 * overrides. Id 0 asks for a new category.
 */
const category = (courseCategoryId: number, parentId: CourseCategoryRequest['parentId'] = 2) => ({
  courseCategoryId,
  title: 'توربو',
  urlTitle: '/a.webp',
  parentId,
});

// Course 1 has a waiting edit that adds category 6, and course 2 is unpublished. Product 1 has
// category 5 and tag 10 in common with course 1.
beforeEach(() =>
  fill({
    courseCategories: [category(1, null), category(5), category(6)],
    courses: [
      aCourse(1, {
        categoryIds: [5],
        edit: { categoryIds: [5, 6] },
        tags: [
          { id: 10, name: 'a' },
          { id: 11, name: 'b' },
        ],
      }),
      aCourse(2, { isActive: false, categoryIds: [6, 5], tags: [{ id: 20, name: 'c' }] }),
    ],
    products: [aProduct(1, { categoryIds: [5], tags: [{ id: 10, name: 'p' }] })],
  }),
);

describe('categories', () => {
  it('are added under a new id, and moved to another root', () => {
    Course.AddOrUpdateCourseCategory(category(0, 1), admin);
    Course.AddOrUpdateCourseCategory(category(5, 3), admin);
    // The moved category keeps its place in the list, and the new one comes last under the id
    // given out last.
    expect(store.courseCategories).toEqual([category(1, null), category(5, 3), category(6), category(store.lastId, 1)]);
  });

  // The root case sends a valid parent, so it gets past the check of parentId and is refused
  // because the stored category has none. The fourth root fails earlier: null becomes 0, which is
  // not among 1, 2 and 3.
  it.each([
    ['a root', category(1, 2), 'Error'],
    ['a fourth root', category(0, null), 'Error'],
    ['an unknown id', category(9), 'NotFound'],
    ['no title', { ...category(5), title: '' }, 'Error'],
    ['a script as picture', { ...category(5), urlTitle: 'javascript:alert(1)' }, 'Error'],
  ])('refuse %s', (_, sent, status) => {
    // A copy is needed, as categories are changed in place and a mere reference would equal
    // itself.
    const before = structuredClone(store.courseCategories);
    expect(Course.AddOrUpdateCourseCategory(sent, admin).status).toBe(status);
    expect(store.courseCategories).toEqual(before);
  });

  it('leave the items of their own side when deleted, waiting edits included', () => {
    Course.DeleteCategoryById(5, admin);
    // Live [5] becomes [] and the waiting [5, 6] becomes [6]; these still differ, so the edit goes
    // on waiting.
    expect(store.courses.map(({ categoryIds, edit }) => [categoryIds, !!edit])).toEqual([
      [[], true],
      [[6], false],
    ]);
    approve(store.courses[0]);
    expect([store.courses[0].categoryIds, store.products[0].categoryIds]).toEqual([[6], [5]]);
    // Category 5 is already gone, and 1 is a root.
    expect([5, 1].map((id) => Course.DeleteCategoryById(id, admin).status)).toEqual(['NotFound', 'Error']);
  });
});

describe('tags', () => {
  const names = () => [...store.courses, ...store.products].map(({ tags }) => tags.map(({ name }) => name).join());

  it('are added and renamed, and those left out stay', () => {
    Course.AddOrUpdateCourseTag(
      {
        courseId: 1,
        courseTags: [
          { id: 0, name: 'new' },
          { id: 11, name: 'B' },
        ],
      },
      admin,
    );
    // A renamed tag keeps its position, and a new one is appended.
    expect(names()).toEqual(['a,B,new', 'c', 'p']);
  });

  // In the last two cases a good entry comes first, which shows that nothing is saved when a later
  // one fails. Tag 20 exists, but on course 2.
  it.each([
    ['nothing', [], 'Error'],
    [
      'an empty name',
      [
        { id: 10, name: 'x' },
        { id: 0, name: '' },
      ],
      'Error',
    ],
    [
      "another item's tag",
      [
        { id: 0, name: 'x' },
        { id: 20, name: 'x' },
      ],
      'NotFound',
    ],
  ])('stay as they are when %s is sent', (_, courseTags, status) => {
    expect(Course.AddOrUpdateCourseTag({ courseId: 1, courseTags }, admin).status).toBe(status);
    expect(names()).toEqual(['a,b', 'c', 'p']);
  });

  it('are removed from their own kind of item', () => {
    // Product 1 has a tag 10 as well and must keep it.
    Course.RemoveCourseTag(10, admin);
    expect(names()).toEqual(['b', 'c', 'p']);
  });

  it('of an unpublished item are read by admins, not by visitors', () => {
    expect([admin, visitor].map((caller) => courses.Course.GetCourseTags(2, caller).status)).toEqual([
      'Success',
      'NotFound',
    ]);
  });
});

it('counts likes and dislikes, but no mere view and nothing of another kind', () => {
  // The index serves as userId, so four users give two likes, one dislike and one view.
  const marks = [true, true, false, undefined].map((liked, userId) => ({
    kind: 'course' as const,
    itemId: 1,
    userId,
    liked,
  }));
  store.marks = [...marks, { kind: 'product', itemId: 1, userId: 1, liked: true }];
  expect(Course.GetCourseLikeById(1, admin).data).toEqual({ like: 2, dissLike: 1 });
});
