import type { ExamQuestionWithTests } from '../../../src/app/services/records/exam.ts';
import { newId, store } from '../../store/index.ts';
import { demand, success } from '../common/answers.ts';

/** In an issued exam each question ends with an inactive option, which is recorded when its time runs out. */
export function addNoAnswer({ question, tests }: ExamQuestionWithTests): void {
  tests.push({
    id: newId(),
    answer: '',
    isTrue: false,
    examQuestionId: question.id,
    isActive: false,
    selectedCount: 0,
  });
}

export function completeIssuedExams() {
  const questions = store.exams.flatMap((exam) => exam.questions);
  const lacking = questions.filter(({ tests }) => tests.every(({ isActive }) => isActive));
  demand(lacking.length, 'NotFound');
  lacking.forEach(addNoAnswer);
  return success();
}
