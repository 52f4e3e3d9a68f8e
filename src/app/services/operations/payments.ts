/*
 * Describes charging the wallet, paying for an order again, and the lists of orders and charges.
 */
import { get, json } from '../contract.ts';
import type {
  PaymentVerifyRequest,
  UserOrderPage,
  WalletChargeHistoryFilter,
  WalletChargeHistoryPage,
} from '../records/order.ts';
import type { Paging } from '../records/paging.ts';
import type { Wallet } from '../records/person.ts';

/**
 * Bank payments take two calls: ChargeWallet or PayAgainByBank answers with a string, and a
 * PaymentVerifyRequest goes to the matching OnlinePayment entry later. PayAgainByWallet declares
 * no such string.
 */
export const paymentOperations = {
  Order: {
    ChargeWallet: json<number, string>(),
    ChargeWalletPhone: json<number, string>(),
    GetUserOrdersByFilter: json<Paging, UserOrderPage>(),
    GetWalletChargeHistoryByFilter: json<WalletChargeHistoryFilter, WalletChargeHistoryPage>(),
    OnlinePayment: json<PaymentVerifyRequest, string, string>(),
    OnlinePaymentPayAgain: json<PaymentVerifyRequest, string, string>(),
    OnlinePaymentWallet: json<PaymentVerifyRequest, string, string>(),
    PayAgainByBank: json<number, string>(),
    PayAgainByBankPhone: json<number, string>(),
    PayAgainByWallet: json<number>(),
  },
  User: {
    GetUserWallet: get<void, Wallet>(),
  },
};
