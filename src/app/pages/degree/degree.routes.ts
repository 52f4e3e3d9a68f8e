/*
 * Serves the certificate page at the root of wherever these routes are mounted, with a fixed
 * title, description and address in the route data.
 */
import type { Routes } from '@angular/router';
import { DegreeComponent } from './degree.ts';

export const routes: Routes = [
  {
    path: '',
    component: DegreeComponent,
    data: {
      title: 'کالونمورا - مدارک آزمون های مکانیک و تیونینگ و خودرو | Kalvenmora Exam Degree',
      description:
        'مدارک آزمون های مکانیک و تیونینگ و خودرو | Kalvenmora Exam Degree | مدارک آزمون ها و تست های آنلاین کالونمورا برای تعیین سطح | امتحان های آنلاین کالونمورا جهت کسب مدرک و سنجش خود | آموزش تیونینگ و تقویت موتور, نصب توربوشارژر و سوپرشارژر',
      ogUrl: '/Degree/',
    },
  },
];
