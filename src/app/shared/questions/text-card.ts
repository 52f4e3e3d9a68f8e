import {
  Component,
  ElementRef,
  Injector,
  type OnInit,
  afterNextRender,
  inject,
  input,
  output,
  runInInjectionContext,
} from '@angular/core';
import { type RecordForm, sentForm } from '../fields/form-state.ts';
import { RecordFormComponent } from '../fields/record-form.ts';

export interface Written {
  text: string;
  isPrivate: boolean;
}

/** A card that asks for one text, such as a comment or the reason of a report. */
@Component({
  selector: 'app-text-card',
  imports: [RecordFormComponent],
  template: `
    <section class="card">
      <p class="muted">{{ hint() }}</p>
      <app-record-form [heading]="heading()" [action]="action()" [of]="form" (saved)="closed.emit()">
        @if (!isStanding()) {
          <button buttons type="button" class="button quiet" (click)="form.reset(); closed.emit()">لغو</button>
        }
      </app-record-form>
    </section>
  `,
  styles: `
    :host {
      --foot-position: static;
      display: block;
    }
    :host([hidden]) {
      display: none;
    }
    p {
      margin: 0;
    }
  `,
})
export class TextCardComponent implements OnInit {
  private readonly injector = inject(Injector);

  readonly heading = input('گزارش خود را وارد کنید');
  readonly hint = input('در صورت گزارش غلط اکانت شما مسدود خواهد شد');
  readonly label = input('دلیل گزارش:');
  readonly placeholder = input('دلیل گزارش خود را وارد کنید');
  readonly action = input('ثبت گزارش');
  readonly least = input(1);
  /** The label of a checkbox that keeps the text from the public; without it there is no such choice. */
  readonly privacy = input('');
  /** Always on the page. Any other card was opened by the user: it takes the focus, and can be cancelled. */
  readonly isStanding = input(false);

  /** Tells the card from others of its page: what is written in it is kept until it was sent or cancelled. */
  readonly name = input.required<string>();

  /** Answers whether the text has arrived. */
  readonly send = input.required<(written: Written) => Promise<boolean>>();
  /** It was sent or cancelled. */
  readonly closed = output();

  form!: RecordForm<Written>;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => {
      if (this.isStanding()) return;
      host.querySelector('textarea')!.focus({ preventScroll: true });
      host.scrollIntoView({ block: 'nearest' });
    });
  }

  /** The fields are worded by inputs, which the constructor doesn't know yet. */
  ngOnInit(): void {
    const text = { label: this.label(), placeholder: this.placeholder(), min: this.least(), max: 2000 };
    this.form = runInInjectionContext(this.injector, () =>
      sentForm<Written>(
        {
          fields: [
            { name: 'text', type: 'textarea', rows: 6, required: true, ...text },
            { name: 'isPrivate', type: 'checkbox', label: this.privacy(), isShown: () => !!this.privacy() },
          ],
          blank: { text: '', isPrivate: false },
          keptFor: this.name,
        },
        (written) => this.send()(written),
      ),
    );
  }
}
