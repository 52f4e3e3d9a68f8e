/*
 * Builds the lists of courses that clients page through. A list starts from the active courses or,
 * for admins and teachers, from the whole store; `page` then applies the client's filter and turns
 * what is left into cards. `courseList` answers Success even when nothing is left, whereas
 * `search` leaves an empty result to `ifAny`.
 */
import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { ifAny, success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { newestFirst, select } from '../common/lists.ts';
import { itemPage, partOf } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { courseCard } from './records.ts';

/** The active courses of a list, newest first. */
const courses = (isListed: (course: StoredCourse) => boolean = () => true): StoredCourse[] =>
  store.courses.filter((course) => course.isActive && isListed(course)).sort(newestFirst);

/**
 * Goes by the full price; `offPrice` has no say, since 0 there means that there is no discount.
 */
export const isFree = (course: StoredCourse): boolean => course.price === 0;

export const firstCourses =
  (isListed?: (course: StoredCourse) => boolean) =>
  ({ count }: { count: number }) =>
    success(courses(isListed).slice(0, count).map(courseCard));

/**
 * Selects before mapping, because the cards no longer carry fields such as `categoryIds`.
 */
const page = (filter: CourseFilter, found: StoredCourse[]) =>
  itemPage(filter, 'courses', select(found, filter).map(courseCard));

export const courseList = (isListed?: (course: StoredCourse) => boolean) => (filter: CourseFilter) =>
  success(page(filter, courses(isListed)));

/**
 * Sorts `listed` in place, so a caller must pass an array of its own. `filter` and `map` make new
 * ones; `store.courses` itself would be reordered.
 */
function search(filter: CourseFilter, listed: StoredCourse[]) {
  const found = page(filter, listed.sort(newestFirst));
  return ifAny(found.courses, found);
}

export const courseSearch = (filter: CourseFilter) => search(filter, courses());

/** For admins: courses in whatever state. */
export const allCourses =
  (isListed: (course: StoredCourse) => boolean = () => true) =>
  (filter: CourseFilter) =>
    search(filter, store.courses.filter(isListed));

/** For a teacher: their own courses, as they last saved them. */
export const authoredCourses = (
  filter: CourseFilter,
  user: User,
  isListed: (course: StoredCourse) => boolean = () => true,
) => search(filter, store.courses.filter((course) => runs(user, course) && isListed(course)).map(draft));

/**
 * One shared category is enough, and the course itself is left out.
 */
export const sameCourses = partOf('course', ({ id, categoryIds }) =>
  courses((course) => course.id !== id && course.categoryIds.some((category) => categoryIds.includes(category))).map(
    courseCard,
  ),
);

export const coursesOfTeacher = (id: number) => success(courses((course) => course.teacherId === id).map(courseCard));

/**
 * Ownership does not bring back an inactive course, as `courseList` starts from the active ones.
 */
export const ownedCourses = (filter: Paging, { courseIds }: User) =>
  courseList(({ id }) => courseIds.includes(id))({ ...filter, isFiltered: false });
