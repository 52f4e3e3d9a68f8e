import type { CourseQuestion } from '../../services/records/entry.ts';

type OfQuestions = 'viewCount' | 'isCourseFree' | 'courseName';

/** A question, a comment or an answer to either. A comment has no title, and its text stands in `description`. */
export type Post = Omit<CourseQuestion, OfQuestions> & Partial<Pick<CourseQuestion, OfQuestions>>;
