import { OPTIONS, PLACEMENT, areas } from '../../../src/app/rules/exam.ts';
import type { ExamQuestionFilter, ExamQuestionWithTests } from '../../../src/app/services/records/exam.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAddress, isBetween, isText, stays } from '../common/checks.ts';
import { pageOf } from '../common/lists.ts';
import { authored, managed, type Reach } from '../items/managed.ts';

/** The question banks: one for each course, and one for the placement exam, whose questions name their area. */

type Question = ExamQuestionWithTests;

export const bankOf = (courseId: number): Question[] =>
  store.examQuestions.filter(({ question }) => (question.isPlacement ? PLACEMENT : question.courseId) === courseId);

const hasOneTruth = ({ tests }: Question): boolean =>
  tests.length === OPTIONS && tests.filter(({ isTrue }) => isTrue).length === 1;

/** An inactive option could never be correct, and would be taken for "not answered". */
export const isUsable = (entry: Question): boolean =>
  entry.question.isActive && hasOneTruth(entry) && entry.tests.every(({ isActive }) => isActive);

const questionById = (id: number): Question => found(store.examQuestions.find(({ question }) => question.id === id));

/** Newest first. A page beyond the last, as after its only question was deleted, is the last one. */
function questionPage(filter: ExamQuestionFilter, courseId: number) {
  const page = (pageId: number) => pageOf({ ...filter, pageId }, 'questions', bankOf(courseId).reverse(), 20);
  return success(page(Math.min(filter.pageId, page(1).pageCount)));
}

export const courseQuestions = (reach: Reach) => (filter: ExamQuestionFilter, user: User) =>
  questionPage(filter, reach(user, 'course', filter.courseId).id);

export const placementQuestions = (filter: ExamQuestionFilter) => questionPage(filter, PLACEMENT);

const checks = ({ title, description, imageAddress: image, level, point, time }: Question['question']) => ({
  title: isText(title, 3, 2000),
  description: isText(description ?? '', 0, 10_000),
  imageAddress: !image || (image.length <= 200_000 && isAddress(image)),
  level: isBetween(level, 0, 100),
  point: isBetween(point, 1, 100),
  time: Number.isInteger(time) && isBetween(time, 10, 3600),
});

function isSound({ question, tests }: Question, former?: Question): boolean {
  const parts = Object.entries(checks(question)) as [keyof ReturnType<typeof checks>, boolean][];
  return (
    parts.every(([name, isSound]) => isSound || stays(question[name], former?.question[name])) &&
    tests.every(({ answer }, index) => isText(answer, 1, 10_000) || stays(answer, former?.tests[index]?.answer)) &&
    hasOneTruth({ question, tests })
  );
}

/** Placement questions are the admins' alone, whoever teaches their area. */
function demandKeeper(user: User, reach: Reach, { question }: Question): void {
  if (question.isPlacement) demand(reach === managed && hasRole(user, 'Admin'), 'AccessDenied');
  else reach(user, 'course', question.courseId);
}

/** Options keep their ids by position, whatever ids are sent. */
function save(sent: Question, user: User, reach: Reach) {
  const former = sent.question.id ? questionById(sent.question.id) : undefined;
  for (const entry of [former ?? sent, sent]) demandKeeper(user, reach, entry);
  demand(isSound(sent, former));
  demand(!sent.question.isPlacement || areas.some(({ courseId }) => courseId === sent.question.courseId));

  const id = former?.question.id ?? newId();
  const entry = {
    question: { ...sent.question, id },
    tests: sent.tests.map((test, index) => ({ ...test, id: former?.tests[index]?.id ?? newId(), examQuestionId: id })),
  };
  if (former) Object.assign(former, entry);
  else store.examQuestions.push(entry);
  return success();
}

export const saveAsAdmin = (sent: Question, user: User) => save(sent, user, managed);

/** What a teacher writes waits for an admin, whatever is sent. */
export function saveAsTeacher({ question, tests }: Question, user: User) {
  const off = <Part>(part: Part) => ({ ...part, isActive: false });
  return save({ question: off(question), tests: tests.map(off) }, user, authored);
}

export function deleteQuestion(id: number, user: User) {
  const entry = questionById(id);
  demandKeeper(user, managed, entry);
  store.examQuestions = store.examQuestions.filter((other) => other !== entry);
  return success();
}

export const switchQuestion = (isActive: boolean) => (id: number) => {
  questionById(id).question.isActive = isActive;
  return success();
};

export const switchWholeQuestion = (isActive: boolean) => (id: number) => {
  const { question, tests } = questionById(id);
  for (const part of [question, ...tests]) part.isActive = isActive;
  return success();
};

/** An option's id says which one it is, so the operations for its four places are one. */
export const switchOption = (isActive: boolean) => (id: number) => {
  found(store.examQuestions.flatMap(({ tests }) => tests).find((test) => test.id === id)).isActive = isActive;
  return success();
};
