export type PaymentKind = 'cart' | 'wallet' | 'payAgain' | 'exam';

/** One payment through the gateway, with the amount that the server worked out when it was started. */
export interface Payment {
  id: number;
  kind: PaymentKind;
  userId: number;
  /** The cart, the pay-again request or the exam; 0 for a wallet charge. */
  targetId: number;
  amount: number;
  phone: boolean;
  authority: string;
  /** What the gateway holds: 'open' until its page was answered. */
  state: 'open' | 'paid' | 'cancelled';
  refId: string;
  isSettled: boolean;
  addressId: number;
  createDate: string;
}

export const paymentCollections = {
  payments: [] as Payment[],
};
