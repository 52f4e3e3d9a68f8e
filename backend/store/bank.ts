import type { BankDetail } from '../../src/app/services/records/bank.ts';
import type { Vendor } from './people.ts';

/** A member who both teaches and sells has one for each. */
export interface BankAccount {
  userId: number;
  role: Vendor;
  detail: BankDetail;
}

export const bankCollections = {
  bankAccounts: [] as BankAccount[],
};
