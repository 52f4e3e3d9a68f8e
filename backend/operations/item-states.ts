import { itemStateOperations } from '../../src/app/services/operations/item-states.ts';
import { anyone, holder, type Handlers } from '../domain/access/audience.ts';
import { allArticles } from '../domain/articles/lists.ts';
import { success } from '../domain/common/answers.ts';
import { draft } from '../domain/common/edits.ts';
import { allCourses } from '../domain/courses/lists.ts';
import { portionOf, savePortion } from '../domain/courses/portion.ts';
import { courseDetail, fullCourse } from '../domain/courses/records.ts';
import { managed } from '../domain/items/managed.ts';
import { hasEdit, isActive, isInactive, itemIf, stateHandlers } from '../domain/items/states.ts';
import { allProducts } from '../domain/products/lists.ts';
import { fullProduct, productDetail } from '../domain/products/records.ts';

const course = stateHandlers('course');
const product = stateHandlers('product');
const article = stateHandlers('courseArticle');
const productArticle = stateHandlers('productArticle');

export const itemStates: Handlers<typeof itemStateOperations> = {
  Article: {
    GetDeActiveArticlesByFilter: holder(['Admin'], allArticles('course', isInactive)),
    GetEditArticlesByFilter: holder(['Admin'], allArticles('course', hasEdit)),
    ActiveArticleById: article.publish,
    ActiveArticleByIdNoShare: article.activate,
    DeActiveArticleById: article.deactivate,
    ActiveArticleEditById: article.approveEdit,
    DeleteArticleById: article.remove,

    GetDeActiveProductArticlesByFilter: holder(['Admin'], allArticles('product', isInactive)),
    GetEditProductArticlesByFilter: holder(['Admin'], allArticles('product', hasEdit)),
    ActiveProductArticleById: productArticle.publish,
    ActiveProductArticleByIdNoShare: productArticle.activate,
    DeActiveProductArticleById: productArticle.deactivate,
    ActiveProductArticleEditById: productArticle.approveEdit,
    DeleteProductArticleById: productArticle.remove,
  },
  Course: {
    GetDeActiveCoursesByFilter: holder(['Admin'], allCourses(isInactive)),
    GetEditCoursesByFilter: holder(['Admin'], allCourses(hasEdit)),
    GetCourseById: anyone(({ id }) => success(courseDetail(itemIf('course', id, isActive)))),
    GetDeActiveCourseById: holder(['Admin'], (id) => success(fullCourse(itemIf('course', id, isInactive)))),
    GetCourseEditById: holder(['Teacher', 'Admin'], (id, user) =>
      success(fullCourse(draft(managed(user, 'course', id)))),
    ),
    GetTeacherPortion: holder(['Admin'], portionOf),
    AddOrUpdateTeacherPortion: holder(['Admin'], savePortion),

    ActiveCourseById: course.publish,
    ActiveCourseByIdNoShare: course.activate,
    DeActiveCourseById: course.deactivate,
    ActiveEditCourseById: course.approveEdit,
    DeleteCourseById: course.remove,
  },
  Product: {
    GetActiveProductsByFilter: holder(['Admin'], allProducts(isActive)),
    GetDeActiveProductsByFilter: holder(['Admin'], allProducts(isInactive)),
    GetEditProductsByFilter: holder(['Admin'], allProducts(hasEdit)),
    GetProductById: anyone(({ id }) => success(productDetail(itemIf('product', id, isActive)))),
    GetEditProductById: holder(['Admin'], ({ id }, user) => success(fullProduct(draft(managed(user, 'product', id))))),

    ActiveProductById: product.publish,
    ActiveProductByIdNoShare: product.activate,
    DeActiveProductById: product.deactivate,
    ActiveEditProductById: product.approveEdit,
    DeleteProductById: product.remove,
  },
};
