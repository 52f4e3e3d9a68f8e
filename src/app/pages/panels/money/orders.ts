/*
 * Runs a seller's order desk: a searchable list whose filter lives in the address, the orders not
 * yet seen, and one open order. An order opens by a click in the list or by an id in the address;
 * `opened` takes it from the list if it is there and otherwise from a request of its own. The same
 * order can thus be held twice, so local changes go through `changeLines`, which writes to both
 * copies. Opening a new order also marks it as seen.
 */
import { Component, computed, effect, inject, input, linkedSignal, untracked } from '@angular/core';
import type { Params } from '@angular/router';
import { lastValueFrom, tap } from 'rxjs';
import { PageHistory } from '../../../core/navigation/history.ts';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { leadingInt } from '../../../rules/numbers.ts';
import { isFinal } from '../../../rules/sales.ts';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { OrderService } from '../../../services/order.service.ts';
import type { SellerCart, SellerCartFilter, SellerCartLine, SellerCartPage } from '../../../services/records/sale.ts';
import { paging } from '../../../services/requests.ts';
import { lasting, loaded, taking } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PersianDatePipe } from '../../../shared/facts/pipes.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { queryList } from '../../../shared/lists/query-list.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import type { Latest } from '../kit/approval.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { UnseenComponent } from '../kit/unseen.ts';
import { OrderDetailComponent } from './order-detail.ts';
import { shownOfLine } from './order-line.ts';

/**
 * The two halves must mirror each other: what `write` puts into the address, `read` turns back
 * into the same filter.
 */
const address = {
  read: ({ page, take, title }: Params): SellerCartFilter => ({
    ...paging(page, take, title?.trim()),
    isFiltered: false,
  }),
  // Pages count from 1, so a page of 0 is written as 1.
  write: ({ takeEntity, title }: SellerCartFilter, page: number): Params => ({
    page: Math.max(1, page),
    take: takeEntity,
    title: title ?? '',
    sortId: 0,
  }),
};

/**
 * Returns a copy and leaves the given order alone, which signals need to notice a change. A
 * missing list of lines counts as empty.
 */
const withLines = (order: SellerCart, change: (lines: SellerCartLine[]) => SellerCartLine[]): SellerCart => ({
  ...order,
  productCart: change(order.productCart ?? []),
});

/** Whatever else an answer holds, a seller is shown their own lines only. */
const ownPart = (order: SellerCart): SellerCart =>
  withLines(order, (lines) =>
    lines.filter(({ isDelete, sellerId }) => !isDelete && sellerId === order.currentSellerId),
  );

/** The order desk: new orders, all orders, and one of them. That one opens from the list in its place, or by its address. */
@Component({
  selector: 'app-orders',
  imports: [
    ListSearchComponent,
    OrderDetailComponent,
    OutcomeComponent,
    PagerComponent,
    PanelPageComponent,
    PersianDatePipe,
    UnseenComponent,
  ],
  templateUrl: './orders.html',
  styleUrls: ['./rows.css', './orders.css'],
})
export class SellerOrdersComponent {
  private readonly api = inject(OrderService);
  private readonly history = inject(PageHistory);
  private readonly ui = inject(UiHelper);

  readonly id = input<string>();
  /**
   * "12" gives 12. A missing id, 0 and a negative number all end as undefined: `Math.max` turns -3
   * into 0, passes NaN on, and `||` drops both.
   */
  protected readonly addressedId = computed(() => Math.max(0, leadingInt(this.id())) || undefined);
  /**
   * Feeds the list and the unseen orders. It gives undefined while the address names an order, as
   * neither is on show then.
   */
  private readonly whileListed = () => (this.addressedId() ? undefined : true);

  protected readonly list = queryList<SellerCartFilter, SellerCartPage>({
    ...address,
    given: this.whileListed,
    load: (filter) => this.api.GetSellerCartByFilter(filter),
    words: { notFound: 'موردی یافت نشد', failed: generalError },
  });
  protected readonly orders = computed(() => this.list.value()?.carts?.map(ownPart) ?? []);

  /**
   * Built from the filter in force, as the address of a single order does not carry the list's
   * page or title.
   */
  protected readonly listAddress = computed(() => {
    const filter = this.list.filter();
    return `/SellerPanel/Orders?${new URLSearchParams(address.write(filter, filter.pageId))}`;
  });

  protected readonly unseen = loaded(this.whileListed, () => this.api.GetSellerUnSeenCartList(), {
    notFound: 'سفارش جدید ندارید',
    failed: generalError,
  });
  private readonly picked = innerStep<number>();
  /**
   * An id in the address goes before one picked from the list.
   */
  private readonly openId = computed(() => this.addressedId() ?? this.picked.value());
  /**
   * Undefined also while nothing is open. `isOffPage` may then be true, but `openId` is undefined
   * too, so `single` has no id to ask for.
   */
  private readonly listed = computed(() => this.list.value()?.carts?.find(({ id }) => id === this.openId()));
  /** Newer orders may push the one that is open off its page. */
  private readonly isOffPage = computed(
    () => !this.listed() && (this.list.value() !== undefined || this.list.hasFailed()),
  );
  /** The open order, where no list holds it. */
  protected readonly single = lasting(
    loaded(
      () => (this.addressedId() || this.isOffPage() ? this.openId() : undefined),
      (id) => this.api.GetSellerCartDetailById(id),
      { notFound: 'سفارشی ثبت نشده است', failed: generalError },
    ),
  );
  /** It stays whatever becomes of its list, or what is typed there would go with it. */
  protected readonly opened = linkedSignal<{ id?: number; order?: SellerCart | null }, SellerCart | undefined>({
    // The list's copy goes first; `single` fills in only where the list lacks the order.
    source: () => ({ id: this.openId(), order: this.listed() ?? this.single.value() }),
    // The former order stays only for the same id. If order 40 is open and a refreshed page no
    // longer holds it, 40 remains until its own answer comes. If 41 is opened meanwhile, nothing
    // is shown rather than 40.
    computation: ({ id, order }, former) =>
      order ? ownPart(order) : former && former.source.id === id ? former.value : undefined,
  });

  /** Newer orders may have pushed this one off its page, so it is asked for by itself. */
  protected readonly latest: Latest<SellerCartLine> = {
    shows: shownOfLine,
    read: ({ id }) => {
      // Fixed before the request, so a late answer changes the order it was asked for, even if
      // another is open by then. It is read only while an order is open, hence the `!`.
      const orderId = this.openId()!;
      // Lines that the answer does not hold stay as they are, so a refusal without data changes
      // nothing.
      const take = ({ data }: Answer<SellerCart>) =>
        this.changeLines(orderId, (line) => data?.productCart.find((latest) => latest.id === line.id) ?? line);
      // `tap` must come before `taking`: it needs the whole order to refresh its lines, while the
      // caller gets just the one it asked about.
      return this.api.GetSellerCartDetailById(orderId).pipe(
        tap(take),
        taking(({ productCart }) => productCart.find((line) => line.id === id)),
      );
    },
  };

  constructor() {
    whenPageReturns(() => [this.list, this.unseen, this.single].forEach(({ retry }) => retry()));
    // Covers orders that were requested by themselves; `open` does the same for those in the list.
    // Once marking succeeds, the changed order runs this again, finds nothing new and stops.
    // `untracked` keeps what `markSeen` reads from becoming a trigger.
    effect(() => {
      const order = this.single.value();
      if (order && this.isNew(ownPart(order))) untracked(() => void this.markSeen(order.id));
    });
  }

  protected readonly isNew = ({ productCart }: SellerCart) => productCart.some(({ isSeen }) => !isSeen);
  /**
   * `every` is true of an empty list, so an order without lines counts as finished, and `isNew`
   * says no to it.
   */
  protected readonly isFinished = ({ productCart }: SellerCart) => productCart.every(isFinal);

  protected open(order: SellerCart): void {
    // One order at a time: a second click does not replace the one that is open.
    if (this.opened()) return;
    this.picked.open(order.id);
    if (this.isNew(order)) void this.markSeen(order.id);
  }

  protected close(): void {
    // An order opened by address has no inner step to close, so this leaves for the list's address
    // instead.
    if (this.addressedId()) return this.history.goUp(this.listAddress());
    this.picked.close();
  }

  protected store(orderId: number, changed: SellerCartLine): void {
    // The change shows at once; the two looks below then ask for what only the server can add.
    this.changeLines(orderId, (line) => (line.id === changed.id ? changed : line));
    // Only the back end knows when that was, and which further payment is asked for by now.
    this.list.look();
    this.single.look();
  }

  private async markSeen(id: number): Promise<void> {
    // `lastValueFrom` rejects on an error, and also if the stream ends without a value. Both
    // become undefined here and get the general error text, while an answered refusal gets its
    // own.
    const answer = await lastValueFrom(this.api.SetProductCartSeen(id)).catch(() => undefined);
    if (answer?.status !== 'Success') return this.ui.toast(answer ? 'سین ثبت نشد' : generalError);
    this.changeLines(id, (line) => ({ ...line, isSeen: true }));
    // In this list `courseId` holds the order's id, so the entry of the order just seen drops out
    // without another request.
    this.unseen.update((entries) => entries.filter(({ courseId }) => courseId !== id));
  }

  private changeLines(id: number, change: (line: SellerCartLine) => SellerCartLine): void {
    // Other orders are returned as the same objects; only the one with this id is copied.
    const changed = (order: SellerCart) => (order.id === id ? withLines(order, (lines) => lines.map(change)) : order);
    this.single.update(changed);
    this.list.update((page) => ({ ...page, carts: page.carts.map(changed) }));
  }
}
