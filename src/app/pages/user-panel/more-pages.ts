import { Component, input } from '@angular/core';
import type { Paged, Paging } from '../../services/records/paging.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import type { QueryList } from '../../shared/lists/query-list.ts';

/** The pager of a member's list; most of these have a single page, and then there is none. */
@Component({
  selector: 'app-more-pages',
  imports: [PagerComponent],
  template: `
    @let page = of().page();
    @if (page && (page.pageCount > 1 || page.pageId > 1)) {
      <app-pager [page]="page.pageId" [pageCount]="page.pageCount" (go)="of().open($event)" />
    }
  `,
})
export class MorePagesComponent {
  readonly of =
    input.required<Pick<QueryList<object, Pick<Paging, 'pageId'> & Pick<Paged, 'pageCount'>>, 'page' | 'open'>>();
}
