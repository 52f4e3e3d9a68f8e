import type { ItemSource } from '../../../shared/lists/picker.ts';
import { articlesOf, coursesOf, productsOf } from '../kit/item-sources.ts';

/** The four kinds of item, as the operations name them. */
export type Noun = 'Course' | 'Product' | 'Article' | 'ProductArticle';

export interface Listed {
  id: number;
  name: string;
}

const shelves: Record<Noun, () => ItemSource<Listed>> = {
  Course: () => ({ ...coursesOf('Admin'), heading: 'دوره ها' }),
  Product: () => ({ ...productsOf('Admin'), heading: 'کالا ها' }),
  Article: () => ({ ...articlesOf('Admin'), heading: 'مقاله ها' }),
  ProductArticle: () => ({ ...articlesOf('AdminProduct'), heading: 'مقاله ها' }),
};

export const notDone = { refused: 'انجام نشد', failed: 'انجام نشد' };

/** All items of a kind, whosever they are. Call it where a component builds its fields. */
export const shelfOf = (noun: Noun): ItemSource<Listed> => ({ ...shelves[noun](), none: undefined, words: notDone });
