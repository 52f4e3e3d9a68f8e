/*
 * Merges the Product groups of eleven operation tables into one, builds the injectable product
 * service from it, and adds three signals that hold home page lists as shared state.
 */
import { Injectable, signal } from '@angular/core';
import { backEnd } from './back-end.ts';
import { catalogueOperations } from './operations/catalogue.ts';
import { entryOperations } from './operations/entries.ts';
import { inboxOperations } from './operations/inbox.ts';
import { itemStateOperations } from './operations/item-states.ts';
import { markOperations } from './operations/marks.ts';
import { mediaStateOperations } from './operations/media-states.ts';
import { pickerOperations } from './operations/pickers.ts';
import { productAuthoringOperations } from './operations/product-authoring.ts';
import { productOperations } from './operations/products.ts';
import { reportOperations } from './operations/reports.ts';
import { userOperations } from './operations/users.ts';
import type { Product } from './records/product.ts';

/**
 * Spread order matters only for a key found in two groups: the later one replaces the earlier
 * without an error.
 */
const operations = {
  ...catalogueOperations.Product,
  ...entryOperations.Product,
  ...inboxOperations.Product,
  ...itemStateOperations.Product,
  ...markOperations.Product,
  ...mediaStateOperations.Product,
  ...pickerOperations.Product,
  ...productAuthoringOperations.Product,
  ...productOperations.Product,
  ...reportOperations.Product,
  ...userOperations.Product,
};

/**
 * The root injector keeps a single instance, so a list stored in a signal outlives the component
 * that asked for it.
 */
@Injectable({ providedIn: 'root' })
export class ProductService extends backEnd('Product', operations) {
  /** Lists of the home page, asked for once in a run of the application; null until they have arrived. */
  readonly getCurrentHomeNewProducts = signal<Product[] | null>(null);
  /**
   * readonly protects the field, not the value: any holder of the service can still set the
   * signal. An empty array means an answer without products, unlike null.
   */
  readonly getCurrentHomeTopViewedProducts = signal<Product[] | null>(null);
  readonly getCurrentHomeOffPricedProducts = signal<Product[] | null>(null);
}
