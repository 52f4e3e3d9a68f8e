/*
 * Seeds the store on import, then cuts it down step by step to a small set of records with known
 * owners, which are exported by name for claims.ts. The order of the steps matters: carts, exams
 * and users are chosen by means of records picked further up. At the end the finished store is
 * turned into JSON text, so what is parsed from it is new objects, while the exported names go on
 * pointing at the records made here.
 */
import { setRole } from '../domain/access/roles.ts';
import { openCart, putLine } from '../domain/cart/carts.ts';
import { found } from '../domain/common/answers.ts';
import { byId } from '../domain/common/records.ts';
import { draftPermit } from '../domain/exams/permits.ts';
import { account } from '../seed/common.ts';
import { seed } from '../seed/index.ts';
import type { Kind } from '../store/common.ts';
import type { Entry } from '../store/entries.ts';
import type { Exam } from '../store/exams.ts';
import { newId, store } from '../store/index.ts';
import { anEntry } from './fixtures.ts';

/**
 * A few records of the demonstration data, one of every kind that belongs to somebody, and a stranger to them all. The
 * stranger teaches and sells too, and of all things the course with the product's number and the product with the course's.
 */

seed();

export const [teacher, seller, buyer, stranger] = ['teacher', 'seller', 'buyer', 'teacher2'].map((name) =>
  account(name),
);

/**
 * Returns the records in the order of the ids, not of the list. The destructuring below relies on
 * it: 8, 61, 1, 10 become course, unpublishedCourse, strangersCourse and courseInCart.
 */
const pick = <Each extends { id: number }>(list: Each[], ...ids: number[]): Each[] => ids.map((id) => byId(list, id));

store.courses = pick(store.courses, 8, 61, 1, 10);
store.products = pick(store.products, 1, 61, 8, 29);
store.articles = pick(store.articles, 91, 191);
export const [course, unpublishedCourse, strangersCourse, courseInCart] = store.courses;
export const [product, unpublishedProduct, strangersProduct, productWithDesigns] = store.products;
export const [courseArticle, productArticle] = store.articles;
course.lessons.length = 2;
unpublishedCourse.viewCount = unpublishedProduct.viewCount = courseArticle.viewCount = productArticle.viewCount = 7;

setRole(stranger, 'Seller', 'Active');
// The stranger gets course 1 and product 8, while the course and product under test are course 8
// and product 1. Code that took one kind's number for the other's would find the stranger to be
// the owner.
strangersCourse.teacherId = strangersProduct.sellerId = stranger.id;
Object.assign(stranger, { courseIds: [], productIds: [], addresses: [{ ...buyer.addresses[0], id: newId() }] });
Object.assign(buyer, { courseIds: [course.id], productIds: [product.id] });
buyer.wallet = stranger.wallet = 900_000_000;

/** What the buyer has written under the course or the product. */
function written(kind: Kind, type: Entry['type'], isPrivate: boolean): Entry {
  const itemId = kind === 'course' ? course.id : product.id;
  return anEntry(kind, type, newId(), { itemId, isPrivate, userId: buyer.id, createDate: buyer.createDate });
}
const talk = (kind: Kind) => ({
  Question: { open: written(kind, 'question', false), hidden: written(kind, 'question', true) },
  Comment: { open: written(kind, 'comment', false), hidden: written(kind, 'comment', true) },
});
export const talks = { Course: talk('course'), Product: talk('product') };
// Two kinds, two types, open and hidden: these eight entries replace all that the seed wrote.
store.entries = Object.values(talks).flatMap(({ Question, Comment }) => [Question, Comment].flatMap(Object.values));

export const order = found(store.carts.find(({ lines }) => lines.some(({ statusCode }) => statusCode === 98)));
export const [owingLine] = order.lines;
const courseOrder = found(store.carts.find(({ lines }) => lines[0].kind === 'course' && lines[0].itemId === course.id));
export const [purchase] = courseOrder.lines;
// Both orders are looked up before the list is cut down to them, and the lines below are put in
// after the cut, which would otherwise drop them.
store.carts = [order, courseOrder];
for (const user of [buyer, stranger]) {
  // Course first, product second: claims.ts removes lines[0] as a course and lines[1] as a
  // product.
  putLine(user, { kind: 'course', itemId: courseInCart.id, designId: 0, orderSendTypeId: 0 }, 1);
  putLine(user, { kind: 'product', itemId: product.id, designId: 0, orderSendTypeId: 3 }, 1);
}
export const [cart, strangersCart] = [buyer, stranger].map((user) => found(openCart(user)));

store.examQuestions = store.examQuestions.filter(
  ({ question }) => !question.isPlacement && question.courseId === course.id,
);
store.exams = [];
const permit = draftPermit(buyer, course.id, 1);
/**
 * The spread is shallow, so the exams share the permit's question objects; only examId, the array
 * of questions and what is in state are their own.
 */
const exam = (state: Partial<Exam>): Exam => ({
  ...permit,
  examId: newId(),
  questions: permit.questions.slice(0, 1),
  ...state,
});
store.exams = [
  exam({ isPay: false, courseId: courseInCart.id }),
  exam({ isStart: true, courseId: courseInCart.id }),
  exam({ isDone: true, isPass: true }),
  // With it, the free attempts at level 1 are used up.
  exam({ isDone: true }),
];
export const [unpaidExam, runningExam, passedExam] = store.exams;
const [{ question, tests }] = passedExam.questions;
const answer = { examQuestionId: question.id, examTestQuestionAnswerId: tests[0].id, timeSpend: 5, timeLeft: 5 };
// Assigned rather than pushed, because the array that came from the permit may be shared with the
// other exams.
passedExam.userTestQuestionAnswers = [{ ...answer, id: newId(), examId: passedExam.examId }];

store.identities = store.identities.filter(({ buyerUserId }) => buyerUserId === buyer.id);
store.users = store.users.filter(({ id }) => id <= account('superadmin').id || id === courseOrder.userId);
store.marks = [];
store.payments = store.payments.filter(({ userId }) => userId === buyer.id).slice(-12);
// Setting the length cuts a longer list, but would stretch a shorter one with holes, which JSON
// writes as null; the seed must supply at least two of each.
store.payouts.length = store.reports.length = 2;

/** All of it, to be filled into the store anew. */
export const belongings = JSON.stringify(store);
