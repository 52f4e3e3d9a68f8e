import { Component, DestroyRef, ElementRef, computed, inject, input, linkedSignal, model, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormValueControl, ValidationError } from '@angular/forms/signals';
import informationCircleOutline from 'icons/information-circle-outline.svg';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { rial } from '../../rules/numbers.ts';
import { type Field, type Option, isNumeric, typedValue } from './field.ts';
import { HtmlEditorComponent } from './html-editor.ts';
import { whenReleased } from './pressed.ts';
import { SolarDateComponent } from './solar-date.ts';

let instances = 0;

/** The browser's own type of each box. Numbers are typed as texts: a number box drops Persian digits without a word. */
const boxTypes: Record<string, string> = {
  email: 'email',
  password: 'password',
  tel: 'tel',
  date: 'date',
  datetime: 'datetime-local',
};
/** The keyboard that a phone shows; its decimal one has no minus. */
const keyboards: Record<string, string> = { number: 'numeric', amount: 'numeric', decimal: 'decimal', url: 'url' };

/** One field of a table with its label, its help and what is wrong with it. */
@Component({
  selector: 'app-field-line',
  imports: [HtmlEditorComponent, IconDirective, SolarDateComponent],
  host: { '[class.figure]': 'line().icon', '(focusout)': 'leave()' },
  templateUrl: './field-line.html',
  styleUrl: './field-line.css',
})
export class FieldLineComponent implements FormValueControl<unknown> {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly owner = inject(DestroyRef);
  private readonly ui = inject(UiHelper);

  readonly line = input.required<Omit<Field<never>, 'name' | 'changes'>>();
  readonly options = input<readonly Option[]>();
  readonly value = model<unknown>();
  readonly errors = input<readonly ValidationError.WithOptionalFieldTree[]>([]);
  readonly touched = input(false);
  readonly readonly = input(false);
  readonly touch = output();
  /** The user, not the screen, has changed the value. */
  readonly edited = output();

  protected readonly id = `field${++instances}`;
  protected readonly type = computed(() => this.line().type ?? 'text');
  protected readonly boxType = computed(() => boxTypes[this.type()] ?? 'text');
  protected readonly keyboard = computed(() => (Number(this.line().min) < 0 ? null : keyboards[this.type()]));
  /** Several controls share the label. */
  protected readonly isGroup = computed(() => ['radio', 'solarDate', 'html'].includes(this.type()));
  protected readonly isChosen = computed(() => this.options()?.some(({ value }) => value === this.value()));
  /** More typing won't mend it, so it is told at once. */
  private readonly isTooLong = computed(() => !isNumeric(this.line()) && this.text().length > Number(this.line().max));
  protected readonly problem = computed(
    () => ((this.touched() || this.isTooLong()) && this.errors()[0]?.message) || '',
  );
  /** A long amount is hard to read while it is typed, so it is repeated in groups of three. */
  protected readonly help = computed(() => {
    if (this.line().icon) return undefined;
    return this.type() === 'amount' && Number(this.value()) >= 1000 ? rial(Number(this.value())) : this.line().help;
  });
  protected readonly describedBy = computed(() => (this.problem() || this.help() ? `${this.id}-note` : null));

  /** What stands in the box; it stays as it was typed while it still means the value. */
  protected readonly text = linkedSignal<unknown, string>({
    source: this.value,
    computation: (value, previous) => {
      // What is no number stands in the box that it was typed in.
      const text = Number.isNaN(value) ? '' : String(value ?? '');
      if (this.type() === 'date') return text.slice(0, 10);
      if (this.type() === 'datetime') return text.slice(0, 16);
      if (previous && Object.is(typedValue(this.line(), previous.value), value)) return previous.value;
      // A box of one line drops the breaks, and would join the words around them.
      return /textarea|html/.test(this.type()) ? text : text.replace(/(\S)[\r\n]+(?=\S)/g, '$1 ');
    },
  });

  /** Safari's engine resets boxes without completion to this when Back leads to them again. A password stays away. */
  protected readonly textAfterBack = computed(() => (this.type() === 'password' ? null : this.text()));

  constructor() {
    addIcons({ informationCircleOutline });
  }

  protected readonly isLatin = computed(() => !/\p{Script=Arabic}/u.test(this.text()));

  focus(): void {
    this.host.querySelector<HTMLElement>('input, textarea, select, [contenteditable]')?.focus();
  }

  /** What is wrong shows from now on, and pushes down what lies below. */
  protected leave(): void {
    whenReleased.pipe(takeUntilDestroyed(this.owner)).subscribe(() => this.touch.emit());
  }

  protected take(text: string): void {
    this.text.set(text);
    this.choose(typedValue(this.line(), text));
  }

  protected explain(): void {
    void this.ui.alert({
      header: 'توضیحات',
      message: this.line().help,
      buttons: [{ text: 'بستن', value: null }],
      leavesWithPage: true,
    });
  }

  protected choose(value: unknown): void {
    this.value.set(value);
    this.edited.emit();
  }
}
