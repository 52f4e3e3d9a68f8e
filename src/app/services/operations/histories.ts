/*
 * Describes filtered lists of carts, payments, wallet charges, points and passwords, and look-ups
 * of single payments. The point and password lists use their page type without pageCount as the
 * request, so a field added to such a page is also asked of the caller.
 */
import { json } from '../contract.ts';
import type {
  CartHistoryFilter,
  CartHistoryPage,
  ExamPayHistoryFilter,
  ExamPayHistoryPage,
  PasswordHistoryPage,
  PayHistoryFilter,
  PayHistoryPage,
  PaymentLookup,
  PointHistoryPage,
} from '../records/history.ts';
import type { WalletChargeHistoryFilter, WalletChargeHistoryPage } from '../records/order.ts';
import type { NamedItem } from '../records/person.ts';
import type { IdModelRequest } from '../records/site.ts';

/**
 * One value serves five look-ups, among them GetUserCoursePayHistory4, so a change here reaches
 * them all. It can't hold anything that belongs to a single operation, such as a name.
 */
const byNumber = json<number, PaymentLookup>();
/**
 * Shared by the eight look-ups ending in 2 or 3. Both kinds of code travel in the same request
 * type, so the compiler can't tell when one is sent to the other's look-up.
 */
const byCode = json<IdModelRequest, PaymentLookup>();

/** The super admin's books. A look-up that ends in 2 takes the gateway's authority code, in 3 its tracking code. */
export const historyOperations = {
  Order: {
    GetAdminCartHistoryByFilter: json<PayHistoryFilter, PayHistoryPage>(),
    GetAdminCartHistoryDetailById: json<number, NamedItem[]>(),
    GetAdminWalletChargeHistoryByFilter: json<WalletChargeHistoryFilter, WalletChargeHistoryPage>(),
    GetAdminExamPayHistoryByFilter: json<ExamPayHistoryFilter, ExamPayHistoryPage>(),
    GetAdminUserPointHistoryByFilter: json<Omit<PointHistoryPage, 'pageCount'>, PointHistoryPage>(),
    GetAdminUserPassHistoryByFilter: json<Omit<PasswordHistoryPage, 'pageCount'>, PasswordHistoryPage>(),

    GetAdminPayHistoryByFilter: json<PayHistoryFilter, PayHistoryPage>(),
    GetAdminCartHistoryByFilter2: json<CartHistoryFilter, CartHistoryPage>(),

    GetUserCoursePayHistory: byNumber,
    GetUserCoursePayHistory2: byCode,
    GetUserCoursePayHistory3: byCode,
    GetUserCoursePayHistory4: byNumber,
    GetUserWalletChargeHistory: byNumber,
    GetUserWalletChargeHistory2: byCode,
    GetUserWalletChargeHistory3: byCode,
    GetUserExamPayHistory: byNumber,
    GetUserExamPayHistory2: byCode,
    GetUserExamPayHistory3: byCode,
    GetUserAgainPayHistory: byNumber,
    GetUserAgainPayHistory2: byCode,
    GetUserAgainPayHistory3: byCode,
  },
};
