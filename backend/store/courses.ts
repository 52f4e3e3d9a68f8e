import type {
  CourseCategoryRequest,
  CourseDetail,
  CourseImage,
  CourseMediaComment,
  CourseVideo,
} from '../../src/app/services/records/course.ts';
import type { TagItem } from '../../src/app/services/records/entry.ts';

export interface StoredCourse extends Omit<
  CourseDetail,
  'teacherUser' | 'courseImages' | 'courseVideos' | 'userLiked'
> {
  teacherId: number;
  soldCount: number;
  lessons: CourseVideo[];
  images: CourseImage[];
  tags: TagItem[];
  /** An owner's change that awaits approval; the public keeps seeing the live record. */
  edit?: Partial<CourseDetail>;
}

export const courseCollections = {
  courses: [] as StoredCourse[],
  courseCategories: [] as CourseCategoryRequest[],
  testimonials: [] as CourseMediaComment[],
};
