import { Injectable, signal } from '@angular/core';
import { backEnd } from './back-end.ts';
import { courseOperations } from './course.operations.ts';
import type { Course } from './records/course.ts';

@Injectable({ providedIn: 'root' })
export class CourseService extends backEnd('Course', courseOperations) {
  /** Lists of the home page, asked for once in a run of the application; null until they have arrived. */
  readonly getCurrentHomeNewCourses = signal<Course[] | null>(null);
  readonly getCurrentHomeTopViewedCourses = signal<Course[] | null>(null);
  readonly getCurrentHomeOffPricedCourses = signal<Course[] | null>(null);
}
