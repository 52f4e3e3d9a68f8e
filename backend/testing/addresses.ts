import { operationAddress } from '../../src/app/services/contract.ts';
import { accountOperations } from '../../src/app/services/operations/account.ts';
import { paymentOperations } from '../../src/app/services/operations/payments.ts';

const { Login, Register } = accountOperations.Account;
const { GetUserWallet } = paymentOperations.User;

/** Where these are answered, under whatever name a site's back end has for them. */
export const loginAddress = `/api/${operationAddress('Account', 'Login', Login)}`;
export const registerAddress = `/api/${operationAddress('Account', 'Register', Register)}`;
export const walletAddress = `/api/${operationAddress('User', 'GetUserWallet', GetUserWallet)}`;
