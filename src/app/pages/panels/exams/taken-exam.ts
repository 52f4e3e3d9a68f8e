/*
 * Shows one exam row with its answer paper, and in their place a form for the record or the
 * corrections to the answers, as the correcting step says. The row belongs to the parent: a saved
 * record goes up through the changed output and is not altered here. The paper is loaded here by
 * examId, so saved answers are merged into it locally. Corrections gather in a signal until they
 * are saved or dropped.
 */
import { Component, ElementRef, afterRenderEffect, computed, inject, input, output, signal } from '@angular/core';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { PLACEMENT } from '../../../rules/exam.ts';
import { generalError } from '../../../rules/texts.ts';
import { CourseService } from '../../../services/course.service.ts';
import type { ExamRow, UserTestQuestionAnswer } from '../../../services/records/exam.ts';
import { acts } from '../../../shared/calls/acts.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { certificates } from '../../../shared/exams/certificates.ts';
import { examDate } from '../../../shared/exams/exam-facts.ts';
import { DoneStateComponent, VerdictComponent } from '../../../shared/exams/marks.ts';
import { FactComponent } from '../../../shared/facts/fact.ts';
import { FactsComponent } from '../../../shared/facts/facts.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import type { Latest } from '../kit/approval.ts';
import { AnswerSheetComponent } from './answer-sheet.ts';
import { type RecordChange, blankChange, changedRecord, recordFacts, recordFields } from './exam-record.ts';
import type { ExamSet } from './exam-set.ts';

/** One taken exam with its answers. An admin changes its record, corrects answers and fetches its certificate. */
@Component({
  selector: 'app-taken-exam',
  imports: [
    AnswerSheetComponent,
    DoneStateComponent,
    FactComponent,
    FactsComponent,
    OutcomeComponent,
    RecordFormComponent,
    VerdictComponent,
  ],
  host: { tabindex: '-1' },
  templateUrl: './taken-exam.html',
  styleUrl: './taken-exam.css',
})
export class TakenExamComponent {
  private readonly courses = inject(CourseService);
  private readonly act = acts();

  readonly set = input.required<ExamSet>();
  readonly exam = input.required<ExamRow>();
  readonly latest = input.required<Latest<ExamRow>['read']>();
  readonly changed = output<ExamRow>();
  readonly closed = output();

  /** What an admin is correcting, in the place of what shows. */
  protected readonly correcting = innerStep<'record' | 'answers'>('correction');
  protected readonly facts = recordFacts;
  /** The kind of exam, which the number of questions goes by, is that of the set. */
  protected readonly shown = computed(() => {
    const { isPlacement, courseId } = this.set();
    // The spread copies the row, so only what is displayed gets the replaced courseId; saving
    // still starts from the exam input.
    return { ...this.exam(), courseId: isPlacement ? PLACEMENT : courseId };
  });
  protected readonly examDate = examDate;
  protected readonly getDegree = certificates('AdminCreateExamDegreeAsJpeg');
  protected readonly paper = loaded(
    () => this.exam().examId,
    (id) => this.set().exam(id),
    { notFound: 'آزمون یافت نشد', refused: 'آزمون یافت نشد', failed: generalError },
  );
  /**
   * The last argument yields the exam only while its record is being corrected, and undefined
   * otherwise.
   */
  protected readonly record = recordForm(
    {
      fields: recordFields,
      blank: blankChange,
      recordId: () => this.exam().examId,
      over: { value: this.exam, latest: () => this.latest()(this.exam()) },
      // The exam is read when saving, not when the form opens, so the change is laid over the row
      // held at that moment.
      save: (change) => this.courses.AdminUpdateExam(changedRecord(this.exam(), change)),
    },
    () => (this.correcting.value() === 'record' ? this.exam() : undefined),
  );
  /** In the order in which their questions were first touched. A step back leaves them there for who comes again. */
  protected readonly corrections = signal<UserTestQuestionAnswer[]>([]);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Each view takes the place of the one whose button was pressed.
    afterRenderEffect(() => {
      // Read only to be tracked: without this line the effect would not run again when the view
      // changes.
      this.correcting.value();
      // The tabindex of -1 on the host lets it take focus from code without becoming a tab stop.
      // Focusing does not scroll, which leaves the position to scrollIntoView.
      host.focus({ preventScroll: true });
      host.scrollIntoView();
    });
  }

  /**
   * The change is laid over the current row, so members that the form does not hold keep their
   * values.
   */
  protected recordSaved(change: RecordChange): void {
    this.changed.emit({ ...this.exam(), ...change });
    this.correcting.close();
  }

  protected dropCorrections(): void {
    this.corrections.set([]);
    this.correcting.close();
  }

  /**
   * Every correction is sent with the examId of this exam. If the call does not succeed, the
   * method returns early, and both the corrections and the view stay for another try.
   */
  protected async saveAnswers(): Promise<void> {
    const { examId } = this.exam();
    const sent = this.corrections().map((answer) => ({ ...answer, examId }));
    if (!(await this.act(this.courses.AdminUpdateExamUserTestQuestionAnswers(sent)))) return;
    // Answers are matched by id and keep the order of the paper: with answers 1, 2, 3 and
    // corrections for 3 and then 1, the result is new 1, old 2, new 3.
    const current = (answer: UserTestQuestionAnswer) => sent.find(({ id }) => id === answer.id) ?? answer;
    this.paper.update((paper) => ({ ...paper, userTestQuestionAnswers: paper.userTestQuestionAnswers.map(current) }));
    this.dropCorrections();
  }
}
