/*
 * Shows the seller, the delivery and the terms of sale, and closes with either a link for calling
 * or a disabled button when there is no stock. Flags on the product decide which lines appear, and
 * the stock comes from Choice, so it depends on the chosen design. A product sold by telephone
 * only gets the link whatever its stock is. The buttons for the terms are drawn from allTerms, and
 * a tap hands the entry to show, which opens its text.
 */
import { Component, computed, inject } from '@angular/core';
import locationOutline from 'icons/location-outline.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { FactComponent } from '../../shared/facts/fact.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { Choice } from './choice.ts';
import { ProductState } from './product-state.ts';
import { placeOf, refundTerms, wholesaleTerms } from './terms.ts';

/** Who sells the product, how it is sent, and on which terms. The price goes between them and the closing notice. */
@Component({
  selector: 'app-product-terms',
  imports: [FactComponent, IconDirective, RialPipe],
  template: `
    @let item = product();
    @let seller = state.seller();
    <h2>اطلاعات محصول</h2>
    @if (item.isFreeSend || seller?.hasFreeSendPrediction) {
      <p class="free">
        <img src="/assets/images/send-free.svg" alt="" width="44" height="29" loading="lazy" />
        @if (item.isFreeSend) {
          ارسال رایگان دارد
        } @else {
          <span>
            ارسال رایگان
            <small class="muted">برای سفارش بالای {{ seller!.freeSendPredictionPrice | rial }}</small>
          </span>
        }
      </p>
    }
    @if ((item.isBikeDeliverySend || item.isOwnDeliverySend) && placeOf(seller); as place) {
      <p>
        <app-icon name="location-outline" />
        {{ place }}
      </p>
    }
    <app-fact label="فروشنده:">{{ seller ? seller.name + ' ' + seller.family : '' }}</app-fact>
    <app-fact label="زمان ارسال:">تا {{ item.sendTime }} روز کاری</app-fact>
    @for (terms of allTerms(); track terms.label) {
      <button type="button" class="terms" (click)="show(terms)">
        <app-fact [label]="terms.label">مشاهده</app-fact>
      </button>
    }
    <ng-content />
    @if (item.isCallOnly) {
      <a class="button quiet wide" [href]="state.callAddress">برای قیمت تماس بگیرید</a>
    } @else if (!choice.stock()) {
      <button type="button" class="button quiet wide" disabled>محصول موجود نیست</button>
    }
  `,
  styleUrl: './product-terms.css',
})
export class ProductTermsComponent {
  private readonly ui = inject(UiHelper);
  protected readonly choice = inject(Choice);
  protected readonly state = inject(ProductState);
  /**
   * Rendering this before the product has come would throw, as the template reads its fields
   * without a check.
   */
  protected readonly product = computed(() => this.state.product()!);

  /**
   * Passed on as a field so that the template can call it. It is asked only for products sent by
   * bike or by the seller's own delivery, and an empty result leaves the line out.
   */
  protected readonly placeOf = placeOf;

  /**
   * Lists all three kinds of terms and keeps those whose flag is set, in this order. A product
   * with a guarantee and a refund but no wholesale discount gives two buttons. The template tracks
   * the entries by label, so labels have to differ.
   */
  protected readonly allTerms = computed(() => {
    const product = this.product();
    return [
      {
        isGiven: product.hasDiscountLargeOrder,
        label: 'شرایط فروش عمده:',
        heading: 'شرایط فروش عمده',
        // A function, so that the text is put together only when someone opens it. It uses the
        // product the list was computed from, and a newly loaded product gives a new list.
        text: () => wholesaleTerms(product),
      },
      {
        isGiven: product.hasGuarantee,
        label: 'گارانتی و ضمانت:',
        heading: 'شریط ضمانت',
        text: () => product.guaranteeDescription,
      },
      {
        isGiven: product.referable,
        label: 'ضمانت بازگشت وجه:',
        heading: 'شریط بازگشت وجه',
        text: () => refundTerms(product),
      },
    ].filter(({ isGiven }) => isGiven);
  });

  constructor() {
    // The template asks for this icon by its name, so it is registered before the first rendering.
    addIcons({ locationOutline });
  }

  /**
   * Needs just the heading and the text of an entry, so a further kind of terms requires no change
   * here. The text is built at this point, and nothing waits for the alert to close, as its only
   * button carries no choice.
   */
  protected show({ heading, text }: { heading: string; text(): string }): void {
    void this.ui.alert({
      header: heading,
      message: text(),
      buttons: [{ text: 'بستن', value: null }],
      leavesWithPage: true,
    });
  }
}
