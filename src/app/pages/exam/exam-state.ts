import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { PLACEMENT } from '../../rules/exam.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import type { MemberExamState } from '../../services/records/exam.ts';

/**
 * "NotFound" with a state only says that no permit is held; without one there is no such exam. Other refusals tell nothing
 * about it, whatever they bring. Which exam it is about, the address decides.
 */
const stateOf =
  (courseId: number) =>
  ({ status, data }: Answer<MemberExamState, MemberExamState>): Answer<MemberExamState> => {
    if (status !== 'Success' && status !== 'NotFound') return { status };
    return data ? { status: 'Success', data: { ...data, courseId } } : { status: 'NotFound' };
  };

/** Reads what an exam is to the member: the permit that they hold, or the terms of a new one. */
export function examReader(): (courseId: number) => Observable<Answer<MemberExamState>> {
  const courses = inject(CourseService);
  return (id) =>
    (id === PLACEMENT ? courses.GetPlacementExamById() : courses.GetCourseExamById(id)).pipe(map(stateOf(id)));
}

/** What stands between the member and the first question; a placement exam costs nothing. */
export function stageOf({ courseId, examId, isPay }: MemberExamState): 'placement' | 'new' | 'unpaid' | 'held' {
  if (!examId) return courseId === PLACEMENT ? 'placement' : 'new';
  return isPay || courseId === PLACEMENT ? 'held' : 'unpaid';
}
