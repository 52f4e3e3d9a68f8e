import type { ExamQuestionWithTests, ExamUpdate } from '../../src/app/services/records/exam.ts';

export interface Exam extends ExamUpdate {
  userId: number;
  /** Its own copy, made when it was issued. */
  questions?: ExamQuestionWithTests[];
}

export const examCollections = {
  exams: [] as Exam[],
};
