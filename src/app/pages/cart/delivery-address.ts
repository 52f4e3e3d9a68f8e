import {
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  linkedSignal,
  model,
  signal,
} from '@angular/core';
import { UiHelper } from '../../core/ui-helper.ts';
import { outOfCourierReach } from '../../rules/shipping.ts';
import type { CartProductLine } from '../../services/records/order.ts';
import type { UserAddress, UserAddressBook } from '../../services/records/person.ts';
import { AddressFormComponent } from '../../shared/address-form.ts';

/** Where the goods go: one of the member's addresses, a new one or a changed one. */
@Component({
  selector: 'app-delivery-address',
  imports: [AddressFormComponent],
  templateUrl: './delivery-address.html',
  styleUrl: './delivery-address.css',
})
export class DeliveryAddressComponent {
  private readonly ui = inject(UiHelper);
  private readonly injector = inject(Injector);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly book = input.required<UserAddressBook>();
  readonly products = input.required<readonly CartProductLine[]>();
  readonly selectedAddress = model<UserAddress>();

  protected readonly addresses = linkedSignal(() => this.book().buyerUserProductAddresses ?? []);
  /** The form is open, for the chosen address or for a new one. */
  protected readonly addSelected = signal<'new' | 'chosen' | undefined>(undefined);

  protected onSaved(address: UserAddress): void {
    const isNew = this.addSelected() === 'new';
    this.addresses.update((addresses) =>
      isNew ? [...addresses, address] : addresses.map((former) => (former.id === address.id ? address : former)),
    );
    this.close();
    void this.onAnswerSelected(address);
  }

  protected close(): void {
    this.addSelected.set(undefined);
    afterNextRender(() => this.focus(), { injector: this.injector });
  }

  /** Leads the eye, and the keyboard, to the list. */
  focus(): void {
    const find = (what: string) => this.element.querySelector<HTMLElement>(what);
    (find(':checked') ?? find('input') ?? find('button'))?.focus();
  }

  /** A motorbike courier leaves its town for nobody; the back end would refuse to sell such a cart. */
  protected async onAnswerSelected(address: UserAddress): Promise<void> {
    this.selectedAddress.set(address);
    const line = outOfCourierReach(this.products(), address);
    if (!line) return;
    this.ui.toast('امکان ارسال با پیک موتوری برای آدرس شما وجود ندارد');
    const isToEdit = await this.ui.alert({
      header: 'توجه',
      message: [
        'ارسال با پیک موتوری برای محصول',
        line.name,
        `فقط در استان ${line.seller.provinceName} شهر ${line.seller.cityName} مقدور است`,
        '',
        'لطفا آدرس خود را ویرایش کنید و یا محصول را مجدد با شیوه ی ارسال دیگری انتخاب کنید',
      ].join('\n'),
      buttons: [
        { text: 'بستن', value: false },
        { text: 'ویرایش آدرس', value: true },
      ],
      mustChoose: true,
    });
    if (isToEdit) this.addSelected.set('chosen');
  }
}
