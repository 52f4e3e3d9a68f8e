/*
 * Shows the exam hub. Without a usable id in the address it offers a searchable picker of courses,
 * whose cards lead to `/Exam/<id>`, and a link to the placement exam; with an id it hands the
 * course to the exam card instead. The id is read once, while the fields are built, and the rest
 * follows from it: `courseId` picks the branch of the template, and a picker exists just where
 * there is no course.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute, RouterLink } from '@angular/router';
import flaskOutline from 'icons/flask-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import type { PageDescription } from '../../core/navigation/page-meta.ts';
import { PLACEMENT } from '../../rules/exam.ts';
import { wholeNumber } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import { type AvatarLink, avatarLink } from '../../shared/cards/avatar-link.ts';
import { type ExamCourses, examCourses } from '../../shared/exams/exam-courses.ts';
import { PickerComponent, picker } from '../../shared/lists/picker.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenPageReturns } from '../../shared/page/shown-again.ts';
import { ExamCardComponent } from './exam-card.ts';

/**
 * Calls `inject`, so it has to run while a component builds its fields, as `choice` does.
 */
function coursesWithExams(): ExamCourses<AvatarLink> {
  const courses = inject(CourseService);
  return {
    ...examCourses,
    // From here on the entries override those of the same name in `examCourses`, since they come
    // after the spread.
    load: (filter) => courses.GetExamCoursesByFilter(filter),
    items: ({ courses }) =>
      courses?.map(({ id, name, imageUrl }) => ({ name, picture: imageUrl, path: `/Exam/${id}` })),
    card: avatarLink,
    heading: 'لیست دوره ها',
    subheading: 'دوره ای که میخوای آزمون بدی انتخاب کن',
    barSearch: 'آزمونت مربوط به کدوم دوره هست؟',
    words: { notFound: 'موردی یافت نشد', failed: generalError },
  };
}

/** The hub: the courses that have an exam, or with an id that exam's rules and permit. */
@Component({
  selector: 'app-exam',
  imports: [ExamCardComponent, IconDirective, PageComponent, PickerComponent, RouterLink],
  template: `
    <app-page
      heading="تست و آزمون"
      [search]="choice?.search ?? null"
      [meta]="choice && meta"
      [refresh]="true"
      [share]="true"
      [up]="true"
    >
      @if (courseId) {
        <app-exam-card class="column" [courseId]="courseId" />
      } @else if (choice) {
        <app-picker class="column" [of]="choice">
          <a above class="button wide" routerLink="/Exam/0">
            <app-icon name="flask-outline" />
            آزمون تعیین سطح
          </a>
        </app-picker>
      }
    </app-page>
  `,
  styles: `
    [above] {
      margin-block-end: 16px;
    }
  `,
})
export class ExamComponent {
  /** Another id is another page, so no answer for one course can ever be shown, or paid for, under another. */
  private readonly id = wholeNumber(inject(ActivatedRoute).snapshot.params['id']);
  /**
   * `/Exam/0` gives PLACEMENT and `/Exam/12` gives 12. The zero has to be replaced: the template
   * and `choice` test this value for truth, and a bare 0 would show the picker.
   */
  protected readonly courseId = this.id === 0 ? PLACEMENT : this.id;
  protected readonly choice = this.courseId ? undefined : picker<AvatarLink>(coursesWithExams());

  /**
   * Reaches the page along with the picker; for a single exam `choice && meta` is undefined.
   */
  protected readonly meta: PageDescription = {
    title: 'کالونمورا - تست و آزمون تیونینگ | Tuning Exam',
    url: '/Exam',
    image: '/assets/icon/icon.png',
    imageDescription: 'لوگو تست و آزمون کالونمورا',
    description:
      'تست و آزمون تیونینگ | Tuning Exam | سیستم تست و آزمون کالونمورا برای دریافت گواهی و مدرک و ارائه ی خدمات تیونینگی بهتر | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
  };

  constructor() {
    addIcons({ flaskOutline });
    // Restarts the list when the page returns; with a course in the address there is no picker,
    // and nothing happens.
    whenPageReturns(() => this.choice?.restart());
  }
}
