import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { OrderService } from '../../services/order.service.ts';
import type { UserOrderPage } from '../../services/records/order.ts';
import type { Paging } from '../../services/records/paging.ts';
import { paging } from '../../services/requests.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { OrderComponent } from './order.ts';

/** What the member has bought, newest first. */
@Component({
  selector: 'app-orders',
  imports: [ListOutcomeComponent, OrderComponent, PageComponent, PagerComponent, RouterLink],
  template: `
    <app-page heading="سفارشات" back="/UserPanel">
      <div class="column narrow" [attr.aria-busy]="list.isLoading()">
        @for (order of list.page()?.orders; track order.id) {
          <app-order class="card" [order]="order" (changed)="list.retry()" />
        }
        @if (list.hasFailed()) {
          <app-list-outcome [hasFailed]="true" (retry)="list.retry()" />
        } @else if (list.page()?.orders?.length === 0) {
          <section class="card center">
            <p>هنوز سفارشی ندارید</p>
            <a class="button" routerLink="/Product">فروشگاه قطعات</a>
          </section>
        } @else if (!list.page()) {
          <div class="card bone" aria-hidden="true"></div>
          <div class="card bone" aria-hidden="true"></div>
        }
        <app-pager [page]="list.page()?.pageId" [pageCount]="list.page()?.pageCount" (go)="list.open($event)" />
      </div>
    </app-page>
  `,
  styles: `
    .bone {
      height: 360px;
      background: var(--sunken);
      box-shadow: none;
    }
  `,
})
export class OrdersComponent {
  private readonly orders = inject(OrderService);
  protected readonly list = queryList<Paging, UserOrderPage>({
    read: ({ page }) => paging(page, 6),
    write: (_, page) => ({ page }),
    load: (filter) => this.orders.GetUserOrdersByFilter(filter),
  });

  constructor() {
    whenShownAgain(() => this.list.retry());
  }
}
