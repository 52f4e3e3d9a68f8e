import type { CourseMediaComment } from '../../../src/app/services/records/course.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { notFound, success } from '../common/answers.ts';
import { itemFor, partOf } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { videosFor } from '../items/videos.ts';
import { teacherOf } from './records.ts';

/** What the page of a course reads. */

export const courseLessons = partOf('course', (course, user) => videosFor(course, course.lessons, user));

export const courseImages = partOf('course', (course, user) =>
  course.images.filter((image) => image.isActive || runs(user, course)),
);

/** Voices of students, the preferred ones first. */
export const voices = (isHeard: (voice: CourseMediaComment) => boolean) =>
  success(
    store.testimonials
      .filter((voice) => voice.isActive && voice.voiceAddress && isHeard(voice))
      .sort((one, other) => Number(other.isTop) - Number(one.isTop)),
  );

export function courseTeacher(id: number, user: User | undefined) {
  const course = itemFor(user, 'course', id);
  const teacher = course && teacherOf(course);
  return teacher ? success(teacher) : notFound();
}
