/*
 * Turns stored exams into what their holders and the public may see: lists of a member's exams, a
 * single result, and a certificate as a JPEG. Predicates on an exam's kind and outcome decide what
 * counts as a degree. Both certificate functions check the exam first, then share one step that
 * checks the holder's identity and draws.
 */
import { PLACEMENT } from '../../../src/app/rules/exam.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { Exam } from '../../store/exams.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, HttpFailure, success, type Bytes } from '../common/answers.ts';
import { identityOf } from '../people/identities.ts';
import { drawCertificate } from './certificate.ts';
import { isGivenUp } from './permits.ts';
import { examById, examPage, examRow } from './records.ts';

export const isPlacementExam = ({ courseId }: Exam): boolean => courseId === PLACEMENT;
export const isCourseExam = (exam: Exam): boolean => !isPlacementExam(exam);
/**
 * isDone is asked as well as isPass because an admin's update can set the two apart.
 */
export const isDegree = (exam: Exam): boolean => isCourseExam(exam) && exam.isDone && exam.isPass;

export const ownExams = (isListed: (exam: Exam) => boolean) => (paging: Paging, user: User) =>
  success(
    examPage(
      { ...paging, courseId: 0, sortId: 0 },
      (exam) => exam.userId === user.id && isListed(exam) && !isGivenUp(exam),
    ),
  );

/** Open to everybody, national code included: it is how a certificate is checked. */
export function publicResult(id: number) {
  const exam = examById(id);
  demand(exam?.isDone && store.areDegreesShared, 'NotFound');
  return success(examRow(exam));
}

function certificateOf(exam: Exam): Bytes {
  const identity = identityOf(exam.userId);
  if (!identity?.isVerify) throw new HttpFailure(562, 'اطلاعات هویت شما تایید نشده');
  return { type: 'image/jpeg', content: drawCertificate(exam, identity) };
}

export function ownCertificate(id: number, user: User): Bytes {
  const exam = examById(id);
  // An unknown id leaves exam undefined, which already fails the comparison of holders, so
  // isDegree gets a real exam.
  if (exam?.userId !== user.id || !isDegree(exam)) throw new HttpFailure(404, 'برای این آزمون مدرکی صادر نمی شود');
  return certificateOf(exam);
}

/** Also of a failed exam, where it says just that. An unfinished one has no result to tell. */
export function anyCertificate(id: number): Bytes {
  const exam = examById(id);
  if (!exam) throw new HttpFailure(404, 'آزمون یافت نشد');
  if (!exam.isDone) throw new HttpFailure(409, 'این آزمون هنوز اتمام نیافته است');
  return certificateOf(exam);
}
