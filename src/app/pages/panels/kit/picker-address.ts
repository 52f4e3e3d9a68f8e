import type { Params } from '@angular/router';
import { courseList, writeAddress } from '../../../rules/list-address.ts';
import type { CourseFilter } from '../../../services/records/course.ts';
import type { Paging } from '../../../services/records/paging.ts';
import { type courseFilter, paging } from '../../../services/requests.ts';

/** How a list that has only a page, a size and a text keeps them in its address. */
export const pagingAddress = (size = 12) => ({
  read: ({ page, take, title }: Params): Paging => paging(page, take ?? undefined, title, size),
  write: ({ takeEntity, title }: Paging, page: number): Params => ({
    page: Math.max(1, page),
    take: takeEntity || null,
    title: title || null,
  }),
});

interface FilterRule {
  /** Whether prices, categories and order are sent; unless said otherwise, once the address has a page. */
  isFiltered?(query: Params): boolean;
  /** What stands for the categories of an address that names none. */
  noCategories?: [] | null;
  /** The order that is written where the answer names none. */
  sortId?: number;
}

/** The same for lists of courses and products. No picker sets prices, categories and order, but a link may. */
export const filterAddress = <Filter extends CourseFilter>(
  filter: (...wish: Parameters<typeof courseFilter>) => Filter,
  { isFiltered = (query) => query['page'] != null, noCategories = [], sortId = 0 }: FilterRule = {},
) => ({
  read: (query: Params): Filter => {
    const { page, take, title, startPrice, endPrice } = query;
    const ids = [query['categoryIds'] ?? []].flat().map(Number);
    const wish = { page, take: take ?? undefined, title, startPrice, endPrice, sortId: query['sortId'] ?? 4 };
    return filter(isFiltered(query), { ...wish, categoryIds: ids.length ? ids : noCategories });
  },
  write: (filter: Filter, page: number): Params =>
    writeAddress({ ...filter, sortId: filter.sortId || sortId }, page, courseList),
});
