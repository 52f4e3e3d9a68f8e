/*
 * Works out a course's sales anew from the paid carts at each read, with no record of its own. The
 * given reach function decides who may see a course, and the reads differ only in what they make
 * of the same purchases. Prices come from the terms kept on the cart line, so a later change to
 * the course leaves past sales as they were.
 */
import { dialled } from '../../../src/app/rules/numbers.ts';
import type { CourseCartHistoryFilter, PurchasePrices } from '../../../src/app/services/records/sale.ts';
import type { CartLine, Terms } from '../../store/cart.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { found, success } from '../common/answers.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import type { Reach } from '../items/managed.ts';
import { markOf } from '../marks/marks.ts';
import { userById } from '../people/people.ts';

/** Who has bought a course, and for how much. */

interface Purchase {
  line: CartLine;
  /**
   * Required here though optional on a line, because purchases drops lines without terms.
   */
  terms: Terms;
  buyer: User;
  /**
   * The day the cart was paid.
   */
  createDate: string;
}

const purchases = (isWanted: (line: CartLine) => boolean): Purchase[] =>
  store.carts.flatMap(({ lines, userId, paidDate }) =>
    lines.flatMap((line) => {
      // Unpaid carts still hold lines, so the date is what makes a line a sale.
      if (!paidDate || !line.terms || line.kind !== 'course' || !isWanted(line)) return [];
      return { line, terms: line.terms, buyer: userById(userId), createDate: paidDate };
    }),
  );

/**
 * The three figures from which clients work out what was paid. They know percentages only, so a share of a fixed amount
 * becomes a discounted price; where that would be 0, which means none, it is all 100 percent.
 */
function pricesOf({ line: { paidPrice }, terms: { price, offCodePercent } }: Purchase): PurchasePrices {
  // With 10 percent off 200,000 the client gets the full price and 10. With nothing paid and no
  // percentage it gets 100.
  if (offCodePercent || !paidPrice) return { price, offPrice: 0, offCodePercent: offCodePercent || 100 };
  // Paying 166,667 of 200,000 through a fixed amount is shown as an offPrice of 166,667; paying
  // the full price is shown as 0.
  return { price, offPrice: paidPrice === price ? 0 : paidPrice, offCodePercent };
}

function summaryOf(purchase: Purchase) {
  const { buyer, createDate } = purchase;
  return { name: buyer.name, family: buyer.family, createDate, ...pricesOf(purchase) };
}

/**
 * A searchId other than 2, 3 or 4 searches the email.
 */
const searched = ({ email, phone, name, family }: User, searchId: number): string =>
  ({ 2: phone, 3: name, 4: family })[searchId] ?? email;

/** The four reads about a course's sales, for whoever reaches the course that way. */
export function courseSales(reach: Reach) {
  // Access is checked before a single cart is read.
  function sold(user: User, courseId: number): Purchase[] {
    reach(user, 'course', courseId);
    return purchases(({ itemId }) => itemId === courseId);
  }

  return {
    buyers(filter: CourseCartHistoryFilter, user: User) {
      const rows = sold(user, filter.courseId)
        .filter(({ buyer }) => contains(filter.search, searched(buyer, filter.searchId)))
        .sort(newestFirst)
        .map((purchase) => ({ id: purchase.line.id, ...summaryOf(purchase) }));
      return success(pageOf({ ...filter, title: null }, 'cartHistory', rows));
    },

    count: (courseId: number, user: User) => success(sold(user, courseId).length),

    income: (courseId: number, user: User) =>
      success(sold(user, courseId).reduce((sum, { line }) => sum + line.paidPrice, 0)),

    // The id is that of a cart line, so the line must be found before its course is known and
    // access can be checked.
    purchase(id: number, user: User) {
      const purchase = found(purchases((line) => line.id === id).at(0));
      const { line, terms, buyer } = purchase;
      reach(user, 'course', line.itemId);
      // Three cases: undefined is no vote, while true and false are both votes.
      const liked = markOf(buyer, 'course', line.itemId)?.liked;
      return success({
        ...summaryOf(purchase),
        email: buyer.email,
        phoneNumber: dialled(buyer.phone),
        courseName: line.name,
        offCode: terms.offCode,
        isLikeVoted: liked !== undefined,
        isLiked: liked ?? false,
      });
    },
  };
}
