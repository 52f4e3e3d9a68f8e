/*
 * Lets teachers and sellers see their earnings and ask for payouts, and lets super admins list,
 * mark and delete those requests. Both sides share the same factories, told apart by the role
 * passed in, while earningsOf serves both without one.
 */
import { payoutOperations } from '../../src/app/services/operations/payouts.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import {
  allPayouts,
  askForPayout,
  deletePayout,
  earningsOf,
  markPayout,
  ownPayouts,
} from '../domain/payouts/payouts.ts';

/**
 * Admin operations that name no role, such as GetAllCashRequestsByFilter, are about teachers;
 * those for sellers say so. Each list comes in three forms: no flag, true for done and false for
 * undone. On the User side the role in holder and the one given to the factory have to agree.
 */
export const payouts: Handlers<typeof payoutOperations> = {
  User: {
    GetTeacherUserWallet: holder(['Teacher'], earningsOf),
    GetTeacherCashRequestsByFilter: holder(['Teacher'], ownPayouts('Teacher')),
    TeacherCashRequest: holder(['Teacher'], askForPayout('Teacher')),
    GetSellerUserWallet: holder(['Seller'], earningsOf),
    GetSellerCashRequestsByFilter: holder(['Seller'], ownPayouts('Seller')),
    SellerCashRequest: holder(['Seller'], askForPayout('Seller')),
  },
  Admin: {
    GetAllCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Teacher')),
    GetAllDoneCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Teacher', true)),
    GetAllUnDoneCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Teacher', false)),
    SetDoneCashRequestById: holder(['SuperAdmin'], markPayout('Teacher', true)),
    SetUnDoneCashRequestById: holder(['SuperAdmin'], markPayout('Teacher', false)),
    DeleteCashRequestById: holder(['SuperAdmin'], deletePayout('Teacher')),
    GetAllSellerCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Seller')),
    GetAllDoneSellerCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Seller', true)),
    GetAllUnDoneSellerCashRequestsByFilter: holder(['SuperAdmin'], allPayouts('Seller', false)),
    SetDoneSellerCashRequestById: holder(['SuperAdmin'], markPayout('Seller', true)),
    SetUnDoneSellerCashRequestById: holder(['SuperAdmin'], markPayout('Seller', false)),
    DeleteSellerCashRequestById: holder(['SuperAdmin'], deletePayout('Seller')),
  },
};
