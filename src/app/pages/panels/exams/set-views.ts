import { Component, input, signal } from '@angular/core';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { type Segment, SegmentsComponent } from '../../../shared/page/segments.ts';
import { type ExamSet, noExams, noQuestions, setList } from './exam-set.ts';
import { QuestionBankComponent } from './question-bank.ts';
import type { QuestionDraft } from './question-draft.ts';
import { TakenExamsComponent } from './taken-exams.ts';

type View = 'Add' | 'Update' | 'Exam';

/** The three views of a set. A list that cannot be read leads back to the first. */
@Component({
  selector: 'app-set-views',
  imports: [QuestionBankComponent, RecordFormComponent, SegmentsComponent, TakenExamsComponent],
  template: `
    <app-segments [segments]="segments" [value]="view()" (valueChange)="show($event)" />
    @if (set().isPlacement && view() !== 'Exam') {
      <p class="card warn center">دقت شود که کد دوره از بین کد دوره های مسیر تیونر موفق باشد!</p>
    }
    @if (view() === 'Add') {
      <app-record-form #form class="card" heading="درج سوال" action="درج سوال" [of]="adding()" (saved)="added(form)" />
    } @else if (view() === 'Update') {
      <app-question-bank [set]="set()" [list]="questions" />
    }
    <!-- An opened exam stays open while its questions are looked up in the bank. -->
    <app-taken-exams [hidden]="view() !== 'Exam'" [set]="set()" [list]="exams" />
  `,
})
export class SetViewsComponent {
  readonly set = input.required<ExamSet>();
  readonly adding = input.required<RecordForm<QuestionDraft>>();

  protected readonly segments: Segment<View>[] = [
    { key: 'Add', text: 'درج سوال' },
    { key: 'Update', text: 'ویرایش سوال' },
    { key: 'Exam', text: 'لیست آزمون' },
  ];
  protected readonly view = signal<View>('Add');
  private readonly toStart = () => this.view.set('Add');
  protected readonly questions = setList((filter) => this.set().questions(filter), this.toStart);
  protected readonly exams = setList((filter) => this.set().exams(filter), this.toStart);

  protected show(view: View): void {
    this.view.set(view);
    if (view === 'Update') void this.questions.open(this.set().courseId, noQuestions(this.set()));
    if (view === 'Exam') void this.exams.open(this.set().courseId, noExams);
  }

  protected added(form: RecordFormComponent<QuestionDraft>): void {
    form.startAnew();
    this.adding().model.update((draft) => ({ ...draft, courseId: null }));
  }
}
