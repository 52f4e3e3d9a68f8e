/*
 * Finds for each operation a request that succeeds, spoils one value of it at a time and calls
 * `answerOf` directly, without HTTP. All of it works on the one shared store, with `belongings` as
 * its JSON text: what an attempt changed is found by comparing with that text and undone with
 * `fill`. The sound requests are sought while the module loads, so before either test runs.
 */
import { expect, it } from 'vitest';
import { HttpFailure } from '../domain/common/answers.ts';
import { isAmount } from '../domain/common/checks.ts';
import { account } from '../seed/common.ts';
import { fill, store } from '../store/index.ts';
import { belongings, buyer, course, product, runningExam, seller, teacher } from '../testing/belongings.ts';
import { claims, ownOnly } from '../testing/claims.ts';
import { answerOf, onlyReads } from './api.ts';
import { admit, wrong } from './door.ts';
import { operations, type Served } from './operations.ts';

/** Requests that are sound but for one value, so that nonsense gets past the look-up of a record and meets the rules. */

const nonsense = [-1, 1.5, 2 ** 53 - 1, '', 'text', true, null, [], [null], {}];

/**
 * First the ten nonsense values in place of the whole, then copies with one member spoilt, at any
 * depth. `{ a: 1, b: 2 }` gives 10 + 10 + 10 = 30 values. Of a list only the first entry is
 * spoilt, which keeps the number of requests down. The copies leave `sound` itself as it was.
 */
function* spoilt(sound: unknown): Generator<unknown> {
  yield* nonsense;
  if (typeof sound !== 'object' || !sound) return;
  for (const [key, value] of Object.entries(sound).slice(0, Array.isArray(sound) ? 1 : undefined))
    for (const other of spoilt(value))
      yield Object.assign(Array.isArray(sound) ? [...sound] : { ...sound }, { [key]: other });
}

const requests = [...claims, ...ownOnly];
const on = { courseId: course.id, productId: product.id, userId: buyer.id };
/** What only admins send. */
const records = [
  store.settings,
  ...[store.sliders, store.helpfulLinks, store.commonQuestions, store.offCodes, store.cars].map(([first]) => first),
  ...[store.tools, store.courseCategories, store.productCategories].map((list) => ({ ...list.at(-1), courseIds: [] })),
  { ...store.testimonials[0], id: 0, buyerUserId: buyer.id, courseId: course.id },
  { ...on, id: buyer.id, cash: 10_000, percent: 50, searchId: 7, email: buyer.email, title: '', role: 'Admin' },
  {
    ...on,
    id: teacher.id,
    buyerId: buyer.id,
    cash: 10_000,
    role: 'Admin',
    courseTags: course.tags,
    productTags: product.tags,
  },
  { id: seller.id, cash: 10_000, searchId: -1, OffCode: 'TUNER20', model: '203.0.113.8' },
  ...store.articles.map(({ imageUrl, ...article }) => ({ ...article, imageName: imageUrl })),
  ...store.articles.map(({ id }) => ({ articleId: id, articleTags: [{ id: 0, name: 'tag' }] })),
  ...store.entries.map((entry) => ({ ...entry, description: 'long enough', comment: 'long enough' })),
  {
    ...on,
    title: 'title',
    description: 'text',
    userName: 'one',
    password: 'two',
    targetUserName: 'three',
    msg: 'text',
  },
  { buyerId: teacher.id, role: 'Teacher' },
  runningExam,
  store.exams.flatMap((exam) => exam.userTestQuestionAnswers),
  10_000,
];

/**
 * Runs one request and tells whether it succeeded and what it broke. An answer without a status
 * counts as success, as does 'Success'.
 */
function attempt(operation: Served, sent: unknown, userId: number): { isDone: boolean; fault?: string } {
  let isDone = false;
  try {
    const answer = answerOf(operation, sent, { user: store.users.find(({ id }) => id === userId) });
    isDone = [undefined, 'Success'].includes(JSON.parse(JSON.stringify(answer)).status);
  } catch (failure) {
    // An HttpFailure is a proper way to refuse, so the store is still compared below. Any other
    // exception is a fault at once.
    if (!(failure instanceof HttpFailure)) return { isDone, fault: String(failure) };
  }
  if (JSON.stringify(store) === belongings) return { isDone };

  let fault = isDone ? undefined : 'refused after a change';
  // The text is thrown away: stringify serves as a walk over every key and number in the store.
  // The replacer sees a NaN before JSON would write it as null.
  JSON.stringify(store, (key, value: unknown) => {
    const isWhole = /^(price|count|weight|wallet|earnings|cash|amount)$|Price$/.test(key);
    if (typeof value === 'number' && !(isWhole ? isAmount(value) : Number.isFinite(value))) fault = `stored as ${key}`;
    return value;
  });
  // The next attempt must start from the same store, or its comparison with `belongings` would
  // blame it for this change.
  fill(JSON.parse(belongings));
  return { isDone, fault };
}

/** The operation's own request, or else whichever one succeeds. */
function soundRequest(operation: Served): [sent: unknown, userId: number] {
  const own = requests.find(({ method }) => method === operation.method);
  if (own) return [own.sent, own.owner.id];
  // An operation that takes a bare number is tried with numbers only, all others with everything
  // else.
  const fitting = [...records, ...new Set(requests.map(({ sent }) => sent))].filter(
    (sent) => (typeof sent === 'number') === (operation.takes === 'number'),
  );
  // Where no roles are listed the buyer calls, otherwise the account of the last role named.
  const { admits } = operation.handle;
  const userId = typeof admits === 'string' ? buyer.id : account(admits.roles.at(-1)!.toLowerCase()).id;
  // Candidates are tried in order until one succeeds. If none does, the first is used all the
  // same, so the operation is still tested, though perhaps only up to its refusal.
  return [fitting.find((sent) => attempt(operation, sent, userId).isDone) ?? fitting[0], userId];
}

const sound = [...operations.values()].map((operation) => [operation, ...soundRequest(operation)] as const);

it('fails on no nonsense, changes nothing that it refuses, and stores whole amounts only', () => {
  const faults = sound.flatMap(([operation, request, userId]) => {
    // Spoiling what the door lets through avoids spending tries on keys that it drops. A request
    // that it refuses is replaced by null, which yields just the ten nonsense values.
    const read = admit(operation.takes, request);
    // Of those that are alike once they have passed the door, one is enough.
    const tries = new Map(
      [...spoilt(read === wrong ? null : read)].map((sent) => [JSON.stringify([admit(operation.takes, sent)]), sent]),
    );
    // Everything that the door refuses shares one key, since JSON writes the symbol `wrong` in a
    // list as null. The last request of each key is the one tried.
    return [...tries.values()].flatMap((sent) => {
      const { fault } = attempt(operation, sent, userId);
      return fault ? `${operation.method} ${JSON.stringify(sent).slice(0, 200)}: ${fault}` : [];
    });
  });
  expect(faults).toEqual([]);
}, 120_000);

it('takes for mere reading only what changes no more than views and marks of what was seen', () => {
  // Both members are written as 0, so a change in them alone leaves the text equal.
  const state = () => JSON.stringify(store, (key, value: unknown) => (/^(viewCount|isSeen)$/.test(key) ? 0 : value));
  const acts = sound.filter(([operation, request, userId]) => {
    if (!onlyReads(operation)) return false;
    fill(JSON.parse(belongings));
    // In an exam that has already begun, setting `isStart` again would change nothing and go
    // unnoticed.
    for (const exam of store.exams) exam.isStart = false;
    const before = state();
    answerOf(operation, request, { user: store.users.find(({ id }) => id === userId) });
    return state() !== before;
  });
  expect(acts.map(([{ method }]) => method)).toEqual([]);
});
