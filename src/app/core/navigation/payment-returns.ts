/** The screens to which the gateway sends payers back. In their addresses the payment's id follows. */
const paymentReturns = [
  'OnlinePayment',
  'PhonePayment',
  'OnlinePaymentWallet',
  'PhoneWallet',
  'OnlinePaymentPayAgain',
  'PhoneOnlinePaymentPayAgain',
  'OnlinePaymentExam',
  'OnlinePaymentExamPhone',
] as const;

export type PaymentReturn = (typeof paymentReturns)[number];

const names = paymentReturns.map((name) => name.toLowerCase());

/** Whether an address, in any spelling, is one at which a payment is verified: nothing may lead away from there. */
export function isPaymentReturn(address: string): boolean {
  const [screen] = address.split(/[?#]/)[0].split('/').slice(-2);
  return names.includes(screen.toLowerCase());
}
