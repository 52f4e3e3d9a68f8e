import { Component, DestroyRef, ElementRef, computed, inject, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { map, tap } from 'rxjs';
import { rememberedWhileSent } from '../../core/network/under-way.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { dialled, rial } from '../../rules/numbers.ts';
import { OWING, lineState } from '../../rules/sales.ts';
import { shippingLabel } from '../../rules/shipping.ts';
import { OrderService } from '../../services/order.service.ts';
import type { PayAgain, UserOrder, UserOrderLine } from '../../services/records/order.ts';
import type { Paging } from '../../services/records/paging.ts';
import { dataOf } from '../../shared/calls/loaded.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { PersianDatePipe, RialPipe } from '../../shared/facts/pipes.ts';
import { KeepsFocusDirective } from '../../shared/page/keeps-focus.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { UnknownOutcomeComponent, UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';

/** One order: what was bought, how far it has come, what is still owed for it; on paper, its invoice. */
@Component({
  selector: 'app-order',
  imports: [FactComponent, PersianDatePipe, RialPipe, RouterLink, UnknownOutcomeComponent],
  hostDirectives: [KeepsFocusDirective],
  templateUrl: './order.html',
  styleUrl: './order.css',
})
export class OrderComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly orders = inject(OrderService);
  private readonly gateway = inject(PaymentGateway);
  private readonly owner = inject(DestroyRef);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  protected readonly outcomes = inject(UnknownOutcomes);

  readonly order = input.required<UserOrder>();
  /** The page of the list on which it stands. */
  readonly page = input.required<Paging>();
  /** Something was paid, or can't be: the order has to be asked for again. */
  readonly changed = output();
  private readonly readAgain = () => this.owner.destroyed || this.changed.emit();

  protected readonly canPrint = !inject(AppSettings).IsAndroid();
  protected readonly dialled = dialled;
  protected readonly lineState = lineState;
  protected readonly shippingLabel = shippingLabel;
  /** An open request of a line that has moved on can no longer be paid. */
  protected readonly owed = ({ statusCode, payAgain }: UserOrderLine): PayAgain | undefined =>
    statusCode === OWING ? payAgain.find(({ isPay, isDelete }) => !isPay && !isDelete) : undefined;

  /** What was not paid for a line went for the sending. */
  protected readonly sendPrice = computed(() => {
    const { price, courses, products } = this.order();
    const goods = [...courses, ...products].reduce((sum, line) => sum + line.price, 0);
    return products.length ? price - goods : 0;
  });

  /** With what was paid for it later. */
  protected readonly total = computed(() => {
    const { price, products } = this.order();
    const further = products.flatMap(({ payAgain }) => payAgain).filter(({ isPay }) => isPay);
    return further.reduce((sum, request) => sum + request.price, price);
  });

  protected async payByBank({ id }: PayAgain): Promise<void> {
    const isOpen = await this.gateway.start(id, this.orders.PayAgainByBank(id), this.orders.PayAgainByBankPhone(id));
    // The seller may ask for another amount by now, or for none.
    if (!isOpen) this.readAgain();
  }

  protected async payByWallet({ id, price }: PayAgain): Promise<void> {
    if (!(await this.ui.confirm(`${rial(price)} از کیف پول شما کم می شود`, 'پرداخت'))) return;
    const call = rememberedWhileSent(this.orders.PayAgainByWallet(id)).pipe(tap(this.readAgain));
    await this.run(call, {
      Success: () => this.ui.successToast(),
      NotFound: () => this.ui.unSuccessToast('این مبلغ دیگر از شما خواسته نمی شود'),
      other: () => this.ui.unSuccessToast('موجودی کیف پول کافی نیست'),
      failed: (mayBeMade) => this.findOut(id, mayBeMade),
    });
  }

  /** The answer got lost, and perhaps the request was paid. */
  private async findOut(id: number, mayBeMade: boolean): Promise<void> {
    const isThisPaid = (request: PayAgain) => request.id === id && request.isPay;
    const requests = this.orders.GetUserOrdersByFilter(this.page()).pipe(
      map((answer) => dataOf(answer)?.orders ?? []),
      map((orders) => orders.flatMap(({ products }) => products.flatMap(({ payAgain }) => payAgain))),
    );
    const isThisOne = requests.pipe(map((all) => all.some(isThisPaid)));
    const isPaid = await this.outcomes.findOut('payAgain', isThisOne, mayBeMade);
    if (isPaid) this.ui.successToast();
    else if (isPaid === false) this.ui.unSuccessToast();
  }

  /** While the printer looks, a copy of this order stands in the page's place. */
  protected printInvoice(): void {
    const copy = this.element.cloneNode(true) as HTMLElement;
    copy.classList.add('on-paper');
    document.body.append(copy);
    addEventListener('afterprint', () => copy.remove(), { once: true });
    print();
  }
}
