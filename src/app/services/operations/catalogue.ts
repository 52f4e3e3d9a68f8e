import { json } from '../contract.ts';
import type { ArticleTagsRequest, CourseTagsRequest, LikeCounts, ProductTagsRequest } from '../records/catalogue.ts';
import type { CourseCategoryRequest } from '../records/course.ts';
import type { ProductCategoryRequest } from '../records/product.ts';

/** The admins' upkeep of categories and tags, and the likes that they look at. */
export const catalogueOperations = {
  Article: {
    AddOrUpdateArticleTag: json<ArticleTagsRequest>(),
    AddOrUpdateProductArticleTag: json<ArticleTagsRequest>(),
    GetArticleLikeById: json<number, LikeCounts>(),
    GetProductArticleLikeById: json<number, LikeCounts>(),
    RemoveArticleTag: json<number>(),
    RemoveProductArticleTag: json<number>(),
  },
  Course: {
    AddOrUpdateCourseCategory: json<CourseCategoryRequest>(),
    AddOrUpdateCourseTag: json<CourseTagsRequest>(),
    DeleteCategoryById: json<number>(),
    GetCourseLikeById: json<number, LikeCounts>(),
    RemoveCourseTag: json<number>(),
  },
  Product: {
    AddOrUpdateProductCategory: json<ProductCategoryRequest>(),
    AddOrUpdateProductTag: json<ProductTagsRequest>(),
    DeleteCategoryById: json<number>(),
    GetProductLikeById: json<number, LikeCounts>(),
    RemoveProductTag: json<number>(),
  },
};
