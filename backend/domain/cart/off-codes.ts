import type { OffCodeApplied } from '../../../src/app/services/records/order.ts';
import type { OffCodeRequest } from '../../../src/app/services/records/site.ts';
import type { Cart } from '../../store/cart.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';

const holds = (cart: Cart, kind: Kind): boolean => cart.lines.some((line) => line.kind === kind);

/** A code takes off a percentage or an amount, never both. */
export const worthOf = ({ isPriceOff, offPercent, offPrice }: OffCodeRequest) => ({
  offPercent: isPriceOff ? 0 : offPercent,
  offPrice: isPriceOff ? offPrice : 0,
});

/** What an off code does for this cart. One that is good for both kinds counts as a product code if it can. */
export const termsOf = (code: OffCodeRequest, cart: Cart): OffCodeApplied => ({
  ...worthOf(code),
  isProduct: code.isProduct && (!code.isCourse || holds(cart, 'product')),
  oneCourseOnly: code.oneCourseOnly,
  courseId: code.courseId,
});

/** For this member, or for everybody. */
export const isValid = (code: OffCodeRequest, user?: User): boolean =>
  code.isActive &&
  !code.isDelete &&
  (!code.isLimited || Date.parse(code.limitDate ?? '') > Date.now()) &&
  (!code.oneUserOnly || code.buyerUserId === user?.id);

export const servesCart = (code: OffCodeRequest, cart: Cart): boolean =>
  (code.isCourse && holds(cart, 'course')) || (code.isProduct && holds(cart, 'product'));

export const codeOf = (cart: Cart): OffCodeRequest | undefined =>
  store.offCodes.find(({ id }) => id === cart.offCodeId);

/** How the store remembers that a member has used up a code. */
export const useOf = (code: OffCodeRequest, user: User): string => `${user.id}:${code.id}`;

export const isUsedUp = (code: OffCodeRequest, user: User): boolean => store.usedOffCodes.includes(useOf(code, user));
