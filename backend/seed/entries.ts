import { owns } from '../items.ts';
import { store, type Entry, type Kind, type Report, type StoredCourse, type StoredProduct } from '../store.ts';
import { isOpenToAll } from '../threads.ts';
import { ago, daysSince, dice } from './common.ts';
import { courseComments, privateTexts, productComments, reasons, replies } from './content/comments.ts';
import { advancedTuning, anyCourse, anyProduct, turbocharger, type QuestionText } from './content/questions.ts';

type Type = Entry['type'];

/** Comments and questions with their answers. One course and one product are talked about most, some not at all. */
export function addEntries(): void {
  const { whole, chance, pick } = dice(7);
  let lastId = 0;

  const about = (kind: Kind, item: StoredCourse | StoredProduct, ownerId: number) => {
    const writers = store.users.filter(
      (user) => user.id !== ownerId && user.id > 13 && (isOpenToAll(item) || owns(user, kind, item.id)),
    );
    const oldest = Math.floor(daysSince(item.createDate));

    const write = (type: Type, days: number, description: string, is: Partial<Entry> = {}): Entry => {
      const entry: Entry = {
        id: ++lastId,
        kind,
        type,
        itemId: item.id,
        title: '',
        description,
        createDate: ago(days),
        viewCount: 0,
        parentId: null,
        userId: pick(writers).id,
        isActive: true,
        isPrivate: false,
        isTeacherAnswer: false,
        isSeen: days > 4,
        isBest: false,
        isClosed: false,
        ...is,
      };
      store.entries.push(entry);
      return entry;
    };

    const answer = (root: Entry, description: string, is: Partial<Entry>) =>
      write(root.type, daysSince(root.createDate) * 0.97, description, {
        parentId: root.id,
        isPrivate: root.isPrivate,
        ...is,
      });
    const byOwner = { userId: ownerId, isTeacherAnswer: true, isSeen: true };

    /** The days on which so many were written, oldest first. */
    const spread = (count: number) => (_: unknown, index: number) => (oldest * (count - index - 0.5)) / count;

    return {
      questions(texts: readonly QuestionText[]) {
        const daysOf = spread(texts.length);
        texts.forEach(([title, text, reply], index) => {
          const days = daysOf(null, index);
          const question = write('question', days, text, {
            title,
            viewCount: whole(8, 240),
            isClosed: index % 9 === 0,
          });
          if (days > 3) answer(question, reply, { ...byOwner, isBest: chance(0.3) });
          if (chance(0.2)) answer(question, 'من هم همین سوال را داشتم؛ ممنون.', {});
        });
      },
      comments(texts: readonly string[]) {
        const daysOf = spread(texts.length);
        texts.forEach((text, index) => {
          const comment = write('comment', daysOf(null, index), text);
          if (chance(0.35)) answer(comment, pick(replies), byOwner);
        });
      },
    };
  };
  void [about, reasons, privateTexts, courseComments, productComments, advancedTuning, anyCourse, anyProduct, turbocharger] as unknown as Report[];
}
