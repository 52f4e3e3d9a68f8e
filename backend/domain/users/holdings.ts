/*
 * Moves money and points for one member or for all, tells members their points, and lists, grants
 * or removes courses and products. Both ways of booking end in book, the one place where a purse
 * changes. Owned items live in the member's own id lists, whose field name is built from the kind,
 * such as courseIds.
 */
import type { UserAmountRequest } from '../../../src/app/services/records/person.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { isUsedUp, isValid } from '../cart/off-codes.ts';
import { demand, success } from '../common/answers.ts';
import { highestBalance, isAmount, isBetween } from '../common/checks.ts';
import { byId } from '../common/records.ts';
import { owns } from '../items/items.ts';
import { allOf } from '../items/managed.ts';
import { userById } from '../people/people.ts';
import { send } from '../site/messages.ts';

/** What members have: money, points, courses and products. */

type Purse = 'wallet' | 'points';

/**
 * Caps the amount of a single call, not the balance that results.
 */
const mostForEverybody: Record<Purse, number> = { wallet: 150_000, points: 900_000 };

function book(user: User, purse: Purse, amount: number): void {
  // Stops at zero: taking 500 from 300 leaves 0, not -200.
  user[purse] = Math.max(0, user[purse] + amount);
}

export const bookForOne =
  (purse: Purse, sign: 1 | -1) =>
  ({ id, cash }: UserAmountRequest) => {
    const user = userById(id);
    // Zero is allowed for points but not for the wallet. The sign comes from the operation, so a
    // negative cash is refused.
    demand(isAmount(cash) && isBetween(cash, purse === 'wallet' ? 1 : 0, highestBalance));
    // Only additions can break the ceiling. With 300 in the wallet, 999,999,699 just fits and one
    // more is refused.
    demand(sign < 0 || user[purse] + cash <= highestBalance);
    book(user, purse, sign * cash);
    return success();
  };

export const bookForAll = (purse: Purse, sign: 1 | -1) => (amount: number) => {
  demand(isAmount(amount) && isBetween(amount, 1, mostForEverybody[purse]));
  for (const user of store.users) book(user, purse, sign * amount);
  return success();
};

/** Tells a member their points, and the best discount that waits for them alone. */
export const tellPoints = (by: 'phone' | 'email') => (id: number) => {
  const user = userById(id);
  const own = store.offCodes.filter(
    (code) => code.oneUserOnly && !code.isPriceOff && isValid(code, user) && !isUsedUp(code, user),
  );
  // Undefined when no code is left, which selects the other sentence below.
  const best = own.sort((one, other) => other.offPercent - one.offPercent).at(0);
  const discount = best ? `با کد ${best.offCode} از ${best.offPercent} درصد تخفیف برخوردارید` : 'کد تخفیف فعالی ندارید';
  const text = `${user.name} عزیز، امتیاز شما در کالونمورا ${Math.floor(user.points)} است و ${discount}.`;
  send({ to: user[by], subject: 'امتیاز و درصد تخفیف شما', text });
  return success();
};

export const ownedNames = (kind: Kind) => (userId: number) => {
  const user = userById(userId);
  const owned = allOf(kind).filter(({ id }) => owns(user, kind, id));
  demand(owned.length, 'NotFound');
  return success(owned.map(({ id, name }) => ({ id, name })));
};

/** Without a payment: no stock, earnings or points move. */
export function grant(kind: Kind, itemId: number, userId: number) {
  const user = userById(userId);
  // Called only for its refusal of an item that does not exist.
  byId(allOf(kind), itemId);
  // Granting an owned item again succeeds without a second entry, so takeAway has one id to
  // remove.
  if (!owns(user, kind, itemId)) user[`${kind}Ids`].push(itemId);
  return success();
}

export function takeAway(kind: Kind, itemId: number, userId: number) {
  const user = userById(userId);
  demand(owns(user, kind, itemId), 'NotFound');
  user[`${kind}Ids`] = user[`${kind}Ids`].filter((id) => id !== itemId);
  return success();
}
