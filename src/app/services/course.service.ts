/*
 * Joins the Course parts of the operation groups into one table and builds an injectable service
 * on it through backEnd. Callers use this single service for the whole table. It also holds the
 * home page's course lists as signals, shared because the root injector makes one instance for the
 * application.
 */
import { Injectable, signal } from '@angular/core';
import { backEnd } from './back-end.ts';
import { catalogueOperations } from './operations/catalogue.ts';
import { courseAuthoringOperations } from './operations/course-authoring.ts';
import { courseOperations } from './operations/courses.ts';
import { entryOperations } from './operations/entries.ts';
import { examOperations } from './operations/exams.ts';
import { inboxOperations } from './operations/inbox.ts';
import { itemStateOperations } from './operations/item-states.ts';
import { lessonOperations } from './operations/lessons.ts';
import { markOperations } from './operations/marks.ts';
import { mediaStateOperations } from './operations/media-states.ts';
import { pickerOperations } from './operations/pickers.ts';
import { reportOperations } from './operations/reports.ts';
import { saleOperations } from './operations/sales.ts';
import { upkeepOperations } from './operations/upkeep.ts';
import { userOperations } from './operations/users.ts';
import type { Course } from './records/course.ts';

/**
 * Only the Course key of each group is spread, so Article or Product entries of the same group
 * stay out. On a duplicate name the later spread wins without a compile error, so names must stay
 * unique across the groups.
 */
const operations = {
  ...catalogueOperations.Course,
  ...courseAuthoringOperations.Course,
  ...courseOperations.Course,
  ...entryOperations.Course,
  ...examOperations.Course,
  ...inboxOperations.Course,
  ...itemStateOperations.Course,
  ...lessonOperations.Course,
  ...markOperations.Course,
  ...mediaStateOperations.Course,
  ...pickerOperations.Course,
  ...reportOperations.Course,
  ...saleOperations.Course,
  ...upkeepOperations.Course,
  ...userOperations.Course,
};

/**
 * The extends expression runs while the class is being defined, so operations must stand above it.
 */
@Injectable({ providedIn: 'root' })
export class CourseService extends backEnd('Course', operations) {
  /** Lists of the home page, asked for once in a run of the application; null until they have arrived. */
  readonly getCurrentHomeNewCourses = signal<Course[] | null>(null);
  /**
   * An empty array means the list arrived without courses; null means it has not arrived.
   */
  readonly getCurrentHomeTopViewedCourses = signal<Course[] | null>(null);
  readonly getCurrentHomeOffPricedCourses = signal<Course[] | null>(null);
}
