import { articleOperations } from '../../src/app/services/operations/articles.ts';
import { anyone, type Handlers } from '../domain/access/audience.ts';
import { newestArticles } from '../domain/articles/lists.ts';

export const articles: Handlers<typeof articleOperations> = {
  Article: {
    GetHomeNewArticles: anyone(newestArticles('course')),
    GetHomeNewProductArticles: anyone(newestArticles('product')),
  },
};
