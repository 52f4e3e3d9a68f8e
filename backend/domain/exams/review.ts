/*
 * Lists the exams of one course or of the placement exam, opens one for inspection, and corrects
 * its record or its recorded answers. The course list and the teacher's view first pass a check on
 * the course, which ends the operation for a user who may not see it. Corrections change the
 * stored exam in place, after their checks have passed.
 */
import { PLACEMENT } from '../../../src/app/rules/exam.ts';
import type { ExamFilter, ExamUpdate, UserTestQuestionAnswer } from '../../../src/app/services/records/exam.ts';
import type { User } from '../../store/people.ts';
import { demand, found, success } from '../common/answers.ts';
import { isBetween, isText } from '../common/checks.ts';
import { authored, type Reach } from '../items/managed.ts';
import { examById, examPage, reviewed } from './records.ts';

/** Teachers look over the exams of their courses; admins over all, and correct them. */

const examsOn = (courseId: number, filter: ExamFilter) =>
  success(examPage(filter, (exam) => exam.courseId === courseId));

export const courseExams = (reach: Reach) => (filter: ExamFilter, user: User) =>
  examsOn(reach(user, 'course', filter.courseId).id, filter);

export const placementExams = (filter: ExamFilter) => examsOn(PLACEMENT, filter);

export const anyExam = (id: number) => success(reviewed(found(examById(id))));

export function taughtExam(id: number, user: User) {
  // Called for its refusal alone: even an admin is turned away here unless they teach the course.
  authored(user, 'course', found(examById(id)).courseId);
  return anyExam(id);
}

export function updateExam({ examId, isPass, isDone, isStart, isPay, level, title, description, point }: ExamUpdate) {
  const exam = found(examById(examId));
  demand(isBetween(level, 0, 100) && isBetween(point, 0, 100));
  demand(isText(title, 0, 2000) && isText(description, 0, 10_000));
  // Fields are named one by one, so whatever else is sent, such as questions or times, does not
  // reach the stored exam.
  Object.assign(exam, { isPass, isDone, isStart, isPay, level, title, description, point });
  return success();
}

/** All of them or none. Point and result stay: the admin sets them in the exam's record. */
export function correctAnswers(corrections: UserTestQuestionAnswer[]) {
  const checked = corrections.map(({ id, examId, examTestQuestionAnswerId: option }) => {
    const exam = found(examById(examId));
    const recorded = found(exam.userTestQuestionAnswers.find((answer) => answer.id === id));
    const asked = exam.questions.find(({ question }) => question.id === recorded.examQuestionId);
    demand(asked?.tests.some((test) => test.id === option));
    return { recorded, option };
  });
  // Writing waits until the whole list has passed: if the third of three corrections is refused,
  // the first two are not written either.
  for (const { recorded, option } of checked) recorded.examTestQuestionAnswerId = option;
  return success();
}
