/*
 * Ties the payment, charge, off-code and password histories of the Order controller to their
 * handlers, with each operation held to the SuperAdmin role through holder. Filtered lists come
 * ready made or from paymentHistory, while byNumber and byCode build lookups for one kind of
 * payment. The factories run once, when the module loads, so a request meets a handler that
 * already knows its kind.
 */
import { historyOperations } from '../../src/app/services/operations/histories.ts';
import { type Handlers, holder } from '../domain/access/audience.ts';
import { allCarts, allPurchases, byCode, byNumber } from '../domain/payments/transactions.ts';
import {
  chargeHistory,
  courseInvoice,
  offCodeHistory,
  passwordHistory,
  paymentHistory,
} from '../domain/users/histories.ts';

/**
 * The suffix of a lookup picks its key: for wallet, exam and payAgain no suffix means by number, 2
 * means by authority and 3 means by refId. Cart has a fourth, GetUserCoursePayHistory4, built
 * exactly like the one without a suffix.
 */
export const histories: Handlers<typeof historyOperations> = {
  Order: {
    GetAdminCartHistoryByFilter: holder(['SuperAdmin'], paymentHistory('cart', 'payHistories')),
    GetAdminCartHistoryDetailById: holder(['SuperAdmin'], courseInvoice),
    GetAdminWalletChargeHistoryByFilter: holder(['SuperAdmin'], chargeHistory),
    GetAdminExamPayHistoryByFilter: holder(['SuperAdmin'], paymentHistory('exam', 'examPayHistories')),
    GetAdminUserPointHistoryByFilter: holder(['SuperAdmin'], offCodeHistory),
    GetAdminUserPassHistoryByFilter: holder(['SuperAdmin'], passwordHistory),

    GetAdminPayHistoryByFilter: holder(['SuperAdmin'], allPurchases),
    GetAdminCartHistoryByFilter2: holder(['SuperAdmin'], allCarts),

    GetUserCoursePayHistory: holder(['SuperAdmin'], byNumber('cart')),
    GetUserCoursePayHistory2: holder(['SuperAdmin'], byCode('cart', 'authority')),
    GetUserCoursePayHistory3: holder(['SuperAdmin'], byCode('cart', 'refId')),
    GetUserCoursePayHistory4: holder(['SuperAdmin'], byNumber('cart')),
    GetUserWalletChargeHistory: holder(['SuperAdmin'], byNumber('wallet')),
    GetUserWalletChargeHistory2: holder(['SuperAdmin'], byCode('wallet', 'authority')),
    GetUserWalletChargeHistory3: holder(['SuperAdmin'], byCode('wallet', 'refId')),
    GetUserExamPayHistory: holder(['SuperAdmin'], byNumber('exam')),
    GetUserExamPayHistory2: holder(['SuperAdmin'], byCode('exam', 'authority')),
    GetUserExamPayHistory3: holder(['SuperAdmin'], byCode('exam', 'refId')),
    GetUserAgainPayHistory: holder(['SuperAdmin'], byNumber('payAgain')),
    GetUserAgainPayHistory2: holder(['SuperAdmin'], byCode('payAgain', 'authority')),
    GetUserAgainPayHistory3: holder(['SuperAdmin'], byCode('payAgain', 'refId')),
  },
};
