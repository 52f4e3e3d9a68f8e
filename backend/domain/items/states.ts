/*
 * Turns the decisions of admins into handlers that look up one stored item, change it in place and
 * answer success. The small conditions at the end tell in which state an item is, and itemIf
 * combines such a condition with an id.
 */
import { holder } from '../access/audience.ts';
import { demand, found, success } from '../common/answers.ts';
import { approve } from '../common/edits.ts';
import { deleteArticle, deleteItem } from './deletion.ts';
import { allOf, managed, type Managed, type ManagedKind } from './managed.ts';

/** What admins decide about a course, product or article. */
export function stateHandlers(kind: ManagedKind) {
  const act = (change: (item: Managed[ManagedKind]) => void) =>
    holder(['Admin'], (id: number, user) => {
      // What the change returns is ignored, so it can refuse only by ending the operation, as
      // demand does for an edit that can't be approved.
      change(managed(user, kind, id));
      return success();
    });

  // Only publish touches isShared; activating or deactivating leaves it as it was. An authorId is
  // what tells an article from a course or product on removal.
  return {
    publish: act((item) => Object.assign(item, { isActive: true, isShared: true })),
    activate: act((item) => Object.assign(item, { isActive: true })),
    deactivate: act((item) => Object.assign(item, { isActive: false })),
    approveEdit: act((item) => demand(approve(item))),
    remove: act((item) => ('authorId' in item ? deleteArticle(item) : deleteItem(item))),
  };
}

export const isActive = (item: Managed[ManagedKind]): boolean => item.isActive;
export const isInactive = (item: Managed[ManagedKind]): boolean => !item.isActive;
export const hasEdit = (item: Managed[ManagedKind]): boolean => !!item.edit;

/** The item, if it is in that state; else the operation answers NotFound. */
export const itemIf = <K extends ManagedKind>(
  kind: K,
  id: number,
  isInState: (item: Managed[K]) => boolean,
): Managed[K] => found(allOf(kind).find((item) => item.id === id && isInState(item)));
