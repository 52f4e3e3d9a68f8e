import type { Routes } from '@angular/router';
import { returnRoute } from '../../shared/payment/return-routes.ts';

const returns = [
  ...returnRoute('OnlinePaymentExam', 'OnlinePaymentExamComponent'),
  ...returnRoute('OnlinePaymentExamPhone', 'OnlinePaymentExamPhoneComponent'),
];

/** The exam screens also answer below an exam's own address. */
export const routes: Routes = [...returns, { path: ':id', children: returns }];
