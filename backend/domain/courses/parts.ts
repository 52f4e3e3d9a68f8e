/*
 * Tells the shared code for item parts where a course keeps its lessons and images, and which
 * check each must pass.
 */
import type { CourseImage, CourseVideo } from '../../../src/app/services/records/course.ts';
import { isSoundImage, isSoundVideo, type PartList } from '../items/parts.ts';

export const lessonList: PartList<'course', CourseVideo> = {
  kind: 'course',
  of: (course) => course.lessons,
  isSound: isSoundVideo,
};

export const courseGallery: PartList<'course', CourseImage> = {
  kind: 'course',
  of: (course) => course.images,
  isSound: isSoundImage,
};
