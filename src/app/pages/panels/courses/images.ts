/*
 * Joins a course picker to the list of the picked course's images, with the service methods of one
 * role. The picker's detail feeds the rows, and its item gives the course id for a save, so a
 * course must be picked before anything is saved.
 */
import { inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { keepers } from '../kit/keepers.ts';
import { imageList } from '../kit/media-lists.ts';
import { picking } from '../kit/pick-page.ts';

export function imageEditor(role: 'Teacher' | 'Admin') {
  const api = inject(CourseService);
  const { prefix } = keepers[role];
  // An image that has no id yet is sent with 0 by a teacher and with null by an admin; an existing
  // id is sent as it is.
  const newId = role === 'Teacher' ? 0 : null;
  const courses = picking(coursesOf(role), ({ id }) => api[`Get${role}CourseDetailImagesById`](id));
  const list = imageList({
    role,
    rows: courses.detail,
    shortestText: 5,
    save: (image) =>
      api[`${prefix}AddOrUpdateImage`]({ courseId: courses.item()!.id, image: { ...image, id: image.id ?? newId } }),
    remove: (id) => api[`${prefix}DeleteImage`](id),
  });
  return { courses, list };
}
