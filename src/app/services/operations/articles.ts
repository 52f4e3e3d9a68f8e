import { get } from '../contract.ts';
import type { Article } from '../records/article.ts';

export const articleOperations = {
  Article: {
    GetHomeNewArticles: get<{ count: number }, Article[]>(),
    GetHomeNewProductArticles: get<{ count: number }, Article[]>(),
  },
};
