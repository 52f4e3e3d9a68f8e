import type { CourseFilter } from '../../../src/app/services/records/course.ts';
import type { Kind } from '../../store/common.ts';
import type { User } from '../../store/people.ts';
import { found, success } from '../common/answers.ts';
import { idsIn, pageOf } from '../common/lists.ts';
import { userWith } from '../people/people.ts';
import { allOf, type Managed, type ManagedKind, runs } from './managed.ts';

/** What courses and products have in common for the server: who may see one, who bought it. */

export type Item = Managed[Kind];

export const kindOf = (item: Item): Kind => ('teacherId' in item ? 'course' : 'product');

export const owns = (user: User | undefined, kind: Kind, id: number): boolean => !!user?.[`${kind}Ids`].includes(id);

/** The item as far as the caller may see it: what is not active yet is for the teacher or seller alone. */
export const itemFor = <K extends ManagedKind>(
  user: User | undefined,
  kind: K,
  id: number | undefined,
): Managed[K] | undefined => allOf(kind).find((item) => item.id === id && (item.isActive || runs(user, item)));

/** The teacher or seller behind an item. */
export const ownerOf = (item: Item): User | undefined => userWith('teacherId' in item ? item.teacherId : item.sellerId);

export const isDiscounted = (item: Item): boolean => item.offPrice !== 0;

/** Answers a part of an item, as far as the caller may see it. */
export const partOf =
  <K extends Kind, Part>(kind: K, read: (item: Managed[K], user: User | undefined) => Part) =>
  (id: number, user?: User) =>
    success(read(found(itemFor(user, kind, id)), user));

/** A list that belongs to an item: its owner also sees what the public does not see yet. */
export const activeOf = <K extends Kind, Part extends { isActive: boolean }>(
  kind: K,
  read: (item: Managed[K]) => Part[],
) => partOf(kind, (item, user) => read(item).filter((part) => part.isActive || runs(user, item)));

/** A page of courses or products with its filter whole, which clients write their next address from. */
export function itemPage<Filter extends CourseFilter, Name extends string, Card>(
  { startPrice = null, endPrice = null, categoryIds, sortId = 0, ...filter }: Filter,
  name: Name,
  cards: Card[],
) {
  const ids = idsIn(categoryIds);
  return pageOf({ ...filter, startPrice, endPrice, categoryIds: ids.length ? ids : null, sortId }, name, cards);
}
