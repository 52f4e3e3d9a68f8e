import { Component, ElementRef, computed, inject } from '@angular/core';
import { heldStep } from '../../core/navigation/inner-step.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { outOfCourierReach } from '../../rules/shipping.ts';
import type { UserAddress } from '../../services/records/person.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { afterChange } from '../../shared/page/after-change.ts';
import { AddressFormComponent } from './address-form.ts';
import { CartState } from './cart-state.ts';

/** Where the goods go: one of the member's addresses, a new one or a changed one. */
@Component({
  selector: 'app-delivery-address',
  imports: [AddressFormComponent, OutcomeComponent],
  templateUrl: './delivery-address.html',
  styleUrl: './delivery-address.css',
})
export class DeliveryAddressComponent {
  private readonly ui = inject(UiHelper);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly state = inject(CartState);

  protected readonly book = this.state.book.value;
  protected readonly addresses = computed(() => this.book()?.buyerUserProductAddresses ?? []);
  /** The form is open, for the chosen address or for a new one. */
  protected readonly form = heldStep<'new' | 'chosen'>('address', (which) => which);
  readonly addSelected = this.form.value;

  constructor() {
    afterChange(this.addSelected, (now) => now || this.focus());
  }

  protected async onSaved(address: UserAddress): Promise<void> {
    const others = this.addresses();
    const buyerUserProductAddresses =
      this.addSelected() === 'new'
        ? [...others, address]
        : others.map((former) => (former.id === address.id ? address : former));
    this.state.book.update((book) => ({ ...book, buyerUserProductAddresses }));
    this.form.close();
    await this.onAnswerSelected(address);
  }

  /** Leads the eye, and the keyboard, to what has to be chosen or typed. */
  focus(): void {
    const find = (what: string) => this.element.querySelector<HTMLElement>(what);
    (find('input:checked') ?? find('select, input') ?? find('button'))?.focus();
  }

  /** A motorbike courier leaves its town for nobody; the back end would refuse to sell such a cart. */
  protected async onAnswerSelected(address: UserAddress): Promise<void> {
    this.state.selectAddress(address);
    const line = outOfCourierReach(this.state.products(), address);
    if (!line) return;
    this.ui.toast('امکان ارسال با پیک موتوری برای آدرس شما وجود ندارد');
    const { provinceId, cityId } = line.seller;
    const province = this.book()?.provinces.find(({ id }) => id === provinceId)?.name ?? 'فروشنده';
    const city = this.book()?.cities.find(({ id }) => id === cityId)?.name ?? 'فروشنده';
    const isToEdit = await this.ui.alert({
      header: 'توجه',
      message: [
        'ارسال با پیک موتوری برای محصول',
        line.name,
        `فقط در استان ${province} شهر ${city} مقدور است`,
        '',
        'لطفا آدرس خود را ویرایش کنید و یا محصول را مجدد با شیوه ی ارسال دیگری انتخاب کنید',
      ].join('\n'),
      buttons: [
        { text: 'بستن', value: false },
        { text: 'ویرایش آدرس', value: true },
      ],
      mustChoose: true,
      leavesWithPage: true,
    });
    if (isToEdit) this.form.open('chosen');
  }
}
