import type { Routes } from '@angular/router';
import { HomeComponent } from './home.ts';

export const routes: Routes = [{ path: '', component: HomeComponent }];
