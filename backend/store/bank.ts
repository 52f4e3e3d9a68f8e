import type { BankDetail } from '../../src/app/services/records/bank.ts';

/** A member who both teaches and sells has one for each. */
export interface BankAccount {
  userId: number;
  role: 'Teacher' | 'Seller';
  detail: BankDetail;
}

export const bankCollections = {
  bankAccounts: [] as BankAccount[],
};
