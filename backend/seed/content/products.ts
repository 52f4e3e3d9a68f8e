import type { StoredProduct } from '../../store/products.ts';

/** What is written by hand for a product; everything else follows from it. Lists stand on one line, see `split`. */
export interface ProductText {
  id: number;
  categories: string;
  /** Number of the picture, 1..24. */
  picture: number;
  name: string;
  price: number;
  offPrice?: number;
  /** Grams. */
  weight: number;
  text: string;
  /** Feature lines as 'title: value'. */
  facts: string;
  designs?: string;
  /** What makes this product a special case. */
  more?: Partial<StoredProduct>;
}
