/*
 * Builds what a page needs to list courses or products by the state of their videos or images and
 * to keep the opened item's media current. `courseMedia` and `productMedia` wrap a service in a
 * source whose items each carry a `media` signal, and `mediaPage` sets a picker on it and adds
 * `latest`, `gone` and `decided`. That signal is the shared state: rereading and deciding both
 * write to it, and the screen follows. Everything is injected during the call, so call the two
 * exported functions where a component builds its fields.
 */
import { type WritableSignal, inject, signal } from '@angular/core';
import { type Observable, forkJoin, map, of } from 'rxjs';
import { lookUp } from '../../../core/network/quiet-calls.ts';
import { lookAlike, onlyNamed } from '../../../rules/alike.ts';
import type { Answer } from '../../../services/contract.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Course, CourseFilter, CourseImage, CoursePage } from '../../../services/records/course.ts';
import type { Product, ProductFilter, ProductPage } from '../../../services/records/product.ts';
import { courseFilter, paging } from '../../../services/requests.ts';
import { taking } from '../../../shared/calls/loaded.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import type { ItemVideo } from '../../../shared/item/video-access.ts';
import { type Latest, seek } from '../kit/approval.ts';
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

/**
 * The detail is `unknown` because the item already carries its media; nothing should be read from
 * it.
 */
export type MediaPage<Each> = Picking<Reviewed<Each>, unknown> & {
  latest: Latest<Each>;
  gone(): void;
  decided(medium: Medium): void;
};

/** What a screen tells of a film or picture. */
const told: (keyof ItemVideo | keyof CourseImage)[] = [
  'isActive',
  'title',
  'url',
  'courseTitle',
  'videoDescription',
  'videoUrl',
  'videoUrlOnline',
  'videoNamePreview',
  'videoTime',
  'size',
  'isFree',
  'isFile',
  'isAparat',
];

type Sort = 'Video' | 'Image';
type Segment = 'Active' | 'DeActive';
/**
 * Null and undefined both end up as an empty list in the item's signal.
 */
type Media<Each> = readonly Each[] | null | undefined;

/**
 * `mediaOf` also gets the whole page of the list, for what is stored once per page and not per
 * course.
 */
export function courseMedia<Each extends Medium>(
  sort: Sort,
  mediaOf: (course: Course, page: CoursePage) => Media<Each>,
): MediaPage<Each> {
  const api = inject(CourseService);
  const source: ItemSource<Reviewed<Each>, CourseFilter, CoursePage> = {
    ...allCourses(),
    // For 'DeActive' and 'Video' this calls GetDeActiveVideoCoursesByFilter.
    load: (filter, segment: Segment) => api[`Get${segment}${sort}CoursesByFilter`](filter),
    // Each call makes new signals, so two readings of the same course don't share their media.
    // Whoever changes media must therefore write to every copy that is in use.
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
    // For 'Active' and 'Image' this calls GetActiveImageProductsByFilter.
    load: (filter, segment: Segment) => api[`Get${segment}${sort}ProductsByFilter`](filter),
    items: (page) => page.products?.map((product) => ({ ...product, media: signal(mediaOf(product) ?? []) })),
  };
  return mediaPage(sort, source);
}

function mediaPage<Each extends Medium>(sort: Sort, source: ItemSource<Reviewed<Each>>): MediaPage<Each> {
  const plural = sort === 'Video' ? 'ویدیو های' : 'تصاویر';
  // Opening an item sends no request of its own: the answer is made from the media it brought, and
  // an item without media counts as not found.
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

  /** One of its media is no longer there; with the last one, the item closes. */
  function gone(): void {
    // Counts on `media` having been brought up to date by `read`. With one of two media gone the
    // item stays open; with none left it closes and the list is asked again.
    if (page.item()?.media().length) return;
    page.close();
    page.picker.list.retry();
  }

  /** Each segment holds the media of one state; together they tell what has become of those on the screen. */
  function read({ id, name, media }: Reviewed<Each>): Observable<Answer<readonly Each[]>> {
    const { list, segment } = page.picker;
    // The id decides on a match; the name only narrows the pages of 36. The list's own request is
    // repeated only for the segment on the screen, since the other segment has none.
    const among = (state: Segment) =>
      seek(
        (found) => source.items(found)?.find((item) => item.id === id),
        (pageId) => source.load({ ...list.asked(), ...paging(pageId, 36, name) }, state),
        state === segment() ? source.load(list.asked(), state) : undefined,
      ).pipe(map(({ data }) => data));
    // Waits for both segments. If either request errors, so does the result, and `media` stays as
    // it was.
    return forkJoin([among('Active'), among('DeActive')]).pipe(
      map((items) => {
        const stored = items.flatMap((item) => item?.media() ?? []);
        // Undefined means that a segment gave no data, while null is an answer: the item isn't in
        // that segment.
        const isAll = !items.includes(undefined);
        // Say 5 and 6 are on the screen and only 5 is stored. If both segments answered, 6 is gone
        // and is dropped; if one didn't, 6 may be in there and stays as it is.
        const now = (each: Each) => stored.find(({ id }) => id === each.id) ?? (isAll ? undefined : each);
        // A film that is still the same plays on.
        const current = (each: Each) =>
          lookAlike(onlyNamed(told, now(each)), onlyNamed(told, each)) ? each : now(each);
        // Keeps the order on the screen and adds nothing: a medium that is new in the store is
        // left out here.
        media.update((all) => all.map(current).filter((each) => each !== undefined));
        return { status: 'Success', data: media() };
      }),
    );
  }

  const latest: Latest<Each> = {
    // Only the id and the fields in `told` count as shown, so a change in any other field goes
    // unnoticed.
    shows: (each) => ({ id: each.id, ...onlyNamed(told, each) }),
    // Refreshes all media of the open item and then picks the one asked for, or null if it is
    // gone. Needs an open item.
    read: ({ id }) => read(page.item()!).pipe(taking((media) => media.find((each) => each.id === id) ?? null)),
  };
  // Without an open item the callback yields no request.
  inject(PageReads).add(() => page.item() && lookUp(read(page.item()!)));

  /** The list may have been read since the item was opened, and opens it next time. */
  function decided({ id, isActive }: Medium): void {
    const noted = (each: Each) => (each.id === id ? { ...each, isActive } : each);
    // The open item and its namesake in the list may hold separate signals, so both are written.
    // Should they be the same one, setting the same state twice does no harm.
    for (const item of [page.item(), ...page.picker.items()]) item?.media.update((all) => all.map(noted));
  }

  return { ...page, latest, gone, decided };
}
