/*
 * Starts gateway payments for wallet charges and for a seller's further requests, and settles such
 * a request from the wallet at once.
 */
import type { User } from '../../store/people.ts';
import { error, notFound, success } from '../common/answers.ts';
import { owedBy, settleOwed, startPayment } from './payments.ts';

/** Payments that buy no cart: wallet charges, and what a seller asks for in addition. */

export const chargeWallet = (phone: boolean) => (amount: number, user: User) =>
  Number.isInteger(amount) && amount >= 2000 && amount <= 999_999_999
    ? success(startPayment('wallet', user, 0, amount, { phone }))
    : error();

/**
 * The price comes from the stored request, never from the caller.
 */
export const payAgainByBank = (phone: boolean) => (requestId: number, user: User) => {
  const owed = owedBy(user, requestId);
  return owed ? success(startPayment('payAgain', user, requestId, owed.request.price, { phone })) : error();
};

export const payAgainByWallet = (requestId: number, user: User) => {
  const owed = owedBy(user, requestId);
  if (!owed) return notFound();
  // This check has to precede the deduction, or the wallet could fall below zero. A balance equal
  // to the price is enough.
  if (user.wallet < owed.request.price) return error();
  user.wallet -= owed.request.price;
  settleOwed(owed);
  return success();
};
