/*
 * Describes a stored article, which names its author by id instead of carrying teacherUser, and
 * provides the list for such articles, empty at first.
 */
import type { ArticleDetail } from '../../src/app/services/records/article.ts';
import type { TagItem } from '../../src/app/services/records/entry.ts';
import type { Edited, Kind, Shareable } from './common.ts';

export interface StoredArticle extends Edited<Omit<ArticleDetail, 'teacherUser'>>, Shareable {
  kind: Kind;
  authorId: number;
  tags: TagItem[];
}

export const articleCollections = {
  articles: [] as StoredArticle[],
};
