import { get, json } from '../contract.ts';
import type { ArticlePage } from '../records/article.ts';
import type { CourseDetail, CourseFilter, CoursePage, TeacherPortionRequest } from '../records/course.ts';
import type { Paging } from '../records/paging.ts';
import type { ProductDetail, ProductFilter, ProductPage } from '../records/product.ts';

/** What admins decide about courses, products and articles. */
export const itemStateOperations = {
  Article: {
    ActiveArticleById: json<number>(),
    ActiveArticleByIdNoShare: json<number>(),
    ActiveArticleEditById: json<number>(),
    ActiveProductArticleById: json<number>(),
    ActiveProductArticleByIdNoShare: json<number>(),
    ActiveProductArticleEditById: json<number>(),
    DeActiveArticleById: json<number>(),
    DeActiveProductArticleById: json<number>(),
    DeleteArticleById: json<number>(),
    DeleteProductArticleById: json<number>(),
    GetDeActiveArticlesByFilter: json<Paging, ArticlePage>(),
    GetDeActiveProductArticlesByFilter: json<Paging, ArticlePage>(),
    GetEditArticlesByFilter: json<Paging, ArticlePage>(),
    GetEditProductArticlesByFilter: json<Paging, ArticlePage>(),
  },
  Course: {
    ActiveCourseById: json<number>(),
    ActiveCourseByIdNoShare: json<number>(),
    ActiveEditCourseById: json<number>(),
    AddOrUpdateTeacherPortion: json<TeacherPortionRequest>(),
    DeActiveCourseById: json<number>(),
    DeleteCourseById: json<number>(),
    GetCourseById: get<{ id: number }, CourseDetail>('GetCourse'),
    GetCourseEditById: json<number, CourseDetail>(),
    GetDeActiveCourseById: json<number, CourseDetail>(),
    GetDeActiveCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetEditCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetTeacherPortion: json<number, number>(),
  },
  Product: {
    ActiveEditProductById: json<number>(),
    ActiveProductById: json<number>(),
    ActiveProductByIdNoShare: json<number>(),
    DeActiveProductById: json<number>(),
    DeleteProductById: json<number>(),
    GetActiveProductsByFilter: json<ProductFilter, ProductPage>(),
    GetDeActiveProductsByFilter: json<ProductFilter, ProductPage>(),
    GetEditProductById: get<{ id: number }, ProductDetail>(),
    GetEditProductsByFilter: json<ProductFilter, ProductPage>(),
    GetProductById: get<{ id: number }, ProductDetail>('GetProduct'),
  },
};
