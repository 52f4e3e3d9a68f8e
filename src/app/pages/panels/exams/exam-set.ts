import { inject, linkedSignal, signal } from '@angular/core';
import { type Observable, of, switchMap, tap } from 'rxjs';
import { lookUp } from '../../../core/network/quiet-calls.ts';
import { areAlike } from '../../../rules/alike.ts';
import { asAsked } from '../../../rules/as-asked.ts';
import type { Answer } from '../../../services/contract.ts';
import type { CourseService } from '../../../services/course.service.ts';
import type { ExamFilter, ExamQuestionWithTests } from '../../../services/records/exam.ts';
import type { Paged } from '../../../services/records/paging.ts';
import { paging } from '../../../services/requests.ts';
import { type Act, acts, reading } from '../../../shared/calls/acts.ts';
import { taking } from '../../../shared/calls/loaded.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import { seek } from '../kit/approval.ts';

/** The questions and taken exams of one course, or with courseId 0 of the placement exam, as one role reaches them. */
export function examSet(courses: CourseService, role: 'Teacher' | 'Admin', courseId: number) {
  const isAdmin = role === 'Admin';
  const isPlacement = courseId === 0;
  const admin = isPlacement ? 'AdminLevelTest' : 'Admin';
  return {
    courseId,
    isAdmin,
    isPlacement,
    questions: (filter: ExamFilter) =>
      courses[`Get${isAdmin ? admin : ''}ExamQuestionByFilter`](filter).pipe(
        taking((page) => ({ ...page, questions: page.questions.map(uncounted) })),
      ),
    save: (entry: ExamQuestionWithTests) => courses[`${isAdmin ? 'Admin' : ''}AddOrUpdateExamQuestion`](entry),
    exams: (filter: ExamFilter) => courses[`Get${isAdmin ? admin : 'Teacher'}ExamsByFilter`](filter),
    exam: (id: number) => courses[`Get${role}ExamById`](id),
  };
}

/** How often each part was chosen changes by itself, and no page of a set tells it. */
const uncounted = ({ question, tests }: ExamQuestionWithTests): ExamQuestionWithTests => ({
  question: { ...question, selectedCount: 0 },
  tests: tests.map((test) => ({ ...test, selectedCount: 0 })),
});

export type ExamSet = ReturnType<typeof examSet>;

/**
 * A list of a set. Each page is asked for by sending the last one back, which stays when none comes; without a first page
 * the list is `lost`. Call it where a component builds its fields.
 */
export function setList<Page extends ExamFilter & Paged>(
  load: (filter: ExamFilter) => Observable<Answer<Page>>,
  lost: () => void,
) {
  const act = acts();
  const page = signal<Page | undefined>(undefined);
  const text = linkedSignal(() => page()?.title ?? '');

  const ask = (filter: ExamFilter): Observable<Answer<Page>> =>
    load(filter).pipe(
      switchMap((answer) => {
        if (answer.status !== 'Success' || !answer.data) return of(answer);
        const { pageCount } = answer.data;
        // A deletion has shortened the list; an empty page would say that it has nothing at all.
        if (pageCount && filter.pageId > pageCount) return ask({ ...filter, pageId: pageCount });
        const { pageId, takeEntity, title, sortId } = asAsked(filter, answer.data);
        const data = { ...answer.data, courseId: filter.courseId, pageId, takeEntity, title, sortId };
        return of({ ...answer, data });
      }),
    );

  async function read(filter: ExamFilter, words: Act): Promise<void> {
    const found = (await act(ask(filter), { ...reading, ...words }))?.data;
    if (found) page.set(found);
  }

  /** The page as it is now takes its place here; what was typed to search for stays. */
  function latest(): Observable<Answer<Page>> {
    const known = page()!;
    return ask(known).pipe(
      tap((answer) => {
        if (answer.status !== 'Success' || page() !== known || areAlike(answer.data, known)) return;
        const typed = text();
        page.set(answer.data);
        text.set(typed);
      }),
    );
  }
  inject(PageReads).add(() => page() && lookUp(latest()));

  return {
    page,
    /** What stands in the search box: what the page was searched for, until another text is typed. */
    text,
    async open(courseId: number, words: Act): Promise<void> {
      page.set(undefined);
      await read({ courseId, pageId: 1, takeEntity: 20, title: null, sortId: 0 }, words);
      if (!page()) lost();
    },
    turn: (change: Partial<ExamFilter>, words: Act) => read({ ...page()!, ...change }, words),
    /** One of its records as it is now. */
    seek<Item>(find: (page: Page) => Item | undefined, title?: string) {
      const here = page()!;
      return seek(find, (pageId) => ask({ ...here, ...paging(pageId, 36, title) }), latest());
    },
    /** After a save, from the first page on. Outdated rows don't stay. */
    async renew(words: Act): Promise<void> {
      const outdated = page()!;
      await read({ ...outdated, pageId: 1 }, words);
      if (page() === outdated) lost();
    },
  };
}

export type SetList<Page extends ExamFilter & Paged> = ReturnType<typeof setList<Page>>;

/** What a refused question list says; an admin hears the usual words. */
export const noQuestions = ({ isAdmin }: ExamSet): Act => (isAdmin ? {} : { refused: 'سوالی وجود ندارد' });
export const noExams: Act = { refused: 'آزمونی وجود ندارد' };
