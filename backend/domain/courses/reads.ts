import type { User } from '../../store/people.ts';
import { success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { managed } from '../items/managed.ts';
import { isActive, isInactive, itemIf } from '../items/states.ts';
import { courseDetail, fullCourse } from './records.ts';

/** What is read of one course, by its id. */
export const courseReads = {
  published: (id: number) => success(courseDetail(itemIf('course', id, isActive))),
  unpublished: (id: number) => success(fullCourse(itemIf('course', id, isInactive))),
  /** In whatever state, with the teacher's share. */
  whole: (id: number, user: User) => success(fullCourse(managed(user, 'course', id))),
  /** As its teacher last saved it. */
  drafted: (id: number, user: User) => success(fullCourse(draft(managed(user, 'course', id)))),
};
