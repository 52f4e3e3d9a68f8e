/*
 * Connects the reading of courses with the domain: home page lists, search, the parts of a course
 * page and a member's own courses. The list functions are factories that take an optional
 * condition, so new, discounted and free courses share one path. The wrapper around each handler
 * decides who is admitted.
 */
import { courseOperations } from '../../src/app/services/operations/courses.ts';
import { anyone, applicant, member, type Handlers } from '../domain/access/audience.ts';
import { readTags } from '../domain/catalogue/tags.ts';
import { success } from '../domain/common/answers.ts';
import { courseList, courseSearch, firstCourses, isFree, ownedCourses, sameCourses } from '../domain/courses/lists.ts';
import { courseImages, courseLessons, courseTeacher, voices } from '../domain/courses/page.ts';
import { courseDetail } from '../domain/courses/records.ts';
import { isDiscounted, partOf } from '../domain/items/items.ts';
import { store } from '../store/index.ts';

/**
 * The arrow in `GetCourseDetailVideosById2` hands on the id alone, so lessons are read as for a
 * visitor, whoever asks; `GetAuthCourseDetailVideosById2` lets `courseLessons` see the member. For
 * the teachers' variants `applicant` must not be replaced by `holder` without checking that those
 * who await activation still get an answer.
 */
export const courses: Handlers<typeof courseOperations> = {
  Course: {
    GetAllCoursesCategory: anyone(() => success(store.courseCategories)),
    GetHomeNewCourses: anyone(firstCourses()),
    GetHomeOffPricedCourses: anyone(firstCourses(isDiscounted)),
    GetHomeTopViewedCourses: anyone(firstCourses(isFree)),
    GetHomeNewCoursesByFilter: anyone(courseList()),
    GetHomeOffPricedCoursesByFilter: anyone(courseList(isDiscounted)),
    GetHomeTopViewedCoursesByFilter: anyone(courseList(isFree)),
    GetCoursesByFilter: anyone(courseSearch),
    // Its further pages are asked for as those of GetCoursesByFilter.
    GetQuestionCoursesByFilter: anyone(courseSearch),
    GetHomeCourseUserVoice: anyone(() => voices((voice) => voice.isShow)),

    GetCourseDetailById: anyone(partOf('course', courseDetail)),
    GetCourseDetailCategoriesById: anyone(partOf('course', (course) => course.categoryIds)),
    GetCourseDetailImagesById: anyone(courseImages),
    GetCourseDetailTeacherById: anyone(courseTeacher),
    GetCourseDetailVideosById2: anyone((id) => courseLessons(id)),
    GetAuthCourseDetailVideosById2: member(courseLessons),
    GetCourseTags: anyone(readTags('course')),
    GetCourseUserVoice: anyone((id) => voices((voice) => voice.courseId === id)),
    GetSameCoursesById: anyone(sameCourses),

    // The course page sends these for every teacher. One who awaits activation sees what every member sees.
    GetCourseDetailById2: applicant(['Teacher'], partOf('course', courseDetail)),
    GetCourseDetailImagesById2: applicant(['Teacher'], courseImages),
    GetAuthCourseDetailVideosById3: applicant(['Teacher'], courseLessons),

    GetUserCoursesId: member((_, user) => success(user.courseIds)),
    GetUserCoursesByFilter: member(ownedCourses),
  },
};
