/** The operations that the eight inboxes go through. Admins list, count and answer through those of teachers and sellers. */

const courseQuestions = {
  item: 'Course',
  kind: 'Question',
  page: 'GetTeacherCourseQuestionsByFilter',
  hiddenPage: 'GetTeacherCourseHiddenQuestionsByFilter',
  count: 'GetTeacherCourseQuestionsCountById',
  hiddenCount: 'GetTeacherCourseHiddenQuestionsCountById',
  activate: 'ActiveCourseQuestion',
  deactivate: 'DeActiveCourseQuestion',
  edit: 'EditCourseQuestion',
  remove: 'DeleteCourseQuestion',
  reply: 'SetTeacherCourseQuestion',
} as const;

/**
 * These are method names, not functions: inboxCalls looks them up on the service that the item
 * selects. The kind matters beyond the wording, since a reply is sent with isActive true for
 * 'Comment' and false for 'Question'.
 */
const courseComments = {
  item: 'Course',
  kind: 'Comment',
  page: 'GetTeacherCourseCommentsByFilter',
  hiddenPage: 'GetTeacherCourseHiddenCommentsByFilter',
  count: 'GetTeacherCourseCommentsCountById',
  hiddenCount: 'GetTeacherCourseHiddenCommentsCountById',
  activate: 'ActiveCourseComment',
  deactivate: 'DeActiveCourseComment',
  edit: 'EditCourseComment',
  remove: 'DeleteCourseComment',
  reply: 'SetTeacherCourseComment',
} as const;

/**
 * The item 'Product' makes inboxCalls use ProductService and pass the item's id to the page calls
 * as productId. It also shapes the address: an admin's inbox ends in /ProductQuestions, a seller's
 * in /Questions.
 */
const productQuestions = {
  item: 'Product',
  kind: 'Question',
  page: 'GetSellerProductQuestionsByFilter',
  hiddenPage: 'GetSellerProductHiddenQuestionsByFilter',
  count: 'GetSellerProductQuestionsCountById',
  hiddenCount: 'GetSellerProductHiddenQuestionsCountById',
  activate: 'ActiveProductQuestion',
  deactivate: 'DeActiveProductQuestion',
  edit: 'EditProductQuestion',
  remove: 'DeleteProductQuestion',
  reply: 'SetSellerProductQuestion',
} as const;

/**
 * Page and count each come as a pair, and the hidden flag of the current segment picks one of the
 * two. Both have to speak of the same posts, or the count shown would not fit the list. The names
 * of this group serve admins and sellers alike.
 */
const productComments = {
  item: 'Product',
  kind: 'Comment',
  page: 'GetSellerProductCommentsByFilter',
  hiddenPage: 'GetSellerProductHiddenCommentsByFilter',
  count: 'GetSellerProductCommentsCountById',
  hiddenCount: 'GetSellerProductHiddenCommentsCountById',
  activate: 'ActiveProductComment',
  deactivate: 'DeActiveProductComment',
  edit: 'EditProductComment',
  remove: 'DeleteProductComment',
  reply: 'SetSellerProductComment',
} as const;

/**
 * Each entry spreads the group for its item and kind, then adds what depends on the role. The
 * unfiltered start of a question inbox uses another operation than its search:
 * adminCourseQuestions begins with GetAdminQuestionCoursesByFilter and goes on with
 * GetAdminCoursesByFilter. Comment inboxes name the same operation for both. A new entry needs
 * every one of these keys, because inboxCalls reads them without a fallback.
 */
export const inboxes = {
  adminCourseQuestions: {
    ...courseQuestions,
    role: 'Admin',
    start: 'GetAdminQuestionCoursesByFilter',
    items: 'GetAdminCoursesByFilter',
    unseen: 'GetAdminUnSeenCourseQuestionsList',
    thread: 'GetAdminCourseQuestionsDetailsById',
    hiddenThread: 'GetAdminCourseHiddenQuestionsDetailsById',
  },
  teacherCourseQuestions: {
    ...courseQuestions,
    role: 'Teacher',
    start: 'GetTeacherQuestionCoursesByFilter',
    items: 'GetTeacherCoursesByFilter',
    unseen: 'GetTeacherUnSeenCourseQuestionsList',
    thread: 'GetTeacherCourseQuestionsDetailsById',
    hiddenThread: 'GetTeacherCourseHiddenQuestionsDetailsById',
  },
  adminCourseComments: {
    ...courseComments,
    role: 'Admin',
    start: 'GetAdminCoursesByFilter',
    items: 'GetAdminCoursesByFilter',
    unseen: 'GetAdminUnSeenCourseCommentsList',
    thread: 'GetAdminCourseCommentsDetailsById',
    hiddenThread: 'GetAdminCourseHiddenCommentsDetailsById',
  },
  teacherCourseComments: {
    ...courseComments,
    role: 'Teacher',
    start: 'GetTeacherCoursesByFilter',
    items: 'GetTeacherCoursesByFilter',
    unseen: 'GetTeacherUnSeenCourseCommentsList',
    thread: 'GetTeacherCourseCommentsDetailsById',
    hiddenThread: 'GetTeacherCourseHiddenCommentsDetailsById',
  },
  adminProductQuestions: {
    ...productQuestions,
    role: 'Admin',
    start: 'GetAdminQuestionProductsByFilter',
    items: 'GetAdminProductsByFilter',
    unseen: 'GetAdminUnSeenProductQuestionsList',
    thread: 'GetAdminProductQuestionsDetailsById',
    hiddenThread: 'GetAdminProductHiddenQuestionsDetailsById',
  },
  sellerProductQuestions: {
    ...productQuestions,
    role: 'Seller',
    start: 'GetSellerQuestionProductsByFilter',
    items: 'GetSellerProductsByFilter',
    unseen: 'GetSellerUnSeenProductQuestionsList',
    thread: 'GetSellerProductQuestionsDetailsById',
    hiddenThread: 'GetSellerProductHiddenQuestionsDetailsById',
  },
  adminProductComments: {
    ...productComments,
    role: 'Admin',
    start: 'GetAdminProductsByFilter',
    items: 'GetAdminProductsByFilter',
    unseen: 'GetAdminUnSeenProductCommentsList',
    thread: 'GetAdminProductCommentsDetailsById',
    hiddenThread: 'GetAdminProductHiddenCommentsDetailsById',
  },
  sellerProductComments: {
    ...productComments,
    role: 'Seller',
    start: 'GetSellerProductsByFilter',
    items: 'GetSellerProductsByFilter',
    unseen: 'GetSellerUnSeenProductCommentsList',
    thread: 'GetSellerProductCommentsDetailsById',
    hiddenThread: 'GetSellerProductHiddenCommentsDetailsById',
  },
} as const;

/**
 * A union of the entries with their literal names, which "as const" preserves; with plain strings,
 * inboxCalls could not index the services in a typed way. The compiler checks a name against both
 * services together, as itemService returns their intersection. A name that exists only on the
 * other service would thus still compile and fail when called, so item and operations have to be
 * kept in step by hand.
 */
export type Inbox = (typeof inboxes)[keyof typeof inboxes];
