import type { ExamUpdate } from '../../src/app/services/records/exam.ts';

export interface Exam extends ExamUpdate {
  userId: number;
}

export const examCollections = {
  exams: [] as Exam[],
};
