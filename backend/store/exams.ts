import type { ExamDetail, ExamQuestionWithTests } from '../../src/app/services/records/exam.ts';

/** A permit, and what became of it. Questions, names and prices are its own copy, made when it was issued. */
export interface Exam extends ExamDetail {
  userId: number;
}

export const examCollections = {
  /** In the order in which they were issued. */
  exams: [] as Exam[],
  examQuestions: [] as ExamQuestionWithTests[],
};
