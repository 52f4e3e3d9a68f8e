import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import chevronDown from 'icons/chevron-down.svg';
import trashOutline from 'icons/trash-outline.svg';
import { addIcons } from '../../core/icons.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import { lineSendPrice, productLinePrice, unitPrice } from '../../rules/cart.ts';
import { shippingLabel } from '../../rules/shipping.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartCourseLine, CartDetail, CartProductLine } from '../../services/records/order.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { CartState } from './cart-state.ts';
import { changeOf } from './changes.ts';

/** The courses and products of a cart with their prices, and everything about one product at a time. */
@Component({
  selector: 'app-cart-lines',
  imports: [FactComponent, IonIcon, RialPipe, RouterLink],
  templateUrl: './cart-lines.html',
  styleUrl: './cart-lines.css',
})
export class CartLinesComponent {
  private readonly orders = inject(OrderService);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  private readonly state = inject(CartState);

  readonly cart = input.required<CartDetail>();

  protected readonly unitPrice = unitPrice;
  protected readonly productLinePrice = productLinePrice;
  protected readonly lineSendPrice = lineSendPrice;
  protected readonly onGetSendType = shippingLabel;
  protected readonly changeOf = (line: CartCourseLine | CartProductLine) => changeOf(line, this.state.before());
  protected readonly nameOf = ({ name, designId, designTitle }: CartProductLine): string =>
    designId ? `${name} (${designTitle})` : name;

  constructor() {
    addIcons({ chevronDown, trashOutline });
  }

  protected async onDelete(list: 'courses' | 'products', id: number): Promise<void> {
    if (!(await this.ui.confirm('آیا مطمئن به حذف هستید؟', 'حذف'))) return;
    await this.run(list === 'courses' ? this.orders.RemoveCourseById2(id) : this.orders.RemoveProductById(id), {
      Success: () => {
        this.ui.successToast();
        this.state.change({ [list]: this.cart()[list]?.filter((line) => line.id !== id) });
        // An off code may mean something else for what is left.
        return this.state.compare();
      },
      other: () => this.ui.unSuccessToast(),
      failed: 'خطایی رخ داده است',
    });
  }
}
