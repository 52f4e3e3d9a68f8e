/*
 * Maps the numbered sections of the user panel to components that are loaded on first visit.
 * Several numbers share a component and differ only in the kind put into their route data, which
 * bears the name of that component's required input. Those routes take just the data out of
 * pageData, since kind has to be merged into it.
 */
import type { Routes } from '@angular/router';
import { pageData } from '../../core/navigation/route-table.ts';

/**
 * Serves paths 4 and 13, with the kinds 'course' and 'product'.
 */
const ownItems = () => import('./own-items.ts').then((file) => file.OwnItemsComponent);
/**
 * Serves paths 10, 11 and 12; their kinds must be keys of the lists in own-exams.ts.
 */
const ownExams = () => import('./own-exams.ts').then((file) => file.OwnExamsComponent);

/** Sections go by number, as in links that members keep. */
export const routes: Routes = [
  {
    path: '',
    pathMatch: 'full',
    loadComponent: () => import('./user-panel.ts').then((file) => file.UserPanelComponent),
    ...pageData('/UserPanel', 'پنل کاربری'),
  },
  {
    path: '1',
    // Nothing has to be added to the data here, so the result of pageData is spread whole.
    loadComponent: () => import('./wallet.ts').then((file) => file.WalletComponent),
    ...pageData('/UserPanel/1', 'کیف پول'),
  },
  {
    path: '4',
    loadComponent: ownItems,
    data: { ...pageData('/UserPanel/4', 'دوره های شما').data, kind: 'course' },
  },
  {
    path: '9',
    loadComponent: () => import('./identity.ts').then((file) => file.IdentityComponent),
    ...pageData('/UserPanel/9', 'اطلاعات هویت'),
  },
  {
    path: '10',
    loadComponent: ownExams,
    data: { ...pageData('/UserPanel/10', 'آزمون های شما').data, kind: 'Exams' },
  },
  {
    path: '11',
    loadComponent: ownExams,
    data: { ...pageData('/UserPanel/11', 'مدارک آزمون').data, kind: 'Degrees' },
  },
  {
    path: '12',
    loadComponent: ownExams,
    data: { ...pageData('/UserPanel/12', 'آزمون های تعیین سطح').data, kind: 'PlacementExams' },
  },
  {
    path: '13',
    loadComponent: ownItems,
    data: { ...pageData('/UserPanel/13', 'کالا های شما').data, kind: 'product' },
  },
  {
    path: '14',
    loadComponent: () => import('./orders.ts').then((file) => file.OrdersComponent),
    ...pageData('/UserPanel/14', 'سفارشات'),
  },
];
