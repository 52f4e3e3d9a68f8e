/*
 * Lists the courses and products of the cart it is given and lets the member take out single
 * lines. A removal goes to the back end first, then into the shared CartState, which finally asks
 * for the whole cart again to get the prices right.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import chevronDown from 'icons/chevron-down.svg';
import trashOutline from 'icons/trash-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { unitPrice } from '../../rules/cart.ts';
import { shippingLabel } from '../../rules/shipping.ts';
import { generalError } from '../../rules/texts.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartCourseLine, CartDetail, CartProductLine } from '../../services/records/order.ts';
import { acts } from '../../shared/calls/acts.ts';
import { FactsComponent } from '../../shared/facts/facts.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { KeepsFocusDirective } from '../../shared/page/keeps-focus.ts';
import { CartState, removal } from './cart-state.ts';
import { changeOf } from './changes.ts';
import { lineFacts } from './line-facts.ts';

/** The courses and products of a cart with their prices, and everything about one product at a time. */
@Component({
  selector: 'app-cart-lines',
  imports: [FactsComponent, IconDirective, RialPipe, RouterLink],
  hostDirectives: [KeepsFocusDirective],
  templateUrl: './cart-lines.html',
  styleUrl: './cart-lines.css',
})
export class CartLinesComponent {
  private readonly orders = inject(OrderService);
  private readonly act = acts();
  private readonly state = inject(CartState);

  readonly cart = input.required<CartDetail>();

  protected readonly unitPrice = unitPrice;
  /**
   * Worked out for the whole cart and kept until the input brings another one.
   */
  protected readonly facts = computed(() => lineFacts(this.cart()));
  protected readonly onGetSendType = shippingLabel;
  /**
   * Reads before() while the template is drawn, so the marks on the lines follow each new
   * comparison in CartState.
   */
  protected readonly changeOf = (line: CartCourseLine | CartProductLine) => changeOf(line, this.state.before());
  /**
   * A product with a design carries its title: 'Mug' with design 'Blue' is shown as 'Mug (Blue)'.
   * A designId of 0 or null counts as none.
   */
  protected readonly nameOf = ({ name, designId, designTitle }: CartProductLine): string =>
    designId ? `${name} (${designTitle})` : name;

  constructor() {
    addIcons({ chevronDown, trashOutline });
  }

  /**
   * Course and product ids are separate, so the list's name picks both the call and the list to
   * filter: removing course 5 leaves product 5 alone.
   */
  protected async onDelete(list: 'courses' | 'products', id: number): Promise<void> {
    const call = list === 'courses' ? this.orders.RemoveCourseById2(id) : this.orders.RemoveProductById(id);
    // Without a yes and a success the cart that is held stays as it was.
    if (!(await this.act(call, { ...removal, failed: generalError }))) return;
    // Must come before compare, which keeps the cart held at that moment as the one the member
    // knew. Otherwise the line just removed would still stand in before.
    this.state.change({ [list]: this.cart()[list]?.filter((line) => line.id !== id) });
    // An off code may mean something else for what is left.
    await this.state.compare();
  }
}
