import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { CoursePage } from '../../services/records/course.ts';
import type { Paging } from '../../services/records/paging.ts';
import type { ProductPage } from '../../services/records/product.ts';
import { paging } from '../../services/requests.ts';
import { CourseCardComponent, ProductCardComponent } from '../../shared/cards/cards.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { CardGridComponent } from '../../shared/lists/card-grid.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';

const words = {
  course: { heading: 'دوره های شما', none: 'هنوز دوره ای ندارید', more: 'دوره های آموزشی', shop: '/Course' },
  product: { heading: 'کالا های شما', none: 'هنوز کالایی نخریده اید', more: 'فروشگاه قطعات', shop: '/Product' },
};

/** The courses or the products that belong to the member. */
@Component({
  selector: 'app-own-items',
  imports: [
    CardGridComponent,
    CourseCardComponent,
    ListOutcomeComponent,
    PageComponent,
    PagerComponent,
    ProductCardComponent,
    RouterLink,
  ],
  template: `
    <app-page [heading]="words().heading" [kind]="kind()" back="/UserPanel">
      <div class="column">
        <section class="card">
          <app-card-grid [waiting]="list.isLoading() && !list.page()">
            @for (course of courses(); track course.id) {
              <app-course [course]="course" />
            }
            @for (product of products(); track product.id) {
              <app-product [product]="product" />
            }
          </app-card-grid>
          @if (list.hasFailed()) {
            <app-list-outcome [hasFailed]="true" (retry)="list.retry()" />
          } @else if (!list.isLoading() && !courses().length && !products().length) {
            <p class="center">{{ words().none }}</p>
            <p class="center">
              <a class="button" [routerLink]="words().shop">{{ words().more }}</a>
            </p>
          }
          <app-pager [page]="list.page()?.pageId" [pageCount]="list.page()?.pageCount" (go)="list.open($event)" />
        </section>
      </div>
    </app-page>
  `,
})
export class OwnItemsComponent {
  private readonly owned = { course: inject(CourseService), product: inject(ProductService) };

  readonly kind = input.required<'course' | 'product'>();
  protected readonly words = computed(() => words[this.kind()]);

  protected readonly list = queryList<Paging, CoursePage | ProductPage>({
    read: ({ page }) => paging(page),
    write: (_, page) => ({ page }),
    load: (filter) =>
      this.kind() === 'course'
        ? this.owned.course.GetUserCoursesByFilter(filter)
        : this.owned.product.GetUserProductsByFilter(filter),
  });
  protected readonly courses = computed(() => {
    const page = this.list.page();
    return page && 'courses' in page ? page.courses : [];
  });
  protected readonly products = computed(() => {
    const page = this.list.page();
    return page && 'products' in page ? page.products : [];
  });

  constructor() {
    whenShownAgain(() => this.list.retry());
  }
}
