/*
 * Lets the member write a new address or change a given one, saves it through UserService and
 * emits the result. The answer to a new address brings only its id, which save keeps in newId;
 * stored then joins it with what was typed, so the parent gets a complete address without reading
 * the book again.
 */
import { Component, ElementRef, afterNextRender, inject, input, output } from '@angular/core';
import { tap } from 'rxjs';
import { dialled } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import type { UserAddress, UserAddressBook } from '../../services/records/person.ts';
import { UserService } from '../../services/user.service.ts';
import { RecordFormComponent, recordForm } from '../../shared/fields/record-form.ts';
import { addressFields, blankAddress } from './address.fields.ts';
import { CartState } from './cart-state.ts';

/** Writes a new delivery address into the member's book, or changes one. */
@Component({
  selector: 'app-address-form',
  imports: [RecordFormComponent],
  template: `
    <app-record-form
      [of]="addressForm"
      [action]="address() ? 'ویرایش کردن' : 'درج آدرس'"
      (saved)="saved.emit(stored($event))"
    >
      <button buttons type="button" class="button quiet" (click)="addressForm.reset(); cancelled.emit()">لغو</button>
    </app-record-form>
  `,
})
export class AddressFormComponent {
  private readonly state = inject(CartState);
  private readonly users = inject(UserService);

  /** Where the provinces and cities come from. */
  readonly book = input.required<UserAddressBook>();
  /** The address to change; a new one without it. */
  readonly address = input<UserAddress>();
  readonly saved = output<UserAddress>();
  readonly cancelled = output();
  /** Of an address that was added. */
  private newId = 0;

  protected readonly addressForm = recordForm(
    {
      fields: addressFields(this.book),
      blank: blankAddress,
      over: { value: () => this.address() && this.state.book.value(), latest: () => this.state.book.latest() },
      // The tap sees the answer before the form does, so newId is set by the time saved fires and
      // stored reads it. An answer without data makes it 0.
      save: (typed) =>
        this.users.AddOrUpdateUserProductAddress(withoutZeros(typed)).pipe(tap(({ data }) => (this.newId = data ?? 0))),
      ask: null,
      refused: generalError,
      failed: generalError,
    },
    () => {
      // buyerUserId and countryId get the same fixed values as in blankAddress, whatever the
      // stored record says, so new and changed addresses start alike.
      const address = this.address();
      return address && { ...address, buyerUserId: 0, countryId: 1, phoneNumber: dialled(address.phoneNumber) };
    },
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The form isn't drawn yet while the constructor runs, so a query made there directly would
    // find no select to focus.
    afterNextRender(() => element.querySelector('select')?.focus());
  }

  /**
   * A changed address keeps its id. A new one has id 0, so newId takes over: 0 with an answer of
   * 57 gives 57. The zeros are cut just as in save, so the emitted number is the one that was
   * sent: 00712 becomes 712.
   */
  protected stored(typed: UserAddress): UserAddress {
    return { ...withoutZeros(typed), id: typed.id || this.newId };
  }
}

/** As the back end keeps the number. */
const withoutZeros = (address: UserAddress): UserAddress => ({
  ...address,
  phoneNumber: address.phoneNumber.replace(/^0+/, ''),
});
