/*
 * Routes the cart page at the empty path and adds the routes that returnRoute builds for the
 * payment pages.
 */
import type { Routes } from '@angular/router';
import { pageData } from '../../core/navigation/route-table.ts';
import { returnRoute } from '../../shared/payment/return-routes.ts';

/**
 * Each returnRoute call gives a list, hence the spreads. Two calls also pass spellings that differ
 * only in case: the router compares paths exactly, so onlinepaymentpayagain would not match
 * OnlinePaymentPayAgain.
 */
export const routes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    // The page's code is fetched only when the route is first opened.
    loadComponent: () => import('./cart.ts').then((file) => file.CartComponent),
    ...pageData('/Cart', 'سبد خرید'),
  },
  ...returnRoute('OnlinePayment', 'OnlinePaymentComponent'),
  ...returnRoute('PhonePayment', 'OnlinePaymentPhoneComponent'),
  ...returnRoute('OnlinePaymentWallet', 'OnlinePaymentWalletComponent'),
  ...returnRoute('PhoneWallet', 'OnlinePaymentWalletPhoneComponent'),
  ...returnRoute('OnlinePaymentPayAgain', 'OnlinePaymentPayAgainComponent', [
    'Onlinepaymentpayagain',
    'onlinepaymentpayagain',
    'onlinepaymentpayAgain',
    'onlinepaymentPayAgain',
    'onlinePaymentPayAgain',
  ]),
  ...returnRoute('PhoneOnlinePaymentPayAgain', 'PhoneOnlinePaymentPayAgainComponent', [
    'Phoneonlinepaymentpayagain',
    'phoneonlinepaymentpayagain',
    'phoneonlinepaymentpayAgain',
    'phoneonlinepaymentPayAgain',
    'phoneonlinePaymentPayAgain',
    'phoneOnlinePaymentPayAgain',
  ]),
];
