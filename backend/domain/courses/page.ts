/*
 * Supplies the lessons, images, voices and teacher for one course's page. Readers built with
 * `partOf` or `activeOf` are handed the course, while `voices` filters the testimonials of all
 * courses by the condition it is given.
 */
import type { CourseMediaComment } from '../../../src/app/services/records/course.ts';
import { store } from '../../store/index.ts';
import { found, success } from '../common/answers.ts';
import { activeOf, partOf } from '../items/items.ts';
import { videosFor } from '../items/videos.ts';
import { teacherOf } from './records.ts';

/** What the page of a course reads. */

export const courseLessons = partOf('course', (course, user) => videosFor(course, course.lessons, user));

export const courseImages = activeOf('course', (course) => course.images);

/** Voices of students, the preferred ones first. */
export const voices = (isHeard: (voice: CourseMediaComment) => boolean) =>
  success(
    store.testimonials
      .filter((voice) => voice.isActive && voice.voiceAddress && isHeard(voice))
      .sort((one, other) => Number(other.isTop) - Number(one.isTop)),
  );

/**
 * `teacherOf` gives null when the owner cannot be found, which `found` turns into NotFound.
 */
export const courseTeacher = partOf('course', (course) => found(teacherOf(course)));
