/*
 * Lists the condition, the weight and the points of the goods. Condition and origin come from the
 * product in ProductState, while weight and points come from Choice's ware, so these two change
 * with the chosen design and show dots as long as the ware is unknown.
 */
import { Component, computed, inject } from '@angular/core';
import alertCircleOutline from 'icons/alert-circle-outline.svg';
import checkmark from 'icons/checkmark.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { pointsOf } from '../../rules/cart.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { Choice } from './choice.ts';
import { ProductState } from './product-state.ts';

/** What kind of goods these are. */
@Component({
  selector: 'app-product-facts',
  imports: [FactComponent, IconDirective],
  template: `
    @let item = product();
    @for (state of states(); track state.label) {
      <app-fact [label]="state.label">
        <span [class.fault]="state.isWorse">
          <app-icon [name]="state.isWorse ? 'alert-circle-outline' : 'checkmark'" />
          {{ state.text }}
        </span>
      </app-fact>
    }
    @let ware = choice.ware();
    <app-fact label="وزن کالا:">{{ ware ? ware.weight + ' گرم' : '...' }}</app-fact>
    @if (item.madeByKalvenmora) {
      <p>
        محصول ساخت
        <b>کالونمورا</b>
        است
      </p>
    }
    @if (!item.isCallOnly) {
      <p>
        دریافت
        <b>{{ ware ? pointsOf(ware) : '...' }}</b>
        امتیاز به ازای هر خرید
      </p>
    }
  `,
  styles: `
    p {
      margin: 8px 0 0;
    }
    b,
    span {
      color: var(--good);
    }
    app-icon {
      vertical-align: middle;
    }
    .fault {
      color: var(--bad);
    }
  `,
})
export class ProductFactsComponent {
  protected readonly choice = inject(Choice);
  private readonly state = inject(ProductState);
  /**
   * The template and states read fields of the product directly, so this component may be rendered
   * only once the product is there.
   */
  protected readonly product = computed(() => this.state.product()!);
  protected readonly states = computed(() => {
    const { isUsed, isCorrupt } = this.product();
    const state = { label: 'وضعیت کالا:', isWorse: isUsed, text: isUsed ? 'دسته دو' : 'نو' };
    const health = { label: 'سلامت کالا:', isWorse: isCorrupt, text: isCorrupt ? 'ایراد فنی دارد' : 'سالم' };
    // The line about health is shown for used goods only. A new product gives one line with a
    // check mark; a used one with a defect gives two, both marked as worse.
    return isUsed ? [state, health] : [state];
  });
  /**
   * Templates reach members of the class and not imports, so the function is passed on as a field.
   */
  protected readonly pointsOf = pointsOf;

  constructor() {
    addIcons({ alertCircleOutline, checkmark });
  }
}
