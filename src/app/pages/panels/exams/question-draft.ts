import { OPTIONS, areas } from '../../../rules/exam.ts';
import type { ExamQuestionWithTests } from '../../../services/records/exam.ts';
import type { Field } from '../../../shared/fields/field.ts';
import type { Start } from '../../../shared/fields/form-state.ts';
import type { ExamSet } from './exam-set.ts';

/** A question as its form holds it, and the ways from and to its record. */

export const blankDraft = {
  isPlacement: false,
  title: '',
  description: '',
  image: '',
  /** The area of a placement question. */
  courseId: 0 as number | null,
  level: 0,
  time: 10,
  point: 1,
  answer1: '',
  answer2: '',
  answer3: '',
  answer4: '',
  /** The place of the true option, from 1. Whoever forgets it must not store a wrong key. */
  trueAnswer: null as number | null,
};

export type QuestionDraft = typeof blankDraft;
type Line = Field<QuestionDraft>;

const figure = (line: Line): Line => ({ ...line, type: 'number', required: true });

export const headFields: readonly Line[] = [
  {
    name: 'title',
    label: 'عنوان سوال',
    placeholder: 'عنوان',
    type: 'textarea',
    rows: 1,
    required: true,
    min: 3,
    max: 2000,
  },
  { name: 'description', label: 'توضیحات سوال', placeholder: 'توضیحات', max: 10_000 },
  { name: 'image', label: 'آدرس عکس سوال', placeholder: 'آدرس عکس', type: 'url', max: 200_000 },
  figure({
    name: 'courseId',
    label: 'کد دوره',
    placeholder: 'کد دوره',
    min: 1,
    help: areas.map(({ courseId, name }) => `${name} ${courseId}`).join('، '),
    isShown: (draft) => draft.isPlacement,
  }),
  figure({ name: 'level', label: 'سطح سوال', placeholder: 'سطح', min: 0, max: 100 }),
  figure({ name: 'time', label: 'تایم سوال', placeholder: 'تایم', min: 10, max: 3600, help: 'به ثانیه' }),
  figure({ name: 'point', label: 'امتیاز سوال', placeholder: 'امتیاز', min: 1, max: 100 }),
];

const answers = ['answer1', 'answer2', 'answer3', 'answer4'] as const;

export const optionFields: readonly Line[] = ['اول', 'دوم', 'سوم', 'چهارم'].map((place, index) => ({
  name: answers[index],
  label: `عنوان گزینه ${place}`,
  placeholder: `عنوان گزینه ${place}`,
  required: true,
  max: 10_000,
  group: index ? undefined : 'گزینه های تستی',
}));

const truthRule = 'شماره ی آن، از 1 تا 4';

export const truthField = figure({
  name: 'trueAnswer',
  label: 'گزینه صحیح',
  placeholder: 'گزینه صحیح',
  help: truthRule,
  // A stored question without a true option, or with one that the form doesn't show, needs one.
  clash: ({ trueAnswer }) => (Number(trueAnswer) > 0 && Number(trueAnswer) <= OPTIONS ? undefined : truthRule),
});

export const questionFields = [...headFields, ...optionFields, truthField];

/** What the form shows of a question and its options. */
export const partsOnShow = [
  ...['title', 'description', 'imageAddress', 'courseId', 'level', 'time', 'point'],
  ...['answer', 'isTrue', 'isActive'],
];

export const draftOf = ({ question, tests }: ExamQuestionWithTests, set: ExamSet): Start<QuestionDraft> => ({
  ...question,
  isPlacement: set.isPlacement,
  image: question.imageAddress,
  ...Object.fromEntries(answers.map((name, index) => [name, tests[index]?.answer])),
  trueAnswer: tests.findIndex(({ isTrue }) => isTrue) + 1,
});

/** What is new, or changed by a teacher, waits for an admin. An admin's change leaves question and options in their states. */
export function questionOf(draft: QuestionDraft, set: ExamSet, former?: ExamQuestionWithTests): ExamQuestionWithTests {
  const { id = 0, isTest = true, isPlacement = false } = former?.question ?? {};
  const states = set.isAdmin ? former : undefined;
  return {
    question: {
      id,
      title: draft.title,
      description: draft.description,
      imageAddress: draft.image,
      isTest: set.isPlacement || isTest,
      isActive: !!states?.question.isActive,
      isPlacement: set.isPlacement || isPlacement,
      selectedCount: 0,
      level: draft.level,
      point: draft.point,
      time: draft.time,
      courseId: set.isPlacement ? Number(draft.courseId) : set.courseId,
    },
    tests: answers.map((name, index) => ({
      id: former?.tests[index]?.id ?? 0,
      answer: draft[name],
      isTrue: draft.trueAnswer === index + 1,
      examQuestionId: id,
      isActive: !!states?.tests[index]?.isActive,
      selectedCount: 0,
    })),
  };
}
