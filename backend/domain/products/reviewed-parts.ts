import { newId } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { demand, success } from '../common/answers.ts';
import { approve, draft, live, overwrite, propose } from '../common/edits.ts';
import { byId } from '../common/records.ts';
import { authored, managed, type Reach } from '../items/managed.ts';
import { partById, partEditor, type PartList } from '../items/parts.ts';

/** The lists of a product whose changes by the seller wait for an admin: designs and further details. */

interface Reviewed {
  id: number;
  productId: number;
  isActive: boolean;
  edit?: object;
}

export interface ReviewedList<Part extends Reviewed> extends PartList<'product', Part> {
  /** The member by which an edit names its part; it is 0 in the part itself. */
  link(id: number): Partial<Part>;
}

export function reviewedParts<Part extends Reviewed>(list: ReviewedList<Part>) {
  /** One for each part: without a waiting edit it reads as the part does. */
  const edits = (reach: Reach) => (productId: number, user: User) =>
    success(list.of(reach(user, 'product', productId)).map((part) => live({ ...draft(part), ...list.link(part.id) })));

  /** A new part goes to the end and waits for its activation; a changed one keeps its state. */
  const save =
    (reach: Reach, change: typeof propose) =>
    ({ isEdited, ...sent }: Part & { isEdited: boolean }, user: User) => {
      const parts = list.of(reach(user, 'product', sent.productId));
      const former = sent.id ? byId(parts, sent.id) : undefined;
      const part = { ...sent, ...list.link(0), isActive: former?.isActive ?? false } as unknown as Part;
      demand(list.isSound(part));
      if (former) change(former, part);
      else parts.push({ ...part, id: newId() });
      return success();
    };

  const decide = (change: (part: Part) => void) => (id: number) => {
    change(partById(list, id).part);
    return success();
  };

  return {
    seller: { edits: edits(authored), save: save(authored, propose), remove: partEditor(list, authored).remove },
    admin: {
      published: (productId: number, user: User) => success(list.of(managed(user, 'product', productId)).map(live)),
      edits: edits(managed),
      save: save(managed, overwrite),
      remove: partEditor(list, managed).remove,
      activate: decide((part) => (part.isActive = true)),
      deactivate: decide((part) => (part.isActive = false)),
      approveEdit: decide((part) => demand(approve(part))),
    },
  };
}
