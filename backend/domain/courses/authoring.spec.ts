/*
 * Calls the operations of `courseAuthoring` as a teacher or as the super admin, then checks the
 * answered status and what the store holds. A teacher's save waits in the course's `edit` until
 * `approve` applies it, while the super admin's save and the discounts change the course at once.
 * Every test starts from the four courses that `beforeEach` puts in the store.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CourseEditRequest, CourseMediaComment } from '../../../src/app/services/records/course.ts';
import { courseAuthoring } from '../../operations/course-authoring.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, as, aUser } from '../../testing/fixtures.ts';
import { approve } from '../common/edits.ts';

const api = courseAuthoring.Course;
const teacher = aUser(1, { roles: { Teacher: 'Active' } });
const owner = aUser(2, { name: 'سارا', family: 'راد', roles: { SuperAdmin: 'Active' } });
const course = (id: number) => store.courses.find((course) => course.id === id)!;
/**
 * Settings that a teacher's save must not touch. Each differs from what `request` sends, such as a
 * portion of 70 against 99, so one that slips through shows up in the comparison.
 */
const adminsOwn = {
  imageUrl: '/own.webp',
  videoUrl: 'own',
  hasDegree: true,
  examPrice: 7,
  portionPercent: 70,
  isBuy: true,
};

// The teacher has one course at full price, one with a discount and a free one; course 4 is
// another teacher's and must stay as it is. No testimonials are passed, yet the last test expects
// none, so the tests also rely on `fill` to empty the lists it is not given.
beforeEach(() =>
  fill({
    users: [teacher, owner],
    courseCategories: [{ courseCategoryId: 5, title: '', urlTitle: '', parentId: 1 }],
    courses: [
      aCourse(1, { teacherId: 1, price: 1000, ...adminsOwn }),
      aCourse(2, { teacherId: 1, price: 999, offPrice: 500 }),
      aCourse(3, { teacherId: 1, price: 0 }),
      aCourse(4, { teacherId: 9, price: 1000, offPrice: 100 }),
    ],
  }),
);

/**
 * Valid for both kinds of save, so that a test names just the field it is about. It carries the
 * super admin's fields even when a teacher sends it, which lets the tests prove that they are
 * ignored.
 */
const request = (change: Partial<CourseEditRequest>): CourseEditRequest => ({
  ...{ courseId: 1, courseName: 'ریمپ', price: 2000, offPrice: 0, categoryIds: [5], level: '', isFinished: false },
  ...{ shortDescription: 'کوتاه', description: '<p onclick="x()">بلند</p>', videoTime: '00:00', size: '1 MB' },
  ...{ imageName: '/sent.webp', imageNamePNG: '/sent.png', videoName: 'sent', stoppedReason: '', point: 1 },
  ...{ hasDegree: false, freeExamCount: 9, examPrice: 9, examLevelCount: 9, portionPercent: 99, portionPrice: 9 },
  ...{ isBuy: false, isVip: true, isStopped: false },
  ...change,
});

describe('saving a course', () => {
  // Category 5 is sent twice and 77 does not exist, so [5, 5, 77] is stored as [5]. The sent
  // portion of 99 gives way to the usual 60.
  it('starts a new one inactive, with nothing that only the super admin decides', () => {
    api.AddOrUpdateCourse(request({ courseId: null, categoryIds: [5, 5, 77] }), as(teacher));
    expect(store.courses.at(-1)).toMatchObject({
      ...{ teacherId: 1, isActive: false, description: '<p>بلند</p>', categoryIds: [5] },
      ...{ imageUrl: '/assets/images/in-progress.webp', portionPercent: 60, portionPrice: 0, point: 100, isVip: false },
    });
  });

  it("lets a teacher's edit wait, and keeps the super admin's settings through its approval", () => {
    api.AddOrUpdateCourse(request({}), as(teacher));
    expect(course(1)).toMatchObject({ name: 'item 1', price: 1000 });
    approve(course(1));
    expect(course(1)).toMatchObject({ name: 'ریمپ', price: 2000, ...adminsOwn });
  });

  // The waiting edit has to go as well: if it stayed, a later approval would put the teacher's
  // price of 5 over the 2000 saved here.
  it("takes all of the super admin's save at once, in place of a waiting edit", () => {
    api.AddOrUpdateCourse(request({ price: 5 }), as(teacher));
    api.AdminUpdateCourse(request({}), as(owner));
    expect(course(1)).toMatchObject({
      price: 2000,
      imageUrl: '/sent.webp',
      videoUrl: 'sent',
      portionPercent: 99,
      isBuy: false,
    });
    expect(course(1).edit).toBeUndefined();
  });

  // Course 4 exists but has another teacher, hence AccessDenied, while 99 names no course. An
  // `offPrice` of 2001 is above the price of 2000, and category 77 is dropped as unknown, which
  // leaves the course without any.
  it.each<[Partial<CourseEditRequest>, string]>([
    [{ courseId: 4 }, 'AccessDenied'],
    [{ courseId: 99 }, 'NotFound'],
    [{ offPrice: 2001 }, 'Error'],
    [{ price: 0.5 }, 'Error'],
    [{ price: -1, offPrice: -1 }, 'Error'],
    [{ price: 90_000_000_001 }, 'Error'],
    [{ categoryIds: [77] }, 'Error'],
  ])("refuses a teacher's %j", (change, status) => {
    expect(api.AddOrUpdateCourse(request(change), as(teacher)).status).toBe(status);
    // A refused save must not leave a waiting edit behind, on this course or another.
    expect(store.courses.filter(({ edit }) => edit)).toEqual([]);
  });

  // An explicit `isBuy: undefined` overrides the value in `request`, so it stands for a flag that
  // was not sent.
  it.each<Partial<CourseEditRequest>>([
    { videoName: '../x' },
    { imageName: 'javascript:x()' },
    { portionPercent: 101 },
    { examPrice: -1 },
    { isBuy: undefined },
  ])("refuses the super admin's %o", (change) => {
    expect(api.AdminUpdateCourse(request(change), as(owner)).status).toBe('Error');
    expect(course(1).name).toBe('item 1');
  });
});

describe('discounts', () => {
  const offPrices = () => store.courses.map(({ offPrice }) => offPrice);

  // The off prices start as [0, 500, 0, 100]. Ten percent off 1000 gives 900, and off 999 it gives
  // 899.1, rounded to 899. Course 2 keeps its 500 unless all are meant or it is named itself, and
  // naming the free course 3 is an error.
  it.each([
    ['UpdateCoursePriceByPercent', 10, false, 0, 'Success', [900, 500, 0, 100]],
    ['UpdateCoursePriceByPercent', 10, true, 0, 'Success', [900, 899, 0, 100]],
    ['UpdateCoursePriceByPercent', 100, true, 0, 'Error', [0, 500, 0, 100]],
    ['UpdateCoursePriceByPercent2', 10, false, 2, 'Success', [0, 899, 0, 100]],
    ['UpdateCoursePriceByPercent2', 10, false, 3, 'Error', [0, 500, 0, 100]],
    ['UpdateCoursePriceByPercent2', 10, false, 4, 'AccessDenied', [0, 500, 0, 100]],
  ] as const)('%s of %i percent, all: %s, course %i', (operation, percent, allCourse, courseId, status, expected) => {
    expect(api[operation]({ percent, allCourse, courseId }, as(teacher)).status).toBe(status);
    expect(offPrices()).toEqual(expected);
  });

  // Course 1 is live at 1000 with an edit waiting at 2000, so 50 percent writes 500 to the course
  // and 1000 to the edit, in place of the 1999 the teacher sent. Removal likewise clears both
  // places, or approving course 2 would bring its 1999 back.
  it('outlast the approval of a waiting edit, and so does their removal', () => {
    api.AddOrUpdateCourse(request({ courseId: 1, price: 2000, offPrice: 1999 }), as(teacher));
    api.AddOrUpdateCourse(request({ courseId: 2, price: 2000, offPrice: 1999 }), as(teacher));
    api.UpdateCoursePriceByPercent({ percent: 50, allCourse: false, courseId: 0 }, as(teacher));
    expect(course(1).offPrice).toBe(500);
    approve(course(1));
    expect(course(1).offPrice).toBe(1000);

    api.RemoveAllTeacherCourseOffPrice(undefined, as(teacher));
    approve(course(2));
    expect(offPrices()).toEqual([0, 0, 0, 100]);
  });
});

describe('testimonials', () => {
  const save = (change: Partial<CourseMediaComment>) =>
    api.AdminAddOrUpdateUserVoice(
      {
        id: 0,
        buyerUserId: 2,
        courseId: 1,
        parentId: null,
        userName: '',
        comment: 'خوب',
        ...change,
      } as CourseMediaComment,
      as(owner),
    ).status;

  // `keep` assigns into the stored record, so `stored` shows later saves without a new lookup.
  // Parent and name are set by hand to values the server would not produce, which proves they are
  // kept; a new buyer then renames the record, and a move to course 2 finds nothing.
  it('are named after their student, and keep parent and name through a change', () => {
    save({});
    const [stored] = store.testimonials;
    expect(stored.userName).toBe('سارا راد');
    Object.assign(stored, { parentId: 7, userName: 'س. ر.' });
    save({ id: stored.id, comment: 'عالی' });
    expect(store.testimonials).toMatchObject([{ comment: 'عالی', parentId: 7, userName: 'س. ر.' }]);
    save({ id: stored.id, buyerUserId: 1 });
    expect(stored.userName).toContain('member 1');
    expect(save({ id: stored.id, courseId: 2 })).toBe('NotFound');
  });

  it('are refused for an unknown student or with an address that could run', () => {
    expect([save({ buyerUserId: 99 }), save({ voiceAddress: 'javascript:x()' })]).toEqual(['NotFound', 'Error']);
    expect(store.testimonials).toEqual([]);
  });
});
