/*
 * Lets a user pick a solar date from three select lists and keeps it as text in `value`. The text
 * is parsed into a calendar date, the numbers offered in the lists follow from that date and the
 * bounds, and a choice goes back through `set` into the text, which works out the lists anew.
 * Dates are compared as text throughout, so the order holds only while years have four digits and
 * months and days have two.
 */
import { Component, computed, input, model } from '@angular/core';
import { CalendarDate, PersianCalendar } from '@internationalized/date';
import { leadingInt } from '../../rules/numbers.ts';

const calendar = new PersianCalendar();
const months = 'فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند'.split(' ');
const span = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const written = ({ year, month, day }: CalendarDate) =>
  [year, month, day].map((each) => String(each).padStart(2, '0')).join('-');

type Part = 'day' | 'month' | 'year';

/** A day of the solar calendar as "1370-01-01", chosen from three lists that know the length of each month. */
@Component({
  selector: 'app-solar-date',
  template: `
    @for (part of parts(); track part.name) {
      <select #list [attr.aria-label]="part.label" (change)="set(part.name, +list.value)">
        @if (!value()) {
          <option disabled [selected]="true">{{ part.label }}</option>
        }
        @for (number of part.numbers; track number) {
          <option [value]="number" [selected]="!!value() && number === date()[part.name]">
            {{ part.name === 'month' ? months[number - 1] : number }}
          </option>
        }
      </select>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 3fr 5fr 4fr;
      gap: 6px;
    }
    :host select {
      padding-inline: 8px 26px;
      background-position-x: left 8px;
    }
  `,
})
export class SolarDateComponent {
  readonly value = model('');
  readonly min = input<number | string>();
  readonly max = input<number | string>();
  protected readonly months = months;

  private readonly bounds = computed(() => [String(this.min() ?? '1300-01-01'), String(this.max() ?? '1410-12-29')]);
  /**
   * Empty text splits into a single part that counts as 0, so the fallbacks give 1370-01-01. That
   * is only a base to work from: the template shows the labels until there is a value.
   */
  protected readonly date = computed(() => {
    const [year, month, day] = this.value().split(/\D/).map(Number);
    return new CalendarDate(calendar, year || 1370, month || 1, day || 1);
  });
  protected readonly parts = computed(() => {
    const date = this.date();
    const [first, last] = this.bounds();
    /** Those within the bounds, and the present one: a stored date may lie outside them. */
    const offered = (part: Part, length: number, numbers: number[]) =>
      numbers.filter((number) => {
        // Compares only as much of the date as the part decides. With a first day of 1400-05-10
        // and a present date of 1400-07-03, month 4 gives "1400-04" and drops out, while month 5
        // gives "1400-05" and stays; `set` then moves the day up to the 10th.
        const start = written(date.set({ [part]: number })).slice(0, length);
        return number === date[part] || (start >= first.slice(0, length) && start <= last.slice(0, length));
      });
    // Stretched to take in a stored year outside the bounds. For 1290 with bounds from 1300 the
    // span starts at 1290, and `offered` then drops 1291 to 1299.
    const years = span(Math.min(date.year, leadingInt(first)), Math.max(date.year, leadingInt(last)));
    return [
      { name: 'day', label: 'روز', numbers: offered('day', 10, span(1, calendar.getDaysInMonth(date))) },
      { name: 'month', label: 'ماه', numbers: offered('month', 7, span(1, 12)) },
      { name: 'year', label: 'سال', numbers: offered('year', 4, years) },
    ] as const;
  });

  /** A day that the new month lacks becomes its last, and one beyond the bounds the nearest within them. */
  protected set(part: Part, number: number): void {
    // The middle one of three sorted texts is the choice itself or the bound it went past. This
    // needs a lower bound that is not after the upper one.
    const [, day] = [...this.bounds(), written(this.date().set({ [part]: number }))].sort();
    this.value.set(day);
  }
}
