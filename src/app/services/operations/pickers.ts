import { json } from '../contract.ts';
import type { ArticlePage } from '../records/article.ts';
import type { CourseFilter, CoursePage } from '../records/course.ts';
import type { Paging } from '../records/paging.ts';
import type { ProductFilter, ProductPage } from '../records/product.ts';

/** The lists that the panels pick an item from. */
export const pickerOperations = {
  Article: {
    GetAdminArticlesByFilter: json<Paging, ArticlePage>(),
    GetAdminProductArticlesByFilter: json<Paging, ArticlePage>(),
    GetSellerArticlesByFilter: json<Paging, ArticlePage>(),
    GetTeacherArticlesByFilter: json<Paging, ArticlePage>(),
  },
  Course: {
    GetAdminCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetTeacherCoursesByFilter: json<CourseFilter, CoursePage>(),
  },
  Product: {
    GetAdminProductsByFilter: json<ProductFilter, ProductPage>(),
    GetSellerProductsByFilter: json<ProductFilter, ProductPage>(),
  },
};
