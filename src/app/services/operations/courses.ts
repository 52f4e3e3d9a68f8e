/*
 * Describes how courses are listed and how the parts of a course page are read. The detail,
 * categories, images, videos, teacher and tags have entries of their own, so a page is put
 * together from several calls. CourseService takes this group in through its Course key.
 */
import { get, json, options } from '../contract.ts';
import type {
  Course,
  CourseCategoryRequest,
  CourseDetail,
  CourseFilter,
  CourseImage,
  CourseMediaComment,
  CoursePage,
  CourseVideo,
} from '../records/course.ts';
import type { TagItem } from '../records/entry.ts';
import type { Paging } from '../records/paging.ts';
import type { TeacherUser } from '../records/person.ts';

/**
 * A home list comes in two forms: GetHomeNewCourses takes { count: 8 } and answers with a plain
 * array, while GetHomeNewCoursesByFilter takes a CourseFilter and answers with a CoursePage. Names
 * ending in 2 or 3 have the same types as their siblings, so the compiler won't notice if one is
 * used for another.
 */
export const courseOperations = {
  Course: {
    GetAllCoursesCategory: get<void, CourseCategoryRequest[]>(),
    GetAuthCourseDetailVideosById2: json<number, CourseVideo[]>(),
    GetAuthCourseDetailVideosById3: json<number, CourseVideo[]>(),
    GetCourseDetailById: json<number, CourseDetail>(),
    GetCourseDetailById2: json<number, CourseDetail>(),
    GetCourseDetailCategoriesById: json<number, number[]>(),
    GetCourseDetailImagesById: json<number, CourseImage[]>(),
    GetCourseDetailImagesById2: json<number, CourseImage[]>(),
    GetCourseDetailTeacherById: json<number, TeacherUser>(),
    GetCourseDetailVideosById2: json<number, CourseVideo[]>(),
    GetCourseTags: json<number, TagItem[]>(),
    GetCourseUserVoice: json<number, CourseMediaComment[]>(),
    GetCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetHomeCourseUserVoice: options<void, CourseMediaComment[]>(),
    GetHomeNewCourses: get<{ count: number }, Course[]>(),
    GetHomeNewCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetHomeOffPricedCourses: get<{ count: number }, Course[]>(),
    GetHomeOffPricedCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetHomeTopViewedCourses: get<{ count: number }, Course[]>(),
    GetHomeTopViewedCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetQuestionCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetSameCoursesById: json<number, Course[]>(),
    GetUserCoursesByFilter: json<Paging, CoursePage>(),
    GetUserCoursesId: get<void, number[]>(),
  },
};
