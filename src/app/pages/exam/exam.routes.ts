import type { Route, Routes } from '@angular/router';
import { errorData } from '../../core/routing.ts';
import { returnRoute } from '../../shared/payment/return-routes.ts';

const returns = [
  ...returnRoute('OnlinePaymentExam', 'OnlinePaymentExamComponent'),
  ...returnRoute('OnlinePaymentExamPhone', 'OnlinePaymentExamPhoneComponent'),
];

/** The exam hub is still to come. */
const hub: Route = {
  path: '',
  pathMatch: 'full',
  loadComponent: () => import('../page404/page404.ts').then((file) => file.Page404Component),
  data: errorData(404),
};

/** The exam screens also answer below an exam's own address. */
export const routes: Routes = [hub, ...returns, { path: ':id', children: [hub, ...returns] }];
