import type { CourseComment } from '../../services/records/entry.ts';

export interface CommentThread {
  comment: CourseComment;
  replies: CourseComment[];
}

/** Comments with their direct replies, all in the order in which they came; a reply may come before its comment. */
export const commentThreads = (comments: readonly CourseComment[]): CommentThread[] =>
  comments
    .filter(({ parentId }) => !parentId)
    .map((comment) => ({ comment, replies: comments.filter(({ parentId }) => parentId === comment.id) }));
