import type { Routes } from '@angular/router';
import { aliases, pageData } from '../../core/navigation/route-table.ts';
import { AccountComponent } from './account.ts';
import { applications } from './applications.ts';

/** The role is always the route's own, so that no query can name one. */
export const routes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    component: AccountComponent,
    data: { ...pageData('/Account', 'ورود و عضویت').data, application: null },
  },
  ...applications.flatMap((application) => [
    {
      path: application.role,
      component: AccountComponent,
      data: { ...pageData(`/Account/${application.role}`, application.title).data, application },
    },
    ...aliases(application.role),
  ]),
];
