/*
 * Turns a stored course into form values and back into a request, and renders the form with its
 * category chooser. `courseForm` starts from the open course or from blank values, and on a save
 * cleans the descriptions, maps the model with `toRequest` and picks the call by role. Before
 * that, the sale prices and the rules from `replacement` can object. The component adds the notice
 * and, where it is known, the teacher's share of a sale.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { rial } from '../../../rules/numbers.ts';
import { CourseService } from '../../../services/course.service.ts';
import type { CourseDetail, CourseEditRequest } from '../../../services/records/course.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { RecordForm, Start } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { replacement } from '../kit/approval.ts';
import { CategoryChooserComponent, categoryLabels } from '../kit/category-chooser.ts';
import { descriptionCleaner } from '../kit/descriptions.ts';
import { discountParts, pricedAs, pricesInForce, saleProblem } from '../kit/pricing.ts';
import { type CourseModel, blankCourse } from './course-fields.ts';

export type CourseForm = RecordForm<CourseModel> & { notice(): string };

/** The form of the course that stands open, or without one of a new course. Call it where a component builds its fields. */
export function courseForm(
  role: 'Teacher' | 'Admin',
  fields: readonly Field<CourseModel>[],
  open?: Loaded<CourseDetail>,
): CourseForm {
  const api = inject(CourseService);
  // Undefined both without `open` and while its detail has not loaded. `start` and `save` treat
  // either case as a new course, so an update form should be used only once the detail is there.
  const stored = () => open?.value();
  const clean = descriptionCleaner(stored);

  function start(): Start<CourseModel> {
    const course = stored();
    if (!course) return { level: 'مقدماتی' };
    // `pricedAs` is spread last, so its form of the prices wins over the raw ones of the course.
    return { ...(role === 'Admin' ? course : teachersPart(course)), ...pricedAs(course) };
  }

  function save(model: CourseModel) {
    const { isBuy, isVip, isStopped } = model;
    // The cleaned descriptions go over those of the model before the mapping. A null id stands for
    // a course that is not stored yet.
    const course = toRequest(stored()?.id ?? null, { ...model, ...clean(model) });
    // The three flags are not part of what `toRequest` builds, so they reach the back end only
    // through the admin call.
    return role === 'Admin'
      ? api.AdminUpdateCourse({ isBuy, isVip, isStopped, ...course })
      : api.AddOrUpdateCourse(course);
  }

  const { notice, saving } = replacement(role, stored);
  // `saving` is spread first, so the `objection` defined below replaces the one it brings, which
  // is then called by hand. Leaving that call out would silently lose its check.
  const form: RecordForm<CourseModel> = recordForm(
    {
      ...saving,
      fields,
      blank: blankCourse,
      labels: categoryLabels,
      together: discountParts,
      recordId: () => stored()?.id,
      over: open,
      // The price problem is reported first; `??` asks the other rule only if there is none.
      // `form` may be read here because the function runs after `recordForm` has returned.
      objection: () => saleProblem(form.model()) ?? saving.objection(),
      save,
    },
    start,
  );
  return { ...form, notice };
}

/** For all the rest a teacher's form sends what a new course starts with; the back end keeps what it has. */
function teachersPart(course: CourseDetail): Start<CourseModel> {
  // A field that is added to `teacherFields` must be added here too, or the form would show its
  // blank value in place of the stored one. `videoTime` and `size` are not shown to the teacher
  // but are copied so that a save sends them back unchanged.
  const { name, level, shortDescription, description, categoryIds, isFinished, videoTime, size } = course;
  return { name, level, shortDescription, description, categoryIds, isFinished, videoTime, size };
}

/**
 * Written out key by key, because the model of an admin's form starts from the whole stored course
 * and may hold more than the request takes. Some names differ on the way: `name`, `imageUrl` and
 * `videoUrl` become `courseName`, `imageName` and `videoName`.
 */
const toRequest = (courseId: number | null, course: CourseModel): CourseEditRequest => ({
  stoppedReason: course.stoppedReason,
  portionPercent: course.portionPercent,
  portionPrice: course.portionPrice,
  courseId,
  courseName: course.name,
  ...pricesInForce(course),
  shortDescription: course.shortDescription,
  description: course.description,
  imageName: course.imageUrl,
  imageNamePNG: course.imageNamePNG,
  videoName: course.videoUrl,
  categoryIds: course.categoryIds,
  isFinished: course.isFinished,
  videoTime: course.videoTime,
  size: course.size,
  level: course.level,
  hasDegree: course.hasDegree,
  freeExamCount: course.freeExamCount,
  examPrice: course.examPrice,
  examLevelCount: course.examLevelCount,
  point: course.point,
});

@Component({
  selector: 'app-course-form',
  imports: [CategoryChooserComponent, FormField, RecordFormComponent],
  template: `
    @if (share(); as share) {
      <p class="card">
        سهم شما از فروش این دوره
        <span class="badge" dir="auto">{{ share }}</span>
        میباشد
      </p>
    }
    <app-record-form class="card" [of]="of()" [heading]="heading()" [action]="action()" (saved)="saved.emit()">
      @if (of().notice(); as notice) {
        <p above class="warn">{{ notice }}</p>
      }
      <app-category-chooser kind="course" hint="دوره حداقل باید در یک گروه باشد" [formField]="of().form.categoryIds" />
    </app-record-form>
  `,
})
export class CourseFormComponent {
  /**
   * Holds the whole form state, so the component keeps none itself; the category chooser is bound
   * straight to the `categoryIds` field of the same form.
   */
  readonly of = input.required<CourseForm>();
  readonly heading = input('ویرایش دوره');
  readonly action = input('ویرایش دوره');
  /** The teacher's share of each sale, where it is known: a percentage or an amount. */
  readonly teacherPercent = input<number | null>();
  readonly teacherPrice = input<number | null>();
  /**
   * A percentage takes precedence: 30 and 5000 give "30%", while 0 and 5000 give the amount
   * through `rial`. Null becomes 0 and undefined becomes NaN, both falsy, so with neither value
   * known the text is empty and the card is not rendered.
   */
  protected readonly share = computed(() => {
    const [percent, price] = [Number(this.teacherPercent()), Number(this.teacherPrice())];
    return percent ? `${percent}%` : price ? rial(price) : '';
  });
  readonly saved = output();
}
