import { Component, inject, signal } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import { type CourseSource, coursesOf } from '../kit/item-sources.ts';
import { PickPageComponent, picking } from '../kit/pick-page.ts';
import { type BuyerSearch, BuyersComponent, buyersPerPage } from './buyers.ts';

const noSearch: BuyerSearch = { searchId: 1, search: '' };

/** Pick a course, then see who has bought it. What is searched for among its buyers stays for the next course. */
function students(role: 'Teacher' | 'Admin') {
  const courses = inject(CourseService);
  const isAdmin = role === 'Admin';
  const source: CourseSource = isAdmin
    ? {
        ...coursesOf(role),
        load: (filter) => courses.GetAdminCoursesStudentByFilter(filter),
        none: undefined,
        pager: 1,
      }
    : { ...coursesOf(role), pager: 'steps' };
  const firstPage = isAdmin ? 'GetAdminCartHistoryByFilter' : 'GetCartHistoryByFilterFirstTime';
  return {
    role,
    course: picking(source, ({ id }) =>
      courses[firstPage]({ takeEntity: buyersPerPage, ...noSearch, pageId: 1, courseId: id }),
    ),
    search: signal(noSearch),
  };
}

const imports = [BuyersComponent, PickPageComponent];
const template = `
  <app-pick-page heading="دانشجو های من" backText="بازگشت به دوره ها" [of]="page.course">
    <ng-template let-course>
      <app-buyers [courseId]="course.id" [firstPage]="page.course.detail.value()" [reader]="page.role" [(search)]="page.search" />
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
