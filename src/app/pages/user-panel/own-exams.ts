/*
 * Shows one of three lists of the member, chosen by the kind input. The kind picks the wording and
 * also completes the name of the CourseService method that loads a page, so one class serves every
 * list. A page number from the query becomes a filter of six entries, and the loaded page reaches
 * the template through the exams signal. Asking for a certificate runs beside this and leaves
 * behind only the id of an exam that was held back.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { PLACEMENT } from '../../rules/exam.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamPage } from '../../services/records/exam.ts';
import type { Paging } from '../../services/records/paging.ts';
import { paging } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { certificates, unverified } from '../../shared/exams/certificates.ts';
import { countFacts, examDate, examFacts } from '../../shared/exams/exam-facts.ts';
import { DoneStateComponent, VerdictComponent } from '../../shared/exams/marks.ts';
import { FactsComponent } from '../../shared/facts/facts.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenPageReturns } from '../../shared/page/shown-again.ts';
import { MorePagesComponent } from './more-pages.ts';

/**
 * The keys do double duty: they are the values kind may have, and they are built into service
 * method names, so renaming one changes which method is called.
 */
const lists = {
  Exams: { heading: 'آزمون های شما', none: 'هنوز در آزمونی شرکت نکرده اید', start: '/Exam' },
  PlacementExams: { heading: 'آزمون های تعیین سطح', none: 'هنوز تعیین سطح نکرده اید', start: '/Exam/0' },
  Degrees: { heading: 'مدارک آزمون', none: 'با قبولی در آزمون یک دوره، مدرک آن را اینجا می گیرید', start: '/Exam' },
};

/** The member's course exams, placement exams or certificates, newest first. */
@Component({
  selector: 'app-own-exams',
  imports: [
    DoneStateComponent,
    FactsComponent,
    MorePagesComponent,
    OutcomeComponent,
    PageComponent,
    RouterLink,
    VerdictComponent,
  ],
  templateUrl: './own-exams.html',
  styles: `
    header {
      display: flex;
      align-items: baseline;
      justify-content: space-between;
      gap: 12px;
    }
    article .button {
      margin-block-start: 12px;
    }
  `,
})
export class OwnExamsComponent {
  private readonly courses = inject(CourseService);
  private readonly openCertificate = certificates('CreateExamDegreeAsJpeg');

  readonly kind = input.required<keyof typeof lists>();

  protected readonly words = computed(() => lists[this.kind()]);
  /**
   * The query holds nothing but the page number, which is why write can ignore its first argument
   * and build the query anew.
   */
  protected readonly list = queryList<Paging, ExamPage>({
    read: ({ page }) => paging(page, 6),
    write: (_, page) => ({ page }),
    // With the kind 'Degrees' this calls GetUserDegreesByFilter.
    load: (filter) => this.courses[`GetUser${this.kind()}ByFilter`](filter),
  });
  /**
   * Placement exams get PLACEMENT as their courseId, on a copy, so the loaded page itself stays as
   * it came. Undefined as long as there is no page.
   */
  protected readonly exams = computed(() =>
    this.list
      .page()
      ?.exams?.map((exam) => (this.kind() === 'PlacementExams' ? { ...exam, courseId: PLACEMENT } : exam)),
  );
  /** The exam whose certificate waits for the member's identity. */
  protected readonly heldBack = signal<number | undefined>(undefined);
  protected readonly unverified = unverified;
  protected readonly examDate = examDate;
  protected readonly facts = { unfinished: examFacts, finished: [...examFacts, ...countFacts] };

  constructor() {
    whenPageReturns(this.list.retry);
  }

  protected async getDegree(examId: number): Promise<void> {
    // Any result other than unverified clears the mark, so at most one exam is held back at a
    // time.
    this.heldBack.set((await this.openCertificate(examId)) === unverified ? examId : undefined);
  }
}
