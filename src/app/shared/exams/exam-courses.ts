import type { Params } from '@angular/router';
import type { Course, CourseFilter, CoursePage } from '../../services/records/course.ts';
import { courseFilter } from '../../services/requests.ts';
import type { ItemSource } from '../lists/picker.ts';

export type ExamCourses<Item = Course> = ItemSource<Item, CourseFilter, CoursePage>;

/** How the public exam page and the panels' exam pages list courses: twenty a page, and the address stays as it is. */
export const examCourses = {
  isPrivate: true,
  read: ({ page, take = 20, title }: Params) => courseFilter(false, { page, take, title }),
  write: ({ takeEntity, title }, page) => ({ page: Math.max(1, page), take: takeEntity, title }),
  items: (page) => page.courses,
  pager: 1,
} satisfies Partial<ExamCourses>;
