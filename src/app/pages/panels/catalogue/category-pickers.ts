/*
 * Tile pickers for course and for product categories, which turn the key of a root into its id and
 * pass the picked category on to the parent. The second class inherits the input, the output and
 * the computed id from the first and replaces only `kind`, which the shared template reads.
 */
import { Component, computed, input, output } from '@angular/core';
import { type Category, type RootKey, rootId } from '../../../shared/categories/categories.ts';
import { CategoryTilesComponent } from '../../../shared/categories/category-tiles.ts';
import type { Kind } from '../../../shared/item/item-calls.ts';

const imports = [CategoryTilesComponent];
const template = `
  <app-category-tiles class="card" [kind]="kind" [root]="root()" [isPicker]="true" (picked)="SelectEvent.emit($event)" />
`;

/** The categories of one root as tiles to pick from. */
@Component({ selector: 'app-admin-image-category', imports, template })
export class AdminImageCategoryComponent {
  readonly selectedCategory = input<RootKey>('tuning');
  readonly SelectEvent = output<Category>();

  protected readonly kind: Kind = 'course';
  /**
   * The parent speaks in root keys and the tiles in ids, so the key is translated anew whenever
   * the input changes.
   */
  protected readonly root = computed(() => rootId(this.selectedCategory()));
}

@Component({ selector: 'app-admin-product-image-category', imports, template })
export class AdminProductImageCategoryComponent extends AdminImageCategoryComponent {
  protected override readonly kind = 'product';
}
