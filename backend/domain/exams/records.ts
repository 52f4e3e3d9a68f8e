import { OPTIONS } from '../../../src/app/rules/exam.ts';
import type { ExamDetail, ExamFilter, ExamPage, ExamRow, ExamUpdate } from '../../../src/app/services/records/exam.ts';
import type { Exam } from '../../store/exams.ts';
import { store } from '../../store/index.ts';
import { contains, pageOf } from '../common/lists.ts';
import { identityOf } from '../people/identities.ts';
import { fullName, userWith } from '../people/people.ts';

export const examById = (id: number): Exam | undefined => store.exams.find(({ examId }) => examId === id);

export const examRecord = ({
  userId,
  walletPayDate,
  questions,
  userTestQuestionAnswers,
  ...record
}: Exam): ExamUpdate => record;

export const examDetail = ({ userId, walletPayDate, ...detail }: Exam): ExamDetail => structuredClone(detail);

/** For those who look it over: the options that the holder saw. */
export const reviewed = (exam: Exam): ExamDetail => ({
  ...examDetail(exam),
  questions: exam.questions.map(({ question, tests }) => ({ question, tests: tests.slice(0, OPTIONS) })),
});

/** Only a verified identity speaks for the holder: members can write anything into their own. */
export function examRow(exam: Exam): ExamRow {
  const identity = identityOf(exam.userId);
  const verified = identity?.isVerify ? identity : undefined;

  return {
    ...examRecord(exam),
    buyerUserId: exam.userId,
    buyerUserFullName: fullName(verified ?? userWith(exam.userId)),
    buyerUserNationalCode: verified?.nationalCode ?? '',
  };
}

/** Newest first; the search is for an exam's code or its holder's name. */
export function examPage(filter: ExamFilter, isListed: (exam: Exam) => boolean): ExamPage {
  const exams = store.exams
    .filter(isListed)
    .map(examRow)
    .filter(({ examId, buyerUserFullName }) => contains(filter.title, String(examId), buyerUserFullName))
    .sort((one, other) => other.startTime.localeCompare(one.startTime) || other.examId - one.examId);
  return { ...pageOf(filter, 'exams', exams, 20), examCount: exams.length };
}
