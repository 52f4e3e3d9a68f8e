import type { Article } from '../../../src/app/services/records/article.ts';
import type { StoredArticle } from '../../store/articles.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import { success } from '../common/answers.ts';
import { newestFirst } from '../common/lists.ts';
import { teacherUser } from '../people/people.ts';

export const articleCard = (article: StoredArticle): Article => {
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

export const newestArticles =
  (kind: Kind) =>
  ({ count }: { count: number }) =>
    success(
      store.articles
        .filter((article) => article.kind === kind && article.isActive)
        .sort(newestFirst)
        .slice(0, count)
        .map(articleCard),
    );
