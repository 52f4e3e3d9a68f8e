/*
 * Answers the two lists of new articles, one for each kind. `newest` takes the kind and returns
 * the handler, which filters the store, sorts, cuts to the requested count and only then builds
 * cards.
 */
import type { articleOperations } from '../../src/app/services/article.operations.ts';
import type { Article } from '../../src/app/services/records/article.ts';
import { success, type Handlers } from '../answers.ts';
import { newestFirst } from '../lists.ts';
import { teacherUser } from '../people.ts';
import { store, type Kind, type StoredArticle } from '../store.ts';

const articleCard = (article: StoredArticle): Article => {
  // An author who is not found leaves `teacherUser` null instead of failing the whole list.
  const author = store.users.find(({ id }) => id === article.authorId);
  const teacher = author ? teacherUser(author) : null;
  return {
    id: article.id,
    name: article.name,
    shortDescription: article.shortDescription,
    imageUrl: article.imageUrl,
    isActive: article.isActive,
    isEdited: article.isEdited,
    teacherUser: teacher,
    ...(article.kind === 'product' && { sellerUser: teacher }),
  };
};

/**
 * `filter` makes a new array, so sorting does not reorder the store.
 */
const newest =
  (kind: Kind) =>
  ({ count }: { count: number }) =>
    success(
      store.articles
        .filter((article) => article.kind === kind && article.isActive)
        .sort(newestFirst)
        .slice(0, count)
        .map(articleCard),
    );

export const article: Handlers<typeof articleOperations> = {
  GetHomeNewArticles: newest('course'),
  GetHomeNewProductArticles: newest('product'),
};
