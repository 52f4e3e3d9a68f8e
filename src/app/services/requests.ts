import type { CourseFilter } from './records/course.ts';
import type { CourseComment, CourseQuestion, UserReport } from './records/entry.ts';
import type { Paging } from './records/paging.ts';
import type { ProductFilter } from './records/product.ts';

/** A value as an address gives it: a text, or none. */
type Given = number | string | null | undefined;

/** As back ends read numbers: whole, and within limits. NaN for what is no number. */
const whole = (value: Given, least: number, most: number): number =>
  Math.min(Math.max(Math.trunc(Number(value)), least), most);

/** 12 when no size is given, or none that is a number; an empty one counts as 0, which is brought to 1. */
export const pageSize = (take: Given, otherwise = 12): number => whole(take, 1, 36) || otherwise;

/** One end of a range of prices; null for none. */
export function priceLimit(value: Given): number | null {
  const price = value === '' || value === null ? Number.NaN : whole(value, 0, 999_999_999);
  return Number.isNaN(price) ? null : price;
}

export const paging = (page?: Given, take?: Given, title?: string | null, otherwise?: number): Paging => ({
  takeEntity: pageSize(take, otherwise),
  pageId: Number.isSafeInteger(Number(page)) ? Math.max(1, Number(page)) : 1,
  title: title || null,
});

interface ListWish {
  page?: Given;
  take?: Given;
  title?: string | null;
  startPrice?: Given;
  endPrice?: Given;
  categoryIds?: number[] | string[] | string | null;
  sortId?: Given;
}

/** A list without filter carries no prices, categories or order at all. */
export function courseFilter(isFiltered: boolean, wish: ListWish = {}): CourseFilter {
  const { takeEntity, pageId, title } = paging(wish.page, wish.take, wish.title);
  if (!isFiltered) return { takeEntity, pageId, isFiltered, title };
  return {
    takeEntity,
    pageId,
    isFiltered,
    title,
    startPrice: priceLimit(wish.startPrice),
    endPrice: priceLimit(wish.endPrice),
    categoryIds: wish.categoryIds ?? null,
    sortId: Number(wish.sortId) || 0,
  };
}

export function productFilter(
  isFiltered: boolean,
  wish: ListWish & { isUsed?: boolean; onlyUsed?: boolean; onlyExisting?: boolean } = {},
): ProductFilter {
  const filter = courseFilter(isFiltered, wish);
  if (!isFiltered) return filter;
  return {
    ...filter,
    isUsed: wish.isUsed ?? false,
    onlyUsed: wish.onlyUsed ?? false,
    onlyExisting: wish.onlyExisting ?? false,
  };
}

/** What a member writes under an item, or reports: its text, where it belongs, and the captcha token. */
export const courseComment = (
  wish: Pick<CourseComment, 'comment' | 'courseId' | 'token'> & Partial<CourseComment>,
): CourseComment => ({
  id: 0,
  comment: wish.comment,
  createDate: new Date().toISOString(),
  courseId: wish.courseId,
  parentId: wish.parentId ?? null,
  userName: '',
  userId: 0,
  isActive: false,
  isPrivate: wish.isPrivate ?? false,
  isTeacherAnswer: wish.isTeacherAnswer ?? false,
  token: wish.token,
  isSeen: false,
});

export const courseQuestion = (
  wish: Pick<CourseQuestion, 'title' | 'description' | 'courseId' | 'token'> & Partial<CourseQuestion>,
): CourseQuestion => ({
  id: 0,
  title: wish.title,
  description: wish.description,
  createDate: new Date().toISOString(),
  viewCount: 0,
  courseName: '',
  courseId: wish.courseId,
  parentId: wish.parentId ?? null,
  userName: '',
  userId: 0,
  isActive: false,
  isPrivate: wish.isPrivate ?? false,
  isTeacherAnswer: wish.isTeacherAnswer ?? false,
  isCourseFree: false,
  token: wish.token,
  isSeen: false,
});

export const userReport = (reportId: number, description: string, token: string): UserReport => ({
  id: 0,
  reportId,
  reportedUserId: 0,
  reporterUserId: 0,
  description,
  isVerify: false,
  isSeen: false,
  token,
});

/** What an address of the article list asks for; size and search count only beside a page. */
export const articleWish = ({ page, take, title, segment }: Partial<Record<string, string>>) => ({
  isShop: segment === '1',
  filter: page === undefined ? paging(1, 6) : paging(page, take, title, 6),
});
