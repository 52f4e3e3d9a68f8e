import { computed, inject } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import type { Kind } from '../item/item-calls.ts';

/** The three fixed roots under which every category hangs. */
export const roots = [
  { id: 1, key: 'mechanic', text: 'مکانیک' },
  { id: 2, key: 'tuning', text: 'تیونینگ' },
  { id: 3, key: 'design', text: 'دیزاین' },
] as const;

export type RootKey = (typeof roots)[number]['key'];
export const rootId = (wanted: RootKey) => roots.find(({ key }) => key === wanted)!.id;

export interface Category {
  id: number;
  title: string;
  urlTitle: string;
  parentId: 1 | 2 | 3 | null;
}

/** Where the things of a category are found. */
export const searchAddress = { course: '/Home/Search', product: '/Product/Search' };

/** Whether a course or product that names these ids belongs to a category. They may come as texts. */
export const isAmong = (ids: readonly number[] | null | undefined, category: number): boolean =>
  !!ids?.some((id) => Number(id) === category);

/** The categories of the school or the shop, in one shape; null until they have arrived. */
export function categoriesOf(kind: () => Kind) {
  const settings = inject(AppSettings);
  return computed(() =>
    kind() === 'course'
      ? (settings.getCourseCategory()?.map((category) => ({ ...category, id: category.courseCategoryId })) ?? null)
      : (settings.getProductCategory()?.map((category) => ({ ...category, id: category.productCategoryId })) ?? null),
  );
}
