/*
 * Lists the articles of the shop or the school, with a search, pages and a switch between the two.
 * The address's query is turned into a request by read, load sends it to the matching call, and
 * write turns a request and a page back into parameters. Searching and paging go through the list
 * first and then scroll the page's frame to the top.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { generalError } from '../../rules/texts.ts';
import { ArticleService } from '../../services/article.service.ts';
import type { ArticlePage } from '../../services/records/article.ts';
import type { Paging } from '../../services/records/paging.ts';
import { articleWish } from '../../services/requests.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { ArticleCardComponent, ProductArticleCardComponent } from '../../shared/cards/cards.ts';
import { CardGridComponent } from '../../shared/lists/card-grid.ts';
import { ListSearchComponent } from '../../shared/lists/list-search.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { queryList } from '../../shared/lists/query-list.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { SegmentsComponent } from '../../shared/page/segments.ts';

/**
 * Used both for an empty result and for a refusal, so the reader sees no difference between them.
 */
const none = 'موردی یافت نشد';

/** The articles of the school or the shop. Which of them, the page and the search stand in the address. */
@Component({
  selector: 'app-page-article',
  imports: [
    ArticleCardComponent,
    CardGridComponent,
    ListSearchComponent,
    OutcomeComponent,
    PageComponent,
    PagerComponent,
    ProductArticleCardComponent,
    SegmentsComponent,
  ],
  templateUrl: './article.html',
  styleUrl: './article.css',
})
export class ArticleComponent {
  private readonly api = inject(ArticleService);
  private readonly frame = viewChild.required(PageComponent);

  protected readonly segments = [
    { key: true, text: 'فروشگاه' },
    { key: false, text: 'آموزشگاه' },
  ];
  protected readonly list = queryList<Paging & { isShop?: boolean }, ArticlePage>({
    read(query) {
      const { filter, isShop } = articleWish(query);
      return { ...filter, isShop };
    },
    // The way back from a request to the address: shop articles are segment '1', the school's '2',
    // and a missing isShop counts as the school.
    write: ({ takeEntity, title, isShop }, page) => ({
      page,
      take: takeEntity,
      title: title ?? '',
      segment: isShop ? '1' : '2',
    }),
    // isShop picks GetProductArticlesByFilter or GetArticlesByFilter and is taken out of the
    // filter that is sent.
    load: ({ isShop, ...filter }) => this.api[`Get${isShop ? 'Product' : ''}ArticlesByFilter`](filter),
    words: { notFound: none, refused: none, failed: generalError },
  });
  /**
   * Follows the request the list has asked, with a missing isShop as false.
   */
  protected readonly isShop = computed(() => !!this.list.asked().isShop);

  protected search(): void {
    this.list.search();
    void this.frame().scrollToTop(1500);
  }

  protected goPage(page: number): void {
    this.list.open(page);
    void this.frame().scrollToTop(1500);
  }
}
