import type { Routes } from '@angular/router';
import { ProductIdGuard } from '../../core/guards.ts';
import { aliases, pageData } from '../../core/routing.ts';

const lists = () => import('./product-lists.ts');

export const routes: Routes = [
  {
    path: '',
    loadComponent: () => import('./products.ts').then((file) => file.ProductCategoriesComponent),
    ...pageData('/Products', 'دسته بندی محصولات'),
  },
  {
    path: 'Id/:id',
    canActivate: [ProductIdGuard],
    loadChildren: () => import('../product-by-id/product-by-id.routes.ts').then((file) => file.routes),
  },
  {
    path: 'TopProducts',
    loadComponent: () => lists().then((file) => file.TopProductsComponent),
    ...pageData('/Products/TopProducts', 'محصولات برتر'),
  },
  {
    path: 'SpecialProducts',
    loadComponent: () => lists().then((file) => file.SpecialProductsComponent),
    ...pageData('/Products/SpecialProducts', 'محصولات ویژه'),
  },
  {
    path: 'TopViewedProducts',
    loadComponent: () => lists().then((file) => file.TopViewedProductsComponent),
    ...pageData('/Products/TopViewedProducts', 'محصولات کالونمورا'),
  },
  {
    path: 'OffPricedProducts',
    loadComponent: () => lists().then((file) => file.OffPricedProductsComponent),
    ...pageData('/Products/OffPricedProducts', 'کالا های تخفیف دار'),
  },
  {
    path: 'NewProducts',
    loadComponent: () => lists().then((file) => file.NewProductsComponent),
    ...pageData('/Products/NewProducts', 'جدید ترین کالا ها'),
  },
  ...aliases('Id/:id', ['id/:id']),
  ...aliases('TopProducts', ['topProducts']),
  ...aliases('SpecialProducts', ['specialProducts']),
  ...aliases('TopViewedProducts', ['topViewedProducts']),
  ...aliases('OffPricedProducts', ['offPricedProducts']),
  ...aliases('NewProducts'),
];
