import { Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { lastValueFrom, map } from 'rxjs';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { quietly } from '../../core/network/quiet-calls.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import { cartFigures } from '../../rules/cart.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartDetail, StockChangedLine } from '../../services/records/order.ts';
import type { UserAddress, UserAddressBook } from '../../services/records/person.ts';
import { SiteService } from '../../services/site.service.ts';
import { UserService } from '../../services/user.service.ts';
import { acts, type Act } from '../../shared/calls/acts.ts';
import { loaded, dataOf } from '../../shared/calls/loaded.ts';
import { PageReads } from '../../shared/calls/page-reads.ts';
import { backAfterSignIn } from '../../shared/page/back-after-sign-in.ts';

/** The question before something is taken out of the cart. */
export const removal: Act = { ask: 'آیا مطمئن به حذف هستید؟', verb: 'حذف' };

/** The cart as the back end has it. */
type Held = CartDetail | null | undefined;

/**
 * The member's cart as the page holds it. Other windows, other buyers and the shop itself change it too, so it is asked
 * for again whenever something may have happened.
 */
@Injectable()
export class CartState {
  private readonly orders = inject(OrderService);
  private readonly users = inject(UserService);
  private readonly site = inject(SiteService);
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  private readonly ui = inject(UiHelper);
  private readonly act = acts();
  private readonly member = inject(UserSession).token;

  /** Null for none, undefined while nothing is known. */
  private readonly held = this.ofMember<CartDetail | null>();
  readonly cart = this.held.asReadonly();
  /** As the member knew it, where something may have changed since. */
  readonly before = signal<CartDetail | undefined>(undefined);
  private readonly newest = this.ofMember<Promise<Held>>();
  readonly isLoading = computed(() => !!this.newest());
  readonly hasFailed = signal(false);
  /** What was told of single lines since the page was opened; the back end may go on listing them. */
  private readonly told = new Set<string>();

  readonly courses = computed(() => this.cart()?.courses ?? []);
  readonly products = computed(() => this.cart()?.products ?? []);
  readonly isEmpty = computed(() => !this.courses().length && !this.products().length);
  readonly figures = computed(() => {
    const cart = this.cart();
    return cart && cartFigures(cart);
  });

  /** What the answer brings counts, whatever its status: a member without addresses still needs the provinces. */
  readonly book = loaded(this.member, () =>
    this.users
      .GetUserProductAddress()
      .pipe(map(({ data }): Answer<UserAddressBook> => (data ? { status: 'Success', data } : { status: 'Error' }))),
  );
  private readonly selectedAddressId = signal<number | undefined>(undefined);
  /** As the book has it. Reading that again must not cost what is being changed of it. */
  readonly selectedAddress = computed(
    () => this.book.value()?.buyerUserProductAddresses?.find(({ id }) => id === this.selectedAddressId()),
    { equal: areAlike },
  );

  constructor() {
    inject(PageReads).add(() => this.look());
  }

  selectAddress({ id }: UserAddress): void {
    this.selectedAddressId.set(id);
  }

  /** Everything anew, as for a page that is shown for the first time, but for what the member has chosen there. */
  async open(): Promise<Held> {
    this.before.set(undefined);
    this.told.clear();
    // On the first opening the addresses are on their way already.
    if (this.cart() !== undefined) this.book.look();
    const cart = await this.ask();
    await this.tellStock(cart);
    return cart;
  }

  /** Marks what has changed since the member last looked. */
  async compare(): Promise<Held> {
    const known = this.cart();
    // The shop may have closed.
    this.site.GetSetting().subscribe({
      next: ({ data }) => data && this.settings.takeSiteSettings(data),
      error: () => undefined,
    });
    const cart = await this.ask();
    if (cart !== undefined) this.before.set(known ?? undefined);
    await this.tellStock(cart);
    return cart;
  }

  /** The same unasked: it tells of nothing but changes, and gives way to whatever the member does meanwhile. */
  private async look(): Promise<void> {
    const known = this.cart();
    const cart = await lastValueFrom(quietly(this.orders.GetUserCartDetail2()).pipe(map(dataOf))).catch(
      () => undefined,
    );
    if (cart === undefined || this.isLoading() || this.cart() !== known || areAlike(cart, known)) return;
    this.before.set(known ?? undefined);
    this.hold(cart);
    await this.tellStock(cart);
  }

  /** The member has read about these lines: while the page is open, they aren't told again. */
  markTold(lines: readonly StockChangedLine[]): void {
    for (const line of lines) this.told.add(stockNotice([line]));
  }

  hold(cart: CartDetail | null): void {
    this.held.set(cart);
    this.shared.takeCart(cart);
  }

  change(terms: Partial<CartDetail>): void {
    const cart = this.cart();
    if (cart) this.hold({ ...cart, ...terms });
  }

  /** Asks first, where it is given a question. */
  async onRemoveOffPrice(question: Act = { ask: null }): Promise<void> {
    if (!this.cart()?.isOffCodeUsed) return this.ui.toast('کد تخفیفی درج نشده است');
    const words = { ...question, done: 'کد تخفیف حذف شد', refused: 'کد تخفیف حذف نشد', failed: generalError };
    if (await this.act(this.orders.RemoveOffPrice(), words)) {
      this.change({ isOffCodeUsed: false, usedOffCodePercent: 0, usedOffCodePrice: 0 });
    }
  }

  /** The newest question counts. What is held stays until it is answered, and for good when it never is. */
  private async ask(): Promise<Held> {
    const answer = lastValueFrom(
      backAfterSignIn(AppUrls.CartUrl, this.orders.GetUserCartDetail2().pipe(map(dataOf))),
    ).catch(() => undefined);
    this.newest.set(answer);
    this.hasFailed.set(false);
    const cart = await answer;
    if (this.newest() !== answer) return cart;
    this.newest.set(undefined);
    // A visitor is on the way to sign in.
    this.hasFailed.set(cart === undefined && !!this.member());
    if (cart !== undefined) this.hold(cart);
    else if (this.cart()) this.ui.toast(generalError);
    return cart;
  }

  /** The next member on this device starts with nothing. */
  private ofMember<Value>() {
    return linkedSignal<string | undefined, Value | undefined>({ source: this.member, computation: () => undefined });
  }

  private async tellStock(cart: Held): Promise<void> {
    const news = (cart?.changeAbleProducts ?? []).filter((line) => !this.told.has(stockNotice([line])));
    this.markTold(news);
    if (news.length) await this.ui.notice(stockNotice(news));
  }
}
