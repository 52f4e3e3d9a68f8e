/*
 * Runs one set of tests twice, for courses and for products, on the handlers that `entryHandlers`
 * builds for comments, questions and reports. The store starts with three items and no entries; a
 * test that needs entries calls `fillWith` again, which replaces that start. The tests settle who
 * may read an entry, who may answer it, and which sent fields the server overrides. The last table
 * stands apart because there the two kinds differ.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseComment, CourseQuestion } from '../../../src/app/services/records/entry.ts';
import type { Kind } from '../../store/common.ts';
import type { Entry } from '../../store/entries.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, anEntry, aProduct, as, aUser, visitor } from '../../testing/fixtures.ts';
import type { Caller } from '../access/audience.ts';
import { entryHandlers } from './entries.ts';

/**
 * Both own item 1 of either kind, so where the answers for these two differ, authorship is the
 * reason.
 */
const asker = aUser(1, { courseIds: [1], productIds: [1] });
const buyer = aUser(2, { courseIds: [1], productIds: [1] });
const stranger = aUser(3);
const owner = aUser(4, { roles: { Teacher: 'Active', Seller: 'Active' } });
const otherOwner = aUser(5, { roles: { Teacher: 'Active', Seller: 'Active' } });
/**
 * Is named as teacher and seller of item 2, but without an active role.
 */
const retired = aUser(6, { roles: { Teacher: 'DeActive', Seller: 'DeActive' } });
const admin = aUser(7, { roles: { Admin: 'Active' } });
const users = [asker, buyer, stranger, owner, otherOwner, retired, admin];

/**
 * Carries both ids, so that one filter serves either kind.
 */
const filter = { courseId: 1, productId: 1, takeEntity: 10, pageId: 1, title: null, sortId: 0 };
/**
 * `courseId` names the item for products too; the handlers know the kind.
 */
const sent = { courseId: 1, parentId: null, token: 'captcha' };
const comment = (change: Partial<CourseComment> = {}) => ({ ...sent, comment: 'salam', ...change }) as CourseComment;
const question = (change: Partial<CourseQuestion> = {}) =>
  ({ ...sent, title: 'why', description: 'because', ...change }) as CourseQuestion;

describe.each<Kind>(['course', 'product'])('entries of a %s', (kind) => {
  const handlers = entryHandlers(kind);
  const entry = (type: Entry['type'], id: number, change?: Partial<Entry>) => anEntry(kind, type, id, change);
  // For an entry with the same item id but of the other kind, which must not show up.
  const otherKind = kind === 'course' ? 'product' : 'course';

  const fillWith = (...entries: Entry[]) =>
    fill({
      users,
      entries,
      courses: [aCourse(1, { teacherId: owner.id }), aCourse(2, { teacherId: retired.id }), aCourse(3, { price: 0 })],
      products: [aProduct(1, { sellerId: owner.id }), aProduct(2, { sellerId: retired.id }), aProduct(3)],
    });
  beforeEach(() => fillWith());

  it('shows a new comment only once it is approved, and takes author and role from the session', () => {
    // Claims another author, an approval, a reading and a teacher's role, none of which may be
    // stored.
    const claims = comment({ id: 5, userId: 2, userName: 'x', isActive: true, isSeen: true, isTeacherAnswer: true });
    expect(handlers.sendComment(claims, as(stranger)).status).toBe('Success');
    expect(handlers.comments(filter, visitor).status).toBe('NotFound');
    // Not even its author sees a comment that awaits approval.
    expect(handlers.memberComments(filter, as(stranger)).status).toBe('NotFound');
    expect(store.entries).toMatchObject([{ userId: stranger.id, isTeacherAnswer: false, isSeen: false }]);

    store.entries[0].isActive = true;
    expect(handlers.comments(filter, visitor).data?.comments).toMatchObject([
      { comment: 'salam', userName: 'member 3 ', courseId: 1, productId: kind === 'product' ? 1 : 0 },
    ]);
  });

  // Pages of two hold comments 3 and 2, then 1. Replies do not count towards the size: the second
  // page has three entries, with replies 4 and 5 in rising order although they were stored the
  // other way round. Entry 6 is not approved, 7 is on another item and 8 is of the other kind.
  it('pages by comments, newest first, and brings their replies along', () => {
    fillWith(
      entry('comment', 1),
      entry('comment', 2),
      entry('comment', 3),
      entry('comment', 5, { parentId: 1 }),
      entry('comment', 4, { parentId: 1 }),
      entry('comment', 6, { parentId: 1, isActive: false }),
      entry('comment', 7, { itemId: 2 }),
      anEntry(otherKind, 'comment', 8),
    );
    const first = handlers.comments({ ...filter, takeEntity: 2 }, visitor).data;
    expect(first).toMatchObject({ pageId: 1, endPage: 2, takeEntity: 2 });
    expect(first?.comments.map(({ id }) => id)).toEqual([3, 2]);
    // The first answer is sent back as the next filter, so its paging fields must be usable as
    // they are.
    const second = handlers.comments({ ...first!, comments: [], pageId: 2 } as typeof filter, visitor).data;
    expect(second?.comments.map(({ id }) => id)).toEqual([1, 4, 5]);
  });

  // A buyer of the item and the owner of some other item both get NotFound, which does not tell
  // them that a private question exists.
  it.each<[string, Caller, string]>([
    ['its asker', as(asker), 'Success'],
    ['the teacher or seller', as(owner), 'Success'],
    ['an admin', as(admin), 'Success'],
    ['another buyer', as(buyer), 'NotFound'],
    ['another teacher or seller', as(otherOwner), 'NotFound'],
    ['a visitor', visitor, 'AccessDenied'],
  ])('answers a private question to those who may read it: %s', (_, caller, status) => {
    const thread = [
      { isPrivate: true, userId: asker.id },
      { isPrivate: true, userId: owner.id, parentId: 1 },
    ];
    fillWith(...thread.map((change, index) => entry('question', index + 1, change)));

    const { page, count, thread: read } = handlers.hiddenQuestions;
    expect(page(filter, caller).status).toBe(status);
    expect(read(1, caller).status).toBe(status);
    // A refused reading must come without data, not with an empty list.
    expect(read(1, caller).data?.map(({ id }) => id)).toEqual(status === 'Success' ? [1, 2] : undefined);
    // A member who may not read gets a count of 0. AccessDenied is not in the map, so for a
    // visitor the expected count is undefined.
    expect(count(1, caller).data).toBe({ Success: 1, NotFound: 0 }[status]);

    // The public handlers leave private questions out for everybody, even for those who may read
    // them through `hiddenQuestions`.
    expect(handlers.questions.page(filter, caller)).toMatchObject({ status: 'NotFound', data: { questions: [] } });
    expect(handlers.questions.thread(1, caller).status).toBe('NotFound');
    expect(handlers.questions.count(1, caller).data).toBe(0);
  });

  // Item 2 still names `retired` as its owner, so the stored id alone must not open the comment.
  // The asker goes on seeing their own.
  it('keeps private comments from the public, and from a teacher or seller whose role was taken away', () => {
    fillWith(entry('comment', 1, { itemId: 2, isPrivate: true, userId: asker.id }));
    const second = { ...filter, courseId: 2, productId: 2 };
    expect(handlers.comments(second, visitor).status).toBe('NotFound');
    expect(handlers.memberComments(second, as(asker)).status).toBe('Success');
    expect(handlers.memberComments(second, as(retired)).status).toBe('NotFound');
  });

  // NotFound comes with data here: the item's name and whether it is free, with a page count of 1
  // despite the empty list.
  it('names the item on an empty question page, for the form that asks the first one', () => {
    expect(handlers.questions.page({ ...filter, courseId: 3, productId: 3 }, visitor)).toMatchObject({
      status: 'NotFound',
      data: { courseId: 3, courseName: 'item 3', isCourseFree: true, questions: [], pageCount: 1 },
    });
  });

  it('reads a thread with its approved answers and counts the reading', () => {
    fillWith(
      entry('question', 1),
      entry('question', 3, { parentId: 1 }),
      entry('question', 2, { parentId: 1 }),
      entry('question', 4, { parentId: 1, isActive: false }),
      entry('question', 5, { isActive: false }),
    );
    // Read once beforehand, so that the count in the second answer covers both readings.
    handlers.questions.thread(1, visitor);
    const thread = handlers.questions.thread(1, visitor).data;
    expect(thread?.map(({ id }) => id)).toEqual([1, 2, 3]);
    expect(thread?.[0].viewCount).toBe(2);
    // Entry 2 is an answer and 5 is not approved, so neither can be opened as a thread.
    for (const id of [2, 5]) expect(handlers.questions.thread(id, visitor).status).toBe('NotFound');
  });

  // The first entry's privacy wins in both directions: false turns into true under the private
  // question 1, and true into false under the public comment 2. An answer also loses its title.
  it('keeps an answer as private as its thread', () => {
    fillWith(entry('question', 1, { isPrivate: true, userId: asker.id }), entry('comment', 2));
    handlers.sendQuestion(question({ parentId: 1, isPrivate: false }), as(asker));
    handlers.sendComment(comment({ parentId: 2, isPrivate: true }), as(asker));
    expect(store.entries.slice(2)).toMatchObject([{ isPrivate: true, title: '' }, { isPrivate: false }]);
  });

  // The asker owns the course, so each refusal comes from the one changed field. Parent 1 is
  // closed, 2 is another member's private question, and 3 is itself an answer, which cannot be
  // answered in turn.
  it('refuses what is incomplete, too long, closed or not theirs to answer', () => {
    fillWith(
      entry('question', 1, { isClosed: true }),
      entry('question', 2, { isPrivate: true, userId: buyer.id }),
      entry('question', 3, { parentId: 1 }),
    );
    const questions = [
      { token: '' },
      { title: 'x'.repeat(81) },
      { title: '' },
      { description: 'x'.repeat(10_001) },
      { courseId: 99 },
      { parentId: 1 },
      { parentId: 2 },
      { parentId: 3 },
    ];
    for (const change of questions) expect(handlers.sendQuestion(question(change), as(asker)).status).toBe('Error');
    for (const change of [{ token: '' }, { comment: '' }, { comment: 'x'.repeat(2001) }, { parentId: 1 }]) {
      expect(handlers.sendComment(comment(change), as(asker)).status).toBe('Error');
    }
    // Still the three entries from the start: none of the twelve refused requests stored anything.
    expect(store.entries).toHaveLength(3);
  });

  // A report names its target in `parentId`. The sent `courseId` is 0, so the stored `itemId` of 1
  // has to come from the reported comment, as does the reported user. The question is private to
  // its asker, so the buyer cannot report it.
  it('files reports on what the member can see', () => {
    fillWith(entry('comment', 1, { userId: asker.id }), entry('question', 2, { isPrivate: true, userId: asker.id }));
    const reason = comment({ comment: 'spam', courseId: 0, parentId: 1 });
    expect(handlers.reportComment(reason, as(buyer)).status).toBe('Success');
    expect(handlers.reportQuestion({ ...reason, parentId: 2 }, as(buyer)).status).toBe('Error');
    expect(store.reports).toMatchObject([
      { kind, type: 'comment', itemId: 1, reportId: 1, reportedUserId: asker.id, reporterUserId: buyer.id, token: '' },
    ]);
  });
});

// Owning nothing rules out a question on a paid course, but not on a free one or on a product.
it.each<[Kind, number, string]>([
  ['course', 1, 'AccessDenied'],
  ['course', 3, 'Success'],
  ['product', 1, 'Success'],
])('lets a member who bought nothing ask about a %s: %i', (kind, courseId, status) => {
  fill({ users, courses: [aCourse(1), aCourse(3, { price: 0 })], products: [aProduct(1)] });
  expect(entryHandlers(kind).sendQuestion(question({ courseId }), as(stranger)).status).toBe(status);
});
