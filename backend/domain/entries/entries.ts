/*
 * Turns requests from guests and members into reads and writes of the comments and questions on
 * one kind of item. Reading goes from the filter or id to the item, then to the entries that the
 * reader may see, and from there to client records. Writing first settles the place, then the
 * texts, and then pushes an inactive entry to the shared store. Since the reading side takes
 * active entries only, a new entry stays out of these lists until its flag changes.
 */
import type {
  CommentPage,
  CourseComment,
  CourseQuestion,
  QuestionPage,
} from '../../../src/app/services/records/entry.ts';
import type { Kind } from '../../store/common.ts';
import type { Entry } from '../../store/entries.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { anyone, member } from '../access/audience.ts';
import { denied, error, notFound, success } from '../common/answers.ts';
import { contains, pageOf } from '../common/lists.ts';
import { type Item, itemFor, owns } from '../items/items.ts';
import { runs } from '../items/managed.ts';
import { reportHandlers } from './reports.ts';
import {
  answersTo,
  askingFor,
  commentOf,
  entriesOf,
  entryFor,
  type Filter,
  isOpenToAll,
  isWritten,
  itemOf,
  naming,
  questionOf,
  type Reader,
  type Type,
} from './threads.ts';

/** A page counts the comments themselves and brings their replies with them. */
function commentPage(kind: Kind, filter: Filter, reader: Reader) {
  const item = itemFor(reader, kind, filter[`${kind}Id`]);
  // Without an item the id is undefined, which matches no entry, so the check below covers both
  // cases.
  const found = entriesOf(kind, 'comment', item?.id, reader).filter(
    (entry) => !entry.parentId && contains(filter.title, entry.description),
  );
  if (!item || !found.length) return notFound();
  // Entries arrive oldest first, so the reversal puts the newest comments on the first page.
  // Replies are added after the cut: with 10 comments to a page and 3 replies each, 40 records go
  // out.
  const page = pageOf(filter, 'comments', found.reverse());
  return success<CommentPage>({
    ...page,
    ...naming(kind, item),
    comments: page.comments
      .flatMap((comment) => [comment, ...answersTo(comment, reader)])
      .map((entry) => commentOf(entry, item)),
  });
}

/** The public questions of a kind of item, or the private ones: those are for members only. */
function questionHandlers(kind: Kind, isPrivate: boolean) {
  // Guests are turned away from private questions here, before a handler looks anything up.
  const reading = <Argument, Reply>(handle: (argument: Argument, reader: Reader) => Reply) =>
    anyone((argument: Argument, user) => (isPrivate && !user ? denied() : handle(argument, user)));

  // Answers are left out, so pages and counts deal in threads.
  const questionsOf = (itemId: number | undefined, reader: Reader): Entry[] =>
    entriesOf(kind, 'question', itemId, reader).filter((entry) => !entry.parentId && entry.isPrivate === isPrivate);

  return {
    page: reading((filter: Filter, reader) => {
      const item = itemFor(reader, kind, filter[`${kind}Id`]);
      const found = questionsOf(item?.id, reader).filter((question) => contains(filter.title, question.title));
      const { questions, ...page } = pageOf(filter, 'questions', found.reverse());
      // The page is built even when nothing was found, because the NotFound answer carries it too:
      // the client still gets the item's name and whether asking is open.
      const data: QuestionPage = {
        ...page,
        ...askingFor(kind, item),
        questions: item ? questions.map((question) => questionOf(question, item)) : [],
      };
      return found.length ? success(data) : notFound(data);
    }),

    count: reading((itemId: number, reader) => success(questionsOf(itemFor(reader, kind, itemId)?.id, reader).length)),

    thread: reading((id: number, reader) => {
      const question = entryFor(reader, kind, 'question', id);
      const item = question && itemOf(question, reader);
      // An answer's id doesn't open a thread, nor does a private question open through the public
      // handlers or the other way round.
      if (!item || question.parentId || question.isPrivate !== isPrivate) return notFound();
      // This changes the stored entry, and before the records are made, so the reply already
      // counts this view.
      question.viewCount++;
      return success([question, ...answersTo(question, reader)].map((entry) => questionOf(entry, item)));
    }),
  };
}

/** Where something new belongs: to the item itself, or to the thread that it answers. */
interface Place {
  item: Item;
  parent?: Entry;
}

/**
 * With a parent, its item wins over the id that was sent: an answer to a thread on item 2 goes to
 * item 2 even if courseId says 9. A missing or zero parentId starts a new thread.
 */
function placeOf(
  kind: Kind,
  type: Type,
  { parentId, courseId }: CourseComment | CourseQuestion,
  user: User,
): Place | undefined {
  const parent = parentId ? entryFor(user, kind, type, parentId) : undefined;
  // Answers can't be answered in turn, which keeps threads one level deep. Other code relies on
  // that when it takes one step from an answer to its thread.
  if (parentId && (!parent || parent.parentId)) return undefined;
  const item = itemFor(user, kind, parent?.itemId ?? courseId);
  return item && { item, parent };
}

/** Stores what a member wrote until a moderator approves it; an answer is as private as its thread. */
function write(
  user: User,
  { item, parent }: Place,
  draft: Pick<Entry, 'kind' | 'type' | 'title' | 'description' | 'isPrivate'>,
) {
  // The draft is spread first so that the fields below win over it. A parent's privacy of false
  // counts as well, since ?? passes over null and undefined only.
  store.entries.push({
    ...draft,
    id: newId(),
    itemId: item.id,
    parentId: parent?.id ?? null,
    isPrivate: parent?.isPrivate ?? draft.isPrivate,
    userId: user.id,
    isTeacherAnswer: runs(user, item),
    createDate: new Date().toISOString(),
    viewCount: 0,
    isActive: false,
    isSeen: false,
    isBest: false,
    isClosed: false,
  });
  return success();
}

/**
 * The handlers for comments, questions and abuse reports of courses or of products. The records of products name
 * the product in courseId.
 */
export const entryHandlers = (kind: Kind) => ({
  comments: anyone((filter: Filter) => commentPage(kind, filter, undefined)),
  memberComments: member((filter: Filter, user) => commentPage(kind, filter, user)),
  questions: questionHandlers(kind, false),
  hiddenQuestions: questionHandlers(kind, true),

  /** A comment, or a reply to one. */
  sendComment: member((sent: CourseComment, user) => {
    const place = placeOf(kind, 'comment', sent, user);
    if (!place || !isWritten(sent.token, sent.comment, 2000)) return error();
    // Fields are picked one by one, so flags such as isActive in what the client sent don't reach
    // the store.
    const { comment: description, isPrivate } = sent;
    return write(user, place, { kind, type: 'comment', title: '', description, isPrivate });
  }),

  /** A question, or an answer to one. */
  sendQuestion: member((sent: CourseQuestion, user) => {
    const place = placeOf(kind, 'question', sent, user);
    // A closed thread takes no more answers. For a new question there is no parent, and this test
    // passes.
    if (!place || place.parent?.isClosed || !isWritten(sent.token, sent.description, 10_000)) return error();
    // Only the first entry of a thread needs a title, of 1 to 80 characters; answers are stored
    // with an empty one.
    if (!place.parent && !isWritten(sent.token, sent.title, 80)) return error();
    // For a paid course the member must own it, and this holds for answers as well as for new
    // questions.
    if (!isOpenToAll(place.item) && !owns(user, kind, place.item.id)) return denied();
    const { description, isPrivate } = sent;
    return write(user, place, {
      kind,
      type: 'question',
      title: place.parent ? '' : sent.title,
      description,
      isPrivate,
    });
  }),

  ...reportHandlers(kind),
});
