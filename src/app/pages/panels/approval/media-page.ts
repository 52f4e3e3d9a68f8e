import { type WritableSignal, inject, signal } from '@angular/core';
import { of } from 'rxjs';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Course, CourseFilter, CoursePage } from '../../../services/records/course.ts';
import type { Product, ProductFilter, ProductPage } from '../../../services/records/product.ts';
import { courseFilter } from '../../../services/requests.ts';
import { filterAddress } from '../kit/picker-address.ts';
import type { ItemSource } from '../../../shared/lists/picker.ts';
import { allCourses, allProducts } from '../kit/item-sources.ts';
import { type Picking, picking } from '../kit/pick-page.ts';

/** What the four pages share on which admins review the videos and images of courses and products. */

export interface Medium {
  id: number | null;
  isActive: boolean;
}

/** A listed course or product. Its media change in place, so that opening it again shows what was decided. */
export interface Reviewed<Each> {
  id: number;
  name: string;
  media: WritableSignal<readonly Each[]>;
}

export type MediaPage<Each> = Picking<Reviewed<Each>, unknown>;

type Sort = 'Video' | 'Image';
type Segment = 'Active' | 'DeActive';
type Media<Each> = readonly Each[] | null | undefined;

export function courseMedia<Each>(
  sort: Sort,
  mediaOf: (course: Course, page: CoursePage) => Media<Each>,
): MediaPage<Each> {
  const api = inject(CourseService);
  const source: ItemSource<Reviewed<Each>, CourseFilter, CoursePage> = {
    ...allCourses(),
    load: (filter, segment: Segment) => api[`Get${segment}${sort}CoursesByFilter`](filter),
    items: (page) => page.courses?.map((course) => ({ ...course, media: signal(mediaOf(course, page) ?? []) })),
  };
  return mediaPage(sort, source);
}

export function productMedia<Each>(sort: Sort, mediaOf: (product: Product) => Media<Each>): MediaPage<Each> {
  const api = inject(ProductService);
  const source: ItemSource<Reviewed<Each>, ProductFilter, ProductPage> = {
    ...allProducts(),
    load: (filter, segment: Segment) => api[`Get${segment}${sort}ProductsByFilter`](filter),
    items: (page) => page.products?.map((product) => ({ ...product, media: signal(mediaOf(product) ?? []) })),
  };
  return mediaPage(sort, source);
}

function mediaPage<Each>(sort: Sort, source: ItemSource<Reviewed<Each>>): MediaPage<Each> {
  const plural = sort === 'Video' ? 'ویدیو های' : 'تصاویر';
  return picking<Reviewed<Each>, unknown>(
    {
      ...source,
      ...filterAddress(courseFilter, { isFiltered: () => false, sortId: 4 }),
      start: 'DeActive',
      segments: [
        { key: 'Active', text: `${plural} فعال` },
        { key: 'DeActive', text: `${plural} غیر فعال` },
      ],
    },
    ({ media }) => of(media().length ? { status: 'Success', data: null } : { status: 'NotFound' }),
    { notFound: 'موردی یافت نشد' },
  );
}

/** Notes the state that a video or image has been given. */
export const setState = <Each extends Medium>({ media }: Reviewed<Each>, { id, isActive }: Medium): void =>
  media.update((all) => all.map((each) => (each.id === id ? { ...each, isActive } : each)));
