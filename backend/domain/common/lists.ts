import { unitPrice } from '../../../src/app/rules/cart.ts';
import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { Paged, Paging } from '../../../src/app/services/records/paging.ts';

const bounded = (value: number, low: number, high: number): number => Math.min(Math.max(Math.trunc(value), low), high);

/**
 * The part of a list that the filter asks for, beside the filter itself: clients write their next address from the
 * echo, and often send a whole answer back as their next request.
 */
export function pageOf<Filter extends Paging, Name extends string, Item>(
  filter: Filter,
  name: Name,
  items: readonly Item[],
  size = 12,
): Filter & Paged & Record<Name, Item[]> {
  const takeEntity = bounded(filter.takeEntity ?? size, 1, 36);
  const pageId = bounded(filter.pageId, 1, Number.MAX_SAFE_INTEGER);
  const pageCount = Math.max(1, Math.ceil(items.length / takeEntity));
  return {
    ...filter,
    takeEntity,
    pageId,
    title: filter.title || null,
    pageCount,
    startPage: 1,
    endPage: pageCount,
    [name]: items.slice((pageId - 1) * takeEntity, pageId * takeEntity),
  } as Filter & Paged & Record<Name, Item[]>;
}

/** A text without what keyboards and habits vary: case, Arabic forms of letters and digits, vowel signs, and blanks. */
const searchable = (text: string): string =>
  latinDigits(text.toLowerCase())
    .replace(/[يى]/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/[\s\u200c\u0640]|\p{Mn}/gu, '');

/** Search is "contains"; no text finds everything. */
export const contains = (search: string | null | undefined, ...texts: (string | undefined)[]): boolean =>
  !search || texts.some((text) => text && searchable(text).includes(searchable(search)));

interface Listed {
  id: number;
  name: string;
  price: number;
  offPrice: number;
  createDate: string;
  viewCount: number;
  soldCount: number;
  categoryIds: number[];
}

/** Categories arrive as one text, as texts or as numbers. */
export const idsIn = (categoryIds: CourseFilter['categoryIds']): number[] =>
  String(categoryIds ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number);

export const newestFirst = (one: { createDate: string }, other: { createDate: string }): number =>
  other.createDate.localeCompare(one.createDate);

const orders: Record<number, (one: Listed, other: Listed) => number> = {
  1: (one, other) => unitPrice(one) - unitPrice(other),
  2: (one, other) => unitPrice(other) - unitPrice(one),
  3: (one, other) => other.viewCount - one.viewCount,
  4: newestFirst,
  5: (one, other) => other.soldCount - one.soldCount,
};

/** The courses or products that match the filter, in its order or else in the order given. */
export function select<Item extends Listed>(items: readonly Item[], filter: CourseFilter): Item[] {
  const { title, isFiltered, startPrice, endPrice, categoryIds, sortId } = filter;
  const categories = idsIn(categoryIds);
  const found = items.filter(
    (item) =>
      contains(title, item.name) &&
      (!isFiltered ||
        (unitPrice(item) >= (startPrice || 0) &&
          unitPrice(item) <= (endPrice || Infinity) &&
          (!categories.length || categories.some((id) => item.categoryIds.includes(id))))),
  );
  const order = isFiltered ? orders[Number(sortId)] : undefined;
  return order ? found.sort(order) : found;
}
