/*
 * Describes a stored course and provides the three course collections, all empty at first.
 */
import type {
  CourseCategoryRequest,
  CourseDetail,
  CourseImage,
  CourseMediaComment,
  CourseVideo,
} from '../../src/app/services/records/course.ts';
import type { TagItem } from '../../src/app/services/records/entry.ts';
import type { Edited, Shareable } from './common.ts';

/**
 * Here teacherId, images and lessons take the place of teacherUser, courseImages and courseVideos;
 * userLiked has no counterpart.
 */
export interface StoredCourse
  extends Edited<Omit<CourseDetail, 'teacherUser' | 'courseImages' | 'courseVideos' | 'userLiked'>>, Shareable {
  teacherId: number;
  soldCount: number;
  lessons: CourseVideo[];
  images: CourseImage[];
  tags: TagItem[];
}

export const courseCollections = {
  courses: [] as StoredCourse[],
  courseCategories: [] as CourseCategoryRequest[],
  testimonials: [] as CourseMediaComment[],
};
