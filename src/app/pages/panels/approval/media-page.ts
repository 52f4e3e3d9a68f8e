import { type WritableSignal, inject, signal } from '@angular/core';
import { lastValueFrom, of } from 'rxjs';
import { quietly } from '../../../core/network/quiet-calls.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Course, CourseFilter, CoursePage } from '../../../services/records/course.ts';
import type { Product, ProductFilter, ProductPage } from '../../../services/records/product.ts';
import { courseFilter } from '../../../services/requests.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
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

export function courseMedia<Each extends Medium>(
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

export function productMedia<Each extends Medium>(
  sort: Sort,
  mediaOf: (product: Product) => Media<Each>,
): MediaPage<Each> {
  const api = inject(ProductService);
  const source: ItemSource<Reviewed<Each>, ProductFilter, ProductPage> = {
    ...allProducts(),
    load: (filter, segment: Segment) => api[`Get${segment}${sort}ProductsByFilter`](filter),
    items: (page) => page.products?.map((product) => ({ ...product, media: signal(mediaOf(product) ?? []) })),
  };
  return mediaPage(sort, source);
}

function mediaPage<Each extends Medium>(sort: Sort, source: ItemSource<Reviewed<Each>>): MediaPage<Each> {
  const plural = sort === 'Video' ? 'ویدیو های' : 'تصاویر';
  const page = picking<Reviewed<Each>, unknown>(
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
  /** A segment holds the media of one state, so those that have left it were decided on. */
  async function look(): Promise<void> {
    const [item, segment] = [page.item(), page.picker.segment()];
    if (!item) return;
    const namesakes = source.load({ ...page.picker.list.filter(), pageId: 1, title: item.name }, segment);
    const answer = await lastValueFrom(quietly(namesakes)).catch(() => undefined);
    if (answer?.status !== 'Success' && answer?.status !== 'NotFound') return;
    const found = answer.status === 'Success' ? source.items(answer.data) : undefined;
    const left =
      found
        ?.find(({ id }) => id === item.id)
        ?.media()
        .map(({ id }) => id) ?? [];
    for (const { id } of item.media()) setState(item, { id, isActive: left.includes(id) === (segment === 'Active') });
  }
  inject(PageReads).add(look);
  return page;
}

/** Notes the state that a video or image has been given. */
export const setState = <Each extends Medium>({ media }: Reviewed<Each>, { id, isActive }: Medium): void =>
  media.update((all) => all.map((each) => (each.id === id ? { ...each, isActive } : each)));
