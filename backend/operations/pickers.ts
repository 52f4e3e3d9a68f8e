/*
 * Supplies the lists of articles, courses and products, limited to the caller's own for teachers
 * and sellers and general for admins.
 */
import { pickerOperations } from '../../src/app/services/operations/pickers.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { allArticles, authoredArticles } from '../domain/articles/lists.ts';
import { allCourses, authoredCourses } from '../domain/courses/lists.ts';
import { allProducts, authoredProducts } from '../domain/products/lists.ts';

/**
 * The authored course and product lists are handlers already, but authoredArticles needs a kind
 * first. The empty calls to allCourses and allProducts build a list without an extra test.
 */
export const pickers: Handlers<typeof pickerOperations> = {
  Article: {
    GetTeacherArticlesByFilter: holder(['Teacher'], authoredArticles('course')),
    GetSellerArticlesByFilter: holder(['Seller'], authoredArticles('product')),
    GetAdminArticlesByFilter: holder(['Admin'], allArticles('course')),
    GetAdminProductArticlesByFilter: holder(['Admin'], allArticles('product')),
  },
  Course: {
    GetTeacherCoursesByFilter: holder(['Teacher'], authoredCourses),
    GetAdminCoursesByFilter: holder(['Admin'], allCourses()),
  },
  Product: {
    GetSellerProductsByFilter: holder(['Seller'], authoredProducts),
    GetAdminProductsByFilter: holder(['Admin'], allProducts()),
  },
};
