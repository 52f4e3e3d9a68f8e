/*
 * Lets admins maintain tags and categories and read like counts. Tags and likes are handled by
 * shared functions that are told the kind of item. The category functions get the list to work on
 * and the name of its id field instead; deletion also gets the items that may belong to a
 * category.
 */
import { catalogueOperations } from '../../src/app/services/operations/catalogue.ts';
import { type Handlers, holder } from '../domain/access/audience.ts';
import { deleteCategory, saveCategory } from '../domain/catalogue/categories.ts';
import { mergeTags, removeTag } from '../domain/catalogue/tags.ts';
import { likeCounts } from '../domain/marks/marks.ts';
import { store } from '../store/index.ts';

/**
 * Both article groups send `articleId` and `articleTags`, so the kind given here is all that tells
 * a course article from a product article. The arrows read the lists from `store` when a request
 * arrives, not when this table is built. `DeleteCategoryById` occurs twice and is told apart by
 * its group.
 */
export const catalogue: Handlers<typeof catalogueOperations> = {
  Article: {
    AddOrUpdateArticleTag: holder(['Admin'], (sent) => mergeTags('courseArticle', sent.articleId, sent.articleTags)),
    RemoveArticleTag: holder(['Admin'], removeTag('courseArticle')),
    GetArticleLikeById: holder(['Admin'], likeCounts('courseArticle')),

    AddOrUpdateProductArticleTag: holder(['Admin'], (sent) =>
      mergeTags('productArticle', sent.articleId, sent.articleTags),
    ),
    RemoveProductArticleTag: holder(['Admin'], removeTag('productArticle')),
    GetProductArticleLikeById: holder(['Admin'], likeCounts('productArticle')),
  },
  Course: {
    AddOrUpdateCourseCategory: holder(['Admin'], (sent) =>
      saveCategory(store.courseCategories, 'courseCategoryId', sent),
    ),
    DeleteCategoryById: holder(['Admin'], (id) =>
      deleteCategory(store.courseCategories, 'courseCategoryId', id, store.courses),
    ),
    AddOrUpdateCourseTag: holder(['Admin'], (sent) => mergeTags('course', sent.courseId, sent.courseTags)),
    RemoveCourseTag: holder(['Admin'], removeTag('course')),
    GetCourseLikeById: holder(['Admin'], likeCounts('course')),
  },
  Product: {
    AddOrUpdateProductCategory: holder(['Admin'], (sent) =>
      saveCategory(store.productCategories, 'productCategoryId', sent),
    ),
    DeleteCategoryById: holder(['Admin'], (id) =>
      deleteCategory(store.productCategories, 'productCategoryId', id, store.products),
    ),
    AddOrUpdateProductTag: holder(['Admin'], (sent) => mergeTags('product', sent.productId, sent.productTags)),
    RemoveProductTag: holder(['Admin'], removeTag('product')),
    GetProductLikeById: holder(['Admin'], likeCounts('product')),
  },
};
