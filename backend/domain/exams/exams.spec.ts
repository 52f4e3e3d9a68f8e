/*
 * Checks exams from the permit to the certificate by calling the API as different users and then
 * reading its answers or the store. The store is shared and changed in place, so beforeEach fills
 * it anew, and tests count on that: store.exams[0] is the first exam that the test itself made.
 * Most tests go through take, which sits a whole exam for Sara with a chosen number of right
 * answers. Some states, such as a paid payment or verified papers, are written straight into the
 * store.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { areas } from '../../../src/app/rules/exam.ts';
import type { ExamDetail, ExamQuestionWithTests, ExamUpdate } from '../../../src/app/services/records/exam.ts';
import type { UserIdentityDetail } from '../../../src/app/services/records/identity.ts';
import { exams } from '../../operations/exams.ts';
import { histories } from '../../operations/histories.ts';
import { identity } from '../../operations/identity.ts';
import { fill, newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { aCourse, aUser, as, visitor } from '../../testing/fixtures.ts';
import { deleteItem } from '../items/deletion.ts';

const api = exams.Course;
const teacher = aUser(2, { roles: { Teacher: 'Active' } });
const otherTeacher = aUser(3, { roles: { Teacher: 'Active' } });
const admin = aUser(4, { roles: { Admin: 'Active' } });
/**
 * Made anew for each test, because tests change the wallet and the owned courses.
 */
let sara: User;
let stranger: User;

/** Its first option is the true one. */
function aQuestion(courseId: number, isPlacement = false, id = newId()): ExamQuestionWithTests {
  // The default id suits questions that are put straight into the store. When one is sent through
  // the API, the id of a stored question changes that question, and 0 adds a new one.
  const flags = { isActive: true, selectedCount: 0 };
  const texts = { title: 'question', description: '', imageAddress: '' };
  return {
    question: { ...flags, ...texts, id, isTest: true, isPlacement, level: 0, point: 1, time: 30, courseId },
    tests: [0, 1, 2, 3].map((place) => ({ ...flags, id: newId(), answer: 'a', isTrue: !place, examQuestionId: id })),
  };
}
const many = (count: number, courseId: number, isPlacement?: boolean) =>
  Array.from({ length: count }, () => aQuestion(courseId, isPlacement));

/** What a client may claim: paid, free of charge and passed. */
const wish = (more: Partial<ExamUpdate> = {}) =>
  ({ examId: 0, courseId: 10, level: 1, isPay: true, isPass: true, examPrice: 0, ...more }) as ExamUpdate;
/**
 * Course 0 stands for no particular course, as in the lists of Sara's own exams. The page size of
 * 8 splits the sixteen questions of course 10 into two pages.
 */
const filter = (courseId: number, title: string | null = null, pageId = 1) => ({
  courseId,
  pageId,
  takeEntity: 8,
  title,
  sortId: 0,
});

/**
 * Answers the question at index with the option at place: 0 is the true one, 1 to 3 are false.
 */
const answerOf = ({ examId, questions }: ExamDetail, index: number, place: number) => ({
  id: 0,
  examId,
  examTestQuestionAnswerId: questions[index].tests[place].id,
  timeSpend: 1,
  timeLeft: 29,
  examQuestionId: questions[index].question.id,
});

/**
 * The default permit is the free one of level 1, which course 10 grants once. A second exam in the
 * same test therefore needs a permit of its own, passed as examId.
 */
function take(correct: number, examId = api.MakeFreeExam(wish(), as(sara)).data!): ExamDetail {
  const exam = api.GetExamByIdForBegin(examId, as(sara)).data!;
  // take(9) answers questions 0 to 8 rightly and 9 to 15 wrongly.
  exam.questions.forEach((_, index) => api.SetExamTestAnswer(answerOf(exam, index, index < correct ? 0 : 1), as(sara)));
  // The claim of a pass with 16 points is the same for each exam, so a test that finds another
  // result shows that the answers were counted.
  api.SetExamEnd({ examId, isPass: true, point: 16 }, as(sara));
  return exam;
}

beforeEach(() => {
  // The wallet holds exactly the price of one paid attempt.
  sara = aUser(1, { name: 'سارا', family: 'کمالی', phone: '09120000001', courseIds: [10], wallet: 500 });
  stranger = aUser(5, { wallet: 9000 });
  fill({
    users: [sara, stranger],
    courses: [aCourse(10, { teacherId: teacher.id, freeExamCount: 1, examPrice: 500, examLevelCount: 2 })],
  });
  // Sixteen questions are just what an exam of the course takes, so losing one withholds it. Each
  // area has five placement questions, one more than the four that are drawn.
  store.examQuestions = [...many(16, 10), ...areas.flatMap(({ courseId }) => many(5, courseId, true))];
});

describe('permits', () => {
  it('have no level to offer while a question is missing', () => {
    store.examQuestions[0].question.isActive = false;
    // This leaves the last area three of the four it needs. The spare ones of other areas do not
    // make up for it, as each area is checked by itself.
    store.examQuestions.splice(-2);
    expect(api.GetCourseExamById(10, as(sara)).data?.examLevelCount).toBe(0);
    expect(api.GetPlacementExamById(undefined, as(sara)).data?.examLevelCount).toBe(0);
  });

  it('are free at each level until the free attempts are used up, and never charged before', () => {
    // Paying is refused as long as the attempt would be free.
    expect(api.MakeExamByWallet(wish(), as(sara)).status).toBe('Error');
    take(3);
    expect(api.MakeFreeExam(wish(), as(sara)).status).toBe('Error');
    // "NotFound" still carries data: the terms for a new permit, with the attempts counted for
    // each level.
    expect(api.GetCourseExamById(10, as(sara))).toMatchObject({
      status: 'NotFound',
      data: { examId: 0, requestExamCount: [{ level: 1, requestExamCount: 1 }], examPrice: 500, buyerUserWallet: 500 },
    });
    // Free attempts are counted by level, so level 2 still has its own. The permit is then held,
    // and the state changes to "Success".
    const { data: examId } = api.MakeFreeExam(wish({ level: 2 }), as(sara));
    expect(api.GetCourseExamById(10, as(sara))).toMatchObject({ status: 'Success', data: { examId, isPay: true } });
  });

  // Each case has a name, a change made before the request and, for some, a change to the request
  // itself. Without them Sara would get her permit, as the other tests show. An inactive option or
  // question leaves fifteen usable questions of the sixteen needed.
  it.each<[string, () => unknown, Partial<ExamUpdate>?]>([
    ['a course that is not owned', () => (sara.courseIds = [])],
    ['an inactive course', () => (store.courses[0].isActive = false)],
    ['a level that the course lacks', () => {}, { level: 3 }],
    ['a second unfinished exam', () => api.MakeFreeExam(wish({ level: 2 }), as(sara))],
    ['a bank with an inactive option', () => api.DeActiveAnswer2ById(store.examQuestions[0].tests[1].id, as(admin))],
    ['a bank with an inactive question', () => api.DeActiveQuestionById(store.examQuestions[0].question.id, as(admin))],
  ])('are refused for %s', (_, prepare, asked) => {
    prepare();
    expect(api.MakeFreeExam(wish(asked), as(sara)).status).toBe('Error');
  });

  it('cost the wallet the true price once, and a short wallet neither money nor an attempt', () => {
    // Uses up the free attempt, so that the next one has its price.
    take(3);
    sara.wallet = 499;
    expect(api.MakeExamByWallet(wish(), as(sara)).status).toBe('Error');
    expect([sara.wallet, store.exams.length]).toEqual([499, 1]);
    sara.wallet = 1000;
    // After the first payment 500 are left, enough for another. The second request fails because
    // the first permit is still unfinished.
    const statuses = [1, 2].map(() => api.MakeExamByWallet(wish(), as(sara)).status);
    expect([statuses, sara.wallet]).toEqual([['Success', 'Error'], 500]);
  });

  it('wait for their payment, and keep level and price meanwhile', () => {
    take(3);
    api.MakeExam(wish(), as(sara));
    const { examId } = store.exams[1];
    expect(store.payments).toMatchObject([{ kind: 'exam', targetId: examId, amount: 500 }]);
    // A permit cannot be begun before it is paid.
    expect(api.GetExamByIdForBegin(examId, as(sara)).status).toBe('Error');

    // The bank has the money, and nobody has heard of it yet.
    store.payments[0].state = 'paid';
    // A paid payment keeps the permit from counting as given up, so it is held, although the exam
    // itself is not marked as paid yet.
    expect(api.GetCourseExamById(10, as(sara))).toMatchObject({ status: 'Success', data: { examId, isPay: false } });

    // Sara has 500, so her payment succeeds only at the price the permit was issued with. The
    // claimed level 2 is ignored as well.
    store.courses[0].examPrice = 800;
    const pay = (user: User) => api.PayExamByWallet(wish({ examId, level: 2 }), as(user));
    // The calls run in this order: the stranger has money enough but is not the holder, and Sara's
    // second try finds the permit paid.
    expect([pay(stranger), pay(sara), pay(sara)]).toMatchObject([
      { status: 'Error' },
      { status: 'Success', data: { examId, level: 1 } },
      { status: 'Error' },
    ]);
    expect([sara.wallet, stranger.wallet]).toEqual([0, 9000]);
  });

  it.each(['cancelled', 'open'] as const)(
    'whose payment is left "%s" are neither held nor an attempt, until one buys them',
    (left) => {
      take(3);
      api.MakeExam(wish(), as(sara));
      const [, permit] = store.exams;
      // Opens a second payment for the same permit. The first stays open while the last is left in
      // the state under test, so none of them is paid.
      api.PayExam(wish({ examId: permit.examId }), as(sara));
      const [open, last] = store.payments;
      last.state = left;
      expect(api.GetCourseExamById(10, as(sara))).toMatchObject({
        status: 'NotFound',
        data: { examId: 0, requestExamCount: [{ level: 1, requestExamCount: 1 }] },
      });
      expect(api.GetUserExamsByFilter(filter(0), as(sara)).data!.examCount).toBe(1);

      const { data: examId } = api.MakeFreeExam(wish({ level: 2 }), as(sara));
      // The free permit of level 2 has taken the place, so the older one cannot be paid until that
      // exam is finished.
      expect(api.PayExamByWallet(wish({ examId: permit.examId }), as(sara)).status).toBe('Error');
      take(3, examId!);
      // It is the first payment that comes through, not the latest, and the visitor who reports it
      // need not be signed in as Sara.
      open.state = 'paid';
      api.OnlinePaymentExam({ id: open.id, tid: permit.examId, status: 'OK', authority: open.authority }, visitor);
      expect(api.GetCourseExamById(10, as(sara))).toMatchObject({
        status: 'Success',
        data: { examId: permit.examId, isPay: true },
      });
    },
  );

  it('stand in the books when the wallet paid them, also after a try at the gateway; free ones do not', () => {
    const owner = as(aUser(99, { roles: { SuperAdmin: 'Active' } }));
    take(3);
    api.MakeExam(wish(), as(sara));
    store.payments[0].state = 'cancelled';
    const { examId } = store.exams[1];
    api.PayExamByWallet(wish({ examId }), as(sara));

    const ofSara = { takeEntity: 6, pageId: 1, sortId: 1, searchId: 1, searchText: '', userId: sara.id };
    // The list must match in length too, so the free exam is absent. The cancelled payment stays
    // among the references of the order.
    expect(histories.Order.GetAdminExamPayHistoryByFilter(ofSara, owner).data?.examPayHistories).toMatchObject([
      { id: examId, isSuccess: true, isDelete: false, price: 500, refIds: [{ id: store.payments[0].id }] },
    ]);
    // One entry is the try at the gateway, the other the payment by wallet.
    expect(histories.Order.GetUserExamPayHistory(examId, owner).data?.histories).toHaveLength(2);
  });

  it('of the placement exam hold four different questions of each area, for anybody and again', () => {
    // The placement exam is finished before the next permit is asked for, since an unfinished one
    // would block it.
    take(0, api.MakeFreePlacementExam(wish(), as(sara)).data!);
    const { questions } = take(0, api.MakeFreePlacementExam(wish(), as(sara)).data!);
    expect(questions.map(({ question }) => question.courseId)).toEqual(
      areas.flatMap(({ courseId }) => Array(4).fill(courseId)),
    );
    expect(questions.every(({ question, tests }) => question.isPlacement && !tests[4].isActive)).toBe(true);
    // Twenty questions with five options each make 100 ids; a question drawn twice would repeat
    // the ids of its options and lower the number.
    expect(new Set(questions.flatMap(({ tests }) => tests.map(({ id }) => id))).size).toBe(100);
    // The stranger owns no course, which the placement exam does not ask for.
    expect(api.MakeFreePlacementExam(wish(), as(stranger)).status).toBe('Success');
  });
});

describe('an exam', () => {
  // Both sides of the pass mark: nine right answers of sixteen fail, ten pass.
  it.each([
    [9, false],
    [10, true],
  ])('with %i correct answers is counted so, whatever is claimed', (point, isPass) => {
    const { examId } = take(point);
    expect(api.GetExamResultById(examId, visitor).data).toMatchObject({ point, isPass, isDone: true });
    expect(api.GetUserDegreesByFilter(filter(0), as(sara)).data!.examCount).toBe(isPass ? 1 : 0);
    expect(api.GetExamByIdForBegin(examId, as(sara)).data).toMatchObject({ isDone: true, point, isPass });
    expect(api.GetExamByIdForBegin(examId, as(stranger)).status).toBe('Error');
    // An exam that has ended cannot be ended again with another claim.
    expect(api.SetExamEnd({ examId, isPass: true, point: 16 }, as(sara)).status).toBe('Error');
  });

  it('takes one answer for each question, from its holder and among its own options', () => {
    const examId = api.MakeFreeExam(wish(), as(sara)).data!;
    const [exam, again] = [1, 2].map(() => api.GetExamByIdForBegin(examId, as(sara)).data!);
    // The first call starts the exam but still reports it as not started; the second finds it
    // running.
    expect([exam.isStart, again.isStart]).toEqual([false, true]);
    const option = (id: number) => ({ ...answerOf(exam, 0, 0), examTestQuestionAnswerId: id });
    // The order counts. The stranger and the option of another question are refused and leave no
    // answer behind. Option 0 is accepted and uses up the question's one answer, so the true
    // option comes too late.
    const statuses = [
      api.SetExamTestAnswer(answerOf(exam, 0, 0), as(stranger)),
      api.SetExamTestAnswer(option(exam.questions[1].tests[0].id), as(sara)),
      api.SetExamTestAnswer(option(0), as(sara)),
      api.SetExamTestAnswer(answerOf(exam, 0, 0), as(sara)),
    ].map(({ status }) => status);
    expect(statuses).toEqual(['Error', 'Error', 'Success', 'Error']);
    expect(api.GetExamResultById(examId, visitor).status).toBe('NotFound');
  });

  it('keeps its questions when the bank changes or the course goes', () => {
    const examId = api.MakeFreeExam(wish(), as(sara)).data!;
    // The issued exam holds copies of its questions, so neither this nor the deletion below
    // reaches it, and all sixteen right answers still count.
    for (const { question } of store.examQuestions) api.DeActiveQuestionAnswersById(question.id, as(admin));
    deleteItem(store.courses[0]);
    take(16, examId);
    // Of 41 questions the sixteen of the course are gone. The 25 placement questions stay, even
    // those that bear the course's id.
    expect([store.exams[0].point, store.examQuestions.length]).toEqual([16, 25]);
  });

  it('is found by code or name, by its own teacher, and shown without the no-answer option', () => {
    const { examId } = take(12);
    const count = (title: string) => api.GetTeacherExamsByFilter(filter(10, title), as(teacher)).data!.examCount;
    expect([String(examId), 'کمالی', 'رضا'].map(count)).toEqual([1, 1, 0]);
    // The issued question has five options; the inactive one at its end is left out here.
    expect(api.GetTeacherExamById(examId, as(teacher)).data!.questions[0].tests).toHaveLength(4);
    expect(api.GetTeacherExamById(examId, as(otherTeacher)).status).toBe('AccessDenied');
    expect(api.GetTeacherExamsByFilter(filter(10), as(otherTeacher)).status).toBe('AccessDenied');
  });

  it('is corrected wholly or not at all, and keeps its point', () => {
    const exam = take(9);
    const recorded = store.exams[0].userTestQuestionAnswers;
    // Corrects the last question, which take(9) answered wrongly.
    const right = { ...answerOf(exam, 15, 0), id: recorded[15].id };
    // Pairs an answer to the first question with the record of the fifteenth. It comes second in
    // the list, so the valid correction before it would already be stored if entries were applied
    // one by one.
    const astray = { ...answerOf(exam, 0, 0), id: recorded[14].id };
    expect(api.AdminUpdateExamUserTestQuestionAnswers([right, astray], as(admin)).status).toBe('Error');
    expect(recorded[15]).not.toEqual(right);
    api.AdminUpdateExamUserTestQuestionAnswers([right], as(admin));
    // Ten answers are right now, which would be a pass, yet the point stays at 9. The array read
    // before is used again, so the update has to change it in place.
    expect([recorded[15], store.exams[0].point]).toEqual([right, 9]);
  });
});

describe('questions', () => {
  it("are stored inactive from a teacher, and with an admin's own flags", () => {
    const flags = ({ question, tests }: ExamQuestionWithTests) => [question, ...tests].map(({ isActive }) => isActive);
    const [stored] = store.examQuestions;
    const ids = stored.tests.map(({ id }) => id);
    // The question arrives with active flags and fresh option ids. It is stored inactive, and its
    // options keep the ids they had.
    api.AddOrUpdateExamQuestion(aQuestion(10, false, stored.question.id), as(teacher));
    expect([flags(stored), stored.tests.map(({ id }) => id)]).toEqual([Array(5).fill(false), ids]);
    api.AdminAddOrUpdateExamQuestion(aQuestion(13, true, 0), as(admin));
    expect(flags(store.examQuestions.at(-1)!)).toEqual(Array(5).fill(true));
  });

  it("are out of reach in another's course and in the placement exam", () => {
    // This question belongs to the teacher's own course, so that a refusal can only come from its
    // being a placement question.
    const placed = store.examQuestions.find(({ question }) => question.isPlacement && question.courseId === 10)!;
    store.courses.push(aCourse(11, { teacherId: otherTeacher.id }));
    const { id } = store.examQuestions[0].question;
    // The first three calls reach for a question or the bank of course 10 as the other teacher,
    // the first by naming his own course 11. The rest try to add, change and delete placement
    // questions; the change claims that the stored one is not a placement question.
    const answers = [
      api.AddOrUpdateExamQuestion(aQuestion(11, false, id), as(otherTeacher)),
      api.DeleteExamQuestionById(id, as(otherTeacher)),
      api.GetExamQuestionByFilter(filter(10), as(otherTeacher)),
      api.AddOrUpdateExamQuestion(aQuestion(10, true, 0), as(teacher)),
      api.AddOrUpdateExamQuestion(aQuestion(10, false, placed.question.id), as(teacher)),
      api.DeleteExamQuestionById(placed.question.id, as(teacher)),
    ];
    expect(answers.map(({ status }) => status)).toEqual(Array(6).fill('AccessDenied'));
  });

  it.each<[string, (entry: ExamQuestionWithTests) => unknown]>([
    ['two true options', ({ tests }) => (tests[1].isTrue = true)],
    ['three options', ({ tests }) => tests.pop()],
    ['nine seconds', ({ question }) => (question.time = 9)],
    ['a script for a picture', ({ question }) => (question.imageAddress = 'javascript:alert(1)')],
    ['an area that the placement exam lacks', ({ question }) => (question.courseId = 8)],
  ])('are refused with %s', (_, spoil) => {
    // As it stands this entry would be accepted, so the refusal is due to what spoil does.
    const entry = aQuestion(13, true, 0);
    spoil(entry);
    expect(api.AdminAddOrUpdateExamQuestion(entry, as(admin)).status).toBe('Error');
  });

  it('keep what was stored before it would be refused, but no second true option', () => {
    const [{ question, tests }] = store.examQuestions;
    // Written past the checks, as if stored before they applied: a save would refuse both values
    // if they were new.
    Object.assign(question, { imageAddress: 'data:image/png;base64,AA==', point: 101 });
    const save = (change: object, options = tests) =>
      api.AdminAddOrUpdateExamQuestion({ question: { ...question, ...change }, tests: options }, as(admin)).status;
    expect(save({ title: 'changed' })).toBe('Success');
    const twice = tests.map((test) => ({ ...test, isTrue: true }));
    // Another point or picture is checked anew, and options are checked even when the rest is
    // unchanged.
    expect([save({ point: 102 }), save({ imageAddress: 'data:,' }), save({}, twice)]).toEqual(Array(3).fill('Error'));
  });

  it('show their last page for one beyond it', () => {
    const { data } = api.GetExamQuestionByFilter(filter(10, null, 3), as(teacher));
    // Sixteen questions at eight a page make two pages, so a request for page 3 gets page 2.
    expect([data!.pageId, data!.pageCount, data!.questions.length]).toEqual([2, 2, 8]);
  });
});

describe('a certificate', () => {
  const papers = { name: 'نام', family: 'جعلی', nationalCode: '0012', birthDate: '1990-01-01' } as UserIdentityDetail;
  const verify = () => {
    // The papers go in first, because saving them takes the verification back.
    identity.User.AddOrUpdateUserDetail(papers, as(sara));
    store.identities[0].isVerify = true;
  };
  // The certificate calls throw when they refuse, so the status is matched on the error and not on
  // an answer.
  const failure = (status: number) => expect.objectContaining({ status });

  it('is a JPEG for the holder of a passed exam alone', () => {
    verify();
    // Taken at level 2, to leave the one free attempt of level 1 for the exam that is passed.
    const failed = take(9, api.MakeFreeExam(wish({ level: 2 }), as(sara)).data!);
    const { examId } = take(10);
    const { content } = api.CreateExamDegreeAsJpeg(examId, as(sara)) as { content: Buffer };
    // JPEG data starts with these three bytes.
    expect(content.toString('hex', 0, 3)).toBe('ffd8ff');
    expect(() => api.CreateExamDegreeAsJpeg(examId, as(stranger))).toThrow(failure(404));
    expect(() => api.CreateExamDegreeAsJpeg(failed.examId, as(sara))).toThrow(failure(404));
  });

  it('names nobody by papers that were changed after their verification', () => {
    verify();
    const { examId } = take(10);
    const holder = () => api.GetExamResultById(examId, visitor).data;
    expect(holder()).toMatchObject({ buyerUserFullName: 'نام جعلی', buyerUserNationalCode: '0012' });
    // The same papers are saved again: even without a change they need a new verification, and
    // until then the account's name stands in and the national code is empty.
    identity.User.AddOrUpdateUserDetail(papers, as(sara));
    expect(holder()).toMatchObject({ buyerUserFullName: 'سارا کمالی', buyerUserNationalCode: '' });
    expect(() => api.CreateExamDegreeAsJpeg(examId, as(sara))).toThrow(failure(562));
    expect(() => api.AdminCreateExamDegreeAsJpeg(examId, as(admin))).toThrow(failure(562));
  });

  it('has no public page while certificates are hidden', () => {
    const { examId } = take(10);
    store.areDegreesShared = false;
    expect(api.GetExamResultById(examId, visitor).status).toBe('NotFound');
  });
});
