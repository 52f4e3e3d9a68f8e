/*
 * Builds the two admin pages that change the state of courses and of products. Each class
 * describes its kind of item as data and functions (a list source, a reader per segment, fact
 * rows, service calls), turns that into `page` with `statePage`, and hands it to `app-state-page`,
 * which does the drawing and the deciding. The category card and, for courses, the portion card
 * are projected into it and fed from the opened detail. In both classes `api` and `source` must
 * stay above `page`, because class fields are initialized in order and `page` is built from
 * `source` at once.
 */
import { Component, computed, inject, input } from '@angular/core';
import { rial } from '../../../rules/numbers.ts';
import { CourseService } from '../../../services/course.service.ts';
import { ProductService } from '../../../services/product.service.ts';
import type { Course, CourseDetail } from '../../../services/records/course.ts';
import type { Product, ProductDetail } from '../../../services/records/product.ts';
import { courseFilter, productFilter } from '../../../services/requests.ts';
import { categoriesOf, isAmong, searchAddress } from '../../../shared/categories/categories.ts';
import { type Fact, day } from '../../../shared/facts/facts.ts';
import type { Kind } from '../../../shared/item/item-calls.ts';
import { LinksCardComponent } from '../../../shared/item/links-card.ts';
import { filterAddress } from '../kit/picker-address.ts';
import { type CourseSource, type ProductSource, allCourses, allProducts, always } from '../kit/item-sources.ts';
import { PortionCardComponent } from './portion-card.ts';
import { type State, StatePageComponent, nameOf, statePage } from './state-page.ts';

/**
 * Being a union, it gives the shared rows below only the fields that both records have.
 */
type Ware = CourseDetail | ProductDetail;

/**
 * The price before the discount shows only when there is an `offPrice`; the second row is always
 * there.
 */
const prices = (label: string): Fact<Ware>[] => [
  { label: 'قیمت پیش از تخفیف:', of: ({ price }) => price, as: 'rial', isShown: ({ offPrice }) => offPrice },
  {
    label,
    // With price 200000 and offPrice 150000 this formats 150000; with offPrice 0 or null it falls
    // back to 200000. A price of 0 or null reads as free, whatever `offPrice` holds.
    of: ({ price, offPrice }) => (price ? rial(offPrice || price) : 'رایگان'),
    tone: ({ price }) => (price ? 'good' : 'warn'),
  },
];

const dates: Fact<Ware>[] = [
  day('تاریخ ثبت دوره:', ({ createDate }) => createDate),
  day('تاریخ بروزرسانی:', ({ lastUpdateDate }) => lastUpdateDate),
];

/**
 * A function of the segment, because the video's length and size are told only among the active
 * courses, and there only if they are filled in.
 */
const courseFacts = (segment: string): Fact<CourseDetail>[] => [
  ...prices('قیمت دوره:'),
  { label: 'کد مدرس:', of: ({ teacherUser }) => teacherUser?.id },
  { label: 'مدرس دوره:', of: ({ teacherUser }) => nameOf(teacherUser) },
  { label: 'سطح دوره:', of: ({ level }) => level, isShown: ({ level }) => level },
  { label: 'وضعیت دوره:', of: ({ isFinished }) => (isFinished ? 'اتمام دوره' : 'درحال برگزاری') },
  ...dates,
  { label: 'مدت زمان معرفی:', of: (item) => item.videoTime, isShown: (item) => segment === 'Active' && item.videoTime },
  { label: 'حجم ویدئو:', of: ({ size }) => size, isShown: ({ size }) => segment === 'Active' && size },
  { label: 'کد دوره:', of: ({ id }) => id },
];

const productFacts: Fact<ProductDetail>[] = [
  ...prices('قیمت کالا:'),
  { label: 'کد فروشنده:', of: ({ sellerUser }) => sellerUser?.id },
  { label: 'فروشنده کالا:', of: ({ sellerUser }) => nameOf(sellerUser) },
  ...dates,
  { label: 'کد کالا:', of: ({ id }) => id },
];

/** An item's categories, each leading to its search. */
@Component({
  selector: 'app-item-categories',
  imports: [LinksCardComponent],
  template: '<app-links-card [heading]="heading()" [links]="links()" />',
})
export class ItemCategoriesComponent {
  /**
   * Required inputs can't be read while the fields are being initialized, only from the template
   * or inside a computed.
   */
  readonly heading = input.required<string>();
  readonly kind = input.required<Kind>();
  readonly ids = input<number[] | null>();

  /**
   * Hands over the signal itself, not its value: calling `kind()` here would throw, as the input
   * isn't set yet.
   */
  private readonly all = categoriesOf(this.kind);
  /**
   * Empty until the categories have arrived, then filled by itself. The links follow the order of
   * the full category list, not that of `ids`, and an id that the list doesn't know yields no
   * link.
   */
  protected readonly links = computed(() =>
    (this.all() ?? [])
      .filter(({ id }) => isAmong(this.ids(), id))
      .map(({ id, title }) => ({ name: title, url: `${searchAddress[this.kind()]}?page=1&categoryIds=${id}` })),
  );
}

@Component({
  selector: 'app-course-state',
  imports: [ItemCategoriesComponent, PortionCardComponent, StatePageComponent],
  template: `
    <app-state-page [of]="page">
      @if (page.detail.value(); as course) {
        <app-item-categories heading="گروه های دوره" kind="course" [ids]="course.categoryIds" />
        <app-portion-card [courseId]="course.id" />
      }
    </app-state-page>
  `,
})
export class CourseStateComponent {
  private readonly api = inject(CourseService);
  private readonly source: CourseSource = {
    ...allCourses(),
    ...filterAddress(courseFilter, { isFiltered: always, sortId: 4 }),
    // 'Active' has no word of its own in the operation's name: it calls GetCoursesByFilter, while
    // 'DeActive' calls GetDeActiveCoursesByFilter and 'Edit' GetEditCoursesByFilter. Being last in
    // the object, this `load` wins over one from the spreads.
    load: (filter, segment: State) => this.api[`Get${segment === 'Active' ? '' : segment}CoursesByFilter`](filter),
  };

  protected readonly page = statePage<Course, CourseDetail>({
    heading: 'تغییر وضعیت دوره',
    source: this.source,
    live: { Active: (id) => this.api.GetCourseById({ id }), DeActive: (id) => this.api.GetDeActiveCourseById(id) },
    // Opens the items of the 'Edit' segment, which has no reader in `live`, and replaces the live
    // version elsewhere once the edit is asked for.
    edit: (id) => this.api.GetCourseEditById(id),
    facts: courseFacts,
    picture: (course) => course.imageUrl,
    address: '/c',
    noun: 'دوره',
    calls: {
      activate: (id) => this.api.ActiveCourseById(id),
      activateNoShare: (id) => this.api.ActiveCourseByIdNoShare(id),
      deactivate: (id) => this.api.DeActiveCourseById(id),
      // While the live version is on the screen, the button for this first brings up the author's
      // version.
      approveEdit: (id) => this.api.ActiveEditCourseById(id),
    },
  });
}

@Component({
  selector: 'app-product-state',
  imports: [ItemCategoriesComponent, StatePageComponent],
  template: `
    <app-state-page [of]="page">
      <app-item-categories heading="گروه ها" kind="product" [ids]="page.detail.value()?.categoryIds" />
    </app-state-page>
  `,
})
export class ProductStateComponent {
  private readonly api = inject(ProductService);
  private readonly source: ProductSource = {
    ...allProducts(),
    ...filterAddress(productFilter, { sortId: 4 }),
    // Here every segment is spelled out, so 'Active' calls GetActiveProductsByFilter, unlike for
    // courses.
    load: (filter, segment: State) => this.api[`Get${segment}ProductsByFilter`](filter),
  };

  protected readonly page = statePage<Product, ProductDetail>({
    heading: 'تغییر وضعیت کالا',
    source: this.source,
    live: { Active: (id) => this.api.GetProductById({ id }) },
    // With only 'Active' in `live`, products of both 'DeActive' and 'Edit' open through this
    // reader.
    edit: (id) => this.api.GetEditProductById({ id }),
    // The rows are the same in every segment, so the argument is ignored.
    facts: () => productFacts,
    picture: (product) => product.imageName,
    address: '/p',
    hasNoStateAmongEdits: true,
    calls: {
      activate: (id) => this.api.ActiveProductById(id),
      activateNoShare: (id) => this.api.ActiveProductByIdNoShare(id),
      deactivate: (id) => this.api.DeActiveProductById(id),
      // In the 'Edit' segment this is the only offer, since `hasNoStateAmongEdits` leaves out the
      // state switches there.
      approveEdit: (id) => this.api.ActiveEditProductById(id),
    },
  });
}
