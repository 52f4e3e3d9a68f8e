/*
 * Lets teachers and sellers read and save bank details. Each line names its role twice, for
 * admission and for the domain function, and both must agree.
 */
import { bankOperations } from '../../src/app/services/operations/bank.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { readBankDetail, saveBankDetail } from '../domain/bank/accounts.ts';

export const bank: Handlers<typeof bankOperations> = {
  User: {
    GetTeacherUserBankDetail: holder(['Teacher'], readBankDetail('Teacher')),
    AddOrUpdateUserBankDetail: holder(['Teacher'], saveBankDetail('Teacher')),
    GetSellerUserBankDetail: holder(['Seller'], readBankDetail('Seller')),
    AddOrUpdateSellerUserBankDetail: holder(['Seller'], saveBankDetail('Seller')),
  },
};
