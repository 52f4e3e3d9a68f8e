import { inject } from '@angular/core';
import { CourseService } from '../../../services/course.service.ts';
import type { CourseVideo } from '../../../services/records/course.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { coursesOf } from '../kit/item-sources.ts';
import { keepers } from '../kit/keepers.ts';
import { picking } from '../kit/pick-page.ts';
import { activity, recordList } from '../kit/record-list.ts';

type Lesson = Omit<CourseVideo, 'id' | 'isActive'>;

const blank: Lesson = {
  courseTitle: '',
  videoUrl: '',
  videoTime: '00:00',
  isFree: false,
  videoDescription: '',
  isFile: false,
  isAparat: false,
  videoUrlOnline: '',
  hasPrediction: false,
  hasPredictionOnline: false,
  hasPredictionPreview: false,
  videoNamePreview: '',
  size: '',
};

const max = 1_000_000;
const address = { type: 'url', max, placeholder: 'https://...' } as const;

const fields = (previewLabel = 'ویدیو پیش نمایش در آپارات نیست؟'): Field<Lesson>[] => [
  { name: 'courseTitle', label: 'عنوان ویدئو', required: true, min: 5, max, placeholder: 'عنوان' },
  { name: 'videoDescription', label: 'توضیح ویدئو', type: 'textarea', max, placeholder: 'توضیح' },
  { group: 'فایل', name: 'videoUrl', label: 'آدرس ویدئو فشرده شده', ...address, required: true, min: 5 },
  { name: 'videoUrlOnline', label: 'آدرس ویدئو آنلاین', ...address },
  { name: 'videoNamePreview', label: 'آدرس ویدئو پیش نمایش', ...address },
  { name: 'videoTime', label: 'مدت زمان ویدیو', required: true, min: 5, max: 5, placeholder: '00:00' },
  { name: 'size', label: 'حجم فایل', required: true, max: 20, placeholder: '1 MB' },
  { group: 'پخش', name: 'isFree', label: 'رایگان است؟', type: 'checkbox' },
  { name: 'isAparat', label: 'ویدیو در آپارات است؟', type: 'checkbox' },
  { name: 'isFile', label: 'فایل غیر ویدئو است؟', type: 'checkbox' },
  { name: 'hasPrediction', label: 'آدرس ویدیو کامل است؟', type: 'checkbox' },
  { name: 'hasPredictionOnline', label: 'آدرس ویدیو آنلاین کامل است؟', type: 'checkbox' },
  { name: 'hasPredictionPreview', label: previewLabel, type: 'checkbox' },
];

export function lessonEditor(role: 'Teacher' | 'Admin') {
  const api = inject(CourseService);
  const { prefix, adding, changing } = keepers[role];
  const courses = picking(coursesOf(role), ({ id }) => api[`Get${role}CourseDetailVideosById`](id));
  const list = recordList<CourseVideo, Lesson>({
    rows: courses.detail,
    heading: 'ویدئو ها',
    none: 'هنوز ویدیویی درج نشده است',
    text: (lesson, number) => `${number}- ${lesson.courseTitle}`,
    states: activity,
    fields: fields(),
    blank,
    adding: {
      ...adding,
      heading: 'درج ویدئو',
      action: 'درج ویدیو',
      fields: role === 'Teacher' ? fields('آدرس ویدیو پیش نمایش کامل نیست؟') : fields(),
    },
    changing: { ...changing, heading: 'ویرایش ویدئو', action: 'ویرایش ویدیو' },
    save: (lesson, row) =>
      api[`${prefix}AddOrUpdateVideo`]({
        courseId: courses.item()!.id,
        video: { id: row?.id ?? null, isActive: false, ...lesson },
      }),
    toRow: (lesson, row) => ({ ...row, ...lesson }),
    remove: { call: ({ id }) => api[`${prefix}DeleteVideo`](id!) },
  });
  return { courses, list };
}
