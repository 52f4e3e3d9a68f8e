import type { Course, CourseDetail } from '../../../src/app/services/records/course.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { live } from '../common/edits.ts';
import { ownerOf } from '../items/items.ts';
import { teacherUser } from '../people/people.ts';

/** A stored course as clients get it. */

export const teacherOf = (course: StoredCourse) => {
  const teacher = ownerOf(course);
  return teacher ? teacherUser(teacher) : null;
};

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
  isEdited: !!course.edit,
  teacher: teacherOf(course),
});

/** The public record: what the teacher earns, what awaits approval and what has its own operation stay behind. */
export function courseDetail(course: StoredCourse): CourseDetail {
  const { teacherId, soldCount, lessons, images, tags, isShared, portionPercent, portionPrice, ...detail } =
    live(course);
  return { ...detail, teacherUser: teacherOf(course) };
}

/** The live record for those who manage the course: with the teacher's share. */
export const fullCourse = (course: StoredCourse): CourseDetail => ({
  ...courseDetail(course),
  portionPercent: course.portionPercent,
  portionPrice: course.portionPrice,
});
