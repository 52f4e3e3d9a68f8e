/*
 * Draws four strips for a landing page: newest, most viewed and discounted products, and newest
 * articles. Each strip hands keptList a member of its service and a function that requests a
 * number of items, then passes the resulting list to the shared home section. The section gets the
 * list as a whole, while the slide template reads its value to draw one card for each item. The
 * parent can set the number through the count input.
 */
import { Component, inject, input } from '@angular/core';
import { ArticleService } from '../../services/article.service.ts';
import { ProductService } from '../../services/product.service.ts';
import { ProductArticleCardComponent, ProductCardComponent } from '../../shared/cards/cards.ts';
import { SlideDirective } from '../../shared/carousel/carousel.ts';
import { HomeSectionComponent } from '../../shared/sections/home-section.ts';
import { keptList } from '../../shared/sections/kept-list.ts';

/**
 * Shared by the three product strips; the article strip draws another card and therefore names its
 * own imports.
 */
const imports = [HomeSectionComponent, ProductCardComponent, SlideDirective];

@Component({
  selector: 'app-newest-products',
  imports,
  template: `
    <app-home-section heading="جدید ترین محصولات" more="/Products/NewProducts" [list]="list">
      <app-product *appSlide="let product of list.value()" [product]="product" />
    </app-home-section>
  `,
})
export class HomeNewestProductsComponent {
  /**
   * Must stay above the list, whose initializer reads a member of this service at once.
   */
  private readonly products = inject(ProductService);
  readonly count = input(9);
  /**
   * The count is read inside the function because a bound input still holds its default while the
   * fields are being filled.
   */
  protected readonly list = keptList(this.products.getCurrentHomeNewProducts, () =>
    this.products.GetHomeNewProducts({ count: this.count() }),
  );
}

/**
 * The list page in product-lists.ts has the same selector. Which of the two a template draws
 * depends on what its component imports, so one component cannot import both.
 */
@Component({
  selector: 'app-top-viewed-products',
  imports,
  template: `
    <app-home-section heading="محصولات کالونمورا" more="/Products/TopViewedProducts" [list]="list">
      <app-product *appSlide="let product of list.value()" [product]="product" />
    </app-home-section>
  `,
})
export class HomeTopViewedProductsComponent {
  private readonly products = inject(ProductService);
  readonly count = input(9);
  protected readonly list = keptList(this.products.getCurrentHomeTopViewedProducts, () =>
    this.products.GetHomeTopViewedProducts({ count: this.count() }),
  );
}

@Component({
  selector: 'app-off-priced-products',
  imports,
  template: `
    <app-home-section heading="محصولات تخفیف دار" more="/Products/OffPricedProducts" [list]="list">
      <app-product *appSlide="let product of list.value()" [product]="product" />
    </app-home-section>
  `,
})
export class HomeOffPricedProductsComponent {
  private readonly products = inject(ProductService);
  /**
   * The landing page overrides this with 9 on a phone and 3 on wider screens.
   */
  readonly count = input(9);
  protected readonly list = keptList(this.products.getCurrentHomeOffPricedProducts, () =>
    this.products.GetHomeOffPricedProducts({ count: this.count() }),
  );
}

@Component({
  selector: 'app-newest-product-article',
  imports: [HomeSectionComponent, ProductArticleCardComponent, SlideDirective],
  template: `
    <app-home-section heading="جدید ترین مقالات" more="/Article" [list]="list">
      <app-product-article *appSlide="let article of list.value()" [article]="article" />
    </app-home-section>
  `,
})
export class HomeNewestProductArticlesComponent {
  private readonly articles = inject(ArticleService);
  /**
   * Reading this too early would give 6 on a phone as well, where the landing page binds 9.
   */
  readonly count = input(6);
  protected readonly list = keptList(this.articles.getCurrentHomeNewProductArticles, () =>
    this.articles.GetHomeNewProductArticles({ count: this.count() }),
  );
}
