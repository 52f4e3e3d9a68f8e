import type { CourseComment, CourseQuestion } from '../../../src/app/services/records/entry.ts';
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { Kind } from '../../store/common.ts';
import type { Entry } from '../../store/entries.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { isBetween } from '../common/checks.ts';
import { newestFirst } from '../common/lists.ts';
import { type Item, itemFor, ownerOf } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { fullName, userWith } from '../people/people.ts';

/** Comments and questions with their answers: who may read them, and how they look to a client. */

export type Type = Entry['type'];
export type Reader = User | undefined;
export type Filter = Paging & { sortId: number; courseId?: number; productId?: number };

/** In whatever state. */
export const written = (kind: Kind, type: Type): Entry[] =>
  store.entries.filter((entry) => entry.kind === kind && entry.type === type);

export const itemOf = (entry: Entry, reader: Reader) => itemFor(reader, entry.kind, entry.itemId);

/** Private entries are for who wrote them or began their thread, for the item's teacher or seller, and for admins. */
function mayRead(entry: Entry, reader: Reader): boolean {
  if (!entry.isPrivate) return true;
  if (!reader) return false;
  const question = store.entries.find(({ id }) => id === entry.parentId);
  const item = itemOf(entry, reader);
  return (
    reader.id === entry.userId ||
    reader.id === question?.userId ||
    (!!item && runs(reader, item)) ||
    hasRole(reader, 'Admin')
  );
}

/** The approved entries of an item, in the order of writing, as far as the reader may see them. */
export const entriesOf = (kind: Kind, type: Type, itemId: number | undefined, reader: Reader): Entry[] =>
  written(kind, type)
    .filter((entry) => entry.itemId === itemId && entry.isActive && mayRead(entry, reader))
    .sort((one, other) => newestFirst(other, one));

export const answersTo = (root: Entry, reader: Reader): Entry[] =>
  entriesOf(root.kind, root.type, root.itemId, reader).filter((entry) => entry.parentId === root.id);

/** The comment, question or answer with this id, if the reader gets to see it. */
export const entryFor = (reader: Reader, kind: Kind, type: Type, id: number | null): Entry | undefined => {
  const entry = written(kind, type).find((entry) => entry.id === id);
  return entry?.isActive && mayRead(entry, reader) && itemOf(entry, reader) ? entry : undefined;
};

/** Clients read the item from the course's fields, also where it is a product. */
export const naming = (kind: Kind, item: Item | undefined) => ({
  courseId: item?.id ?? 0,
  courseName: item?.name ?? '',
  productId: (kind === 'product' && item?.id) || 0,
  productName: (kind === 'product' && item?.name) || '',
});

const authorOf = ({ userId }: { userId: number }): string => fullName(userWith(userId));

export const commentOf = (entry: Entry, item: Item): CourseComment => ({
  id: entry.id,
  comment: entry.description,
  createDate: entry.createDate,
  parentId: entry.parentId,
  userName: authorOf(entry),
  userId: entry.userId,
  isActive: entry.isActive,
  isPrivate: entry.isPrivate,
  isTeacherAnswer: entry.isTeacherAnswer,
  isSellerAnswer: entry.kind === 'product' && entry.isTeacherAnswer,
  isSeen: entry.isSeen,
  token: '',
  ...naming(entry.kind, item),
});

/** Every member may ask about products; a paid course answers its owners only. */
export const isOpenToAll = (item: Item): boolean => 'sellerId' in item || item.price === 0;

/** What the form under a question list or a thread goes by. */
export const askingFor = (kind: Kind, item: Item | undefined) => ({
  ...naming(kind, item),
  isCourseFree: !!item && isOpenToAll(item),
  isRested: !!item && !!ownerOf(item)?.profile?.isRested,
});

export const questionOf = ({ kind, type, itemId, ...entry }: Entry, item: Item): CourseQuestion => ({
  ...entry,
  userName: authorOf(entry),
  token: '',
  ...askingFor(kind, item),
});

/** What members send has a text and went through the captcha. */
export const isWritten = (token: string, text: string, length: number): boolean =>
  !!token && isBetween(text.length, 1, length);
