import { Component, ElementRef, afterNextRender, inject, input, output } from '@angular/core';
import { tap } from 'rxjs';
import { dialled } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import type { UserAddress, UserAddressBook } from '../../services/records/person.ts';
import { UserService } from '../../services/user.service.ts';
import { lookingAgain } from '../../shared/calls/looking-again.ts';
import { RecordFormComponent, recordForm } from '../../shared/fields/record-form.ts';
import { addressFields, blankAddress } from './address.fields.ts';
import { CartState } from './cart-state.ts';

/** Writes a new delivery address into the member's book, or changes one. */
@Component({
  selector: 'app-address-form',
  imports: [RecordFormComponent],
  template: `
    <app-record-form [of]="addressForm" [action]="address() ? 'ویرایش کردن' : 'درج آدرس'">
      <button buttons type="button" class="button quiet" (click)="addressForm.reset(); cancelled.emit()">لغو</button>
    </app-record-form>
  `,
})
export class AddressFormComponent {
  private readonly users = inject(UserService);
  private readonly lookAgain = lookingAgain(inject(CartState).book.look);

  /** Where the provinces and cities come from. */
  readonly book = input.required<UserAddressBook>();
  /** The address to change; a new one without it. */
  readonly address = input<UserAddress>();
  readonly saved = output<UserAddress>();
  readonly cancelled = output();

  protected readonly addressForm = recordForm(
    {
      fields: addressFields(this.book),
      blank: blankAddress,
      save: (typed) => this.onChangeAddress(typed),
      ask: null,
      refused: generalError,
      failed: generalError,
    },
    () => {
      const address = this.address();
      return address && { ...address, buyerUserId: 0, countryId: 1, phoneNumber: dialled(address.phoneNumber) };
    },
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => element.querySelector('select')?.focus());
  }

  private onChangeAddress(typed: UserAddress) {
    // Without the zeros in front.
    const address = { ...typed, phoneNumber: typed.phoneNumber.replace(/^0+/, '') };
    return this.users.AddOrUpdateUserProductAddress(address).pipe(
      tap({
        next: ({ status, data }) => status === 'Success' && this.saved.emit({ ...address, id: address.id || data }),
        error: this.lookAgain,
      }),
    );
  }
}
