/*
 * Shows an exam set through one of three views: a form that adds a question, the question bank, or
 * the exams taken. The current view comes from one of two navigation steps, picked by whether an
 * exam is open, and an effect reads the list that the view needs. Both lists are held here and
 * handed down, so the questions outlast the bank component, which is created and destroyed with
 * its view.
 */
import { Component, computed, effect, input, untracked } from '@angular/core';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { type Segment, SegmentsComponent } from '../../../shared/page/segments.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { type ExamSet, noExams, noQuestions, setList } from './exam-set.ts';
import { QuestionBankComponent } from './question-bank.ts';
import type { QuestionDraft } from './question-draft.ts';
import { TakenExamsComponent } from './taken-exams.ts';

type View = 'Add' | 'Update' | 'Exam';

/** One of several views, each a step from the first. */
function viewStep(name: string, first: View) {
  const step = innerStep<View>(name);
  return {
    value: computed(() => step.value() ?? first),
    // The first view is never stored as a step: with 'Add' as first, show('Exam') opens a step and
    // show('Add') closes it, after which value falls back to 'Add'.
    show: (view: View) => (view === first ? step.close() : step.open(view)),
  };
}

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
  private readonly openedExam = innerStep<number>('exam');
  private readonly ofSet = viewStep('view', 'Add');
  /** An opened exam waits behind the view in which its questions are looked up. */
  private readonly besideExam = viewStep('view beside an exam', 'Exam');
  /**
   * Opening an exam from the list swaps the step but not the view: both then say 'Exam', so the
   * effect below does not run again and the list is not reread.
   */
  private readonly views = computed(() => (this.openedExam.value() === undefined ? this.ofSet : this.besideExam));
  protected readonly view = computed(() => this.views().value());
  protected readonly show = (view: View): void => this.views().show(view);
  private readonly toStart = () => this.show('Add');
  /**
   * Takes toStart by value, so that field has to be initialised above this one and the next.
   */
  protected readonly questions = setList((filter) => this.set().questions(filter), this.toStart);
  protected readonly exams = setList((filter) => this.set().exams(filter), this.toStart);
  private readonly lists = { Add: undefined, Update: this.questions, Exam: this.exams };

  constructor() {
    effect(() => {
      const view = this.view();
      // Untracked, so that only a change of view reads a list, and not the signals that reading
      // touches.
      untracked(() => this.read(view));
    });
    // The error page may have come in the place of a list.
    whenPageReturns(() => this.lists[this.view()]?.page() ?? this.read(this.view()));
  }

  private read(view: View): void {
    const set = this.set();
    if (view === 'Update') void this.questions.open(set.courseId, noQuestions(set));
    if (view === 'Exam') void this.exams.open(set.courseId, noExams);
  }

  /**
   * The courseId is cleared after startAnew, so it ends up null whatever that leaves in the model;
   * the other members of the draft stay as they are then.
   */
  protected added(form: RecordFormComponent<QuestionDraft>): void {
    form.startAnew();
    this.adding().model.update((draft) => ({ ...draft, courseId: null }));
  }
}
