import { placeholderImages } from '../../../src/app/rules/placeholders.ts';
import type { ArticleRequest } from '../../../src/app/services/records/article.ts';
import type { Kind } from '../../store/common.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { success } from '../common/answers.ts';
import { overwrite, propose } from '../common/edits.ts';
import { authored, managed } from '../items/managed.ts';
import { soundImages, soundTexts } from '../items/texts.ts';

/** A new article waits for its activation, a changed one for approval. Authors choose no images. */
export const writeArticle = (kind: Kind) => (sent: ArticleRequest, user: User) => {
  if (sent.id) propose(authored(user, `${kind}Article`, sent.id), soundTexts(sent));
  else {
    const now = new Date().toISOString();
    store.articles.push({
      ...soundTexts(sent),
      ...placeholderImages,
      id: newId(),
      kind,
      authorId: user.id,
      tags: [],
      viewCount: 0,
      createDate: now,
      lastUpdateDate: now,
      isActive: false,
    });
  }
  return success();
};

/** The super admin's save. */
export const correctArticle = (kind: Kind) => (sent: ArticleRequest, user: User) => {
  overwrite(managed(user, `${kind}Article`, sent.id ?? 0), { ...soundTexts(sent), ...soundImages(sent) });
  return success();
};
