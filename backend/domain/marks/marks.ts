import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { Mark } from '../../store/marks.ts';
import type { User } from '../../store/people.ts';
import { anyone, holder, member } from '../access/audience.ts';
import { hasRole } from '../access/roles.ts';
import { demand, denied, found, success } from '../common/answers.ts';
import { itemFor, owns } from '../items/items.ts';
import { managed, type ManagedKind } from '../items/managed.ts';

interface Rate {
  courseId?: number;
  productId?: number;
  q1Rate: number;
  q2Rate: number;
  q3Rate: number;
  q4Rate: number;
}

/** A view stored so shortly ago belongs to the page opening that now asks for the count. */
const sameOpening = 5000;

export const markOf = (user: User | undefined, kind: ManagedKind, itemId: number): Mark | undefined =>
  store.marks.find((mark) => mark.userId === user?.id && mark.itemId === itemId && mark.kind === kind);

function set(user: User, kind: ManagedKind, itemId: number, change: Partial<Mark>): void {
  const mark = markOf(user, kind, itemId);
  if (mark) Object.assign(mark, change);
  else store.marks.push({ kind, itemId, userId: user.id, ...change });
}

/** The handlers for likes and views of courses, products or articles. */
export function reactionHandlers(kind: ManagedKind) {
  return {
    like: holder(['Buyer'], ({ id, like }: { id: number; like: boolean }, user) => {
      found(itemFor(user, kind, id));
      set(user, kind, id, { liked: like });
      return success();
    }),

    /** 1 liked, 0 not; -1 hides the like buttons from everybody who has no use for them. */
    liked: member((id: number, user) => success(!hasRole(user, 'Buyer') ? -1 : markOf(user, kind, id)?.liked ? 1 : 0)),

    view: holder(['Buyer'], ({ id }: { id: number }, user) => {
      found(itemFor(user, kind, id)).viewCount++;
      set(user, kind, id, { viewedAt: new Date().toISOString() });
      return success();
    }),

    /** Without the caller's own view of this moment, which the client adds by itself. */
    viewCount: anyone((id: number, user) => {
      const count = itemFor(user, kind, id)?.viewCount ?? 0;
      const viewedAt = markOf(user, kind, id)?.viewedAt;
      return success(viewedAt && Date.now() - Date.parse(viewedAt) < sameOpening ? count - 1 : count);
    }),
  };
}

export const likeCounts = (kind: ManagedKind) => (id: number, user: User) => {
  const item = managed(user, kind, id);
  const count = (liked: boolean) =>
    store.marks.filter((mark) => mark.kind === kind && mark.itemId === item.id && mark.liked === liked).length;
  return success({ like: count(true), dissLike: count(false) });
};

/** Courses and products are rated too. */
export function markHandlers(kind: Kind) {
  const mayRate = (user: User, id: number): boolean => owns(user, kind, id) && markOf(user, kind, id)?.rating == null;

  return {
    ...reactionHandlers(kind),

    checkRating: member(({ id }: { id: number }, user) => (mayRate(user, id) ? success() : denied())),

    /** One rating per owner; the item's point becomes the mean of all that were given. */
    rate: member((rate: Rate, user) => {
      const item = itemFor(user, kind, rate[`${kind}Id`]);
      const answers = [rate.q1Rate, rate.q2Rate, rate.q3Rate, rate.q4Rate];
      demand(item && mayRate(user, item.id), 'AccessDenied');
      demand(answers.every((answer) => [20, 40, 60, 80, 100].includes(answer)));
      set(user, kind, item.id, { rating: mean(answers) });
      const ratings = store.marks.filter(
        (mark) => mark.kind === kind && mark.itemId === item.id && mark.rating != null,
      );
      item.point = Math.round(mean(ratings.map((mark) => mark.rating ?? 0)));
      return success();
    }),
  };
}

const mean = (numbers: number[]): number => numbers.reduce((sum, number) => sum + number, 0) / numbers.length;
