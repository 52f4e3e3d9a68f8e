/*
 * Makes the handlers that list articles of one kind. The kind is fixed first, and the function
 * that comes back takes the request. Filtered lists meet in search, which matches the title,
 * sorts, cuts out a page and turns articles into cards.
 */
import type { Paging } from '../../../src/app/services/records/paging.ts';
import type { StoredArticle } from '../../store/articles.ts';
import type { Kind } from '../../store/common.ts';
import type { User } from '../../store/people.ts';
import { ifAny, success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { allOf, runs } from '../items/managed.ts';
import { isActive } from '../items/states.ts';
import { articleCard } from './records.ts';

/**
 * An empty result is still a success here, unlike in search. The filter also makes a new array, so
 * sorting leaves the order of the source alone.
 */
export const newestArticles =
  (kind: Kind) =>
  ({ count }: { count: number }) =>
    success(allOf(`${kind}Article`).filter(isActive).sort(newestFirst).slice(0, count).map(articleCard));

/**
 * Authors' lists arrive here already mapped to drafts, so their titles are matched against the
 * name last saved, not the public one.
 */
function search(filter: Paging, listed: StoredArticle[]) {
  const matching = listed.filter(({ name }) => contains(filter.title, name)).sort(newestFirst);
  const page = pageOf(filter, 'articles', matching.map(articleCard), 6);
  return ifAny(page.articles, page);
}

/** Articles in whatever state, unless `isListed` says otherwise. */
export const allArticles =
  (kind: Kind, isListed: (article: StoredArticle) => boolean = () => true) =>
  (filter: Paging) =>
    search(filter, allOf(`${kind}Article`).filter(isListed));

/** For a teacher or seller: their own articles, as they last saved them. */
export const authoredArticles = (kind: Kind) => (filter: Paging, user: User) =>
  search(
    filter,
    allOf(`${kind}Article`)
      .filter((article) => runs(user, article))
      .map(draft),
  );
