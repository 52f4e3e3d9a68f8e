import { Injectable } from '@angular/core';
import { backEnd } from './back-end.ts';
import { bankOperations } from './operations/bank.ts';
import { cartOperations } from './operations/cart.ts';
import { paymentOperations } from './operations/payments.ts';
import { siteOperations } from './operations/site.ts';
import { teacherOperations } from './operations/teachers.ts';

const operations = {
  ...bankOperations.User,
  ...cartOperations.User,
  ...paymentOperations.User,
  ...siteOperations.User,
  ...teacherOperations.User,
};

@Injectable({ providedIn: 'root' })
export class UserService extends backEnd('User', operations) {}
