import { computed, inject } from '@angular/core';
import { AppSettings } from '../../core/app-settings.ts';
import type { Kind } from '../item/item-calls.ts';

/** Where the things of a category are found. */
export const searchAddress = { course: '/Home/Search', product: '/Product/Search' };

/** The categories of the school or the shop, in one shape; null until they have arrived. */
export function categoriesOf(kind: () => Kind) {
  const settings = inject(AppSettings);
  return computed(() =>
    kind() === 'course'
      ? (settings.getCourseCategory()?.map((category) => ({ ...category, id: category.courseCategoryId })) ?? null)
      : (settings.getProductCategory()?.map((category) => ({ ...category, id: category.productCategoryId })) ?? null),
  );
}
