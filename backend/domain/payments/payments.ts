import { randomBytes } from 'node:crypto';
import { rial } from '../../../src/app/rules/numbers.ts';
import { OWING, REGISTERED } from '../../../src/app/rules/sales.ts';
import type { PayAgain, PaymentVerifyRequest } from '../../../src/app/services/records/order.ts';
import type { CartLine } from '../../store/cart.ts';
import { newId, store } from '../../store/index.ts';
import type { Payment, PaymentKind } from '../../store/payments.ts';
import type { User } from '../../store/people.ts';
import { openCart } from '../cart/carts.ts';
import { saleOf, sell } from '../cart/sales.ts';
import { error, success } from '../common/answers.ts';
import { examById } from '../exams/records.ts';
import { userById } from '../people/people.ts';
import { send } from '../site/messages.ts';

/** A way through the gateway: opened here, answered on the gateway's page, settled when the member returns. */

export interface PaymentOptions {
  /** Started in the phone application, to which the member returns. */
  phone: boolean;
  /** Where the goods of a cart go. */
  addressId?: number;
}

/** Opens a payment and answers the code by which the gateway knows it. */
export function startPayment(
  kind: PaymentKind,
  user: User,
  targetId: number,
  amount: number,
  { phone, addressId = -1 }: PaymentOptions,
): string {
  const authority = randomBytes(24).toString('base64url');
  store.payments.push({
    id: newId(),
    kind,
    userId: user.id,
    targetId,
    amount,
    phone,
    authority,
    state: 'open',
    refId: '',
    isSettled: false,
    addressId,
    createDate: new Date().toISOString(),
  });
  return authority;
}

interface Owed {
  line: CartLine;
  request: PayAgain;
}

/** A further payment that the member still owes for an order. */
export const owedBy = (user: User, requestId: number): Owed | undefined =>
  store.carts
    .filter((cart) => cart.userId === user.id)
    .flatMap((cart) => cart.lines.flatMap((line) => line.payAgain.map((request) => ({ line, request }))))
    .find(({ request }) => request.id === requestId && !request.isPay && !request.isDelete);

/** Paid by the payment of that number, or from the wallet, which keeps none. */
export function settleOwed({ line, request }: Owed, paymentId = newId()): void {
  const createDate = new Date().toISOString();
  request.isPay = true;
  request.payHistory.push({ id: paymentId, isDelete: false, isSuccess: true, createDate, price: request.price });
  if (line.statusCode === OWING) line.statusCode = REGISTERED;
}

/** What each kind of payment buys. It answers whether that could still be had for the money. */
const purchases: Record<PaymentKind, (payment: Payment, user: User) => boolean> = {
  cart({ targetId, amount, addressId }, user) {
    const cart = openCart(user);
    const sale = cart?.id === targetId ? saleOf(cart, user, addressId) : undefined;
    if (sale?.price !== amount) return false;
    sell(sale, user);
    return true;
  },
  wallet({ amount }, user) {
    user.wallet += amount;
    return true;
  },
  payAgain({ id, targetId }, user) {
    const owed = owedBy(user, targetId);
    if (owed) settleOwed(owed, id);
    return !!owed;
  },
  exam({ targetId }, user) {
    const exam = examById(targetId);
    if (exam?.userId !== user.id || exam.isPay) return false;
    exam.isPay = true;
    return true;
  },
};

/** Money that has nothing left to buy becomes a wallet charge, and the payment it came with a failed one. */
function moveToWallet(payment: Payment, user: User): void {
  store.payments.push({ ...payment, id: newId(), kind: 'wallet', targetId: 0, isSettled: true });
  payment.state = 'cancelled';
  user.wallet += payment.amount;
  send({
    to: user.email,
    subject: 'بازگشت وجه به کیف پول',
    text: `آنچه برای آن پرداخت کردید پیش از پایان پرداخت تغییر کرده بود و ثبت نشد. مبلغ ${rial(payment.amount)} با کد پیگیری ${payment.refId} به کیف پول شما افزوده شد.`,
  });
}

/** Settles a payment that the gateway holds as paid, whoever asks and however often: only the first time does anything. */
export function verifyPayment(kind: PaymentKind, { id, tid, authority }: PaymentVerifyRequest) {
  const payment = store.payments.find(
    (payment) =>
      payment.kind === kind && payment.id === id && payment.targetId === tid && payment.authority === authority,
  );
  if (!payment) return error('');
  if (payment.state === 'paid' && !payment.isSettled) {
    const user = userById(payment.userId);
    if (purchases[kind](payment, user)) payment.isSettled = true;
    else moveToWallet(payment, user);
  }
  return payment.isSettled ? success(payment.refId) : error(payment.refId);
}
