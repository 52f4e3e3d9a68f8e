/*
 * Describes a taken exam for display and for editing, and turns an edit back into the record that
 * is sent. The facts read from the full row, while the form covers only the values in
 * `blankChange`. `changedRecord` joins the two: it starts from the row and lets the form's values
 * win.
 */
import type { ExamRow, ExamUpdate } from '../../../services/records/exam.ts';
import { countFacts, examFacts } from '../../../shared/exams/exam-facts.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import type { Field } from '../../../shared/fields/field.ts';

/** A taken exam's record: what is shown of it, and what an admin may change. */

export const recordFacts: readonly Fact<ExamRow>[] = [
  { label: 'نام کاربر', of: (exam) => exam.buyerUserFullName },
  { label: 'عنوان آزمون', of: (exam) => exam.title },
  { label: 'عکس آزمون', of: (exam) => exam.imageUrl },
  { label: 'توضیحات آزمون', of: (exam) => exam.description },
  { label: 'تاریخ اتمام آزمون', of: (exam) => exam.endTime, as: 'date' },
  { label: 'ساعت اتمام آزمون', of: (exam) => exam.endTime, as: 'time' },
  { label: 'کد ملی کاربر', of: (exam) => exam.buyerUserNationalCode },
  ...examFacts,
  // An exam that is still being taken has no result yet.
  ...countFacts.map((fact) => ({ ...fact, isShown: ({ isDone }: ExamRow) => isDone })),
];

/**
 * Both the starting values of a change and the source of its type. The zeros for level and point
 * lie within the 0 to 100 that their fields accept.
 */
export const blankChange = {
  isPass: false,
  isDone: false,
  isStart: false,
  isPay: false,
  level: 0,
  title: '',
  description: '',
  point: 0,
};

export type RecordChange = typeof blankChange;

export const recordFields: readonly Field<RecordChange>[] = [
  { name: 'title', label: 'عنوان', placeholder: 'عنوان', max: 2000 },
  { name: 'description', label: 'توضیحات', placeholder: 'توضیحات', max: 10_000 },
  { name: 'level', label: 'سطح', placeholder: 'سطح', type: 'decimal', required: true, min: 0, max: 100 },
  { name: 'point', label: 'امتیاز', placeholder: 'امتیاز', type: 'decimal', required: true, min: 0, max: 100 },
  { name: 'isPass', label: 'پاس شده؟', type: 'checkbox' },
  { name: 'isPay', label: 'پرداخت شده؟', type: 'checkbox' },
  { name: 'isStart', label: 'شروع شده؟', type: 'checkbox' },
  { name: 'isDone', label: 'اتمام یافته؟', type: 'checkbox' },
];

/**
 * The three buyer values are named only to leave them out of `record`; they are shown but not sent
 * back.
 */
export function changedRecord(exam: ExamRow, change: RecordChange): ExamUpdate {
  const { buyerUserId, buyerUserFullName, buyerUserNationalCode, ...record } = exam;
  // The order matters: with level 3 in the row and 5 in the form, 5 is sent. Reversed, every edit
  // would be lost.
  return { ...record, ...change };
}
