import type { Article } from '../../src/app/services/records/article.ts';
import type { Kind } from './common.ts';

export interface StoredArticle extends Article {
  kind: Kind;
  authorId: number;
  description: string;
  createDate: string;
}

export const articleCollections = {
  articles: [] as StoredArticle[],
};
