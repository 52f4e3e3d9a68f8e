import { json, nothing } from '../contract.ts';
import type {
  CourseDetail,
  CourseEditRequest,
  CourseMediaComment,
  CoursePriceByPercentRequest,
} from '../records/course.ts';

/** Writing a course, discounting it, and keeping what its students say. */
export const courseAuthoringOperations = {
  Course: {
    AddOrUpdateCourse: json<CourseEditRequest>('AddCourse'),
    AdminAddOrUpdateUserVoice: json<CourseMediaComment>(),
    AdminDeleteUserVoice: json<number>(),
    AdminUpdateCourse: json<CourseEditRequest>(),
    GetAdminCourseDetailById: json<number, CourseDetail>(),
    GetAdminCourseUserVoices: json<number, CourseMediaComment[]>(),
    RemoveAllTeacherCourseOffPrice: nothing(),
    UpdateCoursePriceByPercent: json<CoursePriceByPercentRequest>(),
    UpdateCoursePriceByPercent2: json<CoursePriceByPercentRequest>(),
  },
};
