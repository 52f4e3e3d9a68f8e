import { Injectable, computed, inject, signal } from '@angular/core';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { ActQueue, type Recount, inOrder, lineFor, step, typedCount } from '../../rules/purchase.ts';
import type { ProductCartItem } from '../../services/records/order.ts';
import { CartCopy } from './cart-copy.ts';
import { Choice } from './choice.ts';

/** How many a member wants of the chosen thing, before it is in the cart and after. */
@Injectable()
export class Purchase {
  private readonly choice = inject(Choice);
  private readonly copy = inject(CartCopy);
  private readonly ui = inject(UiHelper);
  private readonly queue = new ActQueue();

  readonly line = computed(() => lineFor(this.copy.cart(), this.choice.thing()));
  readonly existInCart = computed(() => !!this.line());
  readonly sendTypeId = computed(() => this.line()?.orderSendTypeId ?? this.choice.sendTypeId());
  readonly isBuyReady = computed(() => !!this.copy.cart() && !this.choice.lacksDesigns());
  /** Something is being put into the cart, or taken out; a second tap meanwhile does nothing. */
  readonly isBusy = signal(false);

  private readonly countToAdd = signal(1);
  /** What was tapped and typed for the line in the cart and is not confirmed yet. It shows at once. */
  private readonly unsent = signal<readonly Recount[]>([]);
  readonly count = computed(() => {
    const line = this.line();
    return line ? inOrder(this.unsent())(line.count) : this.countToAdd();
  });

  /** Sends what still waits. */
  settle(): Promise<void> {
    return this.queue.flush();
  }

  async onDesignChange(id: number): Promise<void> {
    await this.settle();
    this.choice.choose(id);
    // There may be fewer of it.
    this.countToAdd.update(step(0, this.choice.stock()));
  }

  onCountIncrease(): void {
    if (this.count() < this.choice.stock()) this.onCountChange(step(1, this.choice.stock()));
    else this.ui.toast('موجودی محدود است');
  }

  onCountDecrease(): void {
    if (this.choice.stock()) this.onCountChange(step(-1, this.choice.stock()));
    else void this.onRemove();
  }

  onCountTyped(typed: number): void {
    if (typed === 0 && this.existInCart()) return void this.onRemove();
    const { count, notice } = typedCount(typed, this.choice.stock());
    if (notice) this.ui.toast(notice);
    this.onCountChange(() => count);
  }

  AddToCart(): Promise<void> {
    return this.once(async () => {
      const item = this.item();
      await this.copy.add(item);
      if (!this.existInCart()) return;
      const tapsMeanwhile = this.countToAdd() - item.count;
      this.countToAdd.set(1);
      if (tapsMeanwhile) this.onCountChange(step(tapsMeanwhile, this.choice.stock()));
    });
  }

  onRemove(): Promise<void> {
    this.forgetCount();
    // Whoever adds it again wants it to be sent as before.
    this.choice.chosenSendTypeId.set(this.sendTypeId());
    return this.once(() => this.copy.remove(this.item()));
  }

  /** A line of the cart follows when the taps pause. */
  private onCountChange(recount: Recount): void {
    if (!this.existInCart()) return this.countToAdd.update(recount);
    this.unsent.update((unsent) => [...unsent, recount]);
    this.queue.later(() => this.sendCount());
  }

  private async sendCount(): Promise<void> {
    const sent = this.unsent();
    if (this.count() !== this.line()?.count) await this.copy.ChangeCartCount(this.item(), inOrder(sent));
    this.unsent.update((unsent) => unsent.filter((recount) => !sent.includes(recount)));
  }

  private forgetCount(): void {
    this.queue.drop();
    this.unsent.set([]);
    this.countToAdd.set(1);
  }

  private async once(act: () => Promise<void>): Promise<void> {
    if (this.isBusy()) return;
    this.isBusy.set(true);
    await this.queue.next(act);
    this.isBusy.set(false);
  }

  private item(): ProductCartItem {
    return {
      ...this.choice.thing(),
      orderSendTypeId: this.sendTypeId(),
      count: this.count(),
      weight: this.choice.ware()?.weight ?? 0,
      extraDeliveryPrice: 0,
    };
  }
}
