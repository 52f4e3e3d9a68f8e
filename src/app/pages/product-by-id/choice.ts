import { Injectable, computed, inject, signal } from '@angular/core';
import { unitPrice } from '../../rules/cart.ts';
import { rial } from '../../rules/numbers.ts';
import { designsOf, stockOf } from '../../rules/purchase.ts';
import { defaultShippingType, shippingTypesOf } from '../../rules/shipping.ts';
import { ProductState } from './product-state.ts';

/** What would be bought, the product as it is or one of its designs, and how it would be sent. */
@Injectable()
export class Choice {
  private readonly state = inject(ProductState);
  private readonly product = this.state.product;
  private readonly allDesigns = this.state.designs.value;

  readonly designs = computed(() => designsOf(this.product() ?? { hasSeveralDesigns: false }, this.allDesigns() ?? []));
  /** The product is sold in designs, and they have not come. */
  readonly lacksDesigns = computed(() => !!this.product()?.hasSeveralDesigns && this.allDesigns() === undefined);
  private readonly chosenId = signal(0);
  readonly design = computed(() => this.designs().find(({ id }) => id === this.chosenId()) ?? this.designs().at(0));
  /** What tells its line in the cart from all others. */
  readonly thing = computed(() => ({ productId: this.state.known() ?? 0, designId: this.design()?.id ?? 0 }));

  /** What has the price and the weight. Unknown as long as designs are on their way. */
  readonly ware = computed(() =>
    this.lacksDesigns() && this.state.designs.isLoading() ? undefined : (this.design() ?? this.product()),
  );
  readonly price = computed(() => {
    const ware = this.ware();
    if (!ware) return '...';
    return ware.price ? rial(unitPrice(ware)) : 'رایگان';
  });
  readonly stock = computed(() => stockOf(this.product() ?? { isExists: false, count: 0 }, this.design()));

  readonly sendTypes = computed(() => shippingTypesOf(this.product() ?? {}));
  readonly chosenSendTypeId = signal<number | undefined>(undefined);
  readonly sendTypeId = computed(() => this.chosenSendTypeId() ?? defaultShippingType(this.product() ?? {}));

  choose(designId: number): void {
    this.chosenId.set(designId);
  }
}
