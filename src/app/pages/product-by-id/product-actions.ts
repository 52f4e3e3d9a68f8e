/*
 * Lays out the cards for liking and sharing the product and three cards of links: helpful ones
 * from the settings, the product's categories and its tags. Categories and tags follow the product
 * held in ProductState. Lists that have not come are passed on as empty arrays, so the link cards
 * get an array in any case.
 */
import { Component, computed, inject } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { ProductService } from '../../services/product.service.ts';
import { LikeCardComponent } from '../../shared/item/like-card.ts';
import { LinksCardComponent } from '../../shared/item/links-card.ts';
import { ShareCardComponent } from '../../shared/item/share-card.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { ProductState } from './product-state.ts';

/** What one can do with the product beside buying it, and where it leads to. */
@Component({
  selector: 'app-product-actions',
  imports: [InTurnDirective, LikeCardComponent, LinksCardComponent, ShareCardComponent],
  template: `
    <app-like-card *appInTurn kind="product" [itemId]="state.known()!" [isOwned]="!!state.owned.value()" />
    <app-share-card *appInTurn [path]="path()" />
    <app-links-card *appInTurn heading="لینک های مفید" [links]="settings.getHelpfulLinks() ?? []" />
    <app-links-card *appInTurn heading="گروه های کالا" [links]="groups()" />
    <app-links-card *appInTurn heading="برچسب ها" [links]="tags()" />
  `,
})
export class ProductActionsComponent {
  private readonly products = inject(ProductService);
  protected readonly settings = inject(AppSettings);
  protected readonly state = inject(ProductState);
  /**
   * Needs a known id, since an undefined one would be written into the text as it is. The like
   * card counts on the same with its assertion.
   */
  protected readonly path = computed(() => `/p/${this.state.known()}`);

  /**
   * Turns each category into the name and url that the links card takes: category 7 leads to
   * /Product/Search?categoryIds=7&page=1.
   */
  protected readonly groups = computed(() =>
    this.state.groups().map(({ title: name, productCategoryId }) => ({
      name,
      url: `/Product/Search?categoryIds=${productCategoryId}&page=1`,
    })),
  );
  private readonly tagItems = this.state.part((id) => this.products.GetProductTags(id)).value;
  /**
   * Each tag carries the address of this product's own page, such as /p/12 for product 12, and not
   * a search as the groups do.
   */
  protected readonly tags = computed(() => (this.tagItems() ?? []).map(({ name }) => ({ name, url: this.path() })));
}
