import { signal } from '@angular/core';
import type { Observable } from 'rxjs';
import { asAsked } from '../../../rules/as-asked.ts';
import type { Answer } from '../../../services/contract.ts';
import type { CourseService } from '../../../services/course.service.ts';
import type { ExamFilter, ExamQuestionWithTests } from '../../../services/records/exam.ts';
import type { Paged } from '../../../services/records/paging.ts';
import { type Act, acts } from '../../../shared/calls/acts.ts';

/** The questions and taken exams of one course, or with courseId 0 of the placement exam, as one role reaches them. */
export function examSet(courses: CourseService, role: 'Teacher' | 'Admin', courseId: number) {
  const isAdmin = role === 'Admin';
  const isPlacement = courseId === 0;
  const admin = isPlacement ? 'AdminLevelTest' : 'Admin';
  /** What an admin is correcting of a taken exam. */
  const correcting = signal<'record' | 'answers' | undefined>(undefined);
  return {
    courseId,
    isAdmin,
    isPlacement,
    questions: (filter: ExamFilter) => courses[`Get${isAdmin ? admin : ''}ExamQuestionByFilter`](filter),
    save: (entry: ExamQuestionWithTests) => courses[`${isAdmin ? 'Admin' : ''}AddOrUpdateExamQuestion`](entry),
    correcting,
    exams: (filter: ExamFilter) => courses[`Get${isAdmin ? admin : 'Teacher'}ExamsByFilter`](filter),
    exam: (id: number) => courses[`Get${role}ExamById`](id),
  };
}

export type ExamSet = ReturnType<typeof examSet>;

/**
 * A list of a set. Each page is asked for by sending the last one back; when none comes, the list is `lost`, unless it
 * was only to be refreshed. Call it where a component builds its fields.
 */
export function setList<Page extends ExamFilter & Paged>(
  load: (filter: ExamFilter) => Observable<Answer<Page>>,
  lost: () => void,
) {
  const act = acts();
  const page = signal<Page | undefined>(undefined);

  async function read(filter: ExamFilter, words: Act, isRefresh = false): Promise<void> {
    const found = (await act(load(filter), { ask: null, done: null, ...words }))?.data;
    if (!found && isRefresh) return;
    // A deletion or a search has shortened the list; an empty page would say that it has nothing at all.
    if (found?.pageCount && filter.pageId > found.pageCount) {
      return read({ ...filter, pageId: found.pageCount }, words, isRefresh);
    }
    const { pageId, takeEntity, title, sortId } = asAsked(filter, found);
    page.set(found && { ...found, courseId: filter.courseId, pageId, takeEntity, title, sortId });
    if (!found) lost();
  }

  return {
    page,
    open(courseId: number, words: Act): Promise<void> {
      page.set(undefined);
      return read({ courseId, pageId: 1, takeEntity: 20, title: null, sortId: 0 }, words);
    },
    turn: (change: Partial<ExamFilter>, words: Act) => read({ ...page()!, ...change }, words),
    refresh: (words: Act) => read(page()!, words, true),
  };
}

export type SetList<Page extends ExamFilter & Paged> = ReturnType<typeof setList<Page>>;

/** What a refused question list says; an admin hears the usual words. */
export const noQuestions = ({ isAdmin }: ExamSet): Act => (isAdmin ? {} : { refused: 'سوالی وجود ندارد' });
export const noExams: Act = { refused: 'آزمونی وجود ندارد' };
