import { newId } from '../../store/index.ts';
import { demand, found, success } from '../common/answers.ts';
import { isAddress, isBetween } from '../common/checks.ts';
import { amend } from '../common/edits.ts';
import type { Item } from '../items/items.ts';

/** The categories of the school and the shop differ only in the name of their id. */

type Category<Id extends string> = Record<Id, number> & { title: string; urlTitle: string; parentId: number | null };

/** The three roots are fixed. */
function changeable<Id extends string>(all: Category<Id>[], key: Id, id: number): Category<Id> {
  const category = found(all.find((each) => each[key] === id));
  demand(category.parentId);
  return category;
}

export function saveCategory<Id extends string>(all: Category<Id>[], key: Id, sent: Category<Id>) {
  const { title, urlTitle, parentId } = sent;
  demand([title, urlTitle].every(({ length }) => isBetween(length, 1, 200)) && isAddress(urlTitle));
  demand([1, 2, 3].includes(Number(parentId)));
  if (sent[key]) Object.assign(changeable(all, key, sent[key]), sent);
  else all.push({ ...sent, [key]: newId() });
  return success();
}

/** It leaves its items, and their waiting edits too: approving one must not bring it back. */
export function deleteCategory<Id extends string>(all: Category<Id>[], key: Id, id: number, items: Item[]) {
  all.splice(all.indexOf(changeable(all, key, id)), 1);
  for (const item of items)
    amend(item, ({ categoryIds }) => ({ categoryIds: categoryIds.filter((other) => other !== id) }));
  return success();
}
