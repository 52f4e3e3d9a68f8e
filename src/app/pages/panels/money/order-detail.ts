/*
 * Lays out one order: a heading with the way back, a block for each line, and the receiver's
 * address if the order has one. It holds no state and calls no service. The order and the means to
 * read a line afresh come down from the parent, and a changed line goes back up for the parent to
 * store.
 */
import { Component, input, output } from '@angular/core';
import { dialled } from '../../../rules/numbers.ts';
import type { CartAddress } from '../../../services/records/order.ts';
import type { SellerCart, SellerCartLine } from '../../../services/records/sale.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import type { Latest } from '../kit/approval.ts';
import { OpenedComponent } from '../kit/opened.ts';
import { OrderLineComponent } from './order-line.ts';

/**
 * A missing phone number becomes an empty string before `dialled` gets it; the other values are
 * passed on as they are.
 */
const addressFacts: Fact<CartAddress>[] = [
  { label: 'نام:', of: ({ name }) => name },
  { label: 'نام خانوادگی:', of: ({ family }) => family },
  { label: 'شماره موبایل:', of: ({ phoneNumber }) => dialled(phoneNumber ?? '') },
  { label: 'شماره ثابت:', of: ({ homePhoneNumber }) => dialled(homePhoneNumber ?? '') },
  { label: 'آدرس:', of: ({ address }) => address },
  { label: 'کد پستی:', of: ({ postCode }) => postCode },
  { label: 'نام شرکت:', of: ({ companyName }) => companyName },
  { label: 'کشور:', of: ({ countryName }) => countryName },
  { label: 'استان:', of: ({ provinceName }) => provinceName },
  { label: 'شهر:', of: ({ cityName }) => cityName },
];

/** One order: the seller's lines, and where they go. */
@Component({
  selector: 'app-order-detail',
  imports: [FactsComponent, OpenedComponent, OrderLineComponent],
  template: `
    <app-opened backText="بازگشت به لیست سفارشات" [heading]="'کد سفارش: ' + order().id" (back)="back.emit()" />
    @for (line of order().productCart; track line.id) {
      <app-order-line [order]="order()" [line]="line" [latest]="latest()" (changed)="changed.emit($event)" />
    }
    @if (order().addressBackup; as address) {
      <section class="card">
        <h2>آدرس گیرنده</h2>
        <app-facts [item]="address" [facts]="addressFacts" />
      </section>
    }
  `,
})
export class OrderDetailComponent {
  /**
   * The template tracks lines by id, so a fresh copy of the order keeps the line components, and
   * with them what is being typed.
   */
  readonly order = input.required<SellerCart>();
  readonly latest = input.required<Latest<SellerCartLine>>();
  /**
   * Passed on from the line as it is. The order on show changes only when the parent hands down a
   * new one.
   */
  readonly changed = output<SellerCartLine>();
  readonly back = output();

  protected readonly addressFacts = addressFacts;
}
