/*
 * Joins a course picker to the list of the picked course's videos, with the service methods of one
 * role. Picking a course loads its videos into `courses.detail`, which the list shows as its rows.
 * Saving reads the course id from the picker at that moment, so it needs a picked course.
 */
import { inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import type { CourseVideo } from '../../../services/records/course.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { keepers } from '../kit/keepers.ts';
import { type Typed, addressBox, blankVideo, videoFields, videoList } from '../kit/media-lists.ts';
import { picking } from '../kit/pick-page.ts';

/**
 * The shared groups are spread between this record's own fields, so their place here sets the
 * order of the whole array.
 */
const fields: Field<Typed<CourseVideo>>[] = [
  ...videoFields.source,
  { name: 'videoNamePreview', label: 'آدرس ویدئو پیش نمایش', ...addressBox },
  ...videoFields.length,
  { name: 'size', label: 'حجم فایل', type: 'digits', required: true, max: 20, placeholder: '1 MB' },
  ...videoFields.playing,
  { name: 'hasPredictionPreview', label: 'ویدیو پیش نمایش در آپارات نیست؟', type: 'checkbox' },
];

export function lessonEditor(role: 'Teacher' | 'Admin') {
  const api = inject(CourseService);
  const { prefix } = keepers[role];
  const courses = picking(coursesOf(role), ({ id }) => api[`Get${role}CourseDetailVideosById`](id));
  // The three fields that `blankVideo` is given here are the ones added to the form above; a
  // further field needs its blank value too.
  const list = videoList<CourseVideo>({
    role,
    rows: courses.detail,
    blank: { ...blankVideo, hasPredictionPreview: false, videoNamePreview: '', size: '' },
    fields,
    save: (video) => api[`${prefix}AddOrUpdateVideo`]({ courseId: courses.item()!.id, video }),
    remove: (id) => api[`${prefix}DeleteVideo`](id),
  });
  return { courses, list };
}
