/*
 * Fills the store with comments, questions and answers, and needs the courses, products and
 * members to be there already. The helpers build on each other: ask and comment spread a list of
 * texts over an item's age, write chooses an author and stores the entry, and answer hangs a reply
 * under an entry just written. Two much discussed items come first, then the general questions,
 * the remaining items, the buyer's private questions and finally what awaits moderation.
 */
import { isOpenToAll } from '../domain/entries/threads.ts';
import { type Item, kindOf, ownerOf, owns } from '../domain/items/items.ts';
import { userById } from '../domain/people/people.ts';
import type { Entry } from '../store/entries.ts';
import { store } from '../store/index.ts';
import type { User } from '../store/people.ts';
import { ago, daysSince, dice } from './common.ts';
import { courseComments, hiddenComments, productComments, replies } from './content/comments.ts';
import {
  advancedTuning,
  anyCourse,
  anyProduct,
  general,
  hidden,
  type QuestionText,
  turbocharger,
} from './content/questions.ts';
import { regulars } from './people.ts';

/** Comments and questions with their answers. One course and one product are talked about most, some not at all. */
export function addEntries(): void {
  // All helpers draw from this one sequence, so an added or removed draw changes everything that
  // is drawn after it.
  const { whole, chance, pick } = dice(7);

  /** Somebody who was a member by then, if there is one. */
  const writerOf = (item: Item, days: number): User => {
    // The picked member is tried first and the others only if the pick joined too late. When
    // nobody is old enough the pick stays, and write moves the date instead. The list mustn't be
    // empty, or there is no pick to fall back on.
    const writers = writersOf(item);
    const picked = pick(writers);
    return [picked, ...writers].find(({ createDate }) => daysSince(createDate) > days) ?? picked;
  };

  // The date is held to at least a day after the writer joined: a text meant for 30 days ago by a
  // member of 10 days is dated min(30, 9) = 9 days ago. Fields in is come last and replace the
  // defaults.
  const write = (item: Item, type: Entry['type'], days: number, description: string, is: Partial<Entry>): Entry => {
    const writer = is.userId ? userById(is.userId) : writerOf(item, days);
    const entry: Entry = {
      id: store.entries.length + 1,
      kind: kindOf(item),
      type,
      itemId: item.id,
      title: '',
      description,
      createDate: ago(Math.min(days, daysSince(writer.createDate) - 1)),
      viewCount: 0,
      parentId: null,
      userId: writer.id,
      isActive: true,
      isPrivate: false,
      isTeacherAnswer: false,
      isSeen: days > 4,
      isBest: false,
      isClosed: false,
      ...is,
    };
    // The next id is taken from the length of this list, so an entry has to be stored before
    // another is written.
    store.entries.push(entry);
    return entry;
  };

  // A reply takes over type and privacy and is dated 1 to 20 hours after its entry, as far as the
  // writer's membership allows. If that would lie in the future, the 0 makes it now.
  const answer = (item: Item, { id, type, createDate, isPrivate }: Entry, text: string, is: Partial<Entry> = {}) =>
    write(item, type, Math.max(daysSince(createDate) - whole(1, 20) / 24, 0), text, { parentId: id, isPrivate, ...is });

  // The given userId bypasses the choice of a writer, so the item must have an owner.
  const answerByOwner = (item: Item, root: Entry, text: string) =>
    answer(item, root, text, {
      userId: ownerOf(item)!.id,
      isTeacherAnswer: true,
      isSeen: true,
      isBest: root.type === 'question' && chance(0.3),
    });

  /** Spreads the texts over the life of the item, ever denser up to today. */
  const dayOf = (item: Item, index: number, { length }: readonly unknown[]) =>
    daysSince(item.createDate) * (1 - (index + 0.8) / length) ** 2;

  /** The latest question still waits for its answer. */
  const ask = (item: Item, texts: readonly QuestionText[], is: Partial<Entry> = {}) =>
    texts.forEach(([title, text, reply], index) => {
      // On an item 100 days old, five texts run from 100 * 0.84 ** 2, about 70 days ago, to 100 *
      // 0.04 ** 2, about four hours ago.
      const days = dayOf(item, index, texts);
      const viewCount = whole(8, 240);
      const question = write(item, 'question', days, text, { title, viewCount, isClosed: index % 9 === 4, ...is });
      if (index < texts.length - 1) answerByOwner(item, question, reply);
      if (chance(0.2) && !is.isPrivate) answer(item, question, 'من هم همین سوال را داشتم؛ ممنون.');
    });

  const comment = (item: Item, texts: readonly string[], is: Partial<Entry> = {}) =>
    texts.forEach((text, index) => {
      // Roughly a third of the comments get a stock reply from the owner.
      const written = write(item, 'comment', dayOf(item, index, texts), text, is);
      if (chance(0.35)) answerByOwner(item, written, pick(replies));
    });

  // The lists are joined in order of age, so the questions that suit any item become the older
  // ones.
  const talked = [
    { item: store.courses.find(({ id }) => id === 8)!, questions: [...anyCourse, ...advancedTuning] },
    { item: store.products.find(({ id }) => id === 1)!, questions: [...anyProduct, ...turbocharger] },
  ];
  for (const { item, questions } of talked) {
    ask(item, questions);
    ask(item, hidden, { isPrivate: true });
    comment(item, kindOf(item) === 'course' ? courseComments : productComments);
    comment(item, hiddenComments, { isPrivate: true });
    // This question and the comment after it are stored inactive, and being younger than four days
    // they also count as unseen.
    write(item, 'question', 0.2, 'بدون جک و چال سرویس هم می‌شود انجام داد؟', { title: 'کار در خانه', isActive: false });
    write(item, 'comment', 0.1, 'کاش زودتر با اینجا آشنا می‌شدم.', { isActive: false });
  }

  const generalQuestions = store.courses.find(({ id }) => id === 25)!;
  ask(generalQuestions, general);

  // Items without possible writers are left out, because writerOf can't pick from an empty list.
  const others = [...store.courses, ...store.products].filter(
    (item) => item !== generalQuestions && !talked.some((most) => most.item === item) && writersOf(item).length,
  );
  for (const item of others) {
    const isCourse = kindOf(item) === 'course';
    // The comments are a window of up to six texts from a random start; a length of 0 leaves the
    // item without any.
    const first = whole(0, 20);
    comment(item, (isCourse ? courseComments : productComments).slice(first, first + whole(0, 6)));
    if (chance(0.6)) ask(item, (isCourse ? anyCourse : anyProduct).slice(0, whole(1, 5)));
  }

  // The demonstration buyer has something among the private questions, too.
  const [buyer] = store.users;
  // The buyer is the first user and must own at least one course and one product.
  const bought = [
    store.courses.find(({ id }) => id === buyer.courseIds[0])!,
    store.products.find(({ id }) => id === buyer.productIds[0])!,
  ];
  // Of the two questions, the first is answered and the second stays open.
  for (const item of bought) ask(item, hidden.slice(0, 2), { isPrivate: true, userId: buyer.id });

  // What waits for the moderators out of sight: an advertisement under an old thread, and something private.
  for (const { item } of talked) {
    for (const type of ['question', 'comment'] as const) {
      // An answer is stored after the entry it belongs to, so the first match is the root of a
      // thread.
      const oldest = store.entries.find((entry) => entry.kind === kindOf(item) && entry.type === type)!;
      write(item, type, 0.5, 'همین را نصف قیمت می‌دهم، به پیج من سر بزنید.', { parentId: oldest.id, isActive: false });
      const title = type === 'question' ? 'پیگیری فاکتور' : '';
      write(item, type, 0.3, 'فاکتور رسمی خریدم را چطور بگیرم؟', { title, isPrivate: true, isActive: false });
    }
  }
}

/** Members who may ask about the item, except those who run it. */
const writersOf = (item: Item): User[] =>
  regulars(store.users).filter(
    (user) => user !== ownerOf(item) && (isOpenToAll(item) || owns(user, kindOf(item), item.id)),
  );
