/*
 * Lets teachers, sellers and admins list, open, answer and change the threads on items. Two forms
 * describe questions and comments, and the same two builders, one for reading and one for acting,
 * turn either into handlers. Access is decided twice: holder checks the role, then the entry's own
 * item is checked against the user. The helpers found, demand and managed end a call that fails,
 * so the lines after them can rely on the result, and changes to the shared store must come after
 * them.
 */
import type { CourseComment, CourseQuestion } from '../../../src/app/services/records/entry.ts';
import type { Kind } from '../../store/common.ts';
import type { Entry } from '../../store/entries.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { holder } from '../access/audience.ts';
import { demand, found, ifAny, notFound, success } from '../common/answers.ts';
import { isBetween } from '../common/checks.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import type { Item } from '../items/items.ts';
import { allOf, authored, managed, type Reach, runs } from '../items/managed.ts';
import { askingFor, commentOf, type Filter, naming, questionOf, type Type, written } from './threads.ts';

/** Questions and comments as their moderators see them: inactive and private ones too. */

type Texts = Pick<Entry, 'title' | 'description'>;

/** What differs between questions and comments. */
interface Form<List extends string, Sent> {
  type: Type;
  list: List;
  recordOf(entry: Entry, item: Item): Sent;
  /** Refuses texts that are too short or too long. */
  textsOf(sent: Sent): Texts;
}

const questions: Form<'questions', CourseQuestion> = {
  type: 'question',
  list: 'questions',
  recordOf: questionOf,
  textsOf({ title, description }) {
    // The title has no lower limit, because answers are stored with an empty one and must remain
    // editable.
    demand(title.length <= 80 && isBetween(description.length, 10, 10_000));
    return { title, description };
  },
};

const comments: Form<'comments', CourseComment> = {
  type: 'comment',
  list: 'comments',
  recordOf: commentOf,
  textsOf({ comment }) {
    demand(isBetween(comment.length, 3, 2000));
    return { title: '', description: comment };
  },
};

const ownerRole = { course: 'Teacher', product: 'Seller' } as const;

/**
 * An inactive or private question is enough, and so is an answer.
 */
export const isAskedAbout = (kind: Kind) => (item: Item) =>
  written(kind, 'question').some(({ itemId }) => itemId === item.id);

/**
 * A first entry has no parent, matches nothing and is returned itself. One step suffices, since
 * answers hang directly under the first entry.
 */
const rootOf = (entry: Entry): Entry => store.entries.find(({ id }) => id === entry.parentId) ?? entry;

/**
 * The first entry leads and its answers follow, oldest first. Given an answer, this returns that
 * answer alone, which removal relies on.
 */
const threadOf = (root: Entry): Entry[] => [
  root,
  ...store.entries.filter(({ parentId }) => parentId === root.id).sort((one, other) => newestFirst(other, one)),
];

/** A new answer brings an old thread to the top, where it is found; a moderator's own doesn't move it. */
const lastByMember = (thread: Entry[]): Entry => thread.findLast((entry) => !entry.isTeacherAnswer) ?? thread[0];

function reading<List extends string, Sent>(kind: Kind, { type, list, recordOf }: Form<List, Sent>) {
  const owner = ownerRole[kind];

  function unseen(items: Item[]) {
    const waiting = written(kind, type).filter((entry) => !entry.isSeen);
    // A set keeps the order of insertion, so each item appears once, placed by its newest unseen
    // entry. With entry 6 on item 2 and entry 5 on item 1 the ids are 2, 1.
    const ids = new Set(waiting.sort(newestFirst).map(({ itemId }) => itemId));
    // Ids of items outside the given list drop out here, which is how an owner gets only their
    // own.
    const named = [...ids].flatMap((id) => items.filter((item) => item.id === id).map((item) => naming(kind, item)));
    return ifAny(named, named);
  }

  /** Whoever opens a thread has seen all of it. */
  const opening = (reach: Reach, opens: (entry: Entry) => boolean) => (id: number, user: User) => {
    const entry = found(written(kind, type).find((entry) => entry.id === id && opens(entry)));
    // This has to come before the marking below, or a refused user would still turn the thread to
    // seen.
    const item = reach(user, kind, entry.itemId);
    const thread = threadOf(rootOf(entry));
    // Marks the stored entries before the records are made, so the reply shows them as seen.
    for (const each of thread) each.isSeen = true;
    return success(thread.map((each) => recordOf(each, item)));
  };

  function segment(isPrivate: boolean) {
    const isRoot = (entry: Entry) => !entry.parentId && entry.isPrivate === isPrivate;
    // Starts from entries in whatever state, so threads awaiting approval are listed and counted.
    const rootsOf = (item: Item) => written(kind, type).filter((entry) => entry.itemId === item.id && isRoot(entry));
    return {
      page: holder([owner, 'Admin'], (filter: Filter, user) => {
        const item = managed(user, kind, filter[`${kind}Id`] ?? 0);
        // The search looks at the first entry's title and text, not at the answers. Each row is a
        // copy of that entry whose isSeen holds for the whole thread; the copy keeps a mere
        // listing from changing the store.
        const rows = rootsOf(item)
          .filter((root) => contains(filter.title, root.title, root.description))
          .map(threadOf)
          .sort((one, other) => newestFirst(lastByMember(one), lastByMember(other)))
          .map((thread) => recordOf({ ...thread[0], isSeen: thread.every(({ isSeen }) => isSeen) }, item));
        const page = { ...pageOf(filter, list, rows), ...askingFor(kind, item) };
        return rows.length ? success(page) : notFound(page);
      }),
      count: holder([owner, 'Admin'], (id: number, user) => success(rootsOf(managed(user, kind, id)).length)),
      ownThread: holder([owner], opening(authored, isRoot)),
      thread: holder(['Admin'], opening(managed, isRoot)),
    };
  }

  return {
    allUnseen: holder(['Admin'], () => unseen(allOf(kind))),
    ownUnseen: holder([owner], (_: void, user) => unseen(allOf(kind).filter((item) => runs(user, item)))),
    open: segment(false),
    hidden: segment(true),
    /** An abuse report names an entry, and says neither whether it is an answer nor whether it is private. */
    threadAround: holder(
      ['Admin'],
      opening(managed, () => true),
    ),
  };
}

function acting<Sent extends CourseComment | CourseQuestion>(kind: Kind, { type, textsOf }: Form<string, Sent>) {
  const moderators = [ownerRole[kind], 'Admin'] as const;
  // A null id finds nothing, as stored ids are numbers.
  const entryWith = (id: number | null) => written(kind, type).find((entry) => entry.id === id);

  // The gate for every change here: it finds the entry and checks the user against that entry's
  // item, not against an item id that was sent.
  function moderated(id: number | null, user: User): Entry {
    const entry = found(entryWith(id));
    managed(user, kind, entry.itemId);
    return entry;
  }

  // Writes into the stored entry without a check of its own, so callers pass an entry that came
  // through moderated.
  function change(entry: Entry, to: Partial<Entry>) {
    Object.assign(entry, to);
    return success();
  }

  return {
    // The flags are fixed when the handler is built; the client sends just the id.
    mark: (flags: Partial<Entry>) => holder(moderators, (id: number, user) => change(moderated(id, user), flags)),
    // The flags land on the thread's first entry, even if the id is that of an answer.
    markThread: (flags: Partial<Entry>) =>
      holder(moderators, (id: number, user) => change(rootOf(moderated(id, user)), flags)),
    edit: holder(['Admin'], (sent: Sent, user) => change(moderated(sent.id, user), textsOf(sent))),

    /** A thread's first entry takes its answers along. Reports on them stay, as a record. */
    remove: holder(['Admin'], (id: number, user) => {
      const gone = threadOf(moderated(id, user));
      // Puts a new array in place of the old one, so code must read store.entries afresh and not
      // hold on to it.
      store.entries = store.entries.filter((entry) => !gone.includes(entry));
      return success();
    }),

    /** Item and privacy are the thread's, whatever is sent. NotFound would tell the client that its user is unknown. */
    reply: holder(moderators, (sent: Sent, user) => {
      // Looks for the parent before moderated does, because that would answer NotFound where Error
      // is wanted.
      demand(sent.token && entryWith(sent.parentId));
      const root = rootOf(moderated(sent.parentId, user));
      const { description } = textsOf(sent);
      // Kind, type, item and privacy come from the copy of the first entry. Whatever else belongs
      // to that entry alone must be overridden below; a field newly added to entries would be
      // inherited otherwise.
      store.entries.push({
        ...root,
        id: newId(),
        parentId: root.id,
        title: '',
        description,
        userId: user.id,
        createDate: new Date().toISOString(),
        viewCount: 0,
        isActive: sent.isActive,
        isTeacherAnswer: true,
        isSeen: true,
        isBest: false,
        isClosed: false,
      });
      return success();
    }),
  };
}

export const questionModeration = (kind: Kind) => ({ ...reading(kind, questions), ...acting(kind, questions) });
export const commentModeration = (kind: Kind) => ({ ...reading(kind, comments), ...acting(kind, comments) });
