/*
 * Runs the server's operations against seeded data and checks who may read, change or delete
 * courses, products, lessons, articles and bank records. The tests call the operations directly as
 * a named account or as a visitor, then compare the status and data of the answer, or look into
 * the store. That store is shared by the tests, so it is seeded again before each one.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseImage, CourseVideo, CourseVideoRequest } from '../../../src/app/services/records/course.ts';
import { bank } from '../../operations/bank.ts';
import { cart } from '../../operations/cart.ts';
import { courses } from '../../operations/courses.ts';
import { itemStates } from '../../operations/item-states.ts';
import { lessons } from '../../operations/lessons.ts';
import { pickers } from '../../operations/pickers.ts';
import { products } from '../../operations/products.ts';
import { account } from '../../seed/common.ts';
import { seed } from '../../seed/index.ts';
import { store } from '../../store/index.ts';
import { as, visitor } from '../../testing/fixtures.ts';
import type { Caller } from '../access/audience.ts';
import { setRole } from '../access/roles.ts';
import { openCart } from '../cart/carts.ts';
import { found } from '../common/answers.ts';
import { courseGallery, lessonList } from '../courses/parts.ts';

const caller = (name: string): Caller => as(account(name));
const all = { isFiltered: false, pageId: 1, takeEntity: 36, title: null };
/** The demonstration teacher's new course: inactive, without lessons. */
const courseId = 61;

// void drops what seed returns, since Vitest would take a returned function for a cleanup to run
// after the test.
beforeEach(() => void seed());

describe('lessons', () => {
  // The null id makes this an addition. isActive is sent as true on purpose, so that the tests can
  // show that the sent state is ignored.
  const lesson = (change: Partial<CourseVideo> = {}): CourseVideoRequest => ({
    courseId,
    video: { ...store.courses[0].lessons[0], id: null, isActive: true, ...change },
  });
  // Reads through the teacher's own operation, so it sees inactive lessons too; an answer without
  // data counts as an empty list.
  const stored = () => lessons.Course.GetTeacherCourseDetailVideosById(courseId, caller('teacher')).data ?? [];

  it('start inactive, keep their state when changed, and can be deleted', () => {
    lessons.Course.AddOrUpdateVideo(lesson(), caller('teacher'));
    const [{ id }] = stored();
    lessons.Course.AdminAddOrUpdateVideo(lesson({ id, courseTitle: 'renamed' }), caller('superadmin'));
    // On arrays toMatchObject also compares the length, so a change that had added a second lesson
    // instead would fail here.
    expect(stored()).toMatchObject([{ id, courseTitle: 'renamed', isActive: false }]);
    lessons.Course.DeleteVideo(id!, caller('teacher'));
    expect(stored()).toEqual([]);
  });

  it('are out of reach for another teacher, even one who is an admin too', () => {
    lessons.Course.AddOrUpdateVideo(lesson(), caller('teacher'));
    const [{ id }] = stored();
    const other = caller('teacher2');
    // With the Admin role this teacher would pass managed, so the refusals below depend on the
    // stricter check in authored.
    setRole(other.user!, 'Admin', 'Active');
    const theirs = found(store.courses.find(({ teacherId }) => teacherId === other.user?.id)).id;
    // The first three calls name a course that is not theirs. The last names their own course,
    // which they may change, but with the id of a lesson from the other one: it is not found
    // there, so a lesson cannot be taken over by sending another course.
    expect(
      [
        lessons.Course.GetTeacherCourseDetailVideosById(courseId, other),
        lessons.Course.AddOrUpdateVideo(lesson({ id }), other),
        lessons.Course.DeleteVideo(id!, other),
        lessons.Course.AddOrUpdateVideo({ ...lesson({ id }), courseId: theirs }, other),
      ].map(({ status }) => status),
    ).toEqual(['AccessDenied', 'AccessDenied', 'AccessDenied', 'NotFound']);
  });

  it.each<Partial<CourseVideo>>([
    { videoUrl: 'javascript:x()', hasPrediction: true },
    { videoUrl: '../../outbox', hasPrediction: false },
    { videoUrl: 'https://a.example/v/a?b', isAparat: true },
    { videoNamePreview: 'javascript:x()' },
  ])('are refused with %o', (change) => {
    // The unchanged lesson is accepted in the first test of this group, so the refusal comes from
    // the change.
    expect(lessons.Course.AddOrUpdateVideo(lesson(change), caller('teacher')).status).toBe('Error');
  });

  it('and images keep an address that is refused today until it changes', () => {
    const course = found(store.courses.find(({ id }) => id === courseId));
    // Pushed straight into the store, because the operation would refuse these addresses in a new
    // entry.
    course.lessons.push({ ...lesson().video, id: 1, videoUrl: '-', videoNamePreview: 'preview-12.mp4' });
    course.images.push({ id: 2, title: 'image', url: 'a.png', isActive: true });
    // Spreading the stored lesson keeps its id and its old addresses, so what is sent differs from
    // the record in the given fields alone.
    const lessonWith = (change: Partial<CourseVideo>) =>
      lessons.Course.AddOrUpdateVideo({ courseId, video: { ...stored()[0], ...change } }, caller('teacher')).status;
    const imageWith = (change: Partial<CourseImage>) =>
      lessons.Course.AddOrUpdateImage({ courseId, image: { ...course.images[0], ...change } }, caller('teacher'))
        .status;
    expect([lessonWith({ courseTitle: 'renamed' }), imageWith({ title: 'renamed' })]).toEqual(['Success', 'Success']);
    // The videoUrl of "-" is still unchanged here, so the lesson is refused for its new preview
    // name.
    expect([lessonWith({ videoNamePreview: 'preview-13.mp4' }), imageWith({ url: 'b.png' })]).toEqual([
      'Error',
      'Error',
    ]);
  });

  it('and images of the demonstration data can all be saved as they are', () => {
    // Comparing the offenders with an empty list makes a failure print the entries that are not
    // sound.
    expect(store.courses.flatMap(lessonList.of).filter((lesson) => !lessonList.isSound(lesson))).toEqual([]);
    expect(store.courses.flatMap(courseGallery.of).filter((image) => !courseGallery.isSound(image))).toEqual([]);
  });
});

describe('states', () => {
  it('make a course public once it is activated', () => {
    const shown = () => courses.Course.GetCourseDetailById(courseId, visitor);
    expect(shown().status).toBe('NotFound');
    itemStates.Course.ActiveCourseById(courseId, caller('admin'));
    expect(shown().data).not.toHaveProperty('isShared');
    expect(shown().status).toBe('Success');
    itemStates.Course.DeActiveCourseById(courseId, caller('admin'));
    expect(itemStates.Course.GetCourseById({ id: courseId }, visitor).status).toBe('NotFound');
  });

  it('show an edit to its seller and to admins, and to the public once it is approved', () => {
    // Needs a seeded product of this seller with an edit still waiting for approval.
    const { id, price } = found(
      store.products.find(({ edit, sellerId }) => edit && sellerId === caller('seller').user?.id),
    );
    // The same product's price as the public, its seller and an admin get it, read afresh at each
    // call.
    const prices = () => [
      products.Product.GetProductDetailById(id, visitor).data?.price,
      pickers.Product.GetSellerProductsByFilter(all, caller('seller')).data?.products.find((each) => each.id === id)
        ?.price,
      itemStates.Product.GetEditProductById({ id }, caller('admin')).data?.price,
    ];
    const proposed = price + 150_000;
    // Before approval only the public still gets the old price, as the edit is kept beside the
    // product and not written over it.
    expect(prices()).toEqual([price, proposed, proposed]);
    itemStates.Product.ActiveEditProductById(id, caller('admin'));
    expect(prices()).toEqual([proposed, proposed, proposed]);
  });

  it("keep a teacher's share between 0 and 100, and other teachers from the record that holds it", () => {
    const save = (percent: number) =>
      itemStates.Course.AddOrUpdateTeacherPortion({ courseId, percent }, caller('admin')).status;
    // The good value goes first, so reading 42.5 afterwards also proves that the refused -1 and
    // 101 changed nothing.
    expect([42.5, -1, 101].map(save)).toEqual(['Success', 'Error', 'Error']);
    expect(itemStates.Course.GetCourseEditById(courseId, caller('teacher')).data?.portionPercent).toBe(42.5);
    expect(itemStates.Course.GetCourseEditById(courseId, caller('teacher2')).status).toBe('AccessDenied');
  });
});

describe('deleting', () => {
  it('takes a course from its owners and from carts, and leaves orders and the product of the same number', () => {
    const orders = () => store.carts.filter(({ paidDate }) => paidDate);
    const ofProduct = () => store.entries.filter(({ kind, itemId }) => kind === 'product' && itemId === 9);
    // The copy is needed because the store's objects are live: a deletion that altered an order in
    // place would otherwise change both sides of the later comparison.
    const before = structuredClone([orders(), ofProduct()]);
    // Gives the deletion an open cart to clear; without this line's success the empty cart below
    // would prove nothing.
    expect(cart.Order.AddCourseById(9, caller('new')).status).toBe('Success');

    expect(itemStates.Course.DeleteCourseById(9, caller('admin')).status).toBe('Success');
    expect(openCart(caller('new').user!)?.lines).toEqual([]);
    expect(caller('buyer').user?.courseIds).not.toContain(9);
    expect(
      [...store.entries, ...store.marks, ...store.reports].filter(
        ({ kind, itemId }) => kind === 'course' && itemId === 9,
      ),
    ).toEqual([]);
    expect([orders(), ofProduct()]).toEqual(before);
    expect(itemStates.Course.DeleteCourseById(9, caller('admin')).status).toBe('NotFound');
  });

  it('ends an off code that was for that course alone', () => {
    // Holds the stored object itself, so its state can be read after the deletion, which switches
    // the code off and does not remove it.
    const code = found(store.offCodes.find(({ oneCourseOnly, isActive }) => oneCourseOnly && isActive));
    itemStates.Course.DeleteCourseById(code.courseId, caller('admin'));
    expect(code.isActive).toBe(false);
  });

  it('tells the two kinds of article apart', () => {
    // Article 191 belongs to a product, so the operation for course articles must not find it,
    // even for an admin.
    expect(itemStates.Article.DeleteArticleById(191, caller('admin')).status).toBe('NotFound');
    expect(itemStates.Article.DeleteProductArticleById(191, caller('admin')).status).toBe('Success');
    expect(store.articles.map(({ id }) => id)).not.toContain(191);
  });
});

it("keeps one bank record for an account, whoever's id is sent", () => {
  const read = (name: string) => bank.User.GetTeacherUserBankDetail(undefined, caller(name));
  // Copied so that the last comparison is with the record as it was, not with one changed in the
  // meantime.
  const theirs = structuredClone(read('teacher').data!);
  expect(read('teacher2').status).toBe('NotFound');
  // Sends the id of the other teacher's record, then an id of 0. The first must not touch that
  // record, and the second must change the one just made instead of adding another.
  bank.User.AddOrUpdateUserBankDetail({ ...theirs, bankName: 'first' }, caller('teacher2'));
  bank.User.AddOrUpdateUserBankDetail({ ...theirs, id: 0, bankName: 'second' }, caller('teacher2'));
  expect([read('teacher').data, read('teacher2').data?.bankName]).toEqual([theirs, 'second']);
  expect(store.bankAccounts.filter(({ userId }) => userId === caller('teacher2').user?.id)).toHaveLength(1);
});
