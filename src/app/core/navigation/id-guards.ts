import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import { leadingInt } from '../../rules/numbers.ts';
import { AppUrls } from './app-urls.ts';

/** Admits a route whose `id` begins with a number above 0. */
const withId =
  (otherwise: string): CanActivateFn =>
  (route) =>
    leadingInt(route.params['id']) > 0 || inject(Router).parseUrl(otherwise);

export const CourseIdGuard = withId(AppUrls.CourseUrl);
export const ProductIdGuard = withId(AppUrls.ProductUrl);
