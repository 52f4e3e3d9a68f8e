/*
 * Reads and sets the teacher's percentage on a course, after `managed` has looked the course up
 * for this user.
 */
import type { TeacherPortionRequest } from '../../../src/app/services/records/course.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { amend } from '../common/edits.ts';
import { managed } from '../items/managed.ts';

/** The teacher's share of a course's sales, in percent. */

export const usualPortion = 60;

/**
 * `??` lets a stored share of 0 stand; just a missing one is answered as 60.
 */
export const portionOf = (id: number, user: User) =>
  success(managed(user, 'course', id).portionPercent ?? usualPortion);

export function savePortion({ courseId, percent }: TeacherPortionRequest, user: User) {
  const course = managed(user, 'course', courseId);
  demand(isBetween(percent, 0, 100));
  amend(course, () => ({ portionPercent: percent }));
  return success();
}
