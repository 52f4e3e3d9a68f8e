import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { accountOperations } from './account.operations.ts';

@Injectable({ providedIn: 'root' })
export class AccountService extends backEnd('Account', accountOperations) {}
