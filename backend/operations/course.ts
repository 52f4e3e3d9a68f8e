/*
 * Answers what the client asks about courses: lists, the parts of a course page, voices,
 * reactions, discussions and exam payments. Lists start from `courses`, which keeps active ones,
 * and end as cards. Parts of a page are built with `partOf`, whose handlers take an id and the
 * caller, and `member` or `teacher` narrow who gets through. Discussions and reactions come
 * ready-made from `entryHandlers` and `markHandlers`. The table at the end only combines these
 * pieces.
 */
import type { courseOperations } from '../../src/app/services/course.operations.ts';
import type {
  Course,
  CourseDetail,
  CourseFilter,
  CourseMediaComment,
  CourseVideo,
} from '../../src/app/services/records/course.ts';
import type { ExamUpdate } from '../../src/app/services/records/exam.ts';
import { member, type Caller } from '../access.ts';
import { denied, error, notFound, success, type Handlers } from '../answers.ts';
import { entryHandlers } from '../entries.ts';
import { itemFor, itemPage, ownerOf, partOf, runs } from '../items.ts';
import { newestFirst, select } from '../lists.ts';
import { markHandlers } from '../marks.ts';
import { startPayment, verifyPayment } from '../payments.ts';
import { teacherUser } from '../people.ts';
import { store, type StoredCourse } from '../store.ts';
import { videosFor } from '../videos.ts';

/**
 * Gives null when the owner is not found; cards and details pass that null on, while
 * `GetCourseDetailTeacherById` turns it into not found.
 */
const teacherOf = (course: StoredCourse) => {
  const teacher = ownerOf(course);
  return teacher ? teacherUser(teacher) : null;
};

/**
 * The fields are picked one by one, so a new stored field stays out of the lists until it is added
 * here.
 */
export const courseCard = (course: StoredCourse): Course => ({
  id: course.id,
  name: course.name,
  price: course.price,
  offPrice: course.offPrice,
  shortDescription: course.shortDescription,
  description: course.description,
  imageUrl: course.imageUrl,
  createDate: course.createDate,
  lastUpdateDate: course.lastUpdateDate,
  isBuy: course.isBuy,
  isActive: course.isActive,
  isEdited: course.isEdited,
  teacher: teacherOf(course),
});

/** The public record: what the teacher earns, what awaits approval and what has its own operation stay behind. */
export function courseDetail(course: StoredCourse): CourseDetail {
  // These names are taken out only to keep them from `detail`. Whatever else is stored goes to the
  // client, so a new private field must be added to this line.
  const { teacherId, soldCount, lessons, images, tags, edit, portionPercent, portionPrice, ...detail } = course;
  return { ...detail, teacherUser: teacherOf(course) };
}

/** The active courses of a list, newest first. */
const courses = (isListed: (course: StoredCourse) => boolean = () => true): StoredCourse[] =>
  store.courses.filter((course) => course.isActive && isListed(course)).sort(newestFirst);

/**
 * An `offPrice` of 0 stands for no discount: a course with price 100 and offPrice 0 is neither
 * discounted nor free.
 */
const isDiscounted = (course: StoredCourse): boolean => course.offPrice !== 0;
const isFree = (course: StoredCourse): boolean => course.price === 0;

/**
 * Without a condition the default of `courses` applies and every active course counts. A `count`
 * beyond the length returns what there is.
 */
const first =
  (isListed?: (course: StoredCourse) => boolean) =>
  ({ count }: { count: number }) =>
    success(courses(isListed).slice(0, count).map(courseCard));

/**
 * Cards are built after `select`, so the filter works on the stored courses and can use fields
 * that cards lack.
 */
const page = (filter: CourseFilter, found: StoredCourse[]) =>
  itemPage(filter, 'courses', select(found, filter).map(courseCard));

/**
 * An empty page is still a success here, in contrast to `search`. The courses are read anew for
 * each request.
 */
const list = (isListed?: (course: StoredCourse) => boolean) => (filter: CourseFilter) =>
  success(page(filter, courses(isListed)));

const search = (filter: CourseFilter) => {
  const found = page(filter, courses());
  // Looks at the selected page, not at all active courses, so a filter that matches none is
  // answered as not found.
  return found.courses.length ? success(found) : notFound();
};

/** Where the films of lessons lie whose address is a mere file name. */
const filmFolder = '/assets/video/';

const addressed = (lesson: CourseVideo): CourseVideo => {
  const { videoUrl, hasPrediction, videoUrlOnline, hasPredictionOnline } = lesson;
  // Works on a copy, so the stored lesson keeps its short address. `intro.mp4` without
  // `hasPrediction` becomes `/assets/video/intro.mp4`; an address already flagged, or an empty
  // one, stays as it is. Setting both flags to true tells the receiver that no folder must be
  // added again.
  return {
    ...lesson,
    videoUrl: hasPrediction || !videoUrl ? videoUrl : filmFolder + videoUrl,
    hasPrediction: true,
    videoUrlOnline: hasPredictionOnline || !videoUrlOnline ? videoUrlOnline : filmFolder + videoUrlOnline,
    hasPredictionOnline: true,
  };
};

/**
 * The addresses are completed first; `videosFor` then decides by the user what to hand out.
 */
const lessons = partOf('course', (course, user) => videosFor(course, course.lessons.map(addressed), user));
const detail = partOf('course', courseDetail);
/**
 * Inactive images are shown only to a user for whom `runs` holds.
 */
const images = partOf('course', (course, user) =>
  course.images.filter((image) => image.isActive || runs(user, course)),
);

/**
 * Teachers ask operations of their own, whose answers include what they have not published yet. The client asks them for
 * teachers who wait for their activation, too; these see what every member sees.
 */
const teacher = <Reply>(read: (id: number, caller: Caller) => Reply) =>
  member((id: number, user) => (user.roles.Teacher ? read(id, { user }) : denied<undefined>()));

/** Voices of students, the preferred ones first. */
const voices = (isHeard: (voice: CourseMediaComment) => boolean) =>
  success(
    store.testimonials
      .filter((voice) => voice.isActive && voice.voiceAddress && isHeard(voice))
      .sort((one, other) => Number(other.isTop) - Number(one.isTop)),
  );

/** Opens a payment for an exam that the member holds but has not paid for, at the price that it was issued with. */
const payExam = (phone: boolean) =>
  member(({ examId }: ExamUpdate, user) => {
    // Id and user must both match, so another member's exam gets the same error as one that does
    // not exist.
    const exam = store.exams.find((exam) => exam.examId === examId && exam.userId === user.id);
    if (!exam || exam.isPay || exam.isDone) return error();
    // The amount comes from the stored exam; of the request only the id is used.
    return success(startPayment('exam', user, examId, exam.examPrice, { phone }));
  });

const entries = entryHandlers('course');
const marks = markHandlers('course');

/**
 * Handlers without a wrapper also answer visitors. `GetSameCoursesById` leaves out the course
 * itself and needs one shared category: a course in 1 and 2 matches one in 2 and 5, but not one in
 * 3. `GetUserCoursesByFilter` switches `isFiltered` off before it lists the member's own courses,
 * and as it goes through `list`, inactive ones are missing.
 */
export const course: Handlers<typeof courseOperations> = {
  GetAllCoursesCategory: () => success(store.courseCategories),
  GetHomeNewCourses: first(),
  GetHomeOffPricedCourses: first(isDiscounted),
  GetHomeTopViewedCourses: first(isFree),
  GetHomeNewCoursesByFilter: list(),
  GetHomeOffPricedCoursesByFilter: list(isDiscounted),
  GetHomeTopViewedCoursesByFilter: list(isFree),
  GetCoursesByFilter: search,
  // Its further pages are asked for as those of GetCoursesByFilter.
  GetQuestionCoursesByFilter: search,
  GetHomeCourseUserVoice: () => voices((voice) => voice.isShow),

  GetCourseDetailById: detail,
  GetCourseDetailById2: teacher(detail),
  GetCourseDetailCategoriesById: partOf('course', (course) => course.categoryIds),
  GetCourseDetailImagesById: images,
  GetCourseDetailImagesById2: teacher(images),
  GetCourseDetailTeacherById: (id, { user }) => {
    const found = itemFor(user, 'course', id);
    // A course that this user cannot get and a course without a known teacher end in the same
    // answer. The local `teacher` hides the wrapper of that name.
    const teacher = found && teacherOf(found);
    return teacher ? success(teacher) : notFound<undefined>();
  },
  // Passes no user even when the caller is signed in, so the answer is the one for visitors; the
  // next operation passes the member.
  GetCourseDetailVideosById2: (id) => lessons(id, { user: undefined }),
  GetAuthCourseDetailVideosById2: member((id, user) => lessons(id, { user })),
  GetAuthCourseDetailVideosById3: teacher(lessons),
  GetCourseTags: partOf('course', (course) => course.tags),
  // Unlike the home page, this does not require `isShow`; an active voice with an address is
  // enough.
  GetCourseUserVoice: (id) => voices((voice) => voice.courseId === id),
  GetSameCoursesById: partOf('course', ({ id, categoryIds }) =>
    courses((course) => course.id !== id && course.categoryIds.some((category) => categoryIds.includes(category))).map(
      courseCard,
    ),
  ),

  GetUserCoursesId: member((_, user) => success(user.courseIds)),
  GetUserCoursesByFilter: member((filter, { courseIds }) =>
    list(({ id }) => courseIds.includes(id))({ ...filter, isFiltered: false }),
  ),

  AddOrUpdateUserLikedCourse: marks.like,
  GetCourseDetailUserLikedById: marks.liked,
  AddOrUpdateUserViewedCourse: marks.view,
  GetCourseDetailViewedShowById: marks.viewCount,
  CheckUserCourseRating: marks.checkRating,
  AddUserCourseRating: marks.rate,

  GetCourseCommentsByFilter: entries.comments,
  GetAuthCourseCommentsByFilter: entries.memberComments,
  onSendComment: entries.sendComment,
  ReplyCommentById: entries.sendComment,
  ReportComment: entries.reportComment,
  ReportCourse: entries.reportItem,

  GetCourseQuestionsByFilter: entries.questions.page,
  GetCourseQuestionsCountById: entries.questions.count,
  GetCourseQuestionsDetailsById: entries.questions.thread,
  GetCourseHiddenQuestionsByFilter: entries.hiddenQuestions.page,
  GetCourseHiddenQuestionsCountById: entries.hiddenQuestions.count,
  GetCourseHiddenQuestionsDetailsById: entries.hiddenQuestions.thread,
  SetCourseQuestion: entries.sendQuestion,
  ReportQuestion: entries.reportQuestion,

  PayExam: payExam(false),
  PhonePayExam: payExam(true),
  // Works without a signed-in member, so `verifyPayment` has only the request to go by.
  OnlinePaymentExam: (request) => verifyPayment('exam', request),
};
