/*
 * Lists the member's orders page by page, with the page number kept in the address query. The list
 * turns the query into a filter, loads that page and hands each order the filter along with its
 * data, so an order can ask for its own page again. When an order reports a change, the whole page
 * is reloaded. A null or empty page shows the invitation to the shop, and an undefined one shows
 * the outcome.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { OrderService } from '../../services/order.service.ts';
import type { UserOrderPage } from '../../services/records/order.ts';
import type { Paging } from '../../services/records/paging.ts';
import { paging } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { MorePagesComponent } from './more-pages.ts';
import { OrderComponent } from './order.ts';

/** What the member has bought, newest first. */
@Component({
  selector: 'app-orders',
  imports: [OutcomeComponent, OrderComponent, PageComponent, MorePagesComponent, RouterLink],
  template: `
    <app-page heading="سفارشات" back="/UserPanel">
      <div class="column narrow" [attr.aria-busy]="list.isLoading()">
        @for (order of list.page()?.orders; track order.id) {
          <app-order class="card" [order]="order" [page]="list.filter()" (changed)="list.retry()" />
        }
        @if (list.page() === null || list.page()?.orders?.length === 0) {
          <section class="card center">
            <p class="muted">هنوز سفارشی ندارید</p>
            <a class="button" routerLink="/Product">فروشگاه قطعات</a>
          </section>
        } @else if (!list.page()) {
          <app-outcome class="card" [of]="list" [bones]="8" />
        }
        <app-more-pages [of]="list" />
      </div>
    </app-page>
  `,
})
export class OrdersComponent {
  private readonly orders = inject(OrderService);
  protected readonly list = queryList<Paging, UserOrderPage>({
    // The counterpart of write: this makes a filter from the query, and write puts a page number
    // back under the same key, page.
    read: ({ page }) => paging(page, 6),
    write: (_, page) => ({ page }),
    load: (filter) => this.orders.GetUserOrdersByFilter(filter),
  });

  constructor() {
    // An order may have been paid or moved on while the member was elsewhere, so the current page
    // is read again.
    whenShownAgain(() => this.list.retry());
  }
}
