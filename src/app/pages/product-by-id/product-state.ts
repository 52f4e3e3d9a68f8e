import { Injectable, computed, inject } from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { catchError, forkJoin, map, of } from 'rxjs';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/app-settings.ts';
import { SharedState } from '../../core/shared-state.ts';
import { UserSession } from '../../core/user-session.ts';
import { leadingInt } from '../../rules/numbers.ts';
import { ProductService } from '../../services/product.service.ts';
import { dataOr, sideData } from '../../shared/item/side-data.ts';
import { found } from '../../shared/lists/found.ts';

/** The product that the page shows, what belongs to it, and what it is to its viewer. */
@Injectable()
export class ProductState {
  private readonly products = inject(ProductService);
  private readonly session = inject(UserSession);
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);

  private readonly id = toSignal(inject(ActivatedRoute).params.pipe(map(({ id }) => leadingInt(id))));

  /** Sellers see their own product before others do, so it is asked for anew at sign-in. */
  readonly answer = rxResource({
    params: () => ({ id: this.id() ?? 0, viewer: this.session.token() }),
    stream: ({ params }) => found(this.products.GetProductDetailById(params.id)),
  });
  /** Null when there is no such product; without a value as long as nobody knows. */
  readonly product = computed(() => (this.answer.hasValue() ? this.answer.value() : undefined));
  readonly known = computed(() => this.product()?.id);

  private readonly sellerAnswer = sideData(this.known, (id) => this.products.GetProductDetailSellerById(id), null)
    .value;
  /** The product may bring its seller along: nothing needs to move when the answer comes. */
  readonly seller = computed(() => this.sellerAnswer() ?? this.product()?.sellerUser);
  readonly images = sideData(this.known, (id) => this.products.GetProductDetailImagesById(id), []).value;
  /** Fails aloud: without its designs a product cannot be bought. */
  readonly designs = rxResource({
    params: this.known,
    stream: ({ params }) =>
      this.products.GetProductDetailProductDesignsById(params).pipe(map(({ data }) => data ?? [])),
  });

  /** Counts the visit of a member, too. */
  readonly viewCount = rxResource({
    params: this.known,
    stream: ({ params: id }) =>
      forkJoin([dataOr(this.products.GetProductDetailViewedShowById(id), 1), this.addView(id)]).pipe(
        map(([count, own]) => count + own),
      ),
  }).value;

  private readonly categoryIds = sideData(this.known, (id) => this.products.GetProductDetailCategoriesById(id), [])
    .value;
  readonly groups = computed(() => {
    const ids = this.categoryIds() ?? [];
    return (this.settings.getProductCategory() ?? []).filter(({ productCategoryId }) =>
      ids.includes(productCategoryId),
    );
  });

  readonly callAddress = `tel:${settings.contact.phone.replace(/^0/, '+98')}`;
  readonly isOwned = computed(() => this.shared.MyProductIds().includes(this.known() ?? 0));

  refreshStock(): void {
    this.answer.reload();
    if (this.product()?.hasSeveralDesigns) this.designs.reload();
  }

  private addView(id: number) {
    if (!this.session.IsBuyer()) return of(0);
    return this.products.AddOrUpdateUserViewedProduct({ id }).pipe(
      map(({ status }) => Number(status === 'Success')),
      catchError(() => of(0)),
    );
  }
}
