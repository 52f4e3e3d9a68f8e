/*
 * Connects the operations for handling reports to six sets of handlers, one for each pairing of
 * course or product with the item itself, its comments or its questions. Each set comes from
 * reportReview and offers the same six actions: a page, the unseen ones, a count, a detail, and
 * verifying or undoing it. The table itself holds no logic and names no audience; it uses the
 * handlers just as reportReview returns them.
 */
import { reportOperations } from '../../src/app/services/operations/reports.ts';
import type { Handlers } from '../domain/access/audience.ts';
import { reportReview } from '../domain/entries/review.ts';

/**
 * The first argument is the kind of item and the second what was reported about it, where 'item'
 * means the course or product itself.
 */
const courses = reportReview('course', 'item');
const courseComments = reportReview('course', 'comment');
const courseQuestions = reportReview('course', 'question');
const products = reportReview('product', 'item');
const productComments = reportReview('product', 'comment');
const productQuestions = reportReview('product', 'question');

/**
 * The operation name and the set must match by hand: AdminVerifyProductQuestionReport has to use
 * productQuestions.verify. The sets offer the same members, so a row wired to the wrong set could
 * easily go unnoticed and act on other reports.
 */
export const reports: Handlers<typeof reportOperations> = {
  Course: {
    GetAdminCourseReportsByFilter: courses.page,
    GetAdminUnSeenCourseReportsList: courses.unseen,
    GetAdminCourseReportsListCount: courses.count,
    GetAdminCourseReportDetailsById: courses.detail,
    AdminVerifyCourseReport: courses.verify,
    AdminDeVerifyCourseReport: courses.deVerify,

    GetAdminCourseCommentReportsByFilter: courseComments.page,
    GetAdminUnSeenCourseCommentReportsList: courseComments.unseen,
    GetAdminCourseCommentReportsListCount: courseComments.count,
    GetAdminCourseCommentReportDetailsById: courseComments.detail,
    AdminVerifyCourseCommentReport: courseComments.verify,
    AdminDeVerifyCourseCommentReport: courseComments.deVerify,

    GetAdminCourseQuestionReportsByFilter: courseQuestions.page,
    GetAdminUnSeenCourseQuestionReportsList: courseQuestions.unseen,
    GetAdminCourseQuestionReportsListCount: courseQuestions.count,
    GetAdminCourseQuestionReportDetailsById: courseQuestions.detail,
    AdminVerifyCourseQuestionReport: courseQuestions.verify,
    AdminDeVerifyCourseQuestionReport: courseQuestions.deVerify,
  },
  Product: {
    GetAdminProductReportsByFilter: products.page,
    GetAdminUnSeenProductReportsList: products.unseen,
    GetAdminProductReportsListCount: products.count,
    GetAdminProductReportDetailsById: products.detail,
    AdminVerifyProductReport: products.verify,
    AdminDeVerifyProductReport: products.deVerify,

    GetAdminProductCommentReportsByFilter: productComments.page,
    GetAdminUnSeenProductCommentReportsList: productComments.unseen,
    GetAdminProductCommentReportsListCount: productComments.count,
    GetAdminProductCommentReportDetailsById: productComments.detail,
    AdminVerifyProductCommentReport: productComments.verify,
    AdminDeVerifyProductCommentReport: productComments.deVerify,

    GetAdminProductQuestionReportsByFilter: productQuestions.page,
    GetAdminUnSeenProductQuestionReportsList: productQuestions.unseen,
    GetAdminProductQuestionReportsListCount: productQuestions.count,
    GetAdminProductQuestionReportDetailsById: productQuestions.detail,
    AdminVerifyProductQuestionReport: productQuestions.verify,
    AdminDeVerifyProductQuestionReport: productQuestions.deVerify,
  },
};
