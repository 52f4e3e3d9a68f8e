import { Component, computed, inject, input, viewChild } from '@angular/core';
import type { Observable } from 'rxjs';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { tapAloud } from '../../core/network/quiet-calls.ts';
import { Overlays } from '../../core/overlays/overlays.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { type ListAddress, readAddress, writeAddress } from '../../rules/list-address.ts';
import { rial } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { CoursePage } from '../../services/records/course.ts';
import type { ProductFilter, ProductPage } from '../../services/records/product.ts';
import { courseFilter, productFilter } from '../../services/requests.ts';
import { OutcomeComponent } from '../calls/outcome.ts';
import { CourseCardComponent, ProductCardComponent } from '../cards/cards.ts';
import { categoriesOf } from '../categories/categories.ts';
import { InTurnDirective } from '../page/in-turn.ts';
import { PageComponent, type PageSearch } from '../page/page.ts';
import { CardGridComponent } from './card-grid.ts';
import { ListToolsComponent } from './list-tools.ts';
import { PagerComponent } from './pager.ts';
import { queryList } from './query-list.ts';

/** The operations of a service that answer a filter with a page of its things. */
type Lists<Service, Page> = {
  [Name in keyof Service]: Service[Name] extends (filter: ProductFilter) => Observable<Answer<Page>> ? Name : never;
}[keyof Service];

/** One public list of courses or products. */
export type ListScreen = {
  /** In the page's bar, and over the list. */
  heading: string;
  title: string;
  subtitle?: string;
  address: ListAddress;
  /** Names of the orders 0, 1, 2 … that a visitor can choose from; such a list can be filtered too. */
  orders?: readonly string[];
  /** A plain page with small cards and a search of its own, without category header and footer. */
  isPlain?: boolean;
} & (
  | { kind: 'course'; operation: Lists<CourseService, CoursePage> }
  | { kind: 'product'; operation: Lists<ProductService, ProductPage> }
);

@Component({
  selector: 'app-list-page',
  imports: [
    CardGridComponent,
    CourseCardComponent,
    InTurnDirective,
    OutcomeComponent,
    ListToolsComponent,
    PageComponent,
    PagerComponent,
    ProductCardComponent,
  ],
  host: { style: 'display: contents' },
  templateUrl: './list-page.html',
  styleUrl: './list-page.css',
})
export class ListPageComponent {
  private readonly school = inject(CourseService);
  private readonly shop = inject(ProductService);
  private readonly overlays = inject(Overlays);
  private readonly ui = inject(UiHelper);

  readonly screen = input.required<ListScreen>();
  private readonly frame = viewChild.required(PageComponent);

  protected readonly list = queryList<ProductFilter, CoursePage | ProductPage>({
    read: (query) => {
      const wish = readAddress(query, this.screen().address);
      return (this.screen().kind === 'course' ? courseFilter : productFilter)(wish.isFiltered, wish);
    },
    write: (filter, page) => writeAddress(filter, page, this.screen().address),
    load: (filter) => this.load(filter),
  });
  protected readonly page = this.list.page;
  protected readonly courses = computed(() => {
    const page = this.page();
    return page && 'courses' in page ? (page.courses ?? []) : [];
  });
  protected readonly products = computed(() => {
    const page = this.page();
    return page && 'products' in page ? (page.products ?? []) : [];
  });
  protected readonly back = computed(() => {
    const { isPlain, kind } = this.screen();
    return isPlain ? '' : kind === 'course' ? AppUrls.HomeUrl : AppUrls.ProductUrl;
  });
  /** The search box: open on a search page, the list's own on a plain page, and the site's everywhere else. */
  protected readonly search = computed((): PageSearch | undefined => {
    const { address, isPlain, kind } = this.screen();
    if (!address.isSearch && !isPlain) return undefined;
    const { text, settle } = this.list;
    return {
      placeholder: kind === 'course' ? 'جستجوی آموزشگاه' : 'جستجوی فروشگاه',
      text,
      isOpen: address.isSearch || !!this.list.filter().title,
      search: () => this.open(1, { title: text() }),
      // Closing the box of a search page begins no search, but an emptied one ends it.
      settle: () => {
        if (isPlain || !text()) settle();
      },
    };
  });
  private readonly allCategories = categoriesOf(() => this.screen().kind);
  /** What the list is about: an address often comes from elsewhere, and its search box and filter may be closed. */
  protected readonly about = computed(() => {
    const { title, categoryIds, startPrice, endPrice } = this.list.filter();
    const ids = [categoryIds ?? []].flat().map(Number);
    const categories = this.allCategories()?.filter(({ id }) => ids.includes(id)) ?? [];
    return [
      ...categories.map((category) => category.title),
      startPrice && `از ${rial(startPrice)}`,
      endPrice && `تا ${rial(endPrice)}`,
      title && `«${title}»`,
    ]
      .filter(Boolean)
      .join('، ');
  });

  private load(filter: ProductFilter): Observable<Answer<CoursePage | ProductPage>> {
    const screen = this.screen();
    const answer: Observable<Answer<CoursePage | ProductPage>> =
      screen.kind === 'course' ? this.school[screen.operation](filter) : this.shop[screen.operation](filter);
    if (!screen.address.isSearch) return answer;
    return answer.pipe(
      tapAloud({
        next: ({ status }) => status === 'NotFound' && this.ui.toast('موردی یافت نشد'),
        error: () => this.ui.toast(generalError),
      }),
    );
  }

  protected open(page: number, change?: Partial<ProductFilter>): void {
    void this.frame().scrollToTop(1500);
    this.list.open(page, change);
  }

  protected async presentFilter(): Promise<void> {
    const dialogs = () => import('./filter-dialog.ts');
    const filter = this.list.filter();
    const changed: ProductFilter | undefined = await (this.screen().kind === 'course'
      ? this.overlays.openModal(() => dialogs().then((file) => file.CourseFilterComponent), { filteredCourses: filter })
      : this.overlays.openModal(() => dialogs().then((file) => file.ProductFilterComponent), {
          filteredProducts: filter,
        }));
    if (changed) this.open(1, changed);
  }
}
