import { Component, computed, inject, linkedSignal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router } from '@angular/router';
import { generalError } from '../../rules/texts.ts';
import { ArticleService } from '../../services/article.service.ts';
import { articleWish } from '../../services/requests.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { ArticleCardComponent, ProductArticleCardComponent } from '../../shared/cards/cards.ts';
import { CardGridComponent } from '../../shared/lists/card-grid.ts';
import { ListSearchComponent } from '../../shared/lists/list-search.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { SegmentsComponent } from '../../shared/page/segments.ts';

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
  private readonly router = inject(Router);
  private readonly frame = viewChild.required(PageComponent);
  private readonly query = toSignal(inject(ActivatedRoute).queryParams, { initialValue: {} });

  protected readonly segments = [
    { key: '1', text: 'فروشگاه' },
    { key: '2', text: 'آموزشگاه' },
  ];
  protected readonly wish = computed(() => articleWish(this.query()));
  protected readonly segment = computed(() => (this.wish().isShop ? '1' : '2'));
  protected readonly articleSearch = linkedSignal(computed(() => this.wish().filter.title ?? ''));
  protected readonly list = loaded(
    this.wish,
    ({ isShop, filter }) => this.api[`Get${isShop ? 'Product' : ''}ArticlesByFilter`](filter),
    { notFound: none, refused: none, failed: generalError },
  );

  protected goPage(page: number): void {
    this.open(page, this.segment());
    void this.frame().scrollToTop(1500);
  }

  protected open(page: number, segment: string): void {
    const take = segment === this.segment() ? this.wish().filter.takeEntity || 6 : 6;
    void this.router.navigate(['/Article'], { queryParams: { page, take, title: this.articleSearch(), segment } });
  }
}
