import type { ExamPaper, ExamQuestionWithTests, ExamUpdate } from '../services/records/exam.ts';

/** The placement exam goes by this course id, which no course has. */
export const PLACEMENT = 20;
export const PASS_MARK = 10;
/** The options that are shown; a running exam has one more, which stands for "not answered". */
export const OPTIONS = 4;

/** The placement exam asks as many questions from each of these courses. */
export const areas = [
  { courseId: 13, name: 'طرز کار موتور' },
  { courseId: 12, name: 'سنسور ها' },
  { courseId: 14, name: 'تعمیر موتور' },
  { courseId: 10, name: 'تقویت و تیونینگ' },
  { courseId: 1, name: 'ریمپ و ایسیو' },
] as const;

export const questionCount = (courseId: number): number => (courseId === PLACEMENT ? 20 : 16);

/** An admin may give more points than there are questions. */
export const wrongCount = ({ courseId, point }: Pick<ExamUpdate, 'courseId' | 'point'>): number =>
  Math.max(0, questionCount(courseId) - point);

type Terms = Pick<ExamUpdate, 'requestExamCount' | 'freeExamCount' | 'examPrice'>;

export const attemptsAt = (level: number, { requestExamCount }: Terms): number =>
  requestExamCount?.find((entry) => entry.level === level)?.requestExamCount ?? 0;

/** What a new permit costs this member: the first attempts at each level are free. */
export const priceAt = (level: number, terms: Terms): number =>
  attemptsAt(level, terms) < terms.freeExamCount ? 0 : terms.examPrice;

/** The option that is recorded when nothing was chosen. */
export const noAnswerId = ({ tests }: ExamQuestionWithTests): number => tests.find((test) => !test.isActive)?.id ?? 0;

/** A record names an option of its question; one without any option names only the question. */
export const unanswered = ({ questions, userTestQuestionAnswers }: ExamPaper): ExamQuestionWithTests[] =>
  questions.filter(
    ({ question, tests }) =>
      !userTestQuestionAnswers.some(({ examTestQuestionAnswerId: option, examQuestionId }) =>
        option ? tests.some(({ id }) => id === option) : examQuestionId === question.id,
      ),
  );

/** Of all recorded answers, or of those of one area. An answer to a question that isn't there counts neither way. */
export function score({ questions, userTestQuestionAnswers }: ExamPaper, area?: number) {
  const marks = userTestQuestionAnswers.flatMap(({ examQuestionId, examTestQuestionAnswerId }) => {
    const asked = questions.find(({ question }) => question.id === examQuestionId);
    if (!asked || (area && asked.question.courseId !== area)) return [];
    return asked.tests.some(({ id, isActive, isTrue }) => isActive && isTrue && id === examTestQuestionAnswerId);
  });
  const correct = marks.filter(Boolean).length;
  return { correct, wrong: marks.length - correct, isPass: correct >= PASS_MARK };
}

/** How an exam went: once it has ended as it is recorded, which an admin may have corrected. */
export const resultOf = (exam: ExamPaper & ExamUpdate): ReturnType<typeof score> =>
  exam.isDone ? { correct: exam.point, wrong: wrongCount(exam), isPass: exam.isPass } : score(exam);

/** The correct answers of one area in percent; 0 where it has no answers. */
export function areaShare(paper: ExamPaper, area: number): number {
  const { correct, wrong } = score(paper, area);
  return correct && (100 * correct) / (correct + wrong);
}
