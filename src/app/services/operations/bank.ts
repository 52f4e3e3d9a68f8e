/*
 * Describes reading and saving bank details under User; the seller has a save entry marked by
 * name, and reads take no argument.
 */
import { json, options } from '../contract.ts';
import type { BankDetail } from '../records/bank.ts';

export const bankOperations = {
  User: {
    AddOrUpdateSellerUserBankDetail: json<BankDetail>(),
    AddOrUpdateUserBankDetail: json<BankDetail>(),
    GetSellerUserBankDetail: options<void, BankDetail>(),
    GetTeacherUserBankDetail: options<void, BankDetail>(),
  },
};
