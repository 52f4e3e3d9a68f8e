/*
 * Builds a teacher's price tools: a form for many courses, a form for a single one, and a call
 * without a form that takes the discounts away. Both forms start from the same blank and accept 1
 * to 99 percent, but each saves through its own service method.
 */
import { inject } from '@angular/core';
import { generalError } from '../../../rules/texts.ts';
import { CourseService } from '../../../services/course.service.ts';
import { acts } from '../../../shared/calls/acts.ts';
import { recordForm } from '../../../shared/fields/record-form.ts';

interface Discount {
  percent: number | null;
  allCourse: boolean;
}

const blank: Discount = { percent: null, allCourse: false };
const percent = {
  name: 'percent',
  label: 'درصد تخفیف',
  type: 'decimal',
  required: true,
  min: 1,
  max: 99,
  placeholder: 'درصد',
} as const;
const allCourse = {
  name: 'allCourse',
  label: 'همه ی دوره ها',
  type: 'checkbox',
  help: 'بدون این گزینه، دوره هایی که تخفیف دارند تغییر نمی کنند',
} as const;

/** A teacher's three ways to change prices without waiting for approval. Call it where a component builds its fields. */
export function discountTools(courseId: () => number) {
  const api = inject(CourseService);
  const act = acts();
  return {
    many: recordForm({
      fields: [percent, allCourse],
      blank,
      // The percentage starts as null, and the `!` relies on the field being required. No single
      // course is meant here, so the id is 0.
      save: ({ percent, allCourse }) => api.UpdateCoursePriceByPercent({ percent: percent!, allCourse, courseId: 0 }),
    }),
    one: recordForm({
      fields: [percent],
      blank,
      // `courseId` is called at saving and not when the form is built, so the id is the one
      // current at that moment.
      save: ({ percent }) =>
        api.UpdateCoursePriceByPercent2({ percent: percent!, allCourse: false, courseId: courseId() }),
    }),
    removeAll: () => act(api.RemoveAllTeacherCourseOffPrice(), { failed: generalError }),
  };
}
