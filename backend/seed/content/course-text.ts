import type { StoredCourse } from '../../store.ts';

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
