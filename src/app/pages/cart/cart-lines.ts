import { Component, input, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chevronDown, trashOutline } from 'ionicons/icons';
import { lineSendPrice, productLinePrice, unitPrice } from '../../rules/cart.ts';
import { shippingLabel } from '../../rules/shipping.ts';
import type { CartDetail, CartProductLine } from '../../services/records/order.ts';
import { FactComponent } from '../../shared/item/fact.ts';
import { RialPipe } from '../../shared/pipes.ts';
import { changeOf } from './changes.ts';

export interface Removal {
  list: 'courses' | 'products';
  id: number;
}

/** The courses and products of a cart with their prices, and everything about one product at a time. */
@Component({
  selector: 'app-cart-lines',
  imports: [FactComponent, IonIcon, RialPipe, RouterLink],
  templateUrl: './cart-lines.html',
  styleUrl: './cart-lines.css',
})
export class CartLinesComponent {
  readonly cart = input.required<CartDetail>();
  /** The cart as the member knew it, where something about it may have changed since. */
  readonly before = input<CartDetail>();
  readonly removal = output<Removal>();

  protected readonly unitPrice = unitPrice;
  protected readonly productLinePrice = productLinePrice;
  protected readonly lineSendPrice = lineSendPrice;
  protected readonly onGetSendType = shippingLabel;
  protected readonly changeOf = changeOf;
  protected readonly nameOf = ({ name, designId, designTitle }: CartProductLine): string =>
    designId ? `${name} (${designTitle})` : name;

  constructor() {
    addIcons({ chevronDown, trashOutline });
  }
}
