import { randomInt } from 'node:crypto';
import { PLACEMENT, areas, priceAt, questionCount } from '../../../src/app/rules/exam.ts';
import type { ExamQuestionWithTests, ExamUpdate } from '../../../src/app/services/records/exam.ts';
import type { StoredCourse } from '../../store/courses.ts';
import type { Exam } from '../../store/exams.ts';
import { newId, store } from '../../store/index.ts';
import type { Payment } from '../../store/payments.ts';
import type { User } from '../../store/people.ts';
import { demand, notFound, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { owns } from '../items/items.ts';
import { startPayment } from '../payments/payments.ts';
import { addNoAnswer } from './no-answer.ts';
import { bankOf, isUsable } from './questions.ts';
import { examById, examRecord } from './records.ts';

/** Permits. Of a request only the course, the level and the exam's id are believed. */

const placement = {
  name: 'آزمون تعیین سطح',
  price: 0,
  offPrice: 0,
  imageUrl: '',
  freeExamCount: 0,
  examPrice: 0,
  examLevelCount: 3,
};

/** What an exam is drawn from, as many from each: the course's usable questions, or those of each placement area. */
function pilesOf(courseId: number): ExamQuestionWithTests[][] {
  const usable = bankOf(courseId).filter(isUsable);
  if (courseId !== PLACEMENT) return [usable];
  return areas.map((area) => usable.filter(({ question }) => question.courseId === area.courseId));
}

const hasQuestions = (courseId: number): boolean =>
  pilesOf(courseId).every((pile, _, piles) => pile.length * piles.length >= questionCount(courseId));

export const hasExam = ({ id, isActive, examLevelCount }: StoredCourse): boolean =>
  isActive && examLevelCount > 0 && hasQuestions(id);

/**
 * A permit whose payment was begun counts for nothing until that is made, or it would stand in the way of all others: many
 * leave the bank without a word. It stays, for the payment may still be made in another window.
 */
export function isGivenUp({ examId, isPay }: Exam): boolean {
  const isForIt = ({ kind, targetId }: Payment) => kind === 'exam' && targetId === examId;
  const payments = store.payments.filter(isForIt);
  return !isPay && payments.length > 0 && payments.every(({ state }) => state !== 'paid');
}

const examsOf = (user: User, courseId: number): Exam[] =>
  store.exams.filter((exam) => exam.userId === user.id && exam.courseId === courseId && !isGivenUp(exam));

/** A member holds one unfinished permit of an exam at most. */
const heldBy = (user: User, courseId: number): Exam | undefined =>
  examsOf(user, courseId).find(({ isDone }) => !isDone);

/**
 * The terms on which this member would get a new permit. Every permit that was issued counts as an attempt, and an exam
 * that lacks questions has no level to offer.
 */
function termsFor(user: User, courseId: number): ExamUpdate {
  const course = courseId === PLACEMENT ? placement : store.courses.find((of) => of.id === courseId && of.isActive);
  demand(course);
  const levels = examsOf(user, courseId).map(({ level }) => level);
  const attempts = (level: number) => ({ level, requestExamCount: levels.filter((other) => other === level).length });
  const now = new Date().toISOString();
  return {
    examId: 0,
    isPass: false,
    isDone: false,
    isStart: false,
    isPay: false,
    level: 1,
    title: '',
    description: '',
    point: 0,
    startTime: now,
    endTime: now,
    courseId,
    courseName: course.name,
    coursePrice: course.price,
    courseOffPrice: course.offPrice,
    imageUrl: course.imageUrl,
    freeExamCount: course.freeExamCount,
    requestExamCount: [...new Set(levels)].map(attempts),
    examPrice: course.examPrice,
    examLevelCount: hasQuestions(courseId) ? course.examLevelCount : 0,
  };
}

/** Without a permit it must be "NotFound": only then does the client work out the price. */
export function examState(courseId: number, user: User) {
  const held = heldBy(user, courseId);
  const state = { ...(held ? examRecord(held) : termsFor(user, courseId)), buyerUserWallet: user.wallet };
  return held ? success(state) : notFound(state);
}

/** A whole number from 0 up to below the given one. */
type Chance = (below: number) => number;

function compose(courseId: number, chance: Chance): ExamQuestionWithTests[] {
  const piles = pilesOf(courseId);
  const each = questionCount(courseId) / piles.length;
  const drawn = piles.flatMap((pile) => Array.from({ length: each }, () => pile.splice(chance(pile.length), 1)[0]));
  const copies = drawn.map(({ question, tests }) => ({
    question: { ...question },
    tests: tests.map((test) => ({ ...test })),
  }));
  copies.forEach(addNoAnswer);
  return copies;
}

/** A permit with its questions that is not stored yet. A free one needs no payment, and so counts as paid. */
export function draftPermit(user: User, courseId: number, level: number, chance: Chance = randomInt): Exam {
  const terms = termsFor(user, courseId);
  demand(terms.coursePrice === 0 || owns(user, 'course', courseId));
  demand(!heldBy(user, courseId) && Number.isInteger(level) && isBetween(level, 1, terms.examLevelCount));
  return {
    ...terms,
    examId: newId(),
    isPay: priceAt(level, terms) === 0,
    level,
    requestExamCount: [],
    userId: user.id,
    questions: compose(courseId, chance),
    userTestQuestionAnswers: [],
  };
}

export function issueFree(courseId: number, level: number, user: User) {
  const permit = draftPermit(user, courseId, level);
  demand(permit.isPay);
  store.exams.push(permit);
  return success(permit.examId);
}

/** A way to pay a permit, at the price that it was issued with. */
type Pay<Receipt> = (permit: Exam, user: User) => Receipt;

export const byGateway =
  (phone: boolean): Pay<string> =>
  ({ examId, examPrice }, user) =>
    startPayment('exam', user, examId, examPrice, { phone });

export const byWallet: Pay<ExamUpdate> = (permit, user) => {
  demand(user.wallet >= permit.examPrice);
  user.wallet -= permit.examPrice;
  permit.isPay = true;
  permit.walletPayDate = new Date().toISOString();
  return examRecord(permit);
};

/** Nobody is charged for an attempt that is free, and a refused payment uses up no attempt. */
export const issuePaid =
  <Receipt>(pay: Pay<Receipt>) =>
  ({ courseId, level }: ExamUpdate, user: User) => {
    const permit = draftPermit(user, courseId, level);
    demand(!permit.isPay);
    const receipt = pay(permit, user);
    store.exams.push(permit);
    return success(receipt);
  };

export const payHeld =
  <Receipt>(pay: Pay<Receipt>) =>
  ({ examId }: ExamUpdate, user: User) => {
    const permit = examById(examId);
    demand(permit?.userId === user.id && !permit.isPay && !permit.isDone);
    // One that was given up can still be paid, unless another has taken its place.
    demand((heldBy(user, permit.courseId) ?? permit) === permit);
    return success(pay(permit, user));
  };
