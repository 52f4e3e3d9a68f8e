/*
 * Defines five product list pages that differ only in the screen description they give to the
 * shared list page. Two small builders fill in what a group of pages has in common, so a class
 * supplies just its operation and its texts.
 */
import { Component } from '@angular/core';
import { filterableProductList, productList } from '../../rules/list-address.ts';
import { ListPageComponent, type ListScreen } from '../../shared/lists/list-page.ts';

const imports = [ListPageComponent];
/**
 * Used by all five components, so each class has to keep a member named screen.
 */
const template = `<app-list-page [screen]="screen" />`;

/**
 * For lists with a subtitle and no choice of order. The heading serves as the title too.
 */
const framed = (operation: ListScreen['operation'], heading: string, subtitle: string) =>
  ({ kind: 'product', operation, heading, title: heading, subtitle, address: productList }) as ListScreen;

/**
 * For lists that can be sorted and filtered, under one common title. The cast here and above hides
 * a forgotten field from the compiler, so check a change against ListScreen by hand.
 */
const plain = (operation: ListScreen['operation'], heading: string) =>
  ({
    kind: 'product',
    operation,
    heading,
    title: 'محصولات',
    address: filterableProductList,
    orders: ['مرتبط ترین', 'ارزان ترین', 'گران ترین', 'پربازدید ترین', 'جدید ترین', 'پر فروش ترین'],
    isPlain: true,
  }) as ListScreen;

@Component({ selector: 'app-special-products', imports, template })
export class SpecialProductsComponent {
  protected readonly screen = plain('GetHomeSpecialProductsByFilter', 'محصولات ویژه');
}

@Component({ selector: 'app-top-products', imports, template })
export class TopProductsComponent {
  protected readonly screen = plain('GetHomeTopProductsByFilter', 'محصولات برتر');
}

@Component({ selector: 'app-top-viewed-products', imports, template })
export class TopViewedProductsComponent {
  protected readonly screen = framed(
    'GetHomeTopViewedProductsByFilter',
    'محصولات کالونمورا',
    'تیونینگ - توربوشارژ - سوپرشارژ',
  );
}

@Component({ selector: 'app-new-products', imports, template })
export class NewProductsComponent {
  protected readonly screen = framed(
    'GetHomeNewProductsByFilter',
    'جدید ترین کالا ها',
    'آموزش تیونینگ - توربوشارژ - سوپرشارژ',
  );
}

@Component({ selector: 'app-off-priced-products', imports, template })
export class OffPricedProductsComponent {
  protected readonly screen = framed(
    'GetHomeOffPricedProductsByFilter',
    'کالا های تخفیف دار',
    'آموزش تیونینگ - توربوشارژ - سوپرشارژ',
  );
}
