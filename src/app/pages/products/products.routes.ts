/*
 * Maps the product list addresses to their pages, with the category page at the empty path. The
 * components are imported directly, so they arrive together with this table instead of one by one.
 * Each address is given twice, as a path and inside pageData, and both must be changed together.
 */
import type { Routes } from '@angular/router';
import { aliases, pageData } from '../../core/navigation/route-table.ts';
import {
  NewProductsComponent,
  OffPricedProductsComponent,
  SpecialProductsComponent,
  TopProductsComponent,
  TopViewedProductsComponent,
} from './product-lists.ts';
import { ProductCategoriesComponent } from './products.ts';

/**
 * The empty path may stand first: it has no children, so the router goes on to the next entry
 * while segments remain. Paths are matched by case, so topProducts does not match the TopProducts
 * entry itself.
 */
export const routes: Routes = [
  {
    path: '',
    component: ProductCategoriesComponent,
    ...pageData('/Products', 'دسته بندی محصولات'),
  },
  {
    path: 'TopProducts',
    component: TopProductsComponent,
    ...pageData('/Products/TopProducts', 'محصولات برتر'),
  },
  {
    path: 'SpecialProducts',
    component: SpecialProductsComponent,
    ...pageData('/Products/SpecialProducts', 'محصولات ویژه'),
  },
  {
    path: 'TopViewedProducts',
    component: TopViewedProductsComponent,
    ...pageData('/Products/TopViewedProducts', 'محصولات کالونمورا'),
  },
  {
    path: 'OffPricedProducts',
    component: OffPricedProductsComponent,
    ...pageData('/Products/OffPricedProducts', 'کالا های تخفیف دار'),
  },
  {
    path: 'NewProducts',
    component: NewProductsComponent,
    ...pageData('/Products/NewProducts', 'جدید ترین کالا ها'),
  },
  ...aliases('TopProducts', ['topProducts']),
  ...aliases('SpecialProducts', ['specialProducts']),
  ...aliases('TopViewedProducts', ['topViewedProducts']),
  ...aliases('OffPricedProducts', ['offPricedProducts']),
  ...aliases('NewProducts'),
];
