/*
 * Loads the home screens on demand: the empty path gives the landing page, and `Search` the course
 * search together with its page data and alias entries.
 */
import type { Routes } from '@angular/router';
import { aliases, pageData } from '../../core/navigation/route-table.ts';

export const routes: Routes = [
  { path: '', loadComponent: () => import('./home.ts').then((file) => file.HomeComponent) },
  {
    path: 'Search',
    loadComponent: () => import('./search.ts').then((file) => file.SearchComponent),
    ...pageData('/Home/Search', 'جستجوی دوره های آموزش تیونینگ', 'جستجوی دوره های تیونینگ'),
  },
  ...aliases('Search'),
];
