/*
 * Removes a course, product or article from the store together with records that refer to it. Most
 * lists are replaced by filtered copies, while carts, users, tools and off codes stay and are
 * changed in place.
 */
import type { StoredArticle } from '../../store/articles.ts';
import { store } from '../../store/index.ts';
import { type Item, kindOf } from './items.ts';

/** A deleted item takes along all that hangs on it. Paid orders and taken exams keep their own names and prices. */
export function deleteItem(item: Item): void {
  const kind = kindOf(item);
  // A course and a product can have the same number, so kind and id must both match: deleting
  // course 9 leaves the entries of product 9.
  const isOther = (record: { kind: string; itemId: number }) => record.kind !== kind || record.itemId !== item.id;

  for (const cart of store.carts) if (!cart.paidDate) cart.lines = cart.lines.filter(isOther);
  for (const user of store.users) user[`${kind}Ids`] = user[`${kind}Ids`].filter((id) => id !== item.id);
  store.entries = store.entries.filter(isOther);
  store.marks = store.marks.filter(isOther);
  store.reports = store.reports.filter(isOther);

  if (kind === 'course') {
    store.courses = store.courses.filter((course) => course !== item);
    for (const tool of store.tools) tool.courseIds = tool.courseIds.filter((id) => id !== item.id);
    // Placement questions belong to the placement bank, so they stay even when their courseId is
    // this course's.
    store.examQuestions = store.examQuestions.filter(
      ({ question }) => question.isPlacement || question.courseId !== item.id,
    );
    for (const code of store.offCodes) if (code.oneCourseOnly && code.courseId === item.id) code.isActive = false;
    store.testimonials = store.testimonials.filter(({ courseId }) => courseId !== item.id);
  } else {
    store.products = store.products.filter((product) => product !== item);
  }
}

export function deleteArticle(article: StoredArticle): void {
  store.articles = store.articles.filter((other) => other !== article);
  // Marks write the kind of an article as courseArticle or productArticle, so the article's own
  // kind needs the suffix to match.
  store.marks = store.marks.filter(({ kind, itemId }) => kind !== `${article.kind}Article` || itemId !== article.id);
}
