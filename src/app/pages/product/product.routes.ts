/*
 * Maps the empty path to the landing page and Search to the search page, each fetched when it is
 * first opened.
 */
import type { Routes } from '@angular/router';
import { aliases, pageData } from '../../core/navigation/route-table.ts';

export const routes: Routes = [
  { path: '', loadComponent: () => import('./product.ts').then((file) => file.ProductHomeComponent) },
  {
    path: 'Search',
    loadComponent: () => import('./search.ts').then((file) => file.PSearchComponent),
    ...pageData('/Product/Search', 'جستجوی کالا های مکانیک و تیونینگ'),
  },
  ...aliases('Search'),
];
