import type { CoursePriceByPercentRequest } from '../../../src/app/services/records/course.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { amend, draft } from '../common/edits.ts';
import { isDiscounted } from '../items/items.ts';
import { authored, runs } from '../items/managed.ts';

/** A teacher's discounts count at once; a waiting edit gets the same percent off its own price. */

const coursesOf = (teacher: User) => store.courses.filter((course) => runs(teacher, course));

function discount(courses: StoredCourse[], percent: number) {
  demand(isBetween(percent, 1, 99));
  for (const course of courses)
    amend(course, ({ price }) => ({ offPrice: Math.round((price * (100 - percent)) / 100) }));
  return success();
}

/** Unless all are meant, a course that has a discount keeps it. */
export const discountCourses = ({ percent, allCourse }: CoursePriceByPercentRequest, user: User) =>
  discount(
    coursesOf(user).filter((course) => allCourse || !isDiscounted(course)),
    percent,
  );

/** The course that is named gets this discount in place of any other; a free one can have none. */
export function discountCourse({ percent, courseId }: CoursePriceByPercentRequest, user: User) {
  const course = authored(user, 'course', courseId);
  demand(course.price || draft(course).price);
  return discount([course], percent);
}

export function removeDiscounts(user: User) {
  for (const course of coursesOf(user)) amend(course, () => ({ offPrice: 0 }));
  return success();
}
