/*
 * Offers comments, questions and reports for courses and products. `entryHandlers` builds the same
 * set of handlers for each kind, and the table spreads them over the operation names. No wrapper
 * is added here, so who may call them is settled in `entryHandlers`.
 */
import { entryOperations } from '../../src/app/services/operations/entries.ts';
import type { Handlers } from '../domain/access/audience.ts';
import { entryHandlers } from '../domain/entries/entries.ts';

const course = entryHandlers('course');
const product = entryHandlers('product');

/**
 * A reply is sent through the same handler as a new comment, so what tells them apart must be in
 * the request. Open and hidden questions have the same three handlers, `page`, `count` and
 * `thread`; the pairs differ only in `questions` or `hiddenQuestions`, which are easily mixed up.
 * Reporting the item itself is offered for courses alone.
 */
export const entries: Handlers<typeof entryOperations> = {
  Course: {
    GetCourseCommentsByFilter: course.comments,
    GetAuthCourseCommentsByFilter: course.memberComments,
    onSendComment: course.sendComment,
    ReplyCommentById: course.sendComment,
    ReportComment: course.reportComment,
    ReportCourse: course.reportItem,

    GetCourseQuestionsByFilter: course.questions.page,
    GetCourseQuestionsCountById: course.questions.count,
    GetCourseQuestionsDetailsById: course.questions.thread,
    GetCourseHiddenQuestionsByFilter: course.hiddenQuestions.page,
    GetCourseHiddenQuestionsCountById: course.hiddenQuestions.count,
    GetCourseHiddenQuestionsDetailsById: course.hiddenQuestions.thread,
    SetCourseQuestion: course.sendQuestion,
    ReportQuestion: course.reportQuestion,
  },
  Product: {
    GetProductCommentsByFilter: product.comments,
    GetAuthProductCommentsByFilter: product.memberComments,
    onSendComment: product.sendComment,
    ReplyCommentById: product.sendComment,
    ReportComment: product.reportComment,

    GetProductQuestionsByFilter: product.questions.page,
    GetProductQuestionsCountById: product.questions.count,
    GetProductQuestionsDetailsById: product.questions.thread,
    GetProductHiddenQuestionsByFilter: product.hiddenQuestions.page,
    GetProductHiddenQuestionsCountById: product.hiddenQuestions.count,
    GetProductHiddenQuestionsDetailsById: product.hiddenQuestions.thread,
    SetProductQuestion: product.sendQuestion,
    ReportQuestion: product.reportQuestion,
  },
};
