/*
 * Screens on which a teacher adds a course and on which a teacher or an admin updates one. The
 * update screens pick a course from a list, load its detail and give that to `courseForm`, so the
 * form follows whichever course is open. A saved course leads back to the list under the `newest`
 * filter. The teacher's screen also handles discounts, after which the list keeps its place and
 * only reads its prices again.
 */
import { Component, computed, inject } from '@angular/core';
import { AppUrls } from '../../../core/navigation/app-urls.ts';
import { PageHistory } from '../../../core/navigation/history.ts';
import { generalError } from '../../../rules/texts.ts';
import { CourseService } from '../../../services/course.service.ts';
import { courseFilter } from '../../../services/requests.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { PickPageComponent, pickingRecord } from '../kit/pick-page.ts';
import { newCourseFields, superAdminFields, teacherFields } from './course-fields.ts';
import { CourseFormComponent, courseForm } from './course-form.ts';
import { discountTools } from './discounts.ts';

@Component({
  selector: 'app-add-course',
  imports: [CourseFormComponent, PanelPageComponent],
  template: `
    <app-panel-page heading="درج دوره">
      <app-course-form heading="درج دوره جدید" action="ایجاد دوره" [of]="form" (saved)="leave()" />
    </app-panel-page>
  `,
})
export class AddCourseComponent {
  private readonly history = inject(PageHistory);
  protected readonly form = courseForm('Teacher', newCourseFields);

  /**
   * Runs once the course is saved. The sent values are cleared before the navigation, so none of
   * them is left in the form as input.
   */
  protected leave(): void {
    this.form.reset();
    this.history.goUp(AppUrls.TeacherPanelUrl);
  }
}

/**
 * Shared by both update screens as the state in which the list is shown after a save.
 */
const newest = courseFilter(true, { categoryIds: [], sortId: 4 });

@Component({
  selector: 'app-update-course',
  imports: [CourseFormComponent, PickPageComponent, RecordFormComponent],
  template: `
    <app-pick-page heading="ویرایش دوره ها" backText="بازگشت" [of]="courses">
      <button above type="button" class="button danger wide" (click)="removeDiscounts()">
        برداشتن تخفیف تمام دوره ها
      </button>
      <app-record-form
        below
        class="card"
        heading="اعمال تخفیف دوره ها"
        action="ویرایش دوره ها"
        [of]="discounts.many"
        (saved)="showPrices()"
      />
      <ng-template>
        <app-course-form
          [of]="form"
          [teacherPercent]="courses.detail.value()?.portionPercent"
          [teacherPrice]="courses.detail.value()?.portionPrice"
          (saved)="showNewest()"
        />
        <app-record-form
          class="card"
          heading="اعمال تخفیف دوره"
          action="اعمال تخفیف"
          [of]="discounts.one"
          [blocked]="unsent()"
          (saved)="showPrices()"
        />
      </ng-template>
    </app-pick-page>
  `,
  styles: `
    /* A button that stays in reach would cover the one field. */
    app-record-form {
      --foot-position: static;
    }
    [above] {
      margin-block-end: 16px;
    }
    [below] {
      margin: 16px 0 0;
      box-shadow: none;
    }
  `,
})
export class TeacherUpdateCourseComponent {
  private readonly api = inject(CourseService);
  /**
   * Must be declared before `form`, whose initializer reads `courses.detail` at once. The arrow
   * function is different: it uses `api` only when a course is picked.
   */
  protected readonly courses = pickingRecord(coursesOf('Teacher'), ({ id }) => this.api.GetCourseEditById(id), {
    failed: generalError,
  });
  protected readonly form = courseForm('Teacher', teacherFields, this.courses.detail);
  /**
   * The id is passed as a function because no course is picked yet when the fields are built.
   * Calling it with none picked throws, so it belongs to the tools for the single open course.
   */
  protected readonly discounts = discountTools(() => this.courses.item()!.id);
  /** A discount is reckoned from the stored price: another one that is saved later would change its percentage. */
  protected readonly unsent = computed(() =>
    Object.keys(this.form.changes()).length ? 'اول تغییرات دوره را ذخیره کنید' : '',
  );
  /**
   * Closes the course and moves the list to another filter, unlike `showPrices`, which stays where
   * the user was.
   */
  protected readonly showNewest = () => this.courses.closeTo(newest);

  /**
   * The forms and the list are left alone unless `removeAll` resolves to a truthy value.
   */
  protected async removeDiscounts(): Promise<void> {
    if (await this.discounts.removeAll()) this.showPrices();
  }

  /** The same page of the list, with its new prices. */
  protected showPrices(): void {
    // Both discount forms are emptied whichever was used, since this method serves the discount of
    // one course, the discount of many and the removal of all. The list is read again explicitly,
    // because closing the course alone does not ask for new prices.
    this.discounts.one.reset();
    this.discounts.many.reset();
    this.courses.close();
    this.courses.picker.list.retry();
  }
}

/**
 * Shares its selector with the teacher's screen, so no template may import both. The two parts of
 * the teacher's share come from different requests: the percentage from `portion`, the amount from
 * the course detail. Until `portion` has a value, the form shows the amount if there is one.
 */
@Component({
  selector: 'app-update-course',
  imports: [CourseFormComponent, PickPageComponent],
  template: `
    <app-pick-page heading="ویرایش دوره ها" backText="بازگشت" [of]="courses">
      <ng-template>
        <app-course-form
          [of]="form"
          [teacherPercent]="portion.value()"
          [teacherPrice]="courses.detail.value()?.portionPrice"
          (saved)="showNewest()"
        />
      </ng-template>
    </app-pick-page>
  `,
})
export class SuperAdminUpdateCourseComponent {
  private readonly api = inject(CourseService);
  protected readonly courses = pickingRecord(coursesOf('Admin'), ({ id }) => this.api.GetAdminCourseDetailById(id), {
    failed: generalError,
  });
  /** Each pick asks for the share anew, beside the course and without holding it up. */
  protected readonly portion = loaded(
    () => this.courses.item()?.id,
    (id) => this.api.GetTeacherPortion(id),
    notDone,
  );
  /**
   * The role decides more than the fields: with "Admin" the form starts from the whole stored
   * course and saves through the admin call.
   */
  protected readonly form = courseForm('Admin', superAdminFields, this.courses.detail);
  protected readonly showNewest = () => this.courses.closeTo(newest);
}
