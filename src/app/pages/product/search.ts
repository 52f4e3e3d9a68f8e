/*
 * Describes the product search as plain data and leaves all loading and drawing to the shared list
 * page.
 */
import { Component } from '@angular/core';
import { productSearch } from '../../rules/list-address.ts';
import { ListPageComponent, type ListScreen } from '../../shared/lists/list-page.ts';

@Component({
  selector: 'app-psearch',
  imports: [ListPageComponent],
  template: `
    <app-list-page [screen]="screen" />
  `,
})
export class PSearchComponent {
  /**
   * The type annotation, unlike a cast, makes the compiler report a field that is missing or
   * misspelt.
   */
  protected readonly screen: ListScreen = {
    kind: 'product',
    operation: 'GetProductsByFilter',
    heading: 'جستجوی فروشگاه',
    title: 'محصولات',
    address: productSearch,
    orders: ['بدون ترتیب', 'ارزان ترین', 'گران ترین', 'پربازدید ترین', 'جدید ترین'],
  };
}
