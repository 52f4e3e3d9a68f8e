import { Component, DOCUMENT, inject, input } from '@angular/core';
import { map, tap } from 'rxjs';
import { heldStep } from '../../../core/navigation/inner-step.ts';
import type { Answer } from '../../../services/contract.ts';
import type { ExamFilter, ExamPage, ExamRow } from '../../../services/records/exam.ts';
import { paging } from '../../../services/requests.ts';
import { examDate } from '../../../shared/exams/exam-facts.ts';
import { DoneStateComponent } from '../../../shared/exams/marks.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import type { Latest } from '../kit/approval.ts';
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

  protected go(pageId: number, change?: Partial<ExamFilter>): void {
    const words = this.set().isAdmin ? { done: 'با موفقیت انجام شد' } : noExams;
    void this.list().turn({ ...change, pageId }, words);
  }

  /** Newer exams may have pushed it off its page, so it is searched for. */
  protected readonly latest: Latest<ExamRow> = ({ examId, buyerUserFullName }) => {
    const { exams, courseId, isPlacement } = this.set();
    const wish = paging(1, 20, isPlacement ? buyerUserFullName : String(examId));
    return exams({ ...wish, courseId, sortId: 0 }).pipe(
      map(({ data }): Answer<ExamRow> => {
        const exam = data?.exams.find((exam) => exam.examId === examId);
        return exam ? { status: 'Success', data: exam } : { status: 'NotFound' };
      }),
      tap(({ data }) => data && this.changed(data)),
    );
  };

  protected changed(exam: ExamRow): void {
    const current = (row: ExamRow) => (row.examId === exam.examId ? exam : row);
    this.list().page.update((page) => page && { ...page, exams: page.exams.map(current) });
    if (this.opened()) this.picked.open(exam);
  }
}
