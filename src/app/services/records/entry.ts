import type { Paged, Paging } from './paging.ts';

/**
 * Comments, replies, and abuse reports on comments and questions, for courses and products alike; on products
 * courseId holds the product's id.
 */
export interface CourseComment {
  id: number;
  comment: string;
  createDate: string;
  courseId: number;
  parentId: number | null;
  userName: string;
  userId: number;
  isActive: boolean;
  isPrivate: boolean;
  isTeacherAnswer: boolean;
  token: string;
  isSeen: boolean;
  courseName?: string;
  productId?: number;
  productName?: string;
  isSellerAnswer?: boolean;
}

/**
 * Echo of the filter plus one page. For a course productId is 0 and productName ''; for a product both pairs name
 * the product. Infinite lists stop at the last page that their first answer names.
 */
export interface CommentPage extends Paging, Paged {
  sortId: number;
  courseId: number;
  productId: number;
  courseName: string;
  productName: string;
  comments: CourseComment[];
}

export interface CourseCommentFilter extends Paging {
  sortId: number;
  courseId: number;
}

export interface ProductCommentFilter extends Paging {
  sortId: number;
  productId: number;
}

/** Questions and answers of courses and products alike; on products courseId holds the product's id. */
export interface CourseQuestion {
  id: number;
  title: string;
  description: string;
  createDate: string;
  viewCount: number;
  courseName: string;
  courseId: number;
  parentId: number | null;
  userName: string;
  userId: number;
  isActive: boolean;
  isPrivate: boolean;
  isTeacherAnswer: boolean;
  isCourseFree: boolean;
  token: string;
  isSeen: boolean;
  isBest?: boolean;
  isClosed?: boolean;
  isRested?: boolean;
  productId?: number;
  productName?: string;
}

/**
 * Echo of the filter plus one page and the item's own fields, course and product ids as in CommentPage. Also the
 * data of a NotFound answer, with questions [], because the ask form needs the item fields.
 */
export interface QuestionPage extends Paging, Paged {
  sortId: number;
  courseId: number;
  productId: number;
  courseName: string;
  productName: string;
  isRested: boolean;
  isCourseFree: boolean;
  questions: CourseQuestion[];
}

export interface CourseQuestionFilter extends Paging {
  sortId: number;
  courseId: number;
}

export interface ProductQuestionFilter extends Paging {
  sortId: number;
  productId: number;
}

/**
 * Abuse report. Request on a course: reportId = course id, the other ids 0, description = reason, flags false,
 * token = captcha token; unset keys are left out. Answers add courseId and courseName (the course or product
 * concerned) and the dates.
 */
export interface UserReport {
  id: number;
  reportId: number;
  reportedUserId: number;
  reporterUserId: number;
  description: string;
  isVerify: boolean;
  isSeen: boolean;
  token: string;
  lastEmailSend?: string;
  courseId?: number;
  courseName?: string;
  createDate?: string;
  lastUpdateDate?: string;
}

export interface ReportFilter extends Paging {
  sortId: number;
}

export interface ReportListPage extends ReportFilter, Paged {
  reports: UserReport[];
}

/** A course, product or order with something that its moderator has not seen. */
export interface UnseenEntry {
  courseId: number;
  courseName: string;
  productId?: number;
  productName?: string;
}

/** courseId is the id of the report, courseName the name of the course or product that it is about. */
export type UnseenReportEntry = Pick<UnseenEntry, 'courseId' | 'courseName'>;

/** id 0 = not stored yet. */
export interface TagItem {
  id: number;
  name: string;
}
