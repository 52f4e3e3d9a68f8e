import type { TagItem } from '../../../src/app/services/records/entry.ts';
import { newId } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { hasRole } from '../access/roles.ts';
import { demand, found, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { allOf, runs, type ManagedKind } from '../items/managed.ts';
import { itemIf } from '../items/states.ts';

/** Admins tag an item before it is published. */
export const readTags = (kind: ManagedKind) => (id: number, user: User | undefined) =>
  success(itemIf(kind, id, (item) => item.isActive || runs(user, item) || hasRole(user, 'Admin')).tags);

/** Id 0 adds a tag, the id of one of the item's own renames it, and those left out stay. */
export function mergeTags({ tags }: { tags: TagItem[] }, sent: TagItem[]) {
  demand(sent.length && sent.every(({ name }) => isBetween(name.length, 1, 2000)));
  const formers = sent.map(({ id }) => (id ? found(tags.find((tag) => tag.id === id)) : undefined));
  sent.forEach(({ name }, index) => {
    const former = formers[index];
    if (former) former.name = name;
    else tags.push({ id: newId(), name });
  });
  return success();
}

export const removeTag = (kind: ManagedKind) => (id: number) => {
  const item = found(allOf(kind).find(({ tags }) => tags.some((tag) => tag.id === id)));
  item.tags = item.tags.filter((tag) => tag.id !== id);
  return success();
};
