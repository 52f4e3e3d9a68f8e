/*
 * Describes the data of a course form and which of its fields each user sees. `blankCourse` holds
 * a value for the whole model, while the three field lists show different parts of it: for a new
 * course, for a teacher's update and for an admin's update. The lists are assembled from shared
 * pieces, and a list changes a piece by spreading it and setting properties after the spread. A
 * property that must win therefore has to come after the spread.
 */
import { settings } from '../../../../settings.ts';
import { courseDefaults } from '../../../rules/placeholders.ts';
import { isVideoId } from '../../../rules/texts.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { descriptionFields, imageBox, imagesInProgress, nameField } from '../kit/descriptions.ts';
import { type Priced, highestPrice, offPriceField, priceField, priceTypeField } from '../kit/pricing.ts';

/**
 * The spreads come first, so the keys written out below win over equal ones in them. `categoryIds`
 * needs its cast, because an empty array literal would otherwise not accept numbers.
 */
const start = {
  ...courseDefaults,
  ...imagesInProgress,
  name: '',
  level: '',
  shortDescription: '',
  description: '',
  categoryIds: [] as number[],
  videoUrl: settings.videos.newCourse,
  portionPercent: 0,
  isFinished: false,
  isBuy: false,
  isVip: false,
  isStopped: false,
};

/** All that can be said of a course; each form shows the part that its user decides. */
export type CourseModel = typeof start & Priced;
/**
 * A new course starts as free, and both prices are null, which tells a price not entered from an
 * entered 0.
 */
export const blankCourse: CourseModel = { ...start, priceType: 'free', price: null, offPrice: null };

const priceType = priceTypeField('قیمت دوره', ['free', 'price', 'offPrice']);
const price = priceField('قیمت دوره به تومان');
/**
 * Optional as it stands; the lists that demand a level add `required: true` after spreading it.
 * `as const` keeps the name and the type as literals, where plain strings would be too wide for
 * `Field`.
 */
const level = { name: 'level', label: 'سطح دوره', min: 3, max: 100, placeholder: 'سطح دوره...' } as const;
const isFinished = { name: 'isFinished', label: 'دوره اتمام یافته؟', type: 'checkbox' } as const;
/**
 * Put only on the first field of a section; the fields that follow it carry none.
 */
const group = 'مشخصات دوره';

export const newCourseFields: Field<CourseModel>[] = [
  priceType,
  price,
  offPriceField,
  { group, ...nameField('عنوان دوره') },
  { ...level, required: true },
  ...descriptionFields,
];

/**
 * Here `max` follows the spread of `offPriceField` and so replaces any limit that the piece
 * brings; the other two lists take the piece unchanged. The level is optional in this list alone.
 */
export const teacherFields: Field<CourseModel>[] = [
  priceType,
  price,
  { ...offPriceField, max: 2009e15 },
  { group, ...nameField('عنوان') },
  level,
  isFinished,
  ...descriptionFields,
];

const videoIdRule = 'شناسه ی ویدئو در آپارات: فقط حرف و رقم';
/**
 * Spread into three of the admin's fields: the points, the percentage share and the number of exam
 * levels.
 */
const upToHundred = { required: true, min: 0, max: 100 };
const amount = { type: 'amount', required: true, max: highestPrice } as const;

/**
 * The percentage and the cash share are both required, so the unused one is entered as 0: a share
 * of 30 percent is 30 and 0. `videoTime` and `size` can be edited only here; the teacher's update
 * form merely carries them along.
 */
export const superAdminFields: Field<CourseModel>[] = [
  priceType,
  price,
  offPriceField,

  { group, ...nameField('عنوان') },
  { ...level, required: true },
  { name: 'videoTime', label: 'مدت زمان ویدیو', type: 'digits', required: true, min: 5, max: 30, placeholder: '00:00' },
  { name: 'size', label: 'حجم فایل', type: 'digits', required: true, max: 20, placeholder: '1 MB' },
  { name: 'point', label: 'امتیاز', type: 'decimal', ...upToHundred, placeholder: 'امتیاز' },

  { group: 'تصویر و ویدئو', name: 'imageUrl', label: 'آدرس تصویر', ...imageBox },
  { name: 'imageNamePNG', label: 'آدرس تصویر PNG', ...imageBox },
  {
    name: 'videoUrl',
    label: 'آدرس ویدئو',
    ...imageBox,
    type: 'latin',
    placeholder: '',
    help: videoIdRule,
    // Undefined means that the id is accepted. Otherwise the sentence shown as help appears as the
    // error too, so the user reads the same rule in both places.
    problem: ({ videoUrl }) => (isVideoId(videoUrl) ? undefined : videoIdRule),
  },

  {
    group: 'سهم مدرس',
    name: 'portionPercent',
    label: 'سهم درصدی مدرس',
    type: 'decimal',
    ...upToHundred,
    placeholder: '>سهم درصدی مدرس',
    help: 'در صورتی که سهم درصدی است، سهم نقدی 0 وارد شود',
  },
  { name: 'portionPrice', label: 'سهم نقدی مدرس', ...amount, placeholder: '>سهم نقدی مدرس' },

  { group: 'آزمون', name: 'hasDegree', label: 'مدرک دارد؟', type: 'checkbox' },
  { name: 'freeExamCount', label: 'تعداد آزمون رایگان', type: 'number', required: true },
  { name: 'examPrice', label: 'هزینه آزمون', ...amount },
  { name: 'examLevelCount', label: 'تعداد سطح آزمون', type: 'number', ...upToHundred },

  { group: 'وضعیت', ...isFinished },
  { name: 'isBuy', label: 'دوره خریدنی است؟', type: 'checkbox' },
  { name: 'isVip', label: 'دوره vip است؟', type: 'checkbox' },
  { name: 'isStopped', label: 'دوره متوقف شده؟', type: 'checkbox' },
  { name: 'stoppedReason', label: 'دلیل توقف', max: 500, placeholder: 'توضیحات توقف...' },

  ...descriptionFields,
];
