import { json } from '../contract.ts';
import type { CourseImage, CourseImageRequest, CourseVideo, CourseVideoRequest } from '../records/course.ts';

/** The lessons and the gallery of a course, for its teacher and for the super admin. */
export const lessonOperations = {
  Course: {
    AddOrUpdateImage: json<CourseImageRequest>(),
    AddOrUpdateVideo: json<CourseVideoRequest>(),
    AdminAddOrUpdateImage: json<CourseImageRequest>(),
    AdminAddOrUpdateVideo: json<CourseVideoRequest>(),
    AdminDeleteImage: json<number>(),
    AdminDeleteVideo: json<number>(),
    DeleteImage: json<number>(),
    DeleteVideo: json<number>(),
    GetAdminCourseDetailImagesById: json<number, CourseImage[]>(),
    GetAdminCourseDetailVideosById: json<number, CourseVideo[]>(),
    GetTeacherCourseDetailImagesById: json<number, CourseImage[]>(),
    GetTeacherCourseDetailVideosById: json<number, CourseVideo[]>(),
  },
};
