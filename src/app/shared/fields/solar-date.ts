import { Component, computed, input, model } from '@angular/core';
import { CalendarDate, PersianCalendar } from '@internationalized/date';

const calendar = new PersianCalendar();
const months = 'فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند'.split(' ');
const span = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const yearOf = (date: unknown, otherwise: number) => Number.parseInt(String(date), 10) || otherwise;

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

  protected readonly date = computed(() => {
    const [year, month, day] = this.value().split(/\D/).map(Number);
    return new CalendarDate(calendar, year || 1370, month || 1, day || 1);
  });
  protected readonly parts = computed(() => {
    const { year } = this.date();
    const years = span(Math.min(year, yearOf(this.min(), 1300)), Math.max(year, yearOf(this.max(), 1410)));
    return [
      { name: 'day', label: 'روز', numbers: span(1, calendar.getDaysInMonth(this.date())) },
      { name: 'month', label: 'ماه', numbers: span(1, 12) },
      { name: 'year', label: 'سال', numbers: years },
    ] as const;
  });

  /** A day that the new month lacks becomes its last. */
  protected set(part: 'day' | 'month' | 'year', number: number): void {
    const { year, month, day } = this.date().set({ [part]: number });
    this.value.set([year, month, day].map((each) => String(each).padStart(2, '0')).join('-'));
  }
}
