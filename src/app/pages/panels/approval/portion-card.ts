import { Component, inject, input, linkedSignal } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';

/** The teacher's share of a course's price; nothing shows while it isn't known. */
@Component({
  selector: 'app-portion-card',
  imports: [RecordFormComponent],
  template: `
    @if (teacherPercentEdit()) {
      <app-record-form class="card" action="ثبت" [of]="updateForm" (saved)="saved($event.percent)">
        <button buttons type="button" class="button quiet" (click)="teacherPercentEdit.set(false)">لفو</button>
      </app-record-form>
    } @else if ((teacherPercent.value() ?? -1) >= 0) {
      <div class="card">
        <span>
          سهم مدرس از دوره
          <span class="badge" dir="ltr">{{ teacherPercent.value() }}%</span>
          میباشد
        </span>
        <button type="button" class="button quiet" (click)="updateForm.reset(); teacherPercentEdit.set(true)">
          ویرایش
        </button>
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
  readonly courseId = input.required<number>();

  protected readonly teacherPercent = loaded(this.courseId, (id) => this.courses.GetTeacherPortion(id), notDone);
  protected readonly teacherPercentEdit = linkedSignal({ source: this.courseId, computation: () => false });
  protected readonly updateForm = recordForm(
    {
      fields: [
        { name: 'percent', label: 'درصد سهم', type: 'decimal', required: true, min: 0, max: 100, placeholder: '50' },
      ],
      blank: { percent: 0 },
      ask: null,
      save: ({ percent }) => this.courses.AddOrUpdateTeacherPortion({ courseId: this.courseId(), percent }),
    },
    () => ({ percent: this.teacherPercent.value() }),
  );

  protected saved(percent: number): void {
    this.teacherPercent.update(() => percent);
    this.teacherPercentEdit.set(false);
  }
}
