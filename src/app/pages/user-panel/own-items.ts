/*
 * Shows the courses or the products that a member owns as a grid of cards, with one class for
 * both. The kind input decides the wording, the service that is asked and the address that cards
 * link to. The loaded page is turned into items of one common shape, so the template needs no
 * branch for the two sorts. Emptiness is derived from those items and brings up a link to the
 * shop.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import type { CoursePage } from '../../services/records/course.ts';
import type { Paging } from '../../services/records/paging.ts';
import type { ProductPage } from '../../services/records/product.ts';
import { paging } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { ItemCardComponent } from '../../shared/cards/item-card.ts';
import { CardGridComponent } from '../../shared/lists/card-grid.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { MorePagesComponent } from './more-pages.ts';

/**
 * The keys match the values of the kind input. An address is joined with the item's id to form a
 * card's link, while shop is where the button of an empty list leads.
 */
const words = {
  course: {
    heading: 'دوره های شما',
    none: 'هنوز دوره ای ندارید',
    more: 'دوره های آموزشی',
    shop: '/Course',
    address: '/c',
  },
  product: {
    heading: 'کالا های شما',
    none: 'هنوز کالایی نخریده اید',
    more: 'فروشگاه قطعات',
    shop: '/Product',
    address: '/p',
  },
};

/** The courses or the products that belong to the member; what they cost no longer matters. */
@Component({
  selector: 'app-own-items',
  imports: [CardGridComponent, ItemCardComponent, OutcomeComponent, PageComponent, MorePagesComponent, RouterLink],
  template: `
    <app-page [heading]="words().heading" [kind]="kind()" back="/UserPanel">
      <div class="column">
        <section class="card">
          <app-card-grid [waiting]="list.isLoading() && !list.page()">
            @for (item of items(); track item.id) {
              <app-item-card
                [link]="[words().address, item.id]"
                [name]="item.name"
                [picture]="item.picture"
                [description]="item.shortDescription"
              >
                <span class="foot"></span>
              </app-item-card>
            }
          </app-card-grid>
          <app-outcome [of]="list" [isEmpty]="isEmpty()" [empty]="words().none" [bones]="0" />
          @if (isEmpty()) {
            <p class="center">
              <a class="button" [routerLink]="words().shop">{{ words().more }}</a>
            </p>
          }
          <app-more-pages [of]="list" />
        </section>
      </div>
    </app-page>
  `,
  styles: `
    .foot {
      height: 12px;
    }
  `,
})
export class OwnItemsComponent {
  /**
   * Both services are injected up front, whichever kind is shown: inject works only while the
   * component is being created, and load runs later than that.
   */
  private readonly owned = { course: inject(CourseService), product: inject(ProductService) };

  readonly kind = input.required<'course' | 'product'>();
  protected readonly words = computed(() => words[this.kind()]);

  /**
   * One list type covers both answers, so what reads a page has to find out which of the two it
   * holds.
   */
  protected readonly list = queryList<Paging, CoursePage | ProductPage>({
    read: ({ page }) => paging(page),
    write: (_, page) => ({ page }),
    // The kind is read when a load runs and not when the field is set up, because a required input
    // has no value yet at that time and reading it would throw.
    load: (filter) =>
      this.kind() === 'course'
        ? this.owned.course.GetUserCoursesByFilter(filter)
        : this.owned.product.GetUserProductsByFilter(filter),
  });
  /**
   * Courses keep their image in imageUrl and products in imageName; both are copied to picture,
   * the one name that the template reads.
   */
  protected readonly items = computed(() => {
    const page = this.list.page();
    if (!page) return [];
    // The page is told apart by its own content and not by kind. This narrows the union for the
    // compiler, and the mapping fits the data at hand even if it was loaded for the other kind.
    return 'courses' in page
      ? page.courses.map((course) => ({ ...course, picture: course.imageUrl }))
      : page.products.map((product) => ({ ...product, picture: product.imageName }));
  });
  /**
   * Without a page the list is not called empty, so neither a first load nor a failed one tells
   * members that they own nothing.
   */
  protected readonly isEmpty = computed(() => this.list.page() !== undefined && !this.items().length);

  constructor() {
    whenShownAgain(() => this.list.retry());
  }
}
