/*
 * Covers the switching of courses, products and articles between their states, and the lists and
 * single reads that go with it. For each kind stateHandlers supplies publish, activate,
 * deactivate, approveEdit and remove, which the table uses as they are. The lists combine a
 * general list with a state test such as isInactive or hasEdit, and are held to the Admin role
 * here.
 */
import { itemStateOperations } from '../../src/app/services/operations/item-states.ts';
import { anyone, type Handlers, holder } from '../domain/access/audience.ts';
import { allArticles } from '../domain/articles/lists.ts';
import { allCourses } from '../domain/courses/lists.ts';
import { portionOf, savePortion } from '../domain/courses/portion.ts';
import { courseReads } from '../domain/courses/reads.ts';
import { managed } from '../domain/items/managed.ts';
import { hasEdit, isActive, isInactive, stateHandlers } from '../domain/items/states.ts';
import { allProducts } from '../domain/products/lists.ts';
import { productReads } from '../domain/products/reads.ts';

/**
 * These four objects are not wrapped in holder below, so their access rule has to be looked up in
 * stateHandlers.
 */
const course = stateHandlers('course');
const product = stateHandlers('product');
/**
 * State handlers know articles as courseArticle and productArticle, whereas allArticles below
 * calls the same two families course and product. The two sets of words are not interchangeable.
 */
const article = stateHandlers('courseArticle');
const productArticle = stateHandlers('productArticle');

/**
 * An operation ending in NoShare maps to activate, and its twin without the ending to publish;
 * swapping them would change what the caller asked for. The two published reads are open to anyone
 * and pass on just the id, so they can't depend on who is asking. For a product draft, drafted
 * takes the access rule first and then the id and user, and managed is the rule chosen for admins.
 * A course draft is also open to teachers.
 */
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
    GetCourseById: anyone(({ id }) => courseReads.published(id)),
    GetDeActiveCourseById: holder(['Admin'], courseReads.unpublished),
    GetCourseEditById: holder(['Teacher', 'Admin'], courseReads.drafted),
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
    GetProductById: anyone(({ id }) => productReads.published(id)),
    GetEditProductById: holder(['Admin'], ({ id }, user) => productReads.drafted(managed)(id, user)),

    ActiveProductById: product.publish,
    ActiveProductByIdNoShare: product.activate,
    DeActiveProductById: product.deactivate,
    ActiveEditProductById: product.approveEdit,
    DeleteProductById: product.remove,
  },
};
