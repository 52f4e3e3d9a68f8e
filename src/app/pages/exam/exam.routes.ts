import type { Route, Routes } from '@angular/router';
import { AppUrls } from '../../core/app-urls.ts';
import { returnRoute } from '../../shared/payment/return-routes.ts';

const returns = [
  ...returnRoute('OnlinePaymentExam', 'OnlinePaymentExamComponent'),
  ...returnRoute('OnlinePaymentExamPhone', 'OnlinePaymentExamPhoneComponent'),
];

/** The exam hub is still to come. */
const hub: Route = {
  path: '',
  pathMatch: 'full',
  redirectTo: AppUrls.Page404Url,
};

/** The exam screens also answer below an exam's own address. */
export const routes: Routes = [hub, ...returns, { path: ':id', children: [hub, ...returns] }];
