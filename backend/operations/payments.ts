/*
 * Connects the bank and wallet payment operations to the payment domain. Starting a payment and
 * reading one's own history or balance need a member, while the three verifications are open to
 * anyone and work from the request alone.
 */
import { paymentOperations } from '../../src/app/services/operations/payments.ts';
import { anyone, type Handlers, member } from '../domain/access/audience.ts';
import { success } from '../domain/common/answers.ts';
import { chargeWallet, payAgainByBank, payAgainByWallet } from '../domain/payments/charges.ts';
import { ownCharges, ownOrders } from '../domain/payments/histories.ts';
import { verifyPayment } from '../domain/payments/payments.ts';

/**
 * The kind given to verifyPayment must fit the operation that started the payment. The flag is
 * true for the Phone variants and false for the others.
 */
export const payments: Handlers<typeof paymentOperations> = {
  Order: {
    OnlinePayment: anyone((request) => verifyPayment('cart', request)),
    GetUserOrdersByFilter: member(ownOrders),

    ChargeWallet: member(chargeWallet(false)),
    ChargeWalletPhone: member(chargeWallet(true)),
    OnlinePaymentWallet: anyone((request) => verifyPayment('wallet', request)),
    GetWalletChargeHistoryByFilter: member(ownCharges),

    PayAgainByBank: member(payAgainByBank(false)),
    PayAgainByBankPhone: member(payAgainByBank(true)),
    PayAgainByWallet: member(payAgainByWallet),
    OnlinePaymentPayAgain: anyone((request) => verifyPayment('payAgain', request)),
  },
  User: {
    GetUserWallet: member((_, user) => success({ cash: user.wallet })),
  },
};
