/*
 * Lists the articles at the empty path and redirects id/5 and Id/5 to /a/5.
 */
import type { Routes } from '@angular/router';
import { ArticleComponent } from './article.ts';

export const routes: Routes = [
  { path: '', pathMatch: 'full', component: ArticleComponent },
  { path: 'id/:id', redirectTo: '/a/:id' },
  { path: 'Id/:id', redirectTo: '/a/:id' },
];
