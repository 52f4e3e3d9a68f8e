import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseVideo, CourseVideoRequest } from '../../../src/app/services/records/course.ts';
import { bank } from '../../operations/bank.ts';
import { cart } from '../../operations/cart.ts';
import { courses } from '../../operations/courses.ts';
import { itemStates } from '../../operations/item-states.ts';
import { lessons } from '../../operations/lessons.ts';
import { pickers } from '../../operations/pickers.ts';
import { products } from '../../operations/products.ts';
import { seed } from '../../seed/index.ts';
import { store } from '../../store/index.ts';
import { as, visitor } from '../../testing/fixtures.ts';
import type { Caller } from '../access/audience.ts';
import { setRole } from '../access/roles.ts';
import { openCart } from '../cart/carts.ts';
import { found } from '../common/answers.ts';
import { courseGallery, lessonList } from '../courses/parts.ts';

const account = (name: string): Caller => as(found(store.users.find(({ email }) => email.startsWith(`${name}@`))));
const all = { isFiltered: false, pageId: 1, takeEntity: 36, title: null };
/** The demonstration teacher's new course: inactive, without lessons. */
const courseId = 61;

beforeEach(() => void seed());

describe('lessons', () => {
  const lesson = (change: Partial<CourseVideo> = {}): CourseVideoRequest => ({
    courseId,
    video: { ...store.courses[0].lessons[0], id: null, isActive: true, ...change },
  });
  const stored = () => lessons.Course.GetTeacherCourseDetailVideosById(courseId, account('teacher')).data ?? [];

  it('start inactive, keep their state when changed, and can be deleted', () => {
    lessons.Course.AddOrUpdateVideo(lesson(), account('teacher'));
    const [{ id }] = stored();
    lessons.Course.AdminAddOrUpdateVideo(lesson({ id, courseTitle: 'renamed' }), account('superadmin'));
    expect(stored()).toMatchObject([{ id, courseTitle: 'renamed', isActive: false }]);
    lessons.Course.DeleteVideo(id!, account('teacher'));
    expect(stored()).toEqual([]);
  });

  it('are out of reach for another teacher, even one who is an admin too', () => {
    lessons.Course.AddOrUpdateVideo(lesson(), account('teacher'));
    const [{ id }] = stored();
    const other = account('teacher2');
    setRole(other.user!, 'Admin', 'Active');
    const theirs = found(store.courses.find(({ teacherId }) => teacherId === other.user?.id)).id;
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
    expect(lessons.Course.AddOrUpdateVideo(lesson(change), account('teacher')).status).toBe('Error');
  });

  it('and images of the demonstration data can all be saved as they are', () => {
    expect(store.courses.flatMap(lessonList.of).filter((lesson) => !lessonList.isSound(lesson))).toEqual([]);
    expect(store.courses.flatMap(courseGallery.of).filter((image) => !courseGallery.isSound(image))).toEqual([]);
  });
});

describe('states', () => {
  it('make a course public once it is activated', () => {
    const shown = () => courses.Course.GetCourseDetailById(courseId, visitor);
    expect(shown().status).toBe('NotFound');
    itemStates.Course.ActiveCourseById(courseId, account('admin'));
    expect(shown().data).not.toHaveProperty('isShared');
    expect(shown().status).toBe('Success');
    itemStates.Course.DeActiveCourseById(courseId, account('admin'));
    expect(itemStates.Course.GetCourseById({ id: courseId }, visitor).status).toBe('NotFound');
  });

  it('show an edit to its seller and to admins, and to the public once it is approved', () => {
    const { id, price } = found(
      store.products.find(({ edit, sellerId }) => edit && sellerId === account('seller').user?.id),
    );
    const prices = () => [
      products.Product.GetProductDetailById(id, visitor).data?.price,
      pickers.Product.GetSellerProductsByFilter(all, account('seller')).data?.products.find((each) => each.id === id)
        ?.price,
      itemStates.Product.GetEditProductById({ id }, account('admin')).data?.price,
    ];
    const proposed = price + 150_000;
    expect(prices()).toEqual([price, proposed, proposed]);
    itemStates.Product.ActiveEditProductById(id, account('admin'));
    expect(prices()).toEqual([proposed, proposed, proposed]);
  });

  it("keep a teacher's share between 0 and 100, and other teachers from the record that holds it", () => {
    const save = (percent: number) =>
      itemStates.Course.AddOrUpdateTeacherPortion({ courseId, percent }, account('admin')).status;
    expect([42.5, -1, 101].map(save)).toEqual(['Success', 'Error', 'Error']);
    expect(itemStates.Course.GetCourseEditById(courseId, account('teacher')).data?.portionPercent).toBe(42.5);
    expect(itemStates.Course.GetCourseEditById(courseId, account('teacher2')).status).toBe('AccessDenied');
  });
});

describe('deleting', () => {
  it('takes a course from its owners and from carts, and leaves orders and the product of the same number', () => {
    const orders = () => store.carts.filter(({ paidDate }) => paidDate);
    const ofProduct = () => store.entries.filter(({ kind, itemId }) => kind === 'product' && itemId === 9);
    const before = structuredClone([orders(), ofProduct()]);
    expect(cart.Order.AddCourseById(9, account('new')).status).toBe('Success');

    expect(itemStates.Course.DeleteCourseById(9, account('admin')).status).toBe('Success');
    expect(openCart(account('new').user!)?.lines).toEqual([]);
    expect(account('buyer').user?.courseIds).not.toContain(9);
    expect(
      [...store.entries, ...store.marks, ...store.reports].filter(
        ({ kind, itemId }) => kind === 'course' && itemId === 9,
      ),
    ).toEqual([]);
    expect([orders(), ofProduct()]).toEqual(before);
    expect(itemStates.Course.DeleteCourseById(9, account('admin')).status).toBe('NotFound');
  });

  it('tells the two kinds of article apart', () => {
    expect(itemStates.Article.DeleteArticleById(191, account('admin')).status).toBe('NotFound');
    expect(itemStates.Article.DeleteProductArticleById(191, account('admin')).status).toBe('Success');
    expect(store.articles.map(({ id }) => id)).not.toContain(191);
  });
});

it("keeps one bank record for an account, whoever's id is sent", () => {
  const read = (name: string) => bank.User.GetTeacherUserBankDetail(undefined, account(name));
  const theirs = structuredClone(read('teacher').data!);
  expect(read('teacher2').status).toBe('NotFound');
  bank.User.AddOrUpdateUserBankDetail({ ...theirs, bankName: 'first' }, account('teacher2'));
  bank.User.AddOrUpdateUserBankDetail({ ...theirs, id: 0, bankName: 'second' }, account('teacher2'));
  expect([read('teacher').data, read('teacher2').data?.bankName]).toEqual([theirs, 'second']);
  expect(store.bankAccounts.filter(({ userId }) => userId === account('teacher2').user?.id)).toHaveLength(1);
});
