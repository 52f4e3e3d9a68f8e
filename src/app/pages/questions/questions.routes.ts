import type { CanMatchFn, Routes } from '@angular/router';
import { ProductQuestionsComponent, QuestionsComponent } from './questions.ts';

/** Both sides of the site mount these routes; their data name the side. */
const isFor =
  (kind: string): CanMatchFn =>
  (_route, _segments, { data }) =>
    data['kind'] === kind;

export const routes: Routes = ['', ':id'].flatMap((path) => [
  { path, component: QuestionsComponent, canMatch: [isFor('course')] },
  { path, component: ProductQuestionsComponent, canMatch: [isFor('product')] },
]);
