import { Component, input, linkedSignal, model } from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { latinDigits } from '../../rules/numbers.ts';

/** A whole number, typed in Latin or Persian digits; a native number input would drop the latter without a word. */
@Component({
  selector: 'app-number-input',
  template: `
    <input
      type="text"
      inputmode="numeric"
      dir="ltr"
      [id]="inputId()"
      [placeholder]="placeholder()"
      [value]="text()"
      [attr.aria-invalid]="touched() && invalid()"
      [attr.aria-describedby]="describedBy() || null"
      (input)="take($event)"
      (blur)="touched.set(true)"
    />
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class NumberInputComponent implements FormValueControl<number | null> {
  readonly value = model<number | null>(null);
  readonly touched = model(false);
  readonly invalid = input(false);
  readonly inputId = input('');
  readonly placeholder = input('');
  readonly describedBy = input('');

  /** What stands in the box: kept as typed while it still means the value. */
  protected readonly text = linkedSignal<number | null, string>({
    source: this.value,
    computation: (value, previous) =>
      previous && read(previous.value) === value ? previous.value : String(value ?? ''),
  });

  protected take(event: Event): void {
    const box = event.target as HTMLInputElement;
    const digits = latinDigits(box.value).replace(/\D/g, '');
    if (digits !== latinDigits(box.value)) box.value = digits;
    this.text.set(box.value);
    this.value.set(read(box.value));
  }
}

const read = (text: string): number | null => (text === '' ? null : Number(latinDigits(text)));
