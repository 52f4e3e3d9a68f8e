/*
 * Fills the store with exam questions and then with exams in various states. Inside addExams,
 * issue drafts a permit and files it, and sit has it paid, answers its questions and closes it.
 * Both work on the same exam object, so what sit changes shows in the store. pay records a settled
 * payment for the exam.
 */
import { OPTIONS, PLACEMENT, noAnswerId, score } from '../../src/app/rules/exam.ts';
import type { ExamQuestionWithTests } from '../../src/app/services/records/exam.ts';
import { draftPermit } from '../domain/exams/permits.ts';
import { startPayment } from '../domain/payments/payments.ts';
import { userById } from '../domain/people/people.ts';
import type { Exam } from '../store/exams.ts';
import { newId, store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import { ago, dice, split } from './common.ts';
import { oilQuestions, placementQuestions, tuningQuestions } from './content/exam-questions.ts';

/**
 * Courses 4, 8 and 10 (the last two teacher@'s), 9 (the buyer's) and 47 (free) have an exam. The owners of 8 have taken forty; the buyer has
 * failed one, passed one, paid for a third, taken the placement exam, and still has to pay for exam 1.
 */
export function addExams(): void {
  addQuestions();
  const { whole } = dice(9);
  const [buyer] = store.users;
  let lastId = 1;

  // lastId is raised before use, so numbering starts at 2 and leaves 1 free for the exam that
  // passes its id itself.
  const issue = (user: User, courseId: number, level: number, days: number, examId = ++lastId): Exam => {
    const permit = draftPermit(user, courseId, level, (below) => whole(0, below - 1));
    store.exams.push(Object.assign(permit, { examId, startTime: ago(days), endTime: ago(days) }));
    return permit;
  };

  /** Right answers are scattered over the exam; some of the others ran out of time. */
  const sit = (exam: Exam, correct: number, answered = exam.questions.length): void => {
    if (!exam.isPay) pay(exam);
    exam.userTestQuestionAnswers = exam.questions.slice(0, answered).map((asked, index) => {
      // Stepping by 7 reaches each position once as long as the number of questions isn't a
      // multiple of 7, so exactly correct answers are right. With 20 questions and correct = 8,
      // index 3 gives 21 % 20 = 1 and is right, index 2 gives 14 and is wrong.
      const isRight = (index * 7) % exam.questions.length < correct;
      const chosen = asked.tests.find(({ isTrue }) => isTrue === isRight)!.id;
      // A wrong answer at index 0, 3, 6 and so on uses up its time, and with no time left the
      // chosen option is replaced by noAnswerId. Right answers keep at least one second, so they
      // are never lost this way.
      const timeSpend = !isRight && index % 3 === 0 ? asked.question.time : whole(6, asked.question.time - 1);
      const timeLeft = asked.question.time - timeSpend;
      const examTestQuestionAnswerId = timeLeft ? chosen : noAnswerId(asked);
      const examQuestionId = asked.question.id;
      return { id: newId(), examId: exam.examId, examTestQuestionAnswerId, timeSpend, timeLeft, examQuestionId };
    });
    // An exam with fewer answers than questions stays started, without a result or a new end time.
    exam.isStart = true;
    if (answered < exam.questions.length) return;
    const seconds = exam.userTestQuestionAnswers.reduce((sum, { timeSpend }) => sum + timeSpend, 0);
    const endTime = new Date(Date.parse(exam.startTime) + seconds * 1000).toISOString();
    Object.assign(exam, { isDone: true, point: correct, isPass: score(exam).isPass, endTime });
  };

  sit(issue(buyer, PLACEMENT, 1, 20.3), 13);
  sit(issue(buyer, 9, 1, 9.2), 8);
  sit(issue(buyer, 9, 1, 4.1), 15);
  sit(issue(buyer, 9, 1, 2.3), 7);
  // This exam is never passed to sit, so it stays unpaid, under id 1.
  issue(buyer, 9, 1, 1, 1);

  // The indexes 35 and 37 below depend on how many owners there are. With 25, turns has 25 + 15 =
  // 40 entries, and the last five begin at index 35.
  const owners = store.users.filter(({ courseIds }) => courseIds.includes(8));
  // The first five come back until they have to pay; the last five try a higher level.
  const turns = [...owners, ...owners.slice(0, 5), ...owners.slice(0, 5), ...owners.slice(-5)];
  turns.forEach((user, index) => {
    // Index 37 stops after five answers and remains an unfinished exam.
    sit(issue(user, 8, index < 35 ? 1 : 2, 40 - index * 0.93), whole(6, 16), index === 37 ? 5 : undefined);
  });
  owners.slice(0, 6).forEach((user, index) => sit(issue(user, PLACEMENT, 1, 30 - index * 4.4), whole(7, 19)));
}

/**
 * at(-1) relies on startPayment having just put its payment at the end of the list, so nothing may
 * come between the two. Exam 2 gets the reference 200_000_000_000 + 15_308_642 = 200015308642.
 */
function pay(exam: Exam): void {
  startPayment('exam', userById(exam.userId), exam.examId, exam.examPrice, { phone: false });
  const refId = String(200_000_000_000 + exam.examId * 7_654_321);
  Object.assign(store.payments.at(-1)!, { state: 'paid', refId, isSettled: true, createDate: exam.startTime });
  exam.isPay = true;
}

function addQuestions(): void {
  const bank = (courseId: number, lines: readonly string[], isPlacement = false) =>
    lines.map((line, index) => questionOf(line, index, courseId, isPlacement));

  // The special cases below are chosen by position, so reordering tuningQuestions moves them, and
  // the list needs at least 24 lines.
  const taught = bank(8, tuningQuestions);
  Object.assign(taught[2].question, {
    description: 'قطعه‌ای که میان کمپرسور و دریچه گاز بسته می‌شود.',
    imageAddress: '/assets/images/course/24.webp',
  });
  // One waits for the admin, and one has an option switched off.
  for (const part of [taught[23].question, ...taught[23].tests, taught[22].tests[1]]) part.isActive = false;

  // Several courses reuse the same lines, but bank makes new records with their own ids for each,
  // so switching one off in course 8 doesn't touch the others.
  store.examQuestions = [
    ...taught,
    ...bank(9, tuningQuestions.slice(0, 20)),
    ...bank(10, tuningQuestions.slice(-18)),
    ...bank(4, tuningQuestions.slice(0, 16)),
    ...bank(47, oilQuestions),
    ...Object.entries(placementQuestions).flatMap(([area, lines]) => bank(Number(area), lines, true)),
  ];
}

/**
 * A line holds the title, the right answer and then the wrong ones. The length of the title
 * decides where the right answer is inserted, so its place varies between questions yet stays the
 * same at every start. isTrue compares texts, so a wrong option mustn't repeat the right one.
 */
function questionOf(line: string, index: number, courseId: number, isPlacement: boolean): ExamQuestionWithTests {
  const [title, truth, ...others] = split(line);
  const id = newId();
  return {
    question: {
      id,
      title,
      description: '',
      imageAddress: '',
      isTest: true,
      isActive: true,
      isPlacement,
      selectedCount: 0,
      level: 1,
      point: 1,
      time: [45, 60, 90][index % 3],
      courseId,
    },
    tests: others.toSpliced(title.length % OPTIONS, 0, truth).map((answer) => ({
      id: newId(),
      answer,
      isTrue: answer === truth,
      examQuestionId: id,
      isActive: true,
      selectedCount: 0,
    })),
  };
}
