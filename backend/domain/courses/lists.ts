import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { notFound, success } from '../common/answers.ts';
import { newestFirst, select } from '../common/lists.ts';
import { itemPage, partOf } from '../items/items.ts';
import { courseCard } from './records.ts';

/** The active courses of a list, newest first. */
const courses = (isListed: (course: StoredCourse) => boolean = () => true): StoredCourse[] =>
  store.courses.filter((course) => course.isActive && isListed(course)).sort(newestFirst);

export const isFree = (course: StoredCourse): boolean => course.price === 0;

export const firstCourses =
  (isListed?: (course: StoredCourse) => boolean) =>
  ({ count }: { count: number }) =>
    success(courses(isListed).slice(0, count).map(courseCard));

const page = (filter: CourseFilter, found: StoredCourse[]) =>
  itemPage(filter, 'courses', select(found, filter).map(courseCard));

export const courseList = (isListed?: (course: StoredCourse) => boolean) => (filter: CourseFilter) =>
  success(page(filter, courses(isListed)));

export const courseSearch = (filter: CourseFilter) => {
  const found = page(filter, courses());
  return found.courses.length ? success(found) : notFound();
};

export const sameCourses = partOf('course', ({ id, categoryIds }) =>
  courses((course) => course.id !== id && course.categoryIds.some((category) => categoryIds.includes(category))).map(
    courseCard,
  ),
);

export const coursesOfTeacher = (id: number) => success(courses((course) => course.teacherId === id).map(courseCard));

export const ownedCourses = (filter: Paging, { courseIds }: User) =>
  courseList(({ id }) => courseIds.includes(id))({ ...filter, isFiltered: false });
