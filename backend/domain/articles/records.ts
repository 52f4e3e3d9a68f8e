/*
 * Turns stored articles into what clients receive: a short card for lists, and a detail that is
 * the card plus the longer fields. Both show the values of the object handed in, so a caller that
 * wants the author's pending edit passes a draft.
 */
import type { Article, ArticleDetail } from '../../../src/app/services/records/article.ts';
import type { TeacherUser } from '../../../src/app/services/records/person.ts';
import type { StoredArticle } from '../../store/articles.ts';
import { teacherUser, userWith } from '../people/people.ts';

/** A stored article as clients get it. */

export function authorOf({ authorId }: StoredArticle): TeacherUser | null {
  const author = userWith(authorId);
  return author ? teacherUser(author) : null;
}

/**
 * isEdited tells only that an edit is waiting, not what it says. sellerUser exists on product
 * articles alone, since spreading false adds no key.
 */
export const articleCard = (article: StoredArticle): Article => ({
  id: article.id,
  name: article.name,
  shortDescription: article.shortDescription,
  imageUrl: article.imageUrl,
  isActive: article.isActive,
  isEdited: !!article.edit,
  teacherUser: authorOf(article),
  ...(article.kind === 'product' && { sellerUser: authorOf(article) }),
});

export const articleDetail = (article: StoredArticle): ArticleDetail => ({
  ...articleCard(article),
  description: article.description,
  imageNamePNG: article.imageNamePNG,
  viewCount: article.viewCount,
  createDate: article.createDate,
  lastUpdateDate: article.lastUpdateDate,
});
