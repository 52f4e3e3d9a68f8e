import { Component, computed, inject } from '@angular/core';
import add from 'icons/add.svg';
import remove from 'icons/remove.svg';
import trashOutline from 'icons/trash-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { typedWhole } from '../../rules/numbers.ts';
import { Choice } from './choice.ts';
import { Purchase } from './purchase.ts';

/** What a member chooses: the design, the way of sending and the count. Its room is kept until the cart is known. */
@Component({
  selector: 'app-purchase-box',
  imports: [IconDirective],
  templateUrl: './purchase-box.html',
  styleUrl: './purchase-box.css',
  host: { '[class.waiting]': '!purchase.isBuyReady()' },
})
export class PurchaseBoxComponent {
  protected readonly purchase = inject(Purchase);
  protected readonly choice = inject(Choice);

  /** The room for the designs is kept while they are on their way. */
  protected readonly hasDesigns = computed(() => !!this.choice.designs().length || this.choice.lacksDesigns());
  /** Fewer than one is none. */
  protected readonly isLast = computed(() => this.purchase.count() <= 1);

  constructor() {
    addIcons({ add, remove, trashOutline });
  }

  /** On a busy device taps come faster than the button changes: they do what it still shows. */
  protected lessen(isBin: boolean): void {
    if (!isBin) this.purchase.onCountDecrease();
    else if (this.purchase.existInCart()) void this.purchase.onRemove();
  }

  protected take({ target }: Event): void {
    const box = target as HTMLInputElement;
    this.purchase.onCountTyped(typedWhole(box.value) ?? Number.NaN);
    // The binding is blind to what was typed where the count stays as it was.
    box.value = String(this.purchase.count());
  }
}
