/*
 * Calls course and exam operations as different callers and checks how much each one gets: lesson
 * addresses, unpublished courses, search pages, payments and owned courses. Each test fills the
 * store itself before its first call. Callers are handed over as sessions through `as`, so a user
 * goes into the store only where an answer has to look that user up, as with the teacher of the
 * unpublished course.
 */
import { expect, it } from 'vitest';
import type { CourseFilter, CourseVideo } from '../../../src/app/services/records/course.ts';
import type { ExamUpdate } from '../../../src/app/services/records/exam.ts';
import { courses } from '../../operations/courses.ts';
import { exams } from '../../operations/exams.ts';
import type { Exam } from '../../store/exams.ts';
import { fill, store } from '../../store/index.ts';
import { aCourse, as, aUser, visitor } from '../../testing/fixtures.ts';
import type { Caller } from '../access/audience.ts';

const teacher = aUser(1, { roles: { Teacher: 'Active' } });
const otherTeacher = aUser(2, { roles: { Teacher: 'Active' } });
/**
 * Holds the teacher role without its being active, and must see no more than a plain member.
 */
const waitingTeacher = aUser(5, { roles: { Teacher: 'DeActive' } });
/**
 * Ownership is the course id in `courseIds`; this user has no role at all.
 */
const owner = aUser(3, { courseIds: [1] });
const member = aUser(4);

const lesson = (courseTitle: string, change: Partial<CourseVideo> = {}) =>
  ({
    courseTitle,
    videoUrl: '/file',
    hasPrediction: true,
    videoUrlOnline: 'film',
    isActive: true,
    isFree: false,
    ...change,
  }) as CourseVideo;
/**
 * One lesson for each case: active but locked, active and free for everybody, and inactive.
 */
const lessons = [lesson('locked'), lesson('free', { isFree: true }), lesson('draft', { isActive: false })];

/**
 * The expected line for a lesson that may be watched: its file, and the video id `film` turned
 * into the path it is served from. For a locked lesson both addresses must be empty, so that
 * trimming leaves the bare title.
 */
const open = (title: string) => `${title} /file /films/course-videos/film`;

type Lessons = 'GetCourseDetailVideosById2' | 'GetAuthCourseDetailVideosById2' | 'GetAuthCourseDetailVideosById3';

// Course 2 has a price of 0, which opens its locked lesson even to a visitor. The inactive lesson
// appears for the course's own teacher and is missing for everybody else, the owner included.
it.each<[string, Lessons, Caller, number, string[]]>([
  ['a visitor', 'GetCourseDetailVideosById2', visitor, 1, ['locked', open('free')]],
  ['a member', 'GetAuthCourseDetailVideosById2', as(member), 1, ['locked', open('free')]],
  ['a teacher of others', 'GetAuthCourseDetailVideosById3', as(otherTeacher), 1, ['locked', open('free')]],
  ['a teacher who waits', 'GetAuthCourseDetailVideosById3', as(waitingTeacher), 1, ['locked', open('free')]],
  ['its owner', 'GetAuthCourseDetailVideosById2', as(owner), 1, [open('locked'), open('free')]],
  ['a visitor of a free course', 'GetCourseDetailVideosById2', visitor, 2, [open('locked'), open('free')]],
  ['its teacher', 'GetAuthCourseDetailVideosById3', as(teacher), 1, [open('locked'), open('free'), open('draft')]],
])('tells %s where the lessons are that they may watch', (_, operation, caller, id, seen) => {
  fill({ courses: [aCourse(1, { teacherId: teacher.id, lessons }), aCourse(2, { price: 0, lessons })] });
  const answer = courses.Course[operation](id, caller).data;
  expect(answer?.map((lesson) => `${lesson.courseTitle} ${lesson.videoUrl} ${lesson.videoUrlOnline}`.trim())).toEqual(
    seen,
  );
});

// `teacher` is stored here because `teacherUser` in the answer is looked up by the course's
// `teacherId`.
it('shows an unpublished course to its teacher alone, and to nobody what is not public', () => {
  const draft = { teacherId: teacher.id, isActive: false, portionPercent: 60, edit: { name: 'new' }, lessons };
  fill({ users: [teacher], courses: [aCourse(1, draft)] });
  expect(courses.Course.GetCourseDetailById(1, visitor).status).toBe('NotFound');
  expect(courses.Course.GetCourseDetailById(1, as(owner)).status).toBe('NotFound');
  // The member is turned away for lacking the teacher role. The other teacher has the role but not
  // the course, and gets the same NotFound as for an id that does not exist.
  expect(courses.Course.GetCourseDetailById2(1, as(member)).status).toBe('AccessDenied');
  expect(courses.Course.GetCourseDetailById2(1, as(otherTeacher)).status).toBe('NotFound');
  const { data } = courses.Course.GetCourseDetailById2(1, as(teacher));
  // The name is still 'item 1' although an edit with the name 'new' waits, so the answer must not
  // mix in the edit.
  expect(data).toMatchObject({ id: 1, name: 'item 1', teacherUser: { id: teacher.id } });
  for (const secret of ['lessons', 'edit', 'portionPercent', 'soldCount']) expect(data).not.toHaveProperty(secret);
});

// Courses 1 and 4 are active and in category 5, so pages of one course make a `pageCount` of 2,
// and with this `sortId` course 4 comes second. The answer also normalises the filter: '5,6'
// becomes [5, 6] and an empty title becomes null.
it('answers a search with its whole filter, from which the client writes the next address', () => {
  const category = { categoryIds: [5] };
  fill({
    courses: [aCourse(1, category), aCourse(2, { ...category, isActive: false }), aCourse(3), aCourse(4, category)],
  });
  const filter: CourseFilter = { isFiltered: true, takeEntity: 1, pageId: 2, title: '', categoryIds: '5,6', sortId: 2 };
  const { data } = courses.Course.GetCoursesByFilter(filter, visitor);
  expect(data).toMatchObject({ pageId: 2, pageCount: 2, endPage: 2, takeEntity: 1, sortId: 2, categoryIds: [5, 6] });
  expect(data).toMatchObject({ startPrice: null, endPrice: null, title: null, courses: [{ id: 4 }] });

  // The same fruitless filter gives NotFound from the search but Success with an empty list from
  // the home page operation, which still counts one page.
  const plain = { isFiltered: false, takeEntity: 12, pageId: 1, title: 'nothing' };
  expect(courses.Course.GetCoursesByFilter(plain, visitor).status).toBe('NotFound');
  expect(courses.Course.GetHomeNewCoursesByFilter(plain, visitor)).toMatchObject({
    status: 'Success',
    data: { courses: [], sortId: 0, categoryIds: null, pageCount: 1 },
  });
});

// The request claims a price of 1, yet the payment is opened for the 5000 on the stored exam.
it('opens payments for own unpaid exams at the price the server knows', () => {
  const exam = (examId: number, userId: number, isPay = false) => ({ examId, userId, isPay, examPrice: 5000 }) as Exam;
  fill({ exams: [exam(1, member.id), exam(2, owner.id), exam(3, member.id, true)] });
  const asked = (examId: number) => ({ examId, examPrice: 1 }) as ExamUpdate;
  const { data: authority } = exams.Course.PhonePayExam(asked(1), as(member));
  expect(store.payments).toMatchObject([{ kind: 'exam', targetId: 1, amount: 5000, phone: true, authority }]);
  // Exam 2 is another member's, 3 is already paid and 4 does not exist; all of them get the same
  // Error.
  for (const id of [2, 3, 4]) expect(exams.Course.PayExam(asked(id), as(member)).status).toBe('Error');
});

it('lists the courses that the caller owns', () => {
  fill({ courses: [aCourse(1), aCourse(2)] });
  const { data } = courses.Course.GetUserCoursesByFilter({ takeEntity: 12, pageId: 1, title: null }, as(owner));
  expect(data?.courses.map(({ id }) => id)).toEqual([1]);
});
