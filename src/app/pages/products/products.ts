/*
 * Shows the shared category page and tells it only that the kind is product.
 */
import { Component } from '@angular/core';
import { CategoryPageComponent } from '../../shared/categories/category-page.ts';

@Component({
  selector: 'app-product',
  imports: [CategoryPageComponent],
  template: `
    <app-category-page kind="product" />
  `,
})
export class ProductCategoriesComponent {}
