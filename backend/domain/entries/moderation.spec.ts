/*
 * Checks what owners and admins can do with threads and abuse reports, running the handlers
 * against a store that is filled anew. The main block runs once for each pairing of course or
 * product with question or comment, on the same eight entries, so expected ids hold for all four.
 * The two tests at the end fill the store themselves, for the question inbox and for the report
 * review.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseComment, CourseQuestion } from '../../../src/app/services/records/entry.ts';
import { inbox } from '../../operations/inbox.ts';
import type { Kind } from '../../store/common.ts';
import type { Entry, Report } from '../../store/entries.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, anEntry, aProduct, as, aUser } from '../../testing/fixtures.ts';
import { commentModeration, questionModeration } from './moderation.ts';
import { reportReview } from './review.ts';
import type { Type } from './threads.ts';

/**
 * Both owners hold both roles, so the same users serve for courses and for products.
 */
const owner = as(aUser(1, { roles: { Teacher: 'Active', Seller: 'Active' } }));
const otherOwner = as(aUser(2, { roles: { Teacher: 'Active', Seller: 'Active' } }));
const admin = as(aUser(3, { roles: { Admin: 'Active' } }));

/** Item 1 is the owner's and not active yet; item 2 is the other owner's. */
const items = () => ({
  courses: [aCourse(1, { teacherId: 1, isActive: false }), aCourse(2, { teacherId: 2 }), aCourse(3, { teacherId: 1 })],
  products: [aProduct(1, { sellerId: 1, isActive: false }), aProduct(2, { sellerId: 2 })],
});

/**
 * Carries both ids, so that it fits whichever kind is under test.
 */
const filter = { courseId: 1, productId: 1, takeEntity: 10, pageId: 1, title: null, sortId: 0 };
/**
 * The text goes into both description and comment, since questions read the one and comments the
 * other. The change comes last and can override any of it.
 */
const sent = (text: string, change: object) =>
  ({ title: '', description: text, comment: text, token: 'captcha', ...change }) as CourseQuestion & CourseComment;
/**
 * Passes undefined through, which lets a refused answer without data be compared like a list.
 */
const ids = (entries?: { id: number }[]) => entries?.map(({ id }) => id);
/**
 * Returns the stored object itself, so a test can also change the store through it.
 */
const stored = (id: number) => store.entries.find((entry) => entry.id === id);

describe.each<[Kind, Type]>([
  ['course', 'question'],
  ['course', 'comment'],
  ['product', 'question'],
  ['product', 'comment'],
])('moderating a %s %s', (kind, type) => {
  const moderation = (type === 'question' ? questionModeration : commentModeration)(kind);
  // Entries count as seen unless a test says otherwise, which leaves 5 and 6 as the unseen ones.
  const entry = (id: number, change?: Partial<Entry>) => anEntry(kind, type, id, { isSeen: true, ...change });
  const rows = (segment: 'open' | 'hidden', title: string | null = null) => {
    const { data } = moderation[segment].page({ ...filter, title }, owner);
    return data && ('questions' in data ? data.questions : data.comments);
  };

  // Thread 1 has the unseen, inactive answer 5, and 2 is an inactive thread. Private thread 3 has
  // answer 4, and 6 belongs to the other owner's item. Entries 7 and 8 are of the other kind and
  // the other type, and must not turn up anywhere.
  beforeEach(() =>
    fill({
      ...items(),
      entries: [
        entry(1),
        entry(2, { isActive: false }),
        entry(3, { isPrivate: true }),
        entry(4, { isPrivate: true, parentId: 3 }),
        entry(5, { parentId: 1, isActive: false, isSeen: false }),
        entry(6, { itemId: 2, isSeen: false }),
        anEntry(kind === 'course' ? 'product' : 'course', type, 7),
        anEntry(kind, type === 'question' ? 'comment' : 'question', 8),
      ],
    }),
  );

  it('lists inactive threads too, the private ones apart, and first the one that a member wrote in last', () => {
    // Answer 5 is newer than entry 2 and lifts thread 1 above it. The search finds entry 2 by its
    // description.
    expect([ids(rows('open')), ids(rows('hidden')), ids(rows('open', 'text 2'))]).toEqual([[1, 2], [3], [2]]);
    // Counts take in first entries only: 1 and 2 are open and 3 is hidden, while 4 and 5 add
    // nothing.
    expect([moderation.open.count(1, admin).data, moderation.hidden.count(1, admin).data]).toEqual([2, 1]);
    // An empty result still has to name the item, so the page comes along with NotFound.
    expect(moderation.open.page({ ...filter, title: 'nothing' }, owner)).toMatchObject({
      status: 'NotFound',
      data: { courseName: 'item 1', [`${type}s`]: [] },
    });
  });

  it('shows a new answer as unseen, on its thread and its item, until the thread is opened', () => {
    // Entry 1 itself is seen; its row is unseen because of answer 5.
    expect(rows('open')).toMatchObject([{ isSeen: false }, { isSeen: true }]);
    // Entry 6 is unseen too, but on an item that this owner doesn't run.
    expect(moderation.ownUnseen(undefined, owner).data).toMatchObject([{ courseId: 1 }]);
    // Items come in the order of their newest unseen entry: 6 on item 2, then 5 on item 1.
    expect(moderation.allUnseen(undefined, admin).data).toMatchObject([{ courseId: 2 }, { courseId: 1 }]);

    expect(ids(moderation.open.ownThread(1, owner).data)).toEqual([1, 5]);
    expect(rows('open')).toMatchObject([{ isSeen: true }, { isSeen: true }]);
    // Opening thread 1 marked answer 5 as seen, and nothing else was waiting for this owner.
    expect(moderation.ownUnseen(undefined, owner).status).toBe('NotFound');
  });

  it('leads an admin from any entry to its whole thread, and nobody else', () => {
    expect([4, 5, 7, 8].map((id) => ids(moderation.threadAround(id, admin).data))).toEqual([
      [3, 4],
      [1, 5],
      undefined,
      undefined,
    ]);
    // Entry 3 is private and so not among the open ones, and 5 is an answer, which opens no thread
    // here.
    expect([3, 5].map((id) => moderation.open.ownThread(id, owner).status)).toEqual(['NotFound', 'NotFound']);
  });

  it("keeps an owner out of another's items, and from editing and deleting", () => {
    // A deep copy is needed because handlers change entries in place; a mere reference would be
    // compared with itself.
    const before = structuredClone(store.entries);
    // The reply names the sender's own item 2, but its thread is on item 1, and that decides. The
    // last two calls come from the rightful owner, who lacks the Admin role they need.
    const answers = [
      moderation.hidden.page(filter, otherOwner),
      moderation.hidden.count(1, otherOwner),
      moderation.open.ownThread(1, otherOwner),
      moderation.hidden.thread(3, otherOwner),
      moderation.threadAround(4, otherOwner),
      moderation.mark({ isActive: true })(2, otherOwner),
      moderation.markThread({ isClosed: true })(1, otherOwner),
      moderation.reply(sent('a long answer', { parentId: 1, courseId: 2, productId: 2 }), otherOwner),
      moderation.edit(sent('a long answer', { id: 1 }), owner),
      moderation.remove(1, owner),
    ];
    expect(answers.map(({ status }) => status)).toEqual(answers.map(() => 'AccessDenied'));
    // Covers the seen flags as well: a refused attempt to open a thread must not mark it.
    expect(store.entries).toEqual(before);
  });

  it("stores a reply under the thread's first entry and as private as that, whatever is sent", () => {
    // A reply starts as a copy of the first entry, so these flags would leak into it if they
    // weren't reset.
    Object.assign(stored(3)!, { isClosed: true, isBest: true });
    // Entry 4 is itself an answer, so the reply has to end up under 3. Of these claims only
    // isActive is taken over.
    const claims = { parentId: 4, courseId: 2, isPrivate: false, userId: 9, isActive: false };
    expect(moderation.reply(sent('a long answer', claims), admin).status).toBe('Success');
    expect(store.entries.at(-1)).toMatchObject({
      description: 'a long answer',
      parentId: 3,
      itemId: 1,
      isPrivate: true,
      userId: 3,
      isTeacherAnswer: true,
      isActive: false,
      isBest: false,
    });
  });

  it('takes texts within their limits only, and no reply without a captcha or a thread', () => {
    const [least, most] = type === 'question' ? [10, 10_000] : [3, 2000];
    const reply = (length: number, change = {}) =>
      moderation.reply(sent('x'.repeat(length), { parentId: 1, ...change }), owner).status;
    // The limits themselves are allowed: for questions the lengths are 9, 10, 10000 and 10001, for
    // comments 2, 3, 2000 and 2001.
    expect([least - 1, least, most, most + 1].map((length) => reply(length))).toEqual([
      'Error',
      'Success',
      'Success',
      'Error',
    ]);
    // Twenty characters suit both types, so each Error comes from the change alone. Entry 7
    // exists, but is of the other kind.
    expect([{ token: '' }, { parentId: 7 }, { parentId: null }].map((change) => reply(20, change))).toEqual([
      'Error',
      'Error',
      'Error',
    ]);
    expect(moderation.edit(sent('x', { id: 1 }), admin).status).toBe('Error');
  });

  it('edits the texts and nothing else', () => {
    moderation.edit(sent('another text', { id: 3, title: 'new', isPrivate: false, isActive: false, userId: 9 }), admin);
    const title = type === 'question' ? 'new' : '';
    // Compares the whole entry with a fresh one, so any other field that the edit touched would
    // show.
    expect(stored(3)).toEqual(entry(3, { isPrivate: true, title, description: 'another text' }));
  });

  it('deletes an answer alone, and a first entry with its answers', () => {
    moderation.remove(5, admin);
    moderation.remove(3, admin);
    // Entry 1 outlives its answer 5, while 3 takes 4 with it.
    expect(ids(store.entries)).toEqual([1, 2, 6, 7, 8]);
  });
});

it('starts a question inbox from the courses that were asked about', () => {
  // The inactive question still counts for its course. Course 3 has just a comment and must stay
  // out, although the owner teaches it.
  const asked = [
    anEntry('course', 'question', 1, { isActive: false }),
    anEntry('course', 'question', 2, { itemId: 2 }),
  ];
  fill({ ...items(), entries: [...asked, anEntry('course', 'comment', 3, { itemId: 3 })] });
  const wish = { ...filter, isFiltered: false };
  expect(ids(inbox.Course.GetTeacherQuestionCoursesByFilter(wish, owner).data?.courses)).toEqual([1]);
  expect(ids(inbox.Course.GetAdminQuestionCoursesByFilter(wish, admin).data?.courses)).toEqual([1, 2]);
});

it('reviews the abuse reports of one kind apart from all others', () => {
  // The id becomes the day, so a higher id means a newer report. That works for single digits
  // only.
  const report = (id: number, kind: Kind, type: Report['type']) =>
    ({ id, kind, type, itemId: 2, description: `reason ${id}`, createDate: `2026-01-0${id}`, isSeen: false }) as Report;
  fill({
    ...items(),
    reports: [
      report(1, 'course', 'comment'),
      report(2, 'product', 'comment'),
      report(3, 'course', 'item'),
      report(4, 'course', 'comment'),
    ],
  });
  const review = reportReview('course', 'comment');
  // Reports 1 and 4 are the ones that match both kind and type, newest first.
  expect(ids(review.page(filter, admin).data?.reports)).toEqual([4, 1]);
  expect(review.page({ ...filter, title: 'reason 2' }, admin).status).toBe('NotFound');
  // Both ids exist, but 2 is about a product and 3 about an item, so this review doesn't know
  // them.
  expect([review.detail(2, admin).status, review.verify(3, admin).status]).toEqual(['NotFound', 'NotFound']);

  review.verify(4, admin);
  // Reading the detail also marks report 4 as seen, which the next line depends on.
  expect(review.detail(4, admin).data).toMatchObject({ isVerify: true, courseId: 2, courseName: 'item 2' });
  // In these lines courseId holds the report's id, 1, while the name is that of item 2.
  expect(review.unseen(undefined, admin).data).toEqual([{ courseId: 1, courseName: 'item 2' }]);
  expect(review.count(undefined, admin).data).toBe(2);
});
