import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { notFound, success } from '../common/answers.ts';
import { pageOf } from '../common/lists.ts';
import { allOf, runs, type Managed, type ManagedKind } from './managed.ts';

/** What courses and products have in common for the server: who may see one, who bought it. */

export type Item = Managed[Kind];

export const owns = (user: User | undefined, kind: Kind, id: number): boolean => !!user?.[`${kind}Ids`].includes(id);

/** The item as far as the caller may see it: what is not active yet is for the teacher or seller alone. */
export const itemFor = <K extends ManagedKind>(
  user: User | undefined,
  kind: K,
  id: number | undefined,
): Managed[K] | undefined => allOf(kind).find((item) => item.id === id && (item.isActive || runs(user, item)));

/** The teacher or seller behind an item. */
export const ownerOf = (item: Item): User | undefined => {
  const id = 'teacherId' in item ? item.teacherId : item.sellerId;
  return store.users.find((user) => user.id === id);
};

export const isDiscounted = (item: Item): boolean => item.offPrice !== 0;

/** Answers a part of an item, as far as the caller may see it. */
export const partOf =
  <K extends Kind, Part>(kind: K, read: (item: Managed[K], user: User | undefined) => Part) =>
  (id: number, user?: User) => {
    const item = itemFor(user, kind, id);
    return item ? success(read(item, user)) : notFound();
  };

/** A page of courses or products with its filter whole, which clients write their next address from. */
export function itemPage<Filter extends CourseFilter, Name extends string, Card>(
  { startPrice = null, endPrice = null, categoryIds, sortId = 0, ...filter }: Filter,
  name: Name,
  cards: Card[],
) {
  const ids = String(categoryIds ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number);
  return pageOf({ ...filter, startPrice, endPrice, categoryIds: ids.length ? ids : null, sortId }, name, cards);
}
