/*
 * Connects the question and comment operations of courses and products to four moderation objects,
 * one for each pairing of entry and item. The objects are built once when the module loads, and
 * the table picks members from them or calls mark and markThread with the value that tells paired
 * operations apart. The lists of items that were asked about take another path: they reuse the
 * general course and product lists, narrowed by isAskedAbout and held to a role here.
 */
import { inboxOperations } from '../../src/app/services/operations/inbox.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { allCourses, authoredCourses } from '../domain/courses/lists.ts';
import { commentModeration, isAskedAbout, questionModeration } from '../domain/entries/moderation.ts';
import { allProducts, authoredProducts } from '../domain/products/lists.ts';

/**
 * The kind passed here must agree with the controller the object is used under, since the course
 * and product objects offer the same members and a mix-up would read well in the table.
 */
const courseQuestions = questionModeration('course');
/**
 * Comments have no best answer and no closing in the table, so mark is called on this object with
 * isActive alone and markThread is not used.
 */
const courseComments = commentModeration('course');
/**
 * Sellers take the place that teachers have for courses: ownUnseen, open and hidden serve the
 * Seller operations here, while allUnseen, threadAround and hidden.thread serve the Admin ones.
 */
const productQuestions = questionModeration('product');
const productComments = commentModeration('product');

/**
 * Entries taken from a moderation object carry no holder at this place, so the role they demand
 * can't be read from the table; look in the moderation module before changing who may call them.
 * The authored lists are wrapped in a function because isAskedAbout has to be passed as a third
 * argument, next to the filter and the user, whereas allCourses and allProducts take it first and
 * return the handler. SetBestQuestionAnswer, CloseQuestion and their opposites appear under both
 * Course and Product with the same names, so the controller alone decides which kind is changed.
 * Admin details use threadAround for open entries but hidden.thread for hidden ones.
 */
export const inbox: Handlers<typeof inboxOperations> = {
  Course: {
    GetAdminQuestionCoursesByFilter: holder(['Admin'], allCourses(isAskedAbout('course'))),
    GetTeacherQuestionCoursesByFilter: holder(['Teacher'], (filter, user) =>
      authoredCourses(filter, user, isAskedAbout('course')),
    ),
    GetAdminUnSeenCourseQuestionsList: courseQuestions.allUnseen,
    GetTeacherUnSeenCourseQuestionsList: courseQuestions.ownUnseen,
    GetTeacherCourseQuestionsByFilter: courseQuestions.open.page,
    GetTeacherCourseQuestionsCountById: courseQuestions.open.count,
    GetTeacherCourseQuestionsDetailsById: courseQuestions.open.ownThread,
    GetAdminCourseQuestionsDetailsById: courseQuestions.threadAround,
    GetTeacherCourseHiddenQuestionsByFilter: courseQuestions.hidden.page,
    GetTeacherCourseHiddenQuestionsCountById: courseQuestions.hidden.count,
    GetTeacherCourseHiddenQuestionsDetailsById: courseQuestions.hidden.ownThread,
    GetAdminCourseHiddenQuestionsDetailsById: courseQuestions.hidden.thread,
    ActiveCourseQuestion: courseQuestions.mark({ isActive: true }),
    DeActiveCourseQuestion: courseQuestions.mark({ isActive: false }),
    SetBestQuestionAnswer: courseQuestions.mark({ isBest: true }),
    UnSetBestQuestionAnswer: courseQuestions.mark({ isBest: false }),
    CloseQuestion: courseQuestions.markThread({ isClosed: true }),
    OpenQuestion: courseQuestions.markThread({ isClosed: false }),
    SetTeacherCourseQuestion: courseQuestions.reply,
    EditCourseQuestion: courseQuestions.edit,
    DeleteCourseQuestion: courseQuestions.remove,

    GetAdminUnSeenCourseCommentsList: courseComments.allUnseen,
    GetTeacherUnSeenCourseCommentsList: courseComments.ownUnseen,
    GetTeacherCourseCommentsByFilter: courseComments.open.page,
    GetTeacherCourseCommentsCountById: courseComments.open.count,
    GetTeacherCourseCommentsDetailsById: courseComments.open.ownThread,
    GetAdminCourseCommentsDetailsById: courseComments.threadAround,
    GetTeacherCourseHiddenCommentsByFilter: courseComments.hidden.page,
    GetTeacherCourseHiddenCommentsCountById: courseComments.hidden.count,
    GetTeacherCourseHiddenCommentsDetailsById: courseComments.hidden.ownThread,
    GetAdminCourseHiddenCommentsDetailsById: courseComments.hidden.thread,
    ActiveCourseComment: courseComments.mark({ isActive: true }),
    DeActiveCourseComment: courseComments.mark({ isActive: false }),
    SetTeacherCourseComment: courseComments.reply,
    EditCourseComment: courseComments.edit,
    DeleteCourseComment: courseComments.remove,
  },
  Product: {
    GetAdminQuestionProductsByFilter: holder(['Admin'], allProducts(isAskedAbout('product'))),
    GetSellerQuestionProductsByFilter: holder(['Seller'], (filter, user) =>
      authoredProducts(filter, user, isAskedAbout('product')),
    ),
    GetAdminUnSeenProductQuestionsList: productQuestions.allUnseen,
    GetSellerUnSeenProductQuestionsList: productQuestions.ownUnseen,
    GetSellerProductQuestionsByFilter: productQuestions.open.page,
    GetSellerProductQuestionsCountById: productQuestions.open.count,
    GetSellerProductQuestionsDetailsById: productQuestions.open.ownThread,
    GetAdminProductQuestionsDetailsById: productQuestions.threadAround,
    GetSellerProductHiddenQuestionsByFilter: productQuestions.hidden.page,
    GetSellerProductHiddenQuestionsCountById: productQuestions.hidden.count,
    GetSellerProductHiddenQuestionsDetailsById: productQuestions.hidden.ownThread,
    GetAdminProductHiddenQuestionsDetailsById: productQuestions.hidden.thread,
    ActiveProductQuestion: productQuestions.mark({ isActive: true }),
    DeActiveProductQuestion: productQuestions.mark({ isActive: false }),
    SetBestQuestionAnswer: productQuestions.mark({ isBest: true }),
    UnSetBestQuestionAnswer: productQuestions.mark({ isBest: false }),
    CloseQuestion: productQuestions.markThread({ isClosed: true }),
    OpenQuestion: productQuestions.markThread({ isClosed: false }),
    SetSellerProductQuestion: productQuestions.reply,
    EditProductQuestion: productQuestions.edit,
    DeleteProductQuestion: productQuestions.remove,

    GetAdminUnSeenProductCommentsList: productComments.allUnseen,
    GetSellerUnSeenProductCommentsList: productComments.ownUnseen,
    GetSellerProductCommentsByFilter: productComments.open.page,
    GetSellerProductCommentsCountById: productComments.open.count,
    GetSellerProductCommentsDetailsById: productComments.open.ownThread,
    GetAdminProductCommentsDetailsById: productComments.threadAround,
    GetSellerProductHiddenCommentsByFilter: productComments.hidden.page,
    GetSellerProductHiddenCommentsCountById: productComments.hidden.count,
    GetSellerProductHiddenCommentsDetailsById: productComments.hidden.ownThread,
    GetAdminProductHiddenCommentsDetailsById: productComments.hidden.thread,
    ActiveProductComment: productComments.mark({ isActive: true }),
    DeActiveProductComment: productComments.mark({ isActive: false }),
    SetSellerProductComment: productComments.reply,
    EditProductComment: productComments.edit,
    DeleteProductComment: productComments.remove,
  },
};
