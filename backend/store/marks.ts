import type { Kind } from './common.ts';

/** What one member thinks of one item; one record for each pair. */
export interface Mark {
  kind: Kind | `${Kind}Article`;
  itemId: number;
  userId: number;
  liked?: boolean;
  /** Mean of the four rated questions, 20..100. */
  rating?: number;
  /** When the member last opened the item's page; the item's viewCount already counts it. */
  viewedAt?: string;
}

export const markCollections = {
  marks: [] as Mark[],
};
