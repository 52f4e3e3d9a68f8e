/*
 * Maps the addresses of the exam section to screens that are loaded on demand: the hub at the
 * empty path, the timed exam behind the session guard, and the two payment return routes. The same
 * list is mounted twice, directly and below `:id`, and the fixed paths stand first because the
 * router takes the first match; a lone number then falls through to `:id`.
 */
import type { Routes } from '@angular/router';
import { AuthGuard } from '../../core/session/guards.ts';
import { aliases } from '../../core/navigation/route-table.ts';
import { returnRoute } from '../../shared/payment/return-routes.ts';

/**
 * Both screens share title and description; the address is what differs.
 */
const about = (ogUrl: string) => ({
  title: 'کالونمورا - آزمون های مکانیک و تیونینگ و خودرو | Kalvenmora Exam',
  description:
    'آزمون های مکانیک و تیونینگ و خودرو | Kalvenmora Exam | آزمون ها و تست های آنلاین کالونمورا برای تعیین سطح | امتحان های آنلاین کالونمورا جهت کسب مدرک و سنجش خود | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
  ogUrl,
});

const screens: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./exam.ts').then((file) => file.ExamComponent),
    data: about('/Exam'),
  },
  { path: 'onlineExam', pathMatch: 'full', redirectTo: '/Exam' },
  {
    path: 'OnlineExam/:id',
    canActivate: [AuthGuard],
    loadComponent: () => import('./online-exam.ts').then((file) => file.OnlineExamComponent),
    data: about('/OnlineExam'),
  },
  ...aliases('OnlineExam/:id'),
  ...returnRoute('OnlinePaymentExam', 'OnlinePaymentExamComponent'),
  ...returnRoute('OnlinePaymentExamPhone', 'OnlinePaymentExamPhoneComponent'),
];

/** The exam screens also answer below an exam's own address. */
export const routes: Routes = [...screens, { path: ':id', children: screens }];
