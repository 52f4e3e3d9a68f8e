import type { ExamDetail, ExamQuestionWithTests } from '../../src/app/services/records/exam.ts';

/** A permit, and what became of it. Questions, names and prices are its own copy, made when it was issued. */
export interface Exam extends ExamDetail {
  userId: number;
  /** When the wallet paid it; the gateway's payments have records of their own. */
  walletPayDate?: string;
}

export const examCollections = {
  /** In the order in which they were issued. */
  exams: [] as Exam[],
  examQuestions: [] as ExamQuestionWithTests[],
};
