/*
 * Tests `Sitting` against a desk and a clock that the tests control. `sit` builds a desk that logs
 * what is sent to it in `sent` and `ends`, and answers from `isOnline` and `kept`; a test plays a
 * lost connection by changing these between steps. `wait` moves the faked timers and the date
 * together. Logs and local storage start empty for each test, because a sitting also notes the
 * question shown last on the device.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { areaShare, resultOf, wrongCount } from '../../rules/exam.ts';
import type { ExamDetail, ExamEndRequest, UserTestQuestionAnswer } from '../../services/records/exam.ts';
import { Sitting, noneIsShown } from './sitting.ts';

/** Question n has the options n1 (true) to n4, and n9 for no answer. */
const question = (id: number, time: number) => ({
  question: { id, time, courseId: id > 4 ? 12 : 13 },
  tests: [1, 2, 3, 4, 9].map((place) => ({ id: id * 10 + place, isTrue: place === 1, isActive: place < 9 })),
});
/**
 * Option 23 belongs to question 2, by its tens. The second argument is for an answer whose option
 * doesn't tell, such as 0.
 */
const recorded = (option: number, examQuestionId = Math.floor(option / 10)) =>
  ({ examTestQuestionAnswerId: option, examQuestionId }) as UserTestQuestionAnswer;

/**
 * Questions are numbered from 1; the first four belong to area 13 and the others to area 12.
 * Whatever is in `more` wins over the defaults.
 */
const anExam = (count: number, time: number, more: Partial<ExamDetail> = {}) =>
  ({
    examId: 7,
    isStart: false,
    questions: Array.from({ length: count }, (_, index) => question(index + 1, time)),
    userTestQuestionAnswers: [],
    ...more,
  }) as ExamDetail;

let sent: [option: number, timeSpend: number, timeLeft: number][];
let ends: ExamEndRequest[];
let isOnline: boolean;
/** What the back end has, whether or not its confirmation arrived. */
let kept: { answers: UserTestQuestionAnswer[]; isEnded: boolean };

async function sit(exam: ExamDetail): Promise<Sitting> {
  const sitting = new Sitting(exam, {
    // `push` returns the new length, which is above 0: the answer is logged in any case, and the
    // result is `isOnline` alone.
    record: async (answer) =>
      sent.push([answer.examTestQuestionAnswerId, answer.timeSpend, answer.timeLeft]) > 0 && isOnline,
    end: async (result) => ends.push(result) > 0 && isOnline,
    // Answers from `kept` and not from `sent`, since an answer can be sent without having arrived.
    look: async () => ({ ...exam, isStart: true, userTestQuestionAnswers: kept.answers }),
    isEnded: async () => kept.isEnded,
  });
  // Awaited, so that a forfeited question or the end is dealt with before the test looks.
  await sitting.begin();
  return sitting;
}

/**
 * The async variant lets promises settle between the ticks, which a submission by the clock needs
 * before the next question can run.
 */
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

beforeEach(() => {
  vi.useFakeTimers();
  // The exams here share the id 7, so a note left in storage by one test could make a question
  // look unseen in the next.
  [sent, ends, isOnline, kept] = [[], [], true, { answers: [], isEnded: false }];
  localStorage.clear();
});
afterEach(() => vi.useRealTimers());

it('sends a double tap once, with the times on the clock, and starts the next question afresh', async () => {
  const sitting = await sit(anExam(3, 90));
  await wait(25.5);
  // 25.5 seconds count as 25 whole ones, and 90 - 25 leaves 65.
  expect(sitting.secondsLeft()).toBe(65);
  sitting.choice.set(12);
  // The first call sets the stage to `sending` before it waits for anything, so the second finds
  // nothing to submit.
  await Promise.all([sitting.submit(), sitting.submit()]);
  expect(sent).toEqual([[12, 25, 65]]);
  expect([sitting.number(), sitting.choice(), sitting.secondsLeft()]).toEqual([2, undefined, 90]);
});

it('hands in what is chosen, or no answer, a second after the clock shows nothing', async () => {
  const sitting = await sit(anExam(3, 9));
  await wait(9.9);
  // At 9.9 seconds 9 have elapsed: the clock shows 9 - 9 = 0, but 9 is not more than 9, so nothing
  // is sent yet.
  expect([sitting.secondsLeft(), sent]).toEqual([0, []]);
  // Now 10 is more than 9. The time spent is capped at 9, option 19 stands for no answer, and
  // question 2 starts its own clock.
  await wait(0.1);
  sitting.choice.set(23);
  await wait(10);
  expect(sent).toEqual([
    [19, 9, 0],
    [23, 9, 0],
  ]);
});

it('counts the time that the phone slept, against the one question that was open', async () => {
  const sitting = await sit(anExam(3, 60));
  // Moves the date without firing a timer, as sleep does; the next tick then finds 40 seconds
  // gone.
  vi.setSystemTime(Date.now() + 40_000);
  await wait(0.2);
  expect(sitting.secondsLeft()).toBe(20);
  vi.setSystemTime(Date.now() + 3_600_000);
  await wait(0.2);
  // The hour is cut to the 60 seconds of question 1, and question 2 starts from the present with
  // its full time.
  expect([sent, sitting.secondsLeft()]).toEqual([[[19, 60, 0]], 60]);
});

it('goes on after the recorded answers, also one without an option, and forfeits the question that was open', async () => {
  const userTestQuestionAnswers = [recorded(11), recorded(0, 2), recorded(39), recorded(41), recorded(52)];
  const sitting = await sit(anExam(16, 30, { isStart: true, userTestQuestionAnswers }));
  // Questions 1 to 5 are recorded, so 6 was open: it goes out as 69, with no time spent, and 7 is
  // asked.
  expect([sent, sitting.number()]).toEqual([[[69, 0, 30]], 7]);
});

it('stands still once an answer is not taken, and once it is left', async () => {
  const left = await sit(anExam(3, 10));
  left.choice.set(11);
  const sending = left.submit();
  left.leave();
  // The answer was under way when the visitor left. It is still recorded, but question 2 doesn't
  // start.
  await sending;

  isOnline = false;
  const lost = await sit(anExam(3, 10));
  await wait(100);
  // One entry comes from each sitting; the unconfirmed answer isn't added to the exam, and no
  // later question runs out.
  expect([sent.length, lost.stage(), lost.exam().userTestQuestionAnswers]).toEqual([2, 'lost', []]);
});

it.each([
  ['is there by now', [recorded(12)], 1],
  ['never arrived', [], 2],
])('goes on after a lost answer that %s, and no time has passed', async (_, answers, times) => {
  const sitting = await sit(anExam(3, 30));
  await wait(5);
  sitting.choice.set(12);
  isOnline = false;
  await sitting.submit();
  await wait(100);
  [isOnline, kept.answers] = [true, answers];
  await sitting.tryAgain();
  // If the answer did arrive, `look` shows question 1 as answered and it isn't sent again.
  // Otherwise the same record goes out a second time, still with 5 and 25, although 100 seconds
  // have passed.
  expect(sent).toEqual(Array(times).fill([12, 5, 25]));
  expect([sitting.number(), sitting.choice(), sitting.secondsLeft()]).toEqual([2, undefined, 30]);
});

it('forfeits after a reload only what this device has shown', async () => {
  const reloaded = (...answers: UserTestQuestionAnswer[]) =>
    sit(anExam(3, 30, { isStart: true, userTestQuestionAnswers: answers }));
  // The note now names exam 7 without a question, which is what `begin` expects before question 1:
  // nothing is forfeited.
  noneIsShown(7);
  const first = await reloaded();
  expect(first.number()).toBe(1);
  isOnline = false;
  await first.submit();
  [isOnline, sent] = [true, []];
  // The note says question 1, the one before the open question 2, so 2 has not been seen and is
  // asked in full.
  expect((await reloaded(recorded(19))).number()).toBe(2);
  expect(sent).toEqual([]);
  // The visit before showed question 2, so the same reload now forfeits it as 29.
  expect((await reloaded(recorded(19))).number()).toBe(3);
  expect(sent).toEqual([[29, 0, 30]]);
});

it.each([
  [true, 1],
  [false, 2],
])(
  'has no result until its end is recorded; where that is so already (%s), it is sent once',
  async (isEnded, times) => {
    isOnline = false;
    const sitting = await sit(anExam(1, 30, { userTestQuestionAnswers: [recorded(11)] }));
    // The one question is answered, so `begin` goes straight to the end, which is logged but not
    // confirmed.
    expect(sitting.stage()).toBe('lost');
    [isOnline, kept.isEnded] = [true, isEnded];
    await sitting.tryAgain();
    // If the end is recorded by now, the first sending stays the only one; if not, it is sent
    // again.
    expect([sitting.stage(), ends.length]).toEqual(['ended', times]);
  },
);

it.each([
  [10, true],
  [9, false],
])('ends with %i correct answers as passed: %s', async (point, isPass) => {
  // The first `point` questions get their true option, n1, and the rest n9.
  const answers = Array.from({ length: 16 }, (_, index) => recorded((index + 1) * 10 + (index < point ? 1 : 9)));
  // 991 belongs to question 99, which this exam doesn't have, so it must not add to the points.
  await sit(anExam(16, 30, { isStart: true, userTestQuestionAnswers: [...answers, recorded(991)] }));
  expect([sent, ends]).toEqual([[], [{ examId: 7, isPass, point }]]);
});

it('has the result of an ended exam at once, as it is recorded, and sends nothing', async () => {
  const sitting = await sit(anExam(16, 30, { isStart: true, isDone: true, point: 12, isPass: true }));
  expect([sitting.stage(), sitting.current(), sent, ends]).toEqual(['ended', undefined, [], []]);
  // No answers are served here: the 12 comes from the recorded `point`, and 16 - 12 gives the 4.
  expect(resultOf(sitting.exam())).toEqual({ correct: 12, wrong: 4, isPass: true });
});

it('tells the share of each area, and never fewer than no wrong answers', () => {
  const exam = anExam(8, 30, { userTestQuestionAnswers: [11, 22, 39, 43, 51, 61, 72, 84].map((id) => recorded(id)) });
  // Area 13 has 1 of 4 right (11), area 12 has 2 of 4 (51 and 61), and area 14 has no questions,
  // which gives 0.
  expect([13, 12, 14].map((area) => areaShare(exam, area))).toEqual([25, 50, 0]);
  expect([20, 9].map((courseId) => wrongCount({ courseId, point: 18 }))).toEqual([2, 0]);
});
