import type { ExamUpdate } from '../../../src/app/services/records/exam.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { error, success } from '../common/answers.ts';
import { startPayment } from '../payments/payments.ts';

/** Opens a payment for an exam that the member holds but has not paid for, at the price that it was issued with. */
export const payExam =
  (phone: boolean) =>
  ({ examId }: ExamUpdate, user: User) => {
    const exam = store.exams.find((exam) => exam.examId === examId && exam.userId === user.id);
    if (!exam || exam.isPay || exam.isDone) return error();
    return success(startPayment('exam', user, examId, exam.examPrice, { phone }));
  };
