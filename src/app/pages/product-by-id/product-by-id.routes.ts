/*
 * Routes to the product page, whose leave method is awaited before each departure.
 */
import type { Routes } from '@angular/router';
import { ProductByIdComponent } from './product-by-id.ts';

export const routes: Routes = [
  {
    path: '',
    component: ProductByIdComponent,
    canDeactivate: [(page: ProductByIdComponent, ...[, , next]) => page.leave(next.url)],
  },
];
