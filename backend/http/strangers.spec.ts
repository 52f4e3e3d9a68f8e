/*
 * Sends requests as a record's owner and as a stranger, and fails when the stranger is served or
 * changes something. All requests share one mutable `store`, which `call` refills first, so the
 * traces of the latest request can be read but do not reach the next one. The cases come from
 * `claims` and `ownOnly`; a separate test holds these lists against the registered operations, so
 * a new one that names a record must be listed there or excused in `open`. The last test plants a
 * marker text in the records and searches the answers for it.
 */
import { expect, it } from 'vitest';
import { found, HttpFailure } from '../domain/common/answers.ts';
import type { Shape } from '../shapes/shape.ts';
import { fill, store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import { belongings, stranger, talks } from '../testing/belongings.ts';
import { claims, ownOnly } from '../testing/claims.ts';
import { answerOf } from './api.ts';
import { operations } from './operations.ts';

const served = [...operations.values()];

/** One request on untouched records. */
function call(method: string, sent: unknown, caller: User | undefined): { status?: unknown; data?: unknown } {
  // Parsing the text again yields new objects each time, so nothing that an earlier request
  // changed survives.
  fill(JSON.parse(belongings));
  const operation = found(served.find((each) => each.method === method));
  try {
    // The caller is looked up by id after the refill, because the object passed in may stem from
    // an earlier filling. Without a caller the operation runs as for a visitor.
    const answer = answerOf(operation, sent, { user: store.users.find(({ id }) => id === caller?.id) }) as object;
    return 'content' in answer ? { status: 'Success' } : answer;
  } catch (failure) {
    // A refusal becomes its status. Any other exception is thrown on, so that a crash does not
    // pass for a refusal.
    if (failure instanceof HttpFailure) return { status: failure.status };
    throw failure;
  }
}

/** These never refuse: they count nothing, or find nothing to remove. */
const isSilent = (method: string) => /HiddenQuestionsCountById|ViewedShowById|Order\.Remove/.test(method);

it.each(claims)("$method serves the record's owner, and no stranger", ({ owner, method, sent, detours }) => {
  const granted = call(method, sent, owner);
  expect(granted.status).toBe('Success');
  // Success proves little for a silent operation, so the owner must also get some data or change
  // the store. Otherwise the stranger's failure below would say nothing.
  expect(isSilent(method) && !granted.data && JSON.stringify(store) === belongings).toBe(false);

  for (const attempt of [sent, ...detours]) {
    const { status, data } = call(method, attempt, stranger);
    // From a silent operation a stranger may get success with empty data, such as a count of 0,
    // but not with a count of 2. Elsewhere success alone fails the test.
    expect(status === 'Success' && (!isSilent(method) || !!data), JSON.stringify(attempt)).toBe(false);
    // Compares the whole store, so a write before a refusal is noticed too.
    expect(JSON.stringify(store) === belongings).toBe(true);
  }
});

it.each(ownOnly)("$method leaves alone the member whom a stranger's request names", ({ owner, method, sent }) => {
  // Returns text, not objects, so `before` stays as it was when later requests change or refill
  // the store.
  const recordsOf = ({ id }: User) =>
    JSON.stringify([
      store.users.filter((user) => user.id === id),
      store.identities.filter(({ buyerUserId }) => buyerUserId === id),
      store.courses.filter(({ teacherId }) => teacherId === id),
      [...store.carts, ...store.bankAccounts].filter(({ userId }) => userId === id),
    ]);
  fill(JSON.parse(belongings));
  const before = recordsOf(owner);

  // The elements are evaluated in order: the records are read after the owner's request and before
  // the next `call` refills the store.
  const granted = [call(method, sent, owner), recordsOf(owner)];
  const answer = call(method, sent, stranger);
  expect([answer.status, recordsOf(owner)]).toEqual(['Success', before]);
  // If the owner's own request gave the same answer and changed nothing either, the check above
  // would prove nothing.
  expect([answer, before]).not.toEqual(granted);
});

/** Operations in which a number names nothing that is somebody's own. */
const open = [
  // It is an amount, or who invited.
  /\.(ChargeWallet|\w+CashRequest$|\w*Register$)/,
  // It names what is published, or what the caller has done with that.
  /\.Get(Course|Product|Article|ProductArticle)(ById|DetailUserLikedById|DetailVideosById2)$/,
  /\.Get(Product)?ArticleDetail(Teacher|Seller)?ById$/,
  /\.Get(Auth)?(Course|Product)(Comments|Questions)(ByFilter|CountById|DetailsById)$/,
  /\.(GetCourseUserVoice|GetTeacherShowProfileDetailsById|GetTeacherCoursesById|GetRidirIrovById|GetExamResultById)$/,
  /\.(AddCourseById|GetCourseExamById|MakeFreePlacementExam)$/,
  // The gateway's code stands in for the session.
  /\.OnlinePayment/,
];

function namesRecord(shape: Shape, key = 'id'): boolean {
  // The number is judged by the name it is sent under, which unions and lists hand down. `userId`
  // counts, `count` and `pageId` do not, and a bare number counts as `id`.
  if (typeof shape === 'string') return shape === 'number' && /^(?!page|sort|search)(id|\w+Id)$/.test(key);
  if ('oneOf' in shape) return shape.oneOf.some((choice) => namesRecord(choice, key));
  if ('listOf' in shape) return namesRecord(shape.listOf, key);
  return 'members' in shape && Object.entries(shape.members).some(([name, member]) => namesRecord(member, name));
}

it('tries every operation in which others than admins name a record', () => {
  const tried = new Set([...claims, ...ownOnly].map(({ method }) => method));
  const untried = served.filter(({ method, takes, handle: { admits } }) => {
    // `['SuperAdmin']` is left out here, while `['Teacher', 'Admin']` still needs a case.
    const isForAdmins = typeof admits === 'object' && admits.roles.every((role) => role.endsWith('Admin'));
    return !isForAdmins && namesRecord(takes) && !tried.has(method) && !open.some((names) => names.test(method));
  });
  expect(untried.map(({ method }) => method)).toEqual([]);
});

it('tells neither visitors nor strangers a secret, whatever record they ask about', () => {
  // Filled once only: a refill between the requests below would wipe out the planted secrets.
  fill(JSON.parse(belongings));
  const secret = 'secret';
  const [course, , , paid] = store.courses;
  const [product, unpublishedProduct] = store.products;
  // The stranger keeps ordinary data, since being told one's own is no leak.
  for (const user of store.users.filter(({ id }) => id !== stranger.id)) {
    Object.assign(user, { password: secret, email: secret, phone: secret, edit: { name: secret } });
    Object.assign(user.profile ?? {}, { nationalCode: secret, address: secret, edit: { resume: secret } });
  }
  for (const video of [...course.lessons, ...paid.lessons, ...product.videos])
    Object.assign(video, { isFree: false, videoUrl: secret, videoUrlOnline: secret });
  for (const item of [course, product]) Object.assign(item, { portionPrice: secret, edit: { name: secret } });
  for (const part of [...product.details, ...store.products[3].designs]) part.edit = { title: secret };
  for (const item of [store.courses[1], unpublishedProduct, ...store.articles]) item.name = secret;
  for (const entry of store.entries.filter(({ isPrivate }) => isPrivate)) entry.description = secret;
  for (const code of store.offCodes.filter(({ isShow }) => !isShow)) code.offCode = secret;
  store.identities[0].address = secret;

  const threads = Object.values(talks).flatMap(({ Question, Comment }) => [Question.hidden.id, Comment.hidden.id]);
  const ids = [...store.courses, ...store.products, ...store.articles, ...store.users, ...store.carts].map(
    ({ id }) => id,
  );
  const told = new Set<string>();
  for (const operation of served.filter(({ method }) => method.includes('.Get'))) {
    // Each id goes to each operation, whatever kind of record it belongs to. The set drops ids
    // that several lists share.
    for (const id of new Set([...ids, ...threads, ...store.exams.map(({ examId }) => examId)])) {
      const sent = operation.takes === 'number' ? id : { id, courseId: id, productId: id, userId: id, count: 9 };
      for (const user of [undefined, store.users.find(({ id }) => id === stranger.id)]) {
        try {
          if (JSON.stringify(answerOf(operation, sent, { user })).includes(secret)) told.add(operation.method);
        } catch (failure) {
          if (!(failure instanceof HttpFailure)) throw failure;
        }
      }
    }
  }
  expect([...told]).toEqual([]);
});
