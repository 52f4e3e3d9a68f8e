import type { Vendor } from './people.ts';

/** A request to be paid out of one's earnings. They fall when it is done, not before. */
export interface Payout {
  id: number;
  userId: number;
  /** The panel in which it was asked for, which names the bank account. */
  role: Vendor;
  cash: number;
  isDone: boolean;
  createDate: string;
}

export const payoutCollections = {
  payouts: [] as Payout[],
};
