import type { StoredCourse } from '../../store/courses.ts';

/** What is written by hand for a course; everything else follows from it. Lists stand on one line, see `split`. */
export interface CourseText {
  id: number;
  /** Account of the teacher. */
  teacher: string;
  categories: string;
  /** Number of the picture, 1..24. */
  picture: number;
  name: string;
  price: number;
  offPrice?: number;
  level: string;
  text: string;
  lessons: string;
  /** What makes this course a special case. */
  more?: Partial<StoredCourse>;
}

/** What the pictures show, in their order. */
export const coursePictures: readonly string[] = [
  'توربوشارژر',
  'پیستون',
  'میل‌سوپاپ',
  'گیج بوست',
  'ایسیو',
  'انژکتور',
  'شمع موتور',
  'هدرز استیل',
  'منیفولد ورودی',
  'دریچه گاز',
  'گیربکس',
  'میل‌لنگ',
  'اینترکولر',
  'نمودار داینو',
  'سنسور وایدبند',
  'فنر سوپاپ',
  'پیستوله‌ی رنگ',
  'گلگیر',
  'جوشکاری',
  'ست آچار',
  'کوئل جرقه',
  'سوپرشارژر',
  'نقشه‌ی سوخت',
  'بلوک موتور',
];
