import type { Routes } from '@angular/router';
import { ProductHomeComponent } from './product.ts';

export const routes: Routes = [{ path: '', component: ProductHomeComponent }];
