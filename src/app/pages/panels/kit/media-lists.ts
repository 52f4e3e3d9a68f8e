/*
 * Sets up the editable lists of images and videos for recordList. The caller hands in the loaded
 * rows, the save and remove calls and the role; calls turns these into what recordList works with,
 * while buttons and keepers supply the wording and the questions for that role. A video list also
 * gets its blank and fields from the caller, so that videos with more members than ProductVideo
 * can use it.
 */
import type { Observable } from 'rxjs';
import { type VideoAddresses, videoProblem } from '../../../rules/videos.ts';
import type { Answer } from '../../../services/contract.ts';
import type { ProductImage, ProductVideo } from '../../../services/records/product.ts';
import type { Loaded } from '../../../shared/calls/loaded.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { keepers } from './keepers.ts';
import { activity, recordList } from './record-list.ts';

/** The videos and the images of a course or product. Call the two lists where a component builds its fields. */

/** The part of a video or image that its form holds. */
export type Typed<Row> = Omit<Row, 'id' | 'isActive'>;

interface Keeping<Row> {
  role: keyof typeof keepers;
  rows: Loaded<Row[]>;
  /** A new one has the id null. */
  save(row: Row): Observable<Answer<void>>;
  remove(id: number): Observable<Answer<void>>;
}

/**
 * A row's id may be null by its type, but remove asserts that there is one, so removal is for
 * stored rows only.
 */
const calls = <Row extends { id: number | null; isActive: boolean }>({ rows, save, remove }: Keeping<Row>) => ({
  rows,
  states: activity,
  // An existing row lends only its id: what is typed for row 7 goes out with id 7, and without a
  // row with id null. isActive is sent as false either way, also where the row was active.
  save: (typed: Typed<Row>, row?: Row) => save({ id: row?.id ?? null, isActive: false, ...typed } as Row),
  // The typed values go over the row, which keeps its own id and isActive, unlike in what save
  // sends.
  toRow: (typed: Typed<Row>, row: Row) => ({ ...row, ...typed }),
  remove: { call: ({ id }: Row) => remove(id!) },
});

/** A seller's buttons don't repeat what they are about. */
const buttons = (role: keyof typeof keepers, noun: string) =>
  role === 'Seller' ? { add: 'درج', change: 'ویرایش' } : { add: `درج ${noun}`, change: `ویرایش ${noun}` };

const max = 1_000_000;
/** A video's address may also be a file's name, or its identifier on the platform. */
export const addressBox = { type: 'latin', max, placeholder: 'https://...' } as const;

/**
 * shortestText is the least length for both the title and the address. In the address field the
 * order counts: type 'url' comes after addressBox and replaces its 'latin'.
 */
export function imageList(keeping: Keeping<ProductImage> & { shortestText: number }) {
  const { role } = keeping;
  const { add, change } = buttons(role, 'تصویر');
  const limits = { required: true, min: keeping.shortestText, max };
  return recordList<ProductImage, Typed<ProductImage>>({
    ...calls(keeping),
    heading: 'تصاویر',
    none: 'هنوز تصویری درج نشده است',
    text: ({ title }) => title,
    fields: [
      { name: 'title', label: 'عنوان تصویر', ...limits, placeholder: 'عنوان' },
      { name: 'url', label: 'آدرس تصویر', ...addressBox, type: 'url', ...limits },
    ],
    blank: { title: '', url: '' },
    adding: { ...keepers[role].adding, heading: role === 'Seller' ? 'درج عکس' : 'درج تصویر', action: add },
    changing: { ...keepers[role].changing, heading: 'ویرایش تصویر', action: change },
  });
}

/**
 * videoTime starts with five characters, the exact length its field demands, so an untouched one
 * fits that limit.
 */
export const blankVideo: Typed<ProductVideo> = {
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
};

const inFolder = 'بدون این گزینه، آدرس نام فایلی در پوشه ی ویدئو های سایت است';

/** The fields of every video, in three groups: a lesson puts its own fields between them. */
export const videoFields = {
  source: [
    { name: 'courseTitle', label: 'عنوان ویدئو', required: true, min: 5, max, placeholder: 'عنوان' },
    { name: 'videoDescription', label: 'توضیح ویدئو', type: 'textarea', max, placeholder: 'توضیح' },
    { group: 'فایل', name: 'videoUrl', label: 'آدرس ویدئو فشرده شده', ...addressBox, required: true, min: 5 },
    { name: 'videoUrlOnline', label: 'آدرس ویدئو آنلاین', ...addressBox },
  ],
  length: [
    {
      name: 'videoTime',
      label: 'مدت زمان ویدیو',
      type: 'digits',
      required: true,
      min: 5,
      max: 5,
      placeholder: '00:00',
    },
  ],
  playing: [
    { group: 'پخش', name: 'isFree', label: 'رایگان است؟', type: 'checkbox' },
    { name: 'isAparat', label: 'ویدیو در آپارات است؟', type: 'checkbox' },
    { name: 'isFile', label: 'فایل غیر ویدئو است؟', type: 'checkbox' },
    { name: 'hasPrediction', label: 'آدرس ویدیو کامل است؟', type: 'checkbox', help: inFolder },
    { name: 'hasPredictionOnline', label: 'آدرس ویدیو آنلاین کامل است؟', type: 'checkbox', help: inFolder },
  ],
} as const satisfies Record<string, Field<Typed<ProductVideo>>[]>;

/**
 * Both are bound to one Model, so a video with members of its own must bring a blank that holds
 * them too.
 */
interface VideoForm<Model> {
  blank: Model;
  fields: readonly Field<Model>[];
}

export function videoList<Video extends ProductVideo>(keeping: Keeping<Video> & VideoForm<Typed<Video>>) {
  const { blank, fields } = keeping;
  // For Admin both hold an ask; for Teacher and Seller they are empty, and the spreads below add
  // nothing.
  const { adding, changing } = keepers[keeping.role];
  const { add, change } = buttons(keeping.role, 'ویدیو');
  return recordList<Video, Typed<Video>>({
    ...calls(keeping),
    heading: 'ویدئو ها',
    none: 'هنوز ویدیویی درج نشده است',
    // Number 2 with the title 'Turbo' reads '2- Turbo'.
    text: (video, number) => `${number}- ${video.courseTitle}`,
    fields,
    blank,
    // The cast is there because TypeScript can't work out the typed part of a Video that is still
    // generic.
    check: (video, row) => videoProblem(video as VideoAddresses, row),
    adding: { ...adding, heading: 'درج ویدئو', action: add },
    changing: { ...changing, heading: 'ویرایش ویدئو', action: change },
  });
}
