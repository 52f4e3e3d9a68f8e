import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import type { Answer } from '../../../services/contract.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { CourseFilter, CoursePage } from '../../../services/records/course.ts';
import type { CommentPage, CourseComment, CourseQuestion, QuestionPage } from '../../../services/records/entry.ts';
import type { Paged, Paging } from '../../../services/records/paging.ts';
import type { ProductPage } from '../../../services/records/product.ts';
import { courseComment, courseQuestion } from '../../../services/requests.ts';
import type { Post } from '../../../shared/questions/post.ts';
import type { Inbox } from './inbox-operations.ts';

export type ItemPage = CoursePage | ProductPage;
export type PostFilter = Paging & { sortId: number };
export type PostPage = PostFilter & Paged & { posts: Post[]; itemName?: string };

/** The service with the operations of courses or of products; an operation's name says which it belongs to. */
export const itemService = (item: Inbox['item']) =>
  inject<unknown>(item === 'Course' ? CourseService : ProductService) as CourseService & ProductService;

/** What an inbox asks of the back end about one item. Call it where a component builds its fields. */
export function inboxCalls(inbox: Inbox, itemId: number) {
  const { kind, item } = inbox;
  const api = itemService(item);
  const about = { [item === 'Course' ? 'courseId' : 'productId']: itemId } as { courseId: number; productId: number };
  const recordOf = (post: Partial<Post>) => sendable(kind, post) as CourseQuestion & CourseComment;

  return {
    /** A question inbox starts from the items that were asked about; its search and its pages go through all. */
    items: (filter: CourseFilter, isStart: boolean): Observable<Answer<ItemPage>> =>
      api[isStart ? inbox.start : inbox.items](filter),
    unseen: () => api[inbox.unseen](),
    /** A list without posts still tells about its item. */
    page: (filter: PostFilter, isHidden: boolean) =>
      reading<QuestionPage | CommentPage, PostPage>(
        api[isHidden ? inbox.hiddenPage : inbox.page]({ ...filter, ...about }),
        postPage,
      ),
    count: (isHidden: boolean) => api[isHidden ? inbox.hiddenCount : inbox.count](itemId),
    thread: (id: number, isHidden: boolean) =>
      reading<(CourseQuestion | CourseComment)[], Post[]>(
        api[isHidden ? inbox.hiddenThread : inbox.thread](id),
        (entries) => entries.map(postOf),
      ),

    activate: ({ id }: Post) => api[inbox.activate](id),
    deactivate: ({ id }: Post) => api[inbox.deactivate](id),
    markBest: ({ id }: Post) => api.SetBestQuestionAnswer(id),
    unmarkBest: ({ id }: Post) => api.UnSetBestQuestionAnswer(id),
    close: ({ id }: Post) => api.CloseQuestion(id),
    reopen: ({ id }: Post) => api.OpenQuestion(id),
    remove: ({ id }: Post) => api[inbox.remove](id),
    edit: (post: Post) => api[inbox.edit](recordOf({ ...post, courseId: itemId, token: 'token' })),
    /** A reply to a comment shows at once; an answer to a question has to be activated like any other. */
    reply: (reply: Pick<Post, 'description' | 'parentId' | 'isPrivate' | 'token'>) =>
      api[inbox.reply](
        recordOf({ ...reply, courseId: itemId, isActive: kind === 'Comment', isTeacherAnswer: true, isSeen: true }),
      ),
  };
}

const reading = <Data, Read>(call: Observable<Answer<Data, Data | undefined>>, read: (data: Data) => Read) =>
  call.pipe(map(({ status, data }) => ({ status, data: data && read(data) }) as Answer<Read, Read>));

const postOf = (entry: CourseQuestion | CourseComment): Post =>
  'comment' in entry ? { ...entry, title: '', description: entry.comment } : entry;

function postPage(page: QuestionPage | CommentPage): PostPage {
  const posts = (('questions' in page ? page.questions : page.comments) ?? []).map(postOf);
  const itemName = page.productName || page.courseName || posts[0]?.productName || posts[0]?.courseName;
  return { ...page, posts, itemName };
}

/** The members that a question or a comment is sent with, in their order, and no others. */
function sendable(kind: Inbox['kind'], post: Partial<Post>): object {
  const empty = { title: '', description: '', comment: '', courseId: 0, token: '' };
  const blank = kind === 'Question' ? courseQuestion(empty) : courseComment(empty);
  const members = Object.entries({ ...blank, ...post, comment: post.description });
  return Object.fromEntries(members.filter(([name]) => name in blank));
}
