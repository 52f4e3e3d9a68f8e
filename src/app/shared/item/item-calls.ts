/*
 * Gives the calls of the course, product and article services common names, so that a shared
 * component can pick a table by its kind and need not know the service behind it. Courses and
 * products have the full set, the two sorts of articles only the calls for liking. No state is
 * kept: each entry fills in the id where needed and returns the service's own observable, so
 * errors and answers reach the caller as they are.
 */
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ArticleService } from '../../services/article.service.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { CourseRate } from '../../services/records/course.ts';
import type {
  CommentPage,
  CourseComment,
  CourseCommentFilter,
  ProductCommentFilter,
} from '../../services/records/entry.ts';
import type { Paging } from '../../services/records/paging.ts';
import { paging } from '../../services/requests.ts';

export type Kind = 'course' | 'product';

interface LikeCalls {
  /** 1 liked, 0 not liked; anything else means that this user can't like it. */
  liked(id: number): Observable<Answer<number>>;
  /**
   * `like` is the state that is wanted, not a toggle.
   */
  like(wish: { id: number; like: boolean }): Observable<Answer<void>>;
}

/** What members can do with a course or a product, by the same names. */
interface ItemCalls extends LikeCalls {
  /**
   * The answer carries no value; its status alone tells whether this member may rate.
   */
  mayRate(id: number): Observable<Answer<void>>;
  rate(id: number, rates: Omit<CourseRate, 'courseId'>): Observable<Answer<void>>;
  /** The request for the first page of comments; each further one is the first answer, sent back. */
  firstComments(id: number): Paging;
  /**
   * Declared as a method on purpose of typing: TypeScript then lets each table take its own,
   * narrower filter, which it would refuse under strict checks for a property holding a function.
   * The compiler therefore doesn't notice a filter from the wrong table, so pass only what began
   * with `firstComments` of the same one.
   */
  comments(filter: Paging, isMember: boolean): Observable<Answer<CommentPage>>;
  comment(text: CourseComment): Observable<Answer<void>>;
  reply(text: CourseComment): Observable<Answer<void>>;
  report(text: CourseComment): Observable<Answer<void>>;
}

/** Courses and products have twin operations; the shared pieces of their pages pick theirs here. */
@Injectable({ providedIn: 'root' })
export class ItemOperations implements Record<Kind, ItemCalls> {
  private readonly articles = inject(ArticleService);
  private readonly courses = inject(CourseService);
  private readonly products = inject(ProductService);

  readonly course: ItemCalls = {
    liked: (id) => this.courses.GetCourseDetailUserLikedById(id),
    like: (wish) => this.courses.AddOrUpdateUserLikedCourse(wish),
    mayRate: (id) => this.courses.CheckUserCourseRating({ id }),
    // Callers give the marks without an id, as the type demands; the id is put in here, under the
    // name that the service expects.
    rate: (courseId, rates) => this.courses.AddUserCourseRating({ ...rates, courseId }),
    firstComments: (courseId) => ({ ...paging(1, 10), sortId: 0, courseId, comments: [] }),
    comments: (filter: CourseCommentFilter, isMember) =>
      isMember ? this.courses.GetAuthCourseCommentsByFilter(filter) : this.courses.GetCourseCommentsByFilter(filter),
    comment: (text) => this.courses.onSendComment(text),
    reply: (text) => this.courses.ReplyCommentById(text),
    report: (text) => this.courses.ReportComment(text),
  };

  /**
   * Rates of products use the fields of `CourseRate` too, only with `productId` in place of
   * `courseId`.
   */
  readonly product: ItemCalls = {
    liked: (id) => this.products.GetProductDetailUserLikedById(id),
    like: (wish) => this.products.AddOrUpdateUserLikedProduct(wish),
    mayRate: (id) => this.products.CheckUserProductRating({ id }),
    rate: (productId, rates) => this.products.AddUserProductRating({ ...rates, productId }),
    firstComments: (productId) => ({ ...paging(1, 10), sortId: 0, productId }),
    comments: (filter: ProductCommentFilter, isMember) =>
      isMember
        ? this.products.GetAuthProductCommentsByFilter(filter)
        : this.products.GetProductCommentsByFilter(filter),
    comment: (text) => this.products.onSendComment(text),
    reply: (text) => this.products.ReplyCommentById(text),
    report: (text) => this.products.ReportComment(text),
  };

  /**
   * Not part of `Kind`, so articles can't be rated or commented on through here. The like card
   * looks these two tables up by name, so its keys and these names must stay the same.
   */
  readonly courseArticle: LikeCalls = {
    liked: (id) => this.articles.GetArticleDetailUserLikedById(id),
    like: (wish) => this.articles.AddOrUpdateUserLikedArticle(wish),
  };

  readonly productArticle: LikeCalls = {
    liked: (id) => this.articles.GetProductArticleDetailUserLikedById(id),
    like: (wish) => this.articles.AddOrUpdateUserLikedProductArticle(wish),
  };
}
