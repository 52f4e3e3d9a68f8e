/*
 * Shows which percentage of a course's price goes to the teacher and lets it be edited in place.
 * `teacherPercent` holds the number for the current `courseId`, and `editing` is the navigation
 * step that swaps the card for the form. Saving sends the number to the service, then `saved` puts
 * it into `teacherPercent` and closes the step, so the card returns with the new value.
 */
import { Component, type ElementRef, computed, inject, input, viewChild } from '@angular/core';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { CourseService } from '../../../services/course.service.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import { NotReadComponent } from '../kit/not-read.ts';

/** The teacher's share of a course's price. */
@Component({
  selector: 'app-portion-card',
  imports: [NotReadComponent, RecordFormComponent],
  template: `
    @let hasFailed = teacherPercent.hasFailed();
    <app-not-read what="سهم مدرس" [class.card]="hasFailed" [when]="hasFailed" (retry)="teacherPercent.retry()" />
    @if (teacherPercentEdit()) {
      <app-record-form class="card" action="ثبت" [of]="updateForm" (saved)="saved($event.percent)">
        <button buttons type="button" class="button quiet" (click)="updateForm.reset(); editing.close()">لفو</button>
      </app-record-form>
    } @else if ((teacherPercent.value() ?? -1) >= 0) {
      <div class="card">
        <span>
          سهم مدرس از دوره
          <span class="badge" dir="ltr">{{ teacherPercent.value() }}%</span>
          میباشد
        </span>
        <button #opener type="button" class="button quiet" (click)="editing.open(true)">ویرایش</button>
      </div>
    }
  `,
  styles: `
    div {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: 12px;
    }
  `,
})
export class PortionCardComponent {
  private readonly courses = inject(CourseService);
  /**
   * Undefined while the form is open, because the button is then not rendered.
   */
  private readonly opener = viewChild<ElementRef<HTMLElement>>('opener');

  readonly courseId = input.required<number>();

  /**
   * A share of 0 is shown as 0%; a missing one counts as -1 in the template and shows no card.
   */
  protected readonly teacherPercent = loaded(this.courseId, (id) => this.courses.GetTeacherPortion(id), notDone);
  protected readonly editing = innerStep<true>('portion');
  /**
   * The step can be open before the number has arrived, and the form waits for it. Comparing with
   * null lets a share of 0 be edited too.
   */
  protected readonly teacherPercentEdit = computed(() => !!this.editing.value() && this.teacherPercent.value() != null);
  protected readonly updateForm = recordForm(
    {
      fields: [
        { name: 'percent', label: 'درصد سهم', type: 'decimal', required: true, min: 0, max: 100, placeholder: '50' },
      ],
      blank: { percent: 0 },
      recordId: this.courseId,
      ask: null,
      // The course is read at the moment of saving, not when the form is built.
      save: ({ percent }) => this.courses.AddOrUpdateTeacherPortion({ courseId: this.courseId(), percent }),
    },
    () => ({ percent: this.teacherPercent.value() }),
  );

  constructor() {
    // The keyboard goes into the box, and afterwards back to the button that opened it.
    afterChange(this.teacherPercentEdit, (isEditing) =>
      isEditing ? this.updateForm.form.percent().focusBoundControl() : this.opener()?.nativeElement.focus(),
    );
  }

  /**
   * The number that was just stored is taken over without asking the service again.
   */
  protected saved(percent: number): void {
    this.teacherPercent.update(() => percent);
    this.editing.close();
  }
}
