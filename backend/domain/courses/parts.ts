import type { CourseImage, CourseVideo } from '../../../src/app/services/records/course.ts';
import { isAddress, isVideoId } from '../common/checks.ts';
import { isSoundImage, isSoundVideo, type PartList } from '../items/parts.ts';

const hasSoundPreview = ({ videoNamePreview: preview }: CourseVideo): boolean =>
  !preview || isAddress(preview) || isVideoId(preview);

export const lessonList: PartList<'course', CourseVideo> = {
  kind: 'course',
  of: (course) => course.lessons,
  isSound: (lesson) => isSoundVideo(lesson) && hasSoundPreview(lesson),
};

export const courseGallery: PartList<'course', CourseImage> = {
  kind: 'course',
  of: (course) => course.images,
  isSound: isSoundImage,
};
