import { inject } from '@angular/core';
import { type Observable, lastValueFrom, tap } from 'rxjs';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { quietly } from '../../core/network/quiet-calls.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { Category } from './categories.ts';
import type { Kind } from '../item/item-calls.ts';

/** The categories of one side of the site: the calls that change them, and the live list that all screens show. */
interface CategoryStore {
  /** Id 0 adds one. */
  save(category: Category): Observable<Answer<void>>;
  remove(id: number): Observable<Answer<void>>;
  /** Takes a deleted one out at once: reading the list again may fail. */
  forget(id: number): void;
  reload(): Promise<void>;
  /** The same without anybody's wish. */
  look(): Promise<void>;
  /** The same for whoever is about to change one of them. */
  latest(): Observable<Answer<unknown>>;
}

/** Call it where a component builds its fields. */
export const categoryStore = (kind: Kind): CategoryStore => (kind === 'course' ? school() : shop());

function school(): CategoryStore {
  const api = inject(CourseService);
  const list = inject(AppSettings).getCourseCategory;
  return {
    save: ({ id, ...category }) => api.AddOrUpdateCourseCategory({ courseCategoryId: id, ...category }),
    remove: (id) => api.DeleteCategoryById(id),
    forget: (id) => list.update((all) => all?.filter(({ courseCategoryId }) => courseCategoryId !== id) ?? null),
    ...reading(api.GetAllCoursesCategory(), list.set),
  };
}

function shop(): CategoryStore {
  const api = inject(ProductService);
  const list = inject(AppSettings).getProductCategory;
  return {
    save: ({ id, ...category }) => api.AddOrUpdateProductCategory({ productCategoryId: id, ...category }),
    remove: (id) => api.DeleteCategoryById(id),
    forget: (id) => list.update((all) => all?.filter(({ productCategoryId }) => productCategoryId !== id) ?? null),
    ...reading(api.GetAllProductsCategory(), list.set),
  };
}

/** The newest reading wins; one that fails leaves the list as it is. */
function reading<List>(list: Observable<Answer<List>>, take: (list: List) => void) {
  let newest = 0;
  const read = async (call: typeof list) => {
    const turn = ++newest;
    const answer = await lastValueFrom(call).catch(() => undefined);
    if (turn === newest && answer?.status === 'Success') take(answer.data);
  };
  return {
    reload: () => read(list),
    look: () => read(quietly(list)),
    latest: () => list.pipe(tap((answer) => answer.status === 'Success' && take(answer.data))),
  };
}
