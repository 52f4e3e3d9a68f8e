import { latinDigits } from '../../../src/app/rules/numbers.ts';
import type { OffCodeDraft, OffCodeRequest } from '../../../src/app/services/records/site.ts';
import { store } from '../../store/index.ts';
import { isValid } from '../cart/off-codes.ts';
import { demand, ifAny, success } from '../common/answers.ts';
import { isAmount, isBetween, isText } from '../common/checks.ts';
import { byId, keep } from '../common/records.ts';
import { userWith } from '../people/people.ts';

/** How admins keep the off codes; what a code does to a cart is the cart's matter. */

export const allCodes = () => ifAny(store.offCodes, store.offCodes);

/** Those that everybody is told of. */
export const advertisedCodes = () => success(store.offCodes.filter((code) => code.isShow && isValid(code)));

export const codeById = (id: number) => success(byId(store.offCodes, id));

/** Members may type a code in Persian digits, so two codes must differ in more than that. */
const isTaken = ({ id, offCode }: OffCodeRequest): boolean =>
  store.offCodes.some((other) => other.id !== id && latinDigits(other.offCode) === latinDigits(offCode));

export function saveCode(sent: OffCodeDraft) {
  const former = sent.id ? byId(store.offCodes, sent.id) : undefined;
  const code: OffCodeRequest = {
    ...sent,
    offCode: sent.offCode.trim(),
    offPercent: sent.offPercent || 0,
    offPrice: sent.offPrice || 0,
    buyerUserId: sent.buyerUserId || 0,
    courseId: sent.courseId || 0,
    limitDate: sent.limitDate ? sent.limitDate.replace(/(T\d\d:\d\d)$/, '$1:00') : null,
    isDelete: !!former?.isDelete,
  };
  demand(isText(code.offCode, 1, 200) && !isTaken(code));
  demand(isBetween(code.offPercent, 0, 100) && isAmount(code.offPrice) && code.offPrice <= 100_000_000);
  demand(!code.isLimited || !Number.isNaN(Date.parse(code.limitDate ?? '')));
  demand(!code.oneUserOnly || userWith(code.buyerUserId));
  demand(!code.oneCourseOnly || store.courses.some(({ id }) => id === code.courseId));
  keep(store.offCodes, code);
  return success();
}

export const markCode = (isDelete: boolean) => (id: number) => {
  byId(store.offCodes, id).isDelete = isDelete;
  return success();
};
