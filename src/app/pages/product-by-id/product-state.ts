import { Injectable, computed, inject } from '@angular/core';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { ProductService } from '../../services/product.service.ts';
import { refusalAsNothing } from '../../shared/calls/loaded.ts';
import { isAmong } from '../../shared/categories/categories.ts';
import { ownership } from '../../shared/item/ownership.ts';
import { shownItem } from '../../shared/item/shown-item.ts';
import { countViews } from '../../shared/item/views.ts';

/** The product that the page shows, what belongs to it, and what it is to its viewer. */
@Injectable()
export class ProductState {
  private readonly products = inject(ProductService);
  private readonly settings = inject(AppSettings);

  private readonly shown = shownItem((id) => this.products.GetProductDetailById(id));
  readonly answer = this.shown.answer;
  /** Null when there is no such product; without a value as long as nobody knows. */
  readonly product = this.answer.value;
  readonly known = this.shown.known;
  readonly part = this.shown.part;

  private readonly sellerAnswer = this.part((id) => this.products.GetProductDetailSellerById(id)).value;
  /** The product may bring its seller along: nothing needs to move when the answer comes. */
  readonly seller = computed(() => this.sellerAnswer() ?? this.product()?.sellerUser);
  readonly images = this.part((id) => this.products.GetProductDetailImagesById(id)).value;
  /** A request that fails has to be made again: without its designs a product cannot be bought. */
  readonly designs = this.part((id) => refusalAsNothing(this.products.GetProductDetailProductDesignsById(id)));
  readonly viewCount = countViews(
    this.known,
    (id) => this.products.GetProductDetailViewedShowById(id),
    (id) => this.products.AddOrUpdateUserViewedProduct({ id }),
  );

  private readonly categoryIds = this.part((id) => this.products.GetProductDetailCategoriesById(id)).value;
  readonly groups = computed(() =>
    (this.settings.getProductCategory() ?? []).filter(({ productCategoryId: id }) => isAmong(this.categoryIds(), id)),
  );

  readonly callAddress = `tel:${settings.contact.phone.replace(/^0/, '+98')}`;
  readonly owned = ownership('product', this.known);

  refreshStock(): void {
    this.answer.retry();
    if (this.product()?.hasSeveralDesigns) this.designs.retry();
  }
}
