import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { CourseFilter } from '../../services/records/course.ts';
import type {
  CourseComment,
  CourseQuestion,
  CourseQuestionFilter,
  QuestionPage,
} from '../../services/records/entry.ts';
import type { Paged, Paging } from '../../services/records/paging.ts';
import type { Kind } from '../../shared/item/item-calls.ts';

/** Courses or products that can be asked about. */
export interface ItemPage extends Paging, Paged {
  items: { id: number; name: string; picture: string }[];
}

interface QuestionCalls {
  /** The picker starts from what people ask about; its search and its further pages go through everything. */
  items(filter: CourseFilter, isStart: boolean): Observable<Answer<ItemPage>>;
  /** The item's id stands in `courseId`, for products too. A list without questions still tells about its item. */
  questions(filter: CourseQuestionFilter, isHidden: boolean): Observable<Answer<QuestionPage, QuestionPage>>;
  count(itemId: number, isHidden: boolean): Observable<Answer<number>>;
  /** The question with its answers. */
  thread(id: number, isHidden: boolean): Observable<Answer<CourseQuestion[]>>;
  /** A question, or an answer to the one in `parentId`. */
  send(text: CourseQuestion): Observable<Answer<void>>;
  report(reason: CourseComment): Observable<Answer<void>>;
}

const infix = (isHidden: boolean) => (isHidden ? 'Hidden' : '');

const withItems = <Page extends Paging & Paged>(itemsOf: (page: Page) => ItemPage['items']) =>
  map((answer: Answer<Page>): Answer<ItemPage> =>
    answer.status === 'Success' ? { ...answer, data: { ...answer.data, items: itemsOf(answer.data) } } : answer,
  );

/** A product's list names it in `productName`; the page reads `courseName` for both kinds. */
const byProductName = (answer: Answer<QuestionPage, QuestionPage>): typeof answer =>
  answer.data ? { ...answer, data: { ...answer.data, courseName: answer.data.productName } } : answer;

/** Courses and products have twin operations, and private questions have twins of the public ones. */
@Injectable({ providedIn: 'root' })
export class QuestionOperations implements Record<Kind, QuestionCalls> {
  private readonly courses = inject(CourseService);
  private readonly products = inject(ProductService);

  readonly course: QuestionCalls = {
    items: (filter, isStart) =>
      this.courses[isStart ? 'GetQuestionCoursesByFilter' : 'GetCoursesByFilter'](filter).pipe(
        withItems(({ courses }) => (courses ?? []).map((item) => ({ ...item, picture: item.imageUrl }))),
      ),
    questions: (filter, isHidden) => this.courses[`GetCourse${infix(isHidden)}QuestionsByFilter`](filter),
    count: (id, isHidden) => this.courses[`GetCourse${infix(isHidden)}QuestionsCountById`](id),
    thread: (id, isHidden) => this.courses[`GetCourse${infix(isHidden)}QuestionsDetailsById`](id),
    send: (text) => this.courses.SetCourseQuestion(text),
    report: (reason) => this.courses.ReportQuestion(reason),
  };

  readonly product: QuestionCalls = {
    items: (filter, isStart) =>
      this.products[isStart ? 'GetQuestionProductsByFilter' : 'GetProductsByFilter'](filter).pipe(
        withItems(({ products }) => (products ?? []).map((item) => ({ ...item, picture: item.imageName }))),
      ),
    questions: ({ courseId: productId, ...filter }, isHidden) =>
      this.products[`GetProduct${infix(isHidden)}QuestionsByFilter`]({ ...filter, productId }).pipe(map(byProductName)),
    count: (id, isHidden) => this.products[`GetProduct${infix(isHidden)}QuestionsCountById`](id),
    thread: (id, isHidden) => this.products[`GetProduct${infix(isHidden)}QuestionsDetailsById`](id),
    send: (text) => this.products.SetProductQuestion(text),
    report: (reason) => this.products.ReportQuestion(reason),
  };
}
