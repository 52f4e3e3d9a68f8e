import type { TagItem } from '../../../src/app/services/records/entry.ts';
import type { User } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { demand, found, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { byId, drop, keep } from '../common/records.ts';
import { allOf, type ManagedKind, runs } from '../items/managed.ts';
import { itemIf } from '../items/states.ts';

/** Admins tag an item before it is published. */
export const readTags = (kind: ManagedKind) => (id: number, user: User | undefined) =>
  success(itemIf(kind, id, (item) => item.isActive || runs(user, item) || hasRole(user, 'Admin')).tags);

/** Id 0 adds a tag, the id of one of the item's own renames it, and those left out stay. */
export function mergeTags(kind: ManagedKind, itemId: number, sent: TagItem[]) {
  const { tags } = byId(allOf(kind), itemId);
  demand(sent.length && sent.every(({ name }) => isBetween(name.length, 1, 2000)));
  // All of them or none.
  for (const { id } of sent) if (id) byId(tags, id);
  for (const tag of sent) keep(tags, tag);
  return success();
}

export const removeTag = (kind: ManagedKind) => (id: number) => {
  const item = found(allOf(kind).find(({ tags }) => tags.some((tag) => tag.id === id)));
  return success(drop(item.tags, id));
};
