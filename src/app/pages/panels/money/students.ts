/*
 * Lets a teacher or an admin pick a course and loads the first page of its buyers. students
 * chooses the course list and the buyers' operation by role, and picking joins the two. The shared
 * template then hands the course's id, that first page and the role on to the list of buyers.
 */
import { Component, inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import { type CourseSource, coursesOf } from '../kit/item-sources.ts';
import { PickPageComponent, picking } from '../kit/pick-page.ts';
import { BuyersComponent, buyersPerPage, noSearch } from './buyers.ts';

/** Pick a course, then see who has bought it. */
function students(role: 'Teacher' | 'Admin') {
  const courses = inject(CourseService);
  const isAdmin = role === 'Admin';
  const source: CourseSource = isAdmin
    ? {
        ...coursesOf(role),
        // These keys come after the spread, so they replace what coursesOf gives for the same
        // names; moved above it, they could be overridden.
        load: (filter) => courses.GetAdminCoursesStudentByFilter(filter),
        none: undefined,
        pager: 1,
      }
    : { ...coursesOf(role), pager: 'steps' };
  // Only the operation's name depends on the role. Both take the same filter, so one call below
  // serves either.
  const firstPage = isAdmin ? 'GetAdminCartHistoryByFilter' : 'GetCartHistoryByFilterFirstTime';
  return {
    role,
    course: picking(source, ({ id }) =>
      courses[firstPage]({ takeEntity: buyersPerPage, ...noSearch, pageId: 1, courseId: id }),
    ),
  };
}

const imports = [BuyersComponent, PickPageComponent];
const template = `
  <app-pick-page heading="دانشجو های من" backText="بازگشت به دوره ها" [of]="page.course">
    <ng-template let-course>
      <app-buyers [courseId]="course.id" [firstPage]="page.course.detail.value()" [reader]="page.role" />
    </ng-template>
  </app-pick-page>
`;

@Component({ selector: 'app-students', imports, template })
export class TeacherStudentsComponent {
  protected readonly page = students('Teacher');
}

@Component({ selector: 'app-students', imports, template })
export class AdminStudentsComponent {
  protected readonly page = students('Admin');
}
