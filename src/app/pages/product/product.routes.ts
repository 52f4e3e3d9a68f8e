import type { Routes } from '@angular/router';
import { aliases, pageData } from '../../core/routing.ts';
import { ProductHomeComponent } from './product.ts';

export const routes: Routes = [
  { path: '', component: ProductHomeComponent },
  {
    path: 'Search',
    loadComponent: () => import('./search.ts').then((file) => file.PSearchComponent),
    ...pageData('/Product/Search', 'جستجوی کالا های مکانیک و تیونینگ'),
  },
  ...aliases('Search'),
];
