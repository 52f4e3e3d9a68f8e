import { inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import type { CourseImage } from '../../../services/records/course.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { keepers } from '../kit/keepers.ts';
import { picking } from '../kit/pick-page.ts';
import { activity, recordList } from '../kit/record-list.ts';

const limits = { required: true, min: 5, max: 1_000_000 };

export function imageEditor(role: 'Teacher' | 'Admin') {
  const api = inject(CourseService);
  const { prefix, adding, changing } = keepers[role];
  const newId = role === 'Teacher' ? 0 : null;
  const courses = picking(coursesOf(role), ({ id }) => api[`Get${role}CourseDetailImagesById`](id));
  const list = recordList<CourseImage, Pick<CourseImage, 'title' | 'url'>>({
    rows: courses.detail,
    heading: 'تصاویر',
    none: 'هنوز تصویری درج نشده است',
    text: ({ title }) => title,
    states: activity,
    fields: [
      { name: 'title', label: 'عنوان تصویر', ...limits, placeholder: 'عنوان' },
      { name: 'url', label: 'آدرس تصویر', type: 'url', ...limits, placeholder: 'https://...' },
    ],
    blank: { title: '', url: '' },
    adding: { ...adding, heading: 'درج تصویر', action: 'درج تصویر' },
    changing: { ...changing, heading: 'ویرایش تصویر', action: 'ویرایش تصویر' },
    save: (image, row) =>
      api[`${prefix}AddOrUpdateImage`]({
        courseId: courses.item()!.id,
        image: { id: row?.id ?? newId, isActive: false, ...image },
      }),
    toRow: (image, row) => ({ ...row, ...image }),
    remove: { call: ({ id }) => api[`${prefix}DeleteImage`](id!) },
  });
  return { courses, list };
}
