import { Component, ElementRef, afterNextRender, computed, inject, input, output, signal } from '@angular/core';
import { FormField, form, minLength, required } from '@angular/forms/signals';
import { atMost, complaint } from '../fields/at-most.ts';

/** A card that asks for one text, such as a reply or the reason of a report; it opens ready to be written in. */
@Component({
  selector: 'app-text-card',
  imports: [FormField],
  template: `
    <form class="card" novalidate (submit)="$event.preventDefault(); send.emit(text())">
      <p class="muted">{{ hint() }}</p>
      <h3>{{ heading() }}</h3>
      <label>
        {{ label() }}
        <textarea rows="6" [placeholder]="placeholder()" [formField]="field"></textarea>
      </label>
      <p class="complaint" role="status">{{ complaint() }}</p>
      <div class="buttons">
        <button type="button" class="button quiet" (click)="cancelled.emit()">لغو</button>
        <button class="button" [disabled]="field().invalid()">{{ action() }}</button>
      </div>
    </form>
  `,
  styles: `
    p {
      margin: 0;
    }
    textarea {
      margin-block: 4px 12px;
      field-sizing: content;
      min-height: 9em;
    }
    .buttons {
      display: flex;
      gap: 10px;
    }
    .button {
      flex: 1;
    }
  `,
})
export class TextCardComponent {
  readonly heading = input('گزارش خود را وارد کنید');
  readonly hint = input('در صورت گزارش غلط اکانت شما مسدود خواهد شد');
  readonly label = input('دلیل گزارش:');
  readonly placeholder = input('');
  readonly action = input('ثبت گزارش');
  readonly least = input(1);
  readonly most = input(2000);

  readonly send = output<string>();
  readonly cancelled = output();

  protected readonly text = signal('');
  protected readonly field = form(this.text, (path) => {
    required(path);
    minLength(path, () => this.least());
    atMost(path, this.most);
  });
  protected readonly complaint = computed(() => complaint(this.field().errors()));

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => host.querySelector('textarea')!.focus());
  }
}
