import type { StoredArticle } from '../../store/articles.ts';
import type { StoredCourse } from '../../store/courses.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import type { StoredProduct } from '../../store/products.ts';
import { hasRole } from '../access/roles.ts';
import { demand } from '../common/answers.ts';
import { byId } from '../common/records.ts';

/** Whose a course, product or article is. Each function answers the item, or ends the operation with the refusal. */

export interface Managed {
  course: StoredCourse;
  product: StoredProduct;
  courseArticle: StoredArticle;
  productArticle: StoredArticle;
}
export type ManagedKind = keyof Managed;

/** How an operation gets at an item: `managed` or `authored`. */
export type Reach = <K extends ManagedKind>(user: User, kind: K, id: number) => Managed[K];

const collections: { [K in ManagedKind]: () => Managed[K][] } = {
  course: () => store.courses,
  product: () => store.products,
  courseArticle: () => store.articles.filter(({ kind }) => kind === 'course'),
  productArticle: () => store.articles.filter(({ kind }) => kind === 'product'),
};

/** In whatever state. */
export const allOf = <K extends ManagedKind>(kind: K): Managed[K][] => collections[kind]();

/** The member answers for the item: its teacher or seller, while that role is active. */
export function runs(user: User | undefined, item: Managed[ManagedKind]): boolean {
  if ('teacherId' in item) return item.teacherId === user?.id && hasRole(user, 'Teacher');
  if ('sellerId' in item) return item.sellerId === user?.id && hasRole(user, 'Seller');
  return item.authorId === user?.id && hasRole(user, item.kind === 'course' ? 'Teacher' : 'Seller');
}

/** For its teacher or seller, and for admins. */
export const managed: Reach = (user, kind, id) => {
  const item = byId(allOf(kind), id);
  demand(runs(user, item) || hasRole(user, 'Admin'), 'AccessDenied');
  return item;
};

/** For its teacher or seller alone: an admin who also teaches gets no further through a teacher's operation. */
export const authored: Reach = (user, kind, id) => {
  const item = managed(user, kind, id);
  demand(runs(user, item), 'AccessDenied');
  return item;
};
