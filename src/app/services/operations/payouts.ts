/*
 * Describes cash requests from both ends: sellers and teachers make and list their own under User,
 * and admins list, settle, reopen or delete them under Admin.
 */
import { json, options } from '../contract.ts';
import type { Paging } from '../records/paging.ts';
import type { CashRequestPage } from '../records/payout.ts';
import type { Wallet } from '../records/person.ts';

/**
 * The admin entries form two parallel sets, one with Seller in its names and one without. Both
 * take a bare number, so an id from a seller list passed to SetDoneCashRequestById would still
 * compile; keep each list with its own set.
 */
export const payoutOperations = {
  User: {
    GetSellerCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetSellerUserWallet: options<void, Wallet>(),
    GetTeacherCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetTeacherUserWallet: options<void, Wallet>(),
    SellerCashRequest: json<number>(),
    TeacherCashRequest: json<number>(),
  },
  Admin: {
    DeleteCashRequestById: json<number>(),
    DeleteSellerCashRequestById: json<number>(),
    GetAllCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetAllDoneCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetAllDoneSellerCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetAllSellerCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetAllUnDoneCashRequestsByFilter: json<Paging, CashRequestPage>(),
    GetAllUnDoneSellerCashRequestsByFilter: json<Paging, CashRequestPage>(),
    SetDoneCashRequestById: json<number>(),
    SetDoneSellerCashRequestById: json<number>(),
    SetUnDoneCashRequestById: json<number>(),
    SetUnDoneSellerCashRequestById: json<number>(),
  },
};
