import { Injectable, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { map } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/app-settings.ts';
import { UserSession } from '../../core/user-session.ts';
import { leadingInt } from '../../rules/numbers.ts';
import { ProductService } from '../../services/product.service.ts';
import { loaded, refusalAsNothing } from '../../shared/calls/loaded.ts';
import { isAmong } from '../../shared/categories/categories.ts';
import { ownership } from '../../shared/item/ownership.ts';
import { countViews } from '../../shared/item/views.ts';

/** The product that the page shows, what belongs to it, and what it is to its viewer. */
@Injectable()
export class ProductState {
  private readonly products = inject(ProductService);
  private readonly session = inject(UserSession);
  private readonly settings = inject(AppSettings);

  private readonly id = toSignal(inject(ActivatedRoute).params.pipe(map(({ id }) => leadingInt(id))));

  /** Sellers see their own product before others do, so it is asked for anew at sign-in. */
  readonly answer = loaded(
    () => ({ id: this.id() ?? 0, viewer: this.session.token() }),
    ({ id }) => refusalAsNothing(this.products.GetProductDetailById(id)),
  );
  /** Null when there is no such product; without a value as long as nobody knows. */
  readonly product = this.answer.value;
  readonly known = computed(() => this.product()?.id);

  private readonly sellerAnswer = loaded(this.known, (id) => this.products.GetProductDetailSellerById(id)).value;
  /** The product may bring its seller along: nothing needs to move when the answer comes. */
  readonly seller = computed(() => this.sellerAnswer() ?? this.product()?.sellerUser);
  readonly images = loaded(this.known, (id) => this.products.GetProductDetailImagesById(id)).value;
  /** A request that fails has to be made again: without its designs a product cannot be bought. */
  readonly designs = loaded(this.known, (id) => refusalAsNothing(this.products.GetProductDetailProductDesignsById(id)));
  readonly viewCount = countViews(
    this.known,
    (id) => this.products.GetProductDetailViewedShowById(id),
    (id) => this.products.AddOrUpdateUserViewedProduct({ id }),
  );

  private readonly categoryIds = loaded(this.known, (id) => this.products.GetProductDetailCategoriesById(id)).value;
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
