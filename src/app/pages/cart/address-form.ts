import {
  Component,
  ElementRef,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
import { form } from '@angular/forms/signals';
import { UiHelper } from '../../core/ui-helper.ts';
import { dialled, latinDigits } from '../../rules/numbers.ts';
import type { UserAddress, UserAddressBook } from '../../services/records/person.ts';
import { UserService } from '../../services/user.service.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import { type Field, rules } from '../../shared/fields/field.ts';

/** An address while it is typed; selects hold texts. */
type Draft = Pick<
  UserAddress,
  'title' | 'name' | 'family' | 'companyName' | 'phoneNumber' | 'homePhoneNumber' | 'postCode' | 'address'
> & {
  provinceId: string;
  cityId: string;
};

const blank: Draft = {
  provinceId: '',
  cityId: '',
  title: '',
  name: '',
  family: '',
  companyName: '',
  phoneNumber: '',
  homePhoneNumber: '',
  postCode: '',
  address: '',
};

const choices = (items: readonly { id: number; name: string }[]) => [
  { value: '', text: 'انتخاب کنید' },
  ...items.map(({ id, name }) => ({ value: String(id), text: name })),
];

/** Writes a new delivery address into the member's book, or changes one. */
@Component({
  selector: 'app-address-form',
  imports: [FieldsComponent],
  template: `
    <form novalidate (submit)="$event.preventDefault(); onChangeAddress()">
      <app-fields [fields]="fields" [form]="addressForm" />
      <div class="buttons">
        <button type="button" class="button quiet" (click)="cancelled.emit()">لغو</button>
        <button class="button" [disabled]="addressForm().invalid()">
          {{ address() ? 'ویرایش کردن' : 'درج آدرس' }}
        </button>
      </div>
    </form>
  `,
  styles: `
    .buttons {
      display: grid;
      grid-template-columns: 1fr 2fr;
      gap: 10px;
      margin-block-start: 16px;
    }
  `,
})
export class AddressFormComponent {
  private readonly users = inject(UserService);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();

  /** Where the provinces and cities come from. */
  readonly book = input.required<UserAddressBook>();
  /** The address to change; a new one without it. */
  readonly address = input<UserAddress>();
  readonly saved = output<UserAddress>();
  readonly cancelled = output();

  private readonly typed = linkedSignal<Draft>(() => {
    const address = this.address();
    if (!address) return blank;
    return {
      ...address,
      provinceId: String(address.provinceId),
      cityId: String(address.cityId),
      companyName: address.companyName ?? '',
      phoneNumber: dialled(address.phoneNumber),
      homePhoneNumber: address.homePhoneNumber ?? '',
      postCode: address.postCode ?? '',
    };
  });
  private readonly getCityList = computed(() =>
    this.book().cities.filter(({ provinceId }) => String(provinceId) === this.typed().provinceId),
  );

  protected readonly fields: readonly Field<Draft>[] = [
    {
      name: 'provinceId',
      label: 'استان',
      type: 'select',
      required: true,
      options: () => choices(this.book().provinces),
    },
    { name: 'cityId', label: 'شهر', type: 'select', required: true, options: () => choices(this.getCityList()) },
    { name: 'title', label: 'عنوان آدرس', required: true, max: 200, placeholder: 'عنوان را وارد کنید' },
    { name: 'name', label: 'نام', required: true, min: 3, max: 100, placeholder: 'نام را وارد کنید' },
    {
      name: 'family',
      label: 'نام خانوادگی',
      required: true,
      min: 3,
      max: 200,
      placeholder: 'نام خانوادگی را وارد کنید',
    },
    { name: 'companyName', label: 'نام شرکت', max: 300, placeholder: 'نام اختیاری' },
    {
      name: 'phoneNumber',
      label: 'موبایل گیرنده',
      type: 'tel',
      required: true,
      // Ten digits or more without the zeros in front.
      pattern: /^[0۰٠]*[1-9۱-۹١-٩][0-9۰-۹٠-٩]{9,14}$/,
      max: 15,
      placeholder: 'موبایل را وارد کنید',
    },
    {
      name: 'homePhoneNumber',
      label: 'تلفن ثابت',
      type: 'tel',
      pattern: /^[0-9۰-۹٠-٩]*$/,
      max: 25,
      placeholder: 'تلفن ثابت اختیاری',
    },
    { name: 'postCode', label: 'کدپستی', max: 11, placeholder: 'کدپستی را وارد کنید' },
    {
      name: 'address',
      label: 'آدرس',
      type: 'textarea',
      required: true,
      min: 3,
      max: 2000,
      placeholder: 'آدرس را وارد کنید',
    },
  ];
  protected readonly addressForm = form(this.typed, rules(this.fields));

  constructor() {
    // A parcel must not go to a town that was chosen for another province.
    effect(() => {
      const { cityId } = this.typed();
      if (cityId && !this.getCityList().some(({ id }) => String(id) === cityId)) {
        this.typed.update((typed) => ({ ...typed, cityId: '' }));
      }
    });
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => element.querySelector('select')?.focus());
  }

  protected async onChangeAddress(): Promise<void> {
    if (this.addressForm().invalid()) return;
    const typed = this.typed();
    const address: UserAddress = {
      ...typed,
      id: this.address()?.id ?? 0,
      buyerUserId: 0,
      countryId: 1,
      provinceId: Number(typed.provinceId),
      cityId: Number(typed.cityId),
      // Without the zeros in front.
      phoneNumber: String(Number(latinDigits(typed.phoneNumber))),
      homePhoneNumber: latinDigits(typed.homePhoneNumber),
      postCode: latinDigits(typed.postCode),
    };
    await this.run(this.users.AddOrUpdateUserProductAddress(address), {
      Success: (id) => {
        this.saved.emit({ ...address, id: address.id || id });
        this.ui.successToast();
      },
      other: 'خطایی رخ داده است',
    });
  }
}
