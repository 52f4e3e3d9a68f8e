/*
 * Puts the product page together and provides CartCopy, Choice, ProductState and Purchase at its
 * own level, so that the blocks rendered inside it share one instance of each and a new page
 * starts afresh. ProductState holds what was loaded, Choice derives the selected design and price
 * from it, and CartCopy keeps the cart. The class itself works out which parts of the layout apply
 * and how the page is described. It also calls Purchase's settle whenever the document's
 * visibility changes and before the page is left.
 */
import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import calendarOutline from 'icons/calendar-outline.svg';
import cartOutline from 'icons/cart-outline.svg';
import eyeOutline from 'icons/eye-outline.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { type PageDescription, nothingFound } from '../../core/navigation/page-meta.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { plainText } from '../../rules/texts.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { PersianDatePipe } from '../../shared/facts/pipes.ts';
import { CommentsComponent } from '../../shared/item/comments.ts';
import { OutsideHtmlComponent } from '../../shared/item/outside-html.ts';
import { ScoreComponent } from '../../shared/item/score.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { CartCopy } from './cart-copy.ts';
import { Choice } from './choice.ts';
import { PriceBlockComponent } from './price-block.ts';
import { ProductAboutComponent } from './product-about.ts';
import { ProductActionsComponent } from './product-actions.ts';
import { ProductFactsComponent } from './product-facts.ts';
import { ProductPicturesComponent } from './product-pictures.ts';
import { ProductRelatedComponent } from './product-related.ts';
import { ProductState } from './product-state.ts';
import { ProductTermsComponent } from './product-terms.ts';
import { PurchaseBoxComponent } from './purchase-box.ts';
import { PurchaseButtonsComponent } from './purchase-buttons.ts';
import { Purchase } from './purchase.ts';

/** One product of the shop: what it is, what it costs, and the way into the cart. */
@Component({
  selector: 'app-product-by-id',
  imports: [
    CommentsComponent,
    InTurnDirective,
    IconDirective,
    OutcomeComponent,
    OutsideHtmlComponent,
    PageComponent,
    PersianDatePipe,
    PriceBlockComponent,
    ProductAboutComponent,
    ProductActionsComponent,
    ProductFactsComponent,
    ProductPicturesComponent,
    ProductRelatedComponent,
    ProductTermsComponent,
    PurchaseBoxComponent,
    PurchaseButtonsComponent,
    RouterLink,
    ScoreComponent,
  ],
  providers: [CartCopy, Choice, ProductState, Purchase],
  templateUrl: './product-by-id.html',
  styleUrl: './product-by-id.css',
  // Whoever puts the phone away leaves, too.
  host: { '(document:visibilitychange)': 'purchase.settle()' },
})
export class ProductByIdComponent {
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  protected readonly choice = inject(Choice);
  protected readonly purchase = inject(Purchase);
  protected readonly session = inject(UserSession);
  protected readonly state = inject(ProductState);

  /**
   * A width of 992 already counts as wide and 991 does not. The flag rules out the bar and relaxes
   * the condition for hasChoice.
   */
  protected readonly isWide = computed(() => this.settings.getWindowWidth() >= 992);
  /**
   * CartCopy hands the carts it reads or changes to this same SharedState, so the number does not
   * need a request of its own.
   */
  protected readonly cartCount = computed(() => this.shared.getCartCoursesCount() + this.shared.getCartProductsCount());
  /** What phones have at hand while they scroll. Its room is kept until the product is there. */
  protected readonly hasBar = computed(
    () => !this.isWide() && (!!this.state.product() || this.state.answer.isLoading()),
  );
  /** Some prices are told by telephone only. */
  protected readonly hasPrice = computed(() => {
    // Without a product this gives false, as it does when isExists is false, so the price is held
    // back until the product is known.
    const product = this.state.product();
    return !!product?.isExists && !product.isCallOnly;
  });
  /**
   * For members only. On a wide screen it holds even before the product has come or when isExists
   * is false; on a narrow one isExists has to be true.
   */
  protected readonly hasChoice = computed(
    () => this.session.IsLoggedIn() && (this.isWide() || !!this.state.product()?.isExists),
  );

  /**
   * Follows the product signal, so the description is worked out again whenever the product is
   * loaded anew.
   */
  protected readonly meta = computed((): PageDescription | undefined => {
    const product = this.state.product();
    // Null and undefined must stay apart here. Null is the answer that there is no such product
    // and gives the description for nothing found, while undefined only means that nobody knows
    // yet. Treating them alike would announce a product as missing while it is still loading.
    if (!product) return product === null ? nothingFound : undefined;
    return {
      title: `کالونمورا - ${product.name}`,
      url: `/p/${product.id}`,
      image: product.imageNamePNG,
      imageDescription: product.name,
      description: `کالونمورا - ${plainText(product.shortDescription)}`,
    };
  });

  constructor() {
    addIcons({ calendarOutline, cartOutline, eyeOutline });
    // The cart may have changed meanwhile.
    const { answer } = inject(CartCopy);
    // Asking for CartCopy in the constructor also creates it together with the page, as a provided
    // service is built when it is first requested. Only the cart is read again here, not the
    // product.
    whenShownAgain(() => answer.retry());
  }

  /** A count that was just tapped is sent before the page goes; the cart waits for it, for it would show the old one. */
  async leave(next: string): Promise<boolean> {
    // Started on every departure, before anything is awaited. When the way leads elsewhere than to
    // the cart, it runs on by itself and the page goes at once.
    const settled = this.purchase.settle();
    // Compares the beginning only, so a cart address with a query or a further segment waits too.
    if (next.startsWith(AppUrls.CartUrl)) await settled;
    // Leaving is never refused: the guard can delay the navigation but does not cancel it by its
    // answer.
    return true;
  }
}
