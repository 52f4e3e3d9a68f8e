/*
 * Lays out the landing page of the shop from shared sections and the strips of
 * product-sections.ts. It requests no data itself: the strips load their own lists, and this page
 * only tells some of them how many items to show. The sections pass through appInTurn, where the
 * upper ones are marked 'first' and the lower ones are not.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { CategoryButtonsComponent } from '../../shared/sections/category-buttons.ts';
import { LandingComponent } from '../../shared/sections/landing.ts';
import {
  HomeNewestProductArticlesComponent,
  HomeNewestProductsComponent,
  HomeOffPricedProductsComponent,
  HomeTopViewedProductsComponent,
} from './product-sections.ts';
import { SlidesComponent } from '../../shared/sections/slides.ts';

/** The landing page of the shop. */
@Component({
  selector: 'app-product',
  imports: [
    CategoryButtonsComponent,
    HomeNewestProductArticlesComponent,
    HomeNewestProductsComponent,
    HomeOffPricedProductsComponent,
    HomeTopViewedProductsComponent,
    InTurnDirective,
    LandingComponent,
    SlidesComponent,
  ],
  template: `
    <app-landing kind="product">
      <div opening>
        <h2 class="hidden" lang="en">Kalvenmora</h2>
        <app-slides *appInTurn="'first'" kind="product" />
        <div *appInTurn="'first'" class="column categories"><app-category-buttons kind="product" /></div>
      </div>

      <app-newest-products *appInTurn="'first'" [count]="9" />
      <div *appInTurn class="far"><app-top-viewed-products /></div>
      <div *appInTurn class="far"><app-newest-product-article [count]="isPhone ? 9 : 6" /></div>
      <div *appInTurn class="far"><app-off-priced-products [count]="isPhone ? 9 : 3" /></div>
    </app-landing>
  `,
  styles: `
    .hidden {
      position: absolute;
      clip-path: inset(50%);
    }
    .categories {
      padding: 8px 16px 0;
    }
  `,
})
export class ProductHomeComponent {
  /**
   * Read once when the page is built, so turning the device later does not change the counts. A
   * width of 600 still counts as a phone and asks for 9 discounted products; 601 asks for 3.
   */
  protected readonly isPhone = inject(AppSettings).Width() <= 600;
}
