import { Injectable, signal } from '@angular/core';
import { backEnd } from './back-end.ts';
import { productOperations } from './product.operations.ts';
import type { Product } from './records/product.ts';

@Injectable({ providedIn: 'root' })
export class ProductService extends backEnd('Product', productOperations) {
  /** Lists of the home page, asked for once in a run of the application; null until they have arrived. */
  readonly getCurrentHomeNewProducts = signal<Product[] | null>(null);
  readonly getCurrentHomeTopViewedProducts = signal<Product[] | null>(null);
  readonly getCurrentHomeOffPricedProducts = signal<Product[] | null>(null);
}
