import { Component, inject } from '@angular/core';
import { AppSettings } from '../../core/app-settings.ts';
import { BlankSectionComponent } from '../../shared/sections/blank-cards.ts';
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
    BlankSectionComponent,
    CategoryButtonsComponent,
    HomeNewestProductArticlesComponent,
    HomeNewestProductsComponent,
    HomeOffPricedProductsComponent,
    HomeTopViewedProductsComponent,
    LandingComponent,
    SlidesComponent,
  ],
  template: `
    <app-landing kind="product">
      <div opening>
        <h2 class="hidden" lang="en">Kalvenmora</h2>
        <app-slides kind="product" />
        <div class="column categories"><app-category-buttons kind="product" /></div>
      </div>

      <app-newest-products [count]="9" />
      @defer (on idle) {
        <app-top-viewed-products />
      } @placeholder {
        <app-blank-section />
      }
      @defer (on idle) {
        <app-newest-product-article [count]="isPhone ? 9 : 6" />
      } @placeholder {
        <app-blank-section />
      }
      @defer (on idle) {
        <app-off-priced-products [count]="isPhone ? 9 : 3" />
      } @placeholder {
        <app-blank-section [most]="isPhone ? 4 : 3" />
      }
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
  protected readonly isPhone = inject(AppSettings).Width() <= 600;
}
