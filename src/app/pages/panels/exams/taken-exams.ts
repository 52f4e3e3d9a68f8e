/*
 * Pages and searches through the exams taken in a set and opens one of them in the list's place.
 * The opened exam is held as a navigation step and matched by examId with the rows of the current
 * page. A changed row is therefore written to both the page and the step, so that they agree.
 */
import { Component, DOCUMENT, inject, input } from '@angular/core';
import { tap } from 'rxjs';
import { heldStep } from '../../../core/navigation/inner-step.ts';
import type { ExamFilter, ExamPage, ExamRow } from '../../../services/records/exam.ts';
import { examDate } from '../../../shared/exams/exam-facts.ts';
import { DoneStateComponent } from '../../../shared/exams/marks.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import { asListed } from '../kit/as-listed.ts';
import { type ExamSet, type SetList, noExams } from './exam-set.ts';
import { TakenExamComponent } from './taken-exam.ts';

/** The exams that members have taken in a set, or in the list's place the one that is open. */
@Component({
  selector: 'app-taken-exams',
  imports: [DoneStateComponent, ListSearchComponent, PagerComponent, TakenExamComponent],
  templateUrl: './taken-exams.html',
  styleUrl: './taken-exams.css',
})
export class TakenExamsComponent {
  readonly set = input.required<ExamSet>();
  readonly list = input.required<SetList<ExamPage>>();

  protected readonly picked = heldStep<ExamRow>('exam', ({ examId }) => examId);
  protected readonly opened = asListed(
    this.picked.value,
    () => this.list().page()?.exams,
    ({ examId }) => examId,
  );
  protected readonly examDate = examDate;

  constructor() {
    const document = inject(DOCUMENT);
    // Eyes and keyboard return to the row that was opened.
    afterChange(this.opened, (now, before) => now || document.getElementById(`exam${before!.examId}`)?.focus());
  }

  /**
   * The pageId is spread last and wins over one in the change. Only an admin gets a message of
   * success.
   */
  protected go(pageId: number, change?: Partial<ExamFilter>): void {
    const words = this.set().isAdmin ? { done: 'با موفقیت انجام شد' } : noExams;
    void this.list().turn({ ...change, pageId }, words);
  }

  /**
   * Seeks the row again by a search text, the buyer's name in a placement set and the examId
   * elsewhere; the match itself is always by examId, so a namesake is not taken for it. A row that
   * is found also replaces the listed one.
   */
  protected readonly latest = ({ examId, buyerUserFullName }: ExamRow) =>
    this.list()
      .seek(
        ({ exams }) => exams.find((exam) => exam.examId === examId),
        this.set().isPlacement ? buyerUserFullName : String(examId),
      )
      .pipe(tap(({ data }) => data && this.changed(data)));

  protected changed(exam: ExamRow): void {
    const current = (row: ExamRow) => (row.examId === exam.examId ? exam : row);
    this.list().page.update((page) => page && { ...page, exams: page.exams.map(current) });
    // Renews the held row only while one is open; otherwise a late answer would open an exam that
    // has been closed.
    if (this.opened()) this.picked.open(exam);
  }
}
