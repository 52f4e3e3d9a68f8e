/*
 * Lets a teacher or an admin pick a course, then hands its exam set and a question form to the
 * views. Both components share one template and differ by the role given to `workspace`, which
 * selects the service methods and whether the placement button is shown. Picking builds the set on
 * the spot; the form for new questions reads that set when it saves.
 */
import { Component, inject } from '@angular/core';
import { of } from 'rxjs';
import { tapAloud } from '../../../core/network/quiet-calls.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { generalError } from '../../../rules/texts.ts';
import { CourseService } from '../../../services/course.service.ts';
import type { Course } from '../../../services/records/course.ts';
import { avatarCard } from '../kit/avatar-card.ts';
import { type ExamCourses, examCourses } from '../../../shared/exams/exam-courses.ts';
import { recordForm } from '../../../shared/fields/record-form.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { PickPageComponent, picking } from '../kit/pick-page.ts';
import { type ExamSet, examSet } from './exam-set.ts';
import { blankDraft, questionFields, questionOf } from './question-draft.ts';
import { SetViewsComponent } from './set-views.ts';

function courseList(role: 'Teacher' | 'Admin'): ExamCourses {
  const courses = inject(CourseService);
  const ui = inject(UiHelper);
  return {
    ...examCourses,
    // Replaces the `load` of `examCourses`, so it must stand after the spread.
    load(filter) {
      // A search or a later page that finds nothing says so in general words; only the first page
      // without a search text says that there are no courses.
      const none = filter.title || filter.pageId > 1 ? 'موردی یافت نشد' : 'دوره ای یافت نشد';
      return courses[`Get${role}CoursesByFilter`](filter).pipe(
        tapAloud({ next: ({ status }) => status === 'NotFound' && ui.toast(none) }),
      );
    },
    card: avatarCard,
    heading: role === 'Admin' ? 'لیست دوره ها' : 'لیست دوره های شما',
    barSearch: 'دنبال کدوم دوره میگردی؟',
    words: { failed: generalError },
  };
}

/** Pick a course, then write its questions and look over its exams. */
function workspace(role: 'Teacher' | 'Admin') {
  const courses = inject(CourseService);
  // An exam set is a bundle of functions and needs no request of its own, so it is wrapped as an
  // answer that has already succeeded.
  const pick = picking<Pick<Course, 'id' | 'name'>, ExamSet>(courseList(role), ({ id }) =>
    of({ status: 'Success', data: examSet(courses, role, id) }),
  );
  // The course list starts again only while no course is open; an open one is left alone.
  whenPageReturns(() => pick.item() || pick.picker.restart());

  // Made once, it keeps for each course the question that is being written for it.
  const draft = (isPlacement: boolean) =>
    recordForm({
      fields: questionFields,
      blank: { ...blankDraft, isPlacement },
      // The two forms go by different keys, as a placement question also has an area to fill in.
      keptFor: () => (isPlacement ? 'placement' : 'course'),
      // No former question is passed, so the result has id 0 and, for an admin too, an inactive
      // question with inactive options. The set must be loaded by then.
      save: (draft) => pick.detail.value()!.save(questionOf(draft, pick.detail.value()!)),
    });
  return { pick, isAdmin: role === 'Admin', forCourse: draft(false), forPlacement: draft(true) };
}

const imports = [PickPageComponent, SetViewsComponent];
const styles = `
  [above] {
    margin-block-end: 16px;
  }
`;
/**
 * The button opens a made-up course with id 0, which `examSet` takes for the placement exam;
 * `set.isPlacement` then selects the placement form.
 */
const template = `
  <app-pick-page heading="تست و آزمون" backText="بازگشت" [of]="page.pick" [refresh]="true">
    <ng-template>
      @if (page.pick.detail.value(); as set) {
        <app-set-views [set]="set" [adding]="set.isPlacement ? page.forPlacement : page.forCourse" />
      }
    </ng-template>
    @if (page.isAdmin) {
      <button above type="button" class="button wide" (click)="page.pick.open({ id: 0, name: 'آزمون تعیین سطح' })">
        آزمون تعیین سطح
      </button>
    }
  </app-pick-page>
`;

@Component({ selector: 'app-exam', imports, styles, template })
export class TeacherExamComponent {
  protected readonly page = workspace('Teacher');
}

@Component({ selector: 'app-exam', imports, styles, template })
export class AdminExamComponent {
  protected readonly page = workspace('Admin');
}
