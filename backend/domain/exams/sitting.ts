import { score, unanswered } from '../../../src/app/rules/exam.ts';
import type { ExamEndRequest, UserTestQuestionAnswer } from '../../../src/app/services/records/exam.ts';
import type { Exam } from '../../store/exams.ts';
import { newId } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { examById, examDetail } from './records.ts';

/** Taking an exam: only its holder, only once it is paid, and nothing is added to a finished one. */

function ownExam(id: number, user: User): Exam {
  const exam = examById(id);
  demand(exam?.userId === user.id && exam.isPay);
  return exam;
}

function openExam(id: number, user: User): Exam {
  const exam = ownExam(id, user);
  demand(!exam.isDone);
  return exam;
}

/**
 * The answer says whether it was begun before this call: then the question that was on screen is forfeited. A finished one is
 * served for its result.
 */
export function begin(id: number, user: User) {
  const exam = ownExam(id, user);
  const detail = examDetail(exam);
  if (!exam.isStart && !exam.isDone) Object.assign(exam, { isStart: true, startTime: new Date().toISOString() });
  return success(detail);
}

/** Once for each question, with one of its own options or with none. */
export function recordAnswer(answer: UserTestQuestionAnswer, user: User) {
  const exam = openExam(answer.examId, user);
  const asked = unanswered(exam).find(({ question }) => question.id === answer.examQuestionId);
  const option = answer.examTestQuestionAnswerId;
  demand(exam.isStart && asked && (option === 0 || asked.tests.some(({ id }) => id === option)));
  exam.userTestQuestionAnswers.push({ ...answer, id: newId() });
  return success();
}

/** The result is counted from the recorded answers, whatever the client claims. */
export function end({ examId }: ExamEndRequest, user: User) {
  const exam = openExam(examId, user);
  demand(exam.isStart);
  const { correct, isPass } = score(exam);
  Object.assign(exam, { point: correct, isPass, isDone: true, endTime: new Date().toISOString() });
  return success();
}
