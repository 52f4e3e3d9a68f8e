import { wholeNumber } from '../../rules/numbers.ts';
import type { PaymentVerifyRequest } from '../../services/records/order.ts';

/** A gateway payment is for a cart, for money in the wallet, for what an order still owes, or for an exam permit. */
export type PaymentKind = 'cart' | 'wallet' | 'payAgain' | 'exam';

/**
 * Makes the back end's request from the address to which the gateway sent the payer back; undefined when that says too
 * little. The id of a wallet charge is one number; others are "12-34": the payment, and what it pays for.
 */
export function returnRequest(
  kind: PaymentKind,
  id: string | null,
  status: string | null,
  authority: string | null,
): PaymentVerifyRequest | undefined {
  if (!id || !status || !authority) return undefined;
  const [payment, target] = kind === 'wallet' ? [id, '0'] : id.split('-');
  const paymentId = wholeNumber(payment);
  return paymentId ? { id: paymentId, tid: wholeNumber(target) ?? null, status, authority } : undefined;
}
