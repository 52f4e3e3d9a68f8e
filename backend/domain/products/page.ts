import type { User } from '../../store/people.ts';
import type { StoredProduct } from '../../store/products.ts';
import { notFound, success } from '../common/answers.ts';
import { itemFor, partOf } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { videosFor } from '../items/videos.ts';
import { sellerOf } from './records.ts';

/** What the page of a product reads. */

/** A list that belongs to a product: its owner also sees what the public does not see yet. */
export const activeOf = <Part extends { isActive: boolean }>(read: (product: StoredProduct) => Part[]) =>
  partOf('product', (product, user) => read(product).filter((part) => part.isActive || runs(user, product)));

export const productVideos = partOf('product', (product, user) => videosFor(product, product.videos, user));

export function productSeller(id: number, user: User | undefined) {
  const product = itemFor(user, 'product', id);
  const seller = product && sellerOf(product);
  return seller ? success(seller) : notFound();
}
