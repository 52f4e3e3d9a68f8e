/*
 * Shows either the off code in use, with a button to remove it, or a small form to enter one.
 * Sending a code remembers it, applies the answer to the shared CartState and then explains what
 * the code covers. The box is also watched for a code that was typed but never sent, so that a
 * payment can be held up until it is applied or cleared.
 */
import { Component, ElementRef, computed, inject, input, signal } from '@angular/core';
import { tap } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { OrderService } from '../../services/order.service.ts';
import type { CartDetail } from '../../services/records/order.ts';
import { PageReads } from '../../shared/calls/page-reads.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { localForm } from '../../shared/fields/form-state.ts';
import { KeepsFocusDirective } from '../../shared/page/keeps-focus.ts';
import { CartState, removal } from './cart-state.ts';
import { explainCode } from './explain-code.ts';

/** Applies an off code to the cart, or takes it away. */
@Component({
  selector: 'app-off-code',
  imports: [FieldsComponent, RialPipe],
  hostDirectives: [KeepsFocusDirective],
  template: `
    @if (cart().isOffCodeUsed) {
      <p>
        کد تخفیف اعمال شده
        <span class="badge">
          {{ cart().usedOffCodePercent ? cart().usedOffCodePercent + '%' : (cart().usedOffCodePrice | rial) }}
        </span>
      </p>
      <button type="button" class="button quiet wide" (click)="presentRemoveOffPrice()">حذف کد تخفیف</button>
    } @else {
      <form
        novalidate
        autocapitalize="characters"
        spellcheck="false"
        (submit)="$event.preventDefault(); onAddOffPrice()"
      >
        <app-fields [fields]="code.fields" [form]="code.form" />
        <button class="button quiet">اعمال کد تخفیف</button>
        @if (isAskedFor() && isUntried()) {
          <p class="warn" role="alert">این کد هنوز اعمال نشده است: آن را اعمال یا پاک کنید.</p>
        }
      </form>
    }
  `,
  styles: `
    p {
      display: flex;
      justify-content: space-between;
      align-items: center;
      margin: 0 0 8px;
    }
    form {
      display: flex;
      flex-wrap: wrap;
      align-items: end;
      gap: 8px;
    }
    app-fields {
      flex: 1 1 6rem;
    }
  `,
})
export class OffCodeComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly orders = inject(OrderService);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  private readonly reads = inject(PageReads);
  private readonly state = inject(CartState);

  readonly cart = input.required<CartDetail>();
  protected readonly code = localForm({
    fields: [{ name: 'OffCode', label: 'کد تخفیف', type: 'latin', placeholder: 'افزودن کد تخفیف' }],
    blank: { OffCode: '' },
  });

  /** What was sent last: a refused code may stay in its box. */
  private readonly tried = signal('');
  /**
   * True when the trimmed text is neither empty nor the code sent last. After AB1 was sent, " AB1
   * " counts as tried and AB2 does not.
   */
  protected readonly isUntried = computed(() => ![this.tried(), ''].includes(this.code.model().OffCode.trim()));
  /**
   * Set only by holdsUp, so that the warning does not show while someone is still typing. It also
   * needs isUntried, and so goes away once the box is emptied or its code is sent.
   */
  protected readonly isAskedFor = signal(false);

  /** Whether a payment has to wait for a code that stands in the box; then the eye is led there. */
  holdsUp(): boolean {
    // A cart with a code in use shows no form, so text left in the model must not block the
    // payment.
    const isWaiting = !this.cart().isOffCodeUsed && this.isUntried();
    this.isAskedFor.set(isWaiting);
    if (isWaiting) this.element.querySelector('input')?.focus();
    return isWaiting;
  }

  protected async onAddOffPrice(): Promise<void> {
    // What is pasted often brings blanks along.
    const OffCode = this.code.model().OffCode.trim();
    // An empty box is answered here, without a call and without touching the code remembered as
    // tried.
    if (!OffCode) return this.ui.toast('کد تخفیف نامعتبر است');
    // Remembered before the answer comes, so that a refused code left in the box no longer holds
    // up a payment.
    this.tried.set(OffCode);
    // Without an answer, the code may have changed the cart all the same.
    const call = this.orders.AddOffCodeToCart({ OffCode }).pipe(tap({ error: this.reads.watch().lookAgain }));
    await this.run(call, {
      Success: ({ offPercent, offPrice, isProduct, oneCourseOnly, courseId }) => {
        this.code.reset();
        this.ui.toast('کد تخفیف اعمال شد');
        // Takes the code's terms from the answer into the shared cart, where the fields below
        // decide which explanation is given.
        this.state.change({
          isOffCodeUsed: true,
          usedOffCodePercent: offPercent,
          usedOffCodePrice: offPrice,
          isProductOffCode: isProduct,
          oneCourseOnly,
          courseId,
        });
        // Has to follow the change above: explainCode reads isOffCodeUsed from the cart it is
        // given and says nothing while that is unset.
        return explainCode(this.state.cart(), this.ui);
      },
      AccessDenied: 'کد تخفیف استفاده شده است',
      other: 'کد تخفیف نامعتبر است',
    });
  }

  protected async presentRemoveOffPrice(): Promise<void> {
    // Checkout uses the same method for an expired code, but without this argument.
    await this.state.onRemoveOffPrice(removal);
  }
}
