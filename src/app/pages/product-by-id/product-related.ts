/*
 * Shows products like the current one in a carousel, with a link to a search in the same
 * categories. The section is there while the list loads and stays only if something came, so an
 * empty answer makes it disappear.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { ProductService } from '../../services/product.service.ts';
import { refusalAsNothing } from '../../shared/calls/loaded.ts';
import { ProductCardComponent } from '../../shared/cards/cards.ts';
import { SlideDirective } from '../../shared/carousel/carousel.ts';
import { HomeSectionComponent } from '../../shared/sections/home-section.ts';
import { ProductState } from './product-state.ts';

@Component({
  selector: 'app-product-related',
  imports: [HomeSectionComponent, ProductCardComponent, SlideDirective],
  template: `
    @if (list.isLoading() || list.value()?.length) {
      <app-home-section heading="محصولات مرتبط" [more]="all()" [list]="list">
        <app-product *appSlide="let product of list.value()" [product]="product" />
      </app-home-section>
    }
  `,
})
export class ProductRelatedComponent {
  private readonly products = inject(ProductService);
  private readonly router = inject(Router);
  private readonly state = inject(ProductState);

  protected readonly list = this.state.part((id) => refusalAsNothing(this.products.GetSameProductsById(id)));
  protected readonly all = computed(() => {
    const categoryIds = this.state.groups().map(({ productCategoryId }) => productCategoryId);
    // Without a category there is nothing to search by, so the section gets no link instead of a
    // search with an empty filter.
    if (!categoryIds.length) return undefined;
    // Categories 3 and 8 are joined to the single parameter "3,8", starting at page 1 with 12
    // products to a page.
    return this.router.createUrlTree(['/Product/Search'], {
      queryParams: { categoryIds: categoryIds.join(','), page: 1, take: 12 },
    });
  });
}
