/*
 * Holds the Persian wording for a taken exam: one line with its date and time, and two tables of
 * facts. Their `of` functions read the exam only when the lines are drawn.
 */
import { persianDate, timeOfDay } from '../../rules/dates.ts';
import { questionCount, wrongCount } from '../../rules/exam.ts';
import type { ExamUpdate } from '../../services/records/exam.ts';
import type { Fact } from '../facts/facts.ts';

/** What every view of a taken exam says about it. */

export const examDate = ({ startTime }: ExamUpdate): string =>
  `تاریخ آزمون: ${persianDate(startTime)} - ${timeOfDay(startTime)}`;

export const examFacts: readonly Fact<ExamUpdate>[] = [
  { label: 'کد آزمون:', of: (exam) => exam.examId },
  { label: 'سطح آزمون:', of: (exam) => exam.level },
];

/**
 * The number of questions follows from the course's id, not from the exam. The tones are fixed:
 * even 0 wrong answers show as `bad`.
 */
export const countFacts: readonly Fact<ExamUpdate>[] = [
  { label: 'تعداد سوالات:', of: (exam) => questionCount(exam.courseId) },
  { label: 'تعداد پاسخ صحیح:', of: (exam) => exam.point, tone: () => 'good' },
  { label: 'تعداد پاسخ غلط:', of: wrongCount, tone: () => 'bad' },
];
