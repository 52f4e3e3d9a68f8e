import type { User } from '../../store/people.ts';
import { success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { managed, type Reach } from '../items/managed.ts';
import { isActive, itemIf } from '../items/states.ts';
import { fullProduct, productDetail } from './records.ts';

/** What is read of one product, by its id. */
export const productReads = {
  published: (id: number) => success(productDetail(itemIf('product', id, isActive))),
  /** In whatever state, with the site's commission. */
  whole: (id: number, user: User) => success(fullProduct(managed(user, 'product', id))),
  /** As its seller last saved it. */
  drafted: (reach: Reach) => (id: number, user: User) => success(fullProduct(draft(reach(user, 'product', id)))),
};
