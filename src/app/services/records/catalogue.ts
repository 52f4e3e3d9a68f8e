import type { TagItem } from './entry.ts';

/** Tags are merged into those of their item: id 0 adds, a known id renames, and those left out stay. */

export interface CourseTagsRequest {
  courseId: number;
  courseTags: TagItem[];
}

export interface ProductTagsRequest {
  productId: number;
  productTags: TagItem[];
}

export interface ArticleTagsRequest {
  articleId: number;
  articleTags: TagItem[];
}

/** How many members like an item, and how many don't. */
export interface LikeCounts {
  like: number;
  dissLike: number;
}
