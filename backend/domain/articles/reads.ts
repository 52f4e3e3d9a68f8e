/*
 * Reads single articles of a fixed kind and shapes them for the client. The public reads depend on
 * the article's state, the drafted one on whether the user may manage it.
 */
import type { User } from '../../store/people.ts';
import { readTags } from '../catalogue/tags.ts';
import { found, success } from '../common/answers.ts';
import { draft } from '../common/edits.ts';
import { managed } from '../items/managed.ts';
import { isActive, isInactive, itemIf } from '../items/states.ts';
import { articleDetail, authorOf } from './records.ts';

/** What is read of one article, by its id. */
export const articleReads = (kind: 'courseArticle' | 'productArticle') => ({
  published: (id: number) => success(articleDetail(itemIf(kind, id, isActive))),
  // The counterpart of published: an article that is active is not to be had here.
  unpublished: (id: number) => success(articleDetail(itemIf(kind, id, isInactive))),
  /** As its author last saved it. */
  drafted: (id: number, user: User) => success(articleDetail(draft(managed(user, kind, id)))),
  // authorOf gives null when the author's account cannot be found, and found deals with that
  // before success wraps the value.
  author: (id: number) => success(found(authorOf(itemIf(kind, id, isActive)))),
  tags: readTags(kind),
});
