import type { CourseQuestion, UserReport } from '../../src/app/services/records/entry.ts';
import type { Kind } from './common.ts';

/** A comment or question with its answers, which name it in parentId. A comment has its text in description. */
export interface Entry extends Required<
  Omit<
    CourseQuestion,
    'token' | 'courseName' | 'courseId' | 'productId' | 'productName' | 'isRested' | 'isCourseFree' | 'userName'
  >
> {
  kind: Kind;
  type: 'comment' | 'question';
  itemId: number;
}

export interface Report extends UserReport {
  kind: Kind;
  type: 'item' | 'comment' | 'question';
  itemId: number;
  createDate: string;
}

export const entryCollections = {
  entries: [] as Entry[],
  reports: [] as Report[],
};
