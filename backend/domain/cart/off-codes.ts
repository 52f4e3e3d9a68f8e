import type { OffCodeApplied } from '../../../src/app/services/records/order.ts';
import type { OffCodeRequest } from '../../../src/app/services/records/site.ts';
import type { Cart } from '../../store/cart.ts';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';

const holds = (cart: Cart, kind: Kind): boolean => cart.lines.some((line) => line.kind === kind);

/** What an off code does for this cart. One that is good for both kinds counts as a product code if it can. */
export const termsOf = (code: OffCodeRequest, cart: Cart): OffCodeApplied => ({
  offPercent: code.isPriceOff ? 0 : code.offPercent,
  offPrice: code.isPriceOff ? code.offPrice : 0,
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
