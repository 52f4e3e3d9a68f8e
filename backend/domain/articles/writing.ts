/*
 * Saves articles along two routes: an author's change to an existing article is only proposed,
 * while an admin's takes effect at once.
 */
import { placeholderImages } from '../../../src/app/rules/placeholders.ts';
import type { ArticleRequest } from '../../../src/app/services/records/article.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { success } from '../common/answers.ts';
import { overwrite, propose } from '../common/edits.ts';
import { authored, managed } from '../items/managed.ts';
import { newItem, soundImages, soundTexts } from '../items/writing.ts';

/** A new article waits for its activation, a changed one for approval. Authors choose no images. */
export const writeArticle = (kind: Kind) => (sent: ArticleRequest, user: User) => {
  // An id of null or 0 means a new article. For an existing one, authored runs before the texts
  // are examined.
  if (sent.id) propose(authored(user, `${kind}Article`, sent.id), soundTexts(sent));
  else {
    store.articles.push({
      ...soundTexts(sent),
      ...placeholderImages,
      ...newItem(),
      kind,
      authorId: user.id,
    });
  }
  return success();
};

/** The super admin's save. */
export const correctArticle = (kind: Kind) => (sent: ArticleRequest, user: User) => {
  // A missing id becomes 0, which is answered as not found. Texts and images are both checked
  // before overwrite is called, so a bad image leaves the texts unchanged too.
  overwrite(managed(user, `${kind}Article`, sent.id ?? 0), { ...soundTexts(sent), ...soundImages(sent) });
  return success();
};
