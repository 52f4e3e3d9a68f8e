import { historyOperations } from '../../src/app/services/operations/histories.ts';
import { holder, type Handlers } from '../domain/access/audience.ts';
import { allCarts, allPurchases, byCode, byNumber } from '../domain/payments/transactions.ts';
import {
  chargeHistory,
  courseInvoice,
  offCodeHistory,
  passwordHistory,
  paymentHistory,
} from '../domain/users/histories.ts';

const owner = ['SuperAdmin'] as const;

export const histories: Handlers<typeof historyOperations> = {
  Order: {
    GetAdminCartHistoryByFilter: holder(owner, paymentHistory('cart', 'payHistories')),
    GetAdminCartHistoryDetailById: holder(owner, courseInvoice),
    GetAdminWalletChargeHistoryByFilter: holder(owner, chargeHistory),
    GetAdminExamPayHistoryByFilter: holder(owner, paymentHistory('exam', 'examPayHistories')),
    GetAdminUserPointHistoryByFilter: holder(owner, offCodeHistory),
    GetAdminUserPassHistoryByFilter: holder(owner, passwordHistory),

    GetAdminPayHistoryByFilter: holder(owner, allPurchases),
    GetAdminCartHistoryByFilter2: holder(owner, allCarts),

    GetUserCoursePayHistory: holder(owner, byNumber('cart')),
    GetUserCoursePayHistory2: holder(owner, byCode('cart', 'authority')),
    GetUserCoursePayHistory3: holder(owner, byCode('cart', 'refId')),
    GetUserCoursePayHistory4: holder(owner, byNumber('cart')),
    GetUserWalletChargeHistory: holder(owner, byNumber('wallet')),
    GetUserWalletChargeHistory2: holder(owner, byCode('wallet', 'authority')),
    GetUserWalletChargeHistory3: holder(owner, byCode('wallet', 'refId')),
    GetUserExamPayHistory: holder(owner, byNumber('exam')),
    GetUserExamPayHistory2: holder(owner, byCode('exam', 'authority')),
    GetUserExamPayHistory3: holder(owner, byCode('exam', 'refId')),
    GetUserAgainPayHistory: holder(owner, byNumber('payAgain')),
    GetUserAgainPayHistory2: holder(owner, byCode('payAgain', 'authority')),
    GetUserAgainPayHistory3: holder(owner, byCode('payAgain', 'refId')),
  },
};
