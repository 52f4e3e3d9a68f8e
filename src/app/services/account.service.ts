/*
 * Offers the lines of two operation tables as methods, sent below /api/Account/ unless a line
 * names another controller.
 */
import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { accountOperations } from './operations/account.ts';
import { userOperations } from './operations/users.ts';

const operations = {
  ...accountOperations.Account,
  ...userOperations.Account,
};

@Injectable({ providedIn: 'root' })
export class AccountService extends backEnd('Account', operations) {}
