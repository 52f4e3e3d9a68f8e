import {
  Component,
  type ElementRef,
  type Signal,
  type WritableSignal,
  computed,
  effect,
  input,
  linkedSignal,
  output,
  inject,
  untracked,
  viewChild,
} from '@angular/core';
import { type FieldTree, form } from '@angular/forms/signals';
import type { Observable } from 'rxjs';
import { fromHere } from '../../core/navigation/here.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { latinDigits } from '../../rules/numbers.ts';
import type { Answer } from '../../services/contract.ts';
import { type Act, acts } from '../calls/acts.ts';
import { type Field, hasDigits, isDateType, isNumeric, problemOf, rules } from './field.ts';
import { FieldsComponent } from './fields.ts';

/** A form and the act that stores it. */
export interface Editing<Model> extends Act {
  fields: readonly Field<Model>[];
  /** Every key of the model, with its value in an empty form. */
  blank: Model;
  /** What is wrong with the record as a whole; it is told at sending, and nothing is sent. */
  check?(model: Model): string | undefined;
  save(model: Model): Observable<Answer<unknown, unknown>>;
}

export interface RecordForm<Model> {
  readonly fields: readonly Field<Model>[];
  readonly model: WritableSignal<Model>;
  readonly form: FieldTree<Model>;
  /** The labels of the fields that keep it from being sent. */
  readonly unfinished: Signal<string[]>;
  /** Answers whether the record was stored; what was typed stays either way. */
  submit(): Promise<boolean>;
  /** Back to what it started with. */
  reset(): void;
}

/** What a record may say of a model's members: the back end leaves some out, or sends null. */
export type Start<Model> = { readonly [Key in keyof Model]?: Model[Key] | null } | null | undefined;

/** The form starts anew whenever `start` changes. Call it where a component builds its fields. */
export function recordForm<Model extends object>(
  editing: Editing<Model>,
  start?: () => Start<Model>,
): RecordForm<Model> {
  const ui = inject(UiHelper);
  const act = acts();
  const local = localForm(editing, start);
  return {
    ...local,
    async submit() {
      if (local.unfinished().length) return false;
      const objection = editing.check?.(local.model());
      if (objection) ui.unSuccessToast(objection);
      return !objection && !!(await act(editing.save(local.model()), editing));
    },
  };
}

/**
 * A stored value as the form holds it: a number may come as a text. A null must not turn into what a new record begins with:
 * that would be saved.
 */
function fieldValue(stored: unknown, beginning: unknown, type: Field<never>['type']): unknown {
  if (isNumeric({ type }) && typeof stored === 'string') return stored ? Number(stored) : null;
  if (stored !== null) return hasDigits(type) ? latinDigits(String(stored)) : stored;
  if (Array.isArray(beginning)) return [];
  if (typeof beginning === 'boolean') return false;
  return typeof beginning === 'string' && !isDateType(type) ? '' : null;
}

/** A form that is sent nowhere: the screen takes its model once it is complete. */
export function localForm<Model extends object>(
  { fields, blank }: Pick<Editing<Model>, 'fields' | 'blank'>,
  start: () => Start<Model> = () => undefined,
): RecordForm<Model> {
  const stored = computed(() => {
    const record = start();
    const keys = (Object.keys(blank) as (keyof Model)[]).filter((key) => record?.[key] !== undefined);
    const typeOf = (key: keyof Model) => fields.find(({ name }) => name === key)?.type;
    return Object.fromEntries(
      keys.map((key) => [key, fieldValue(record?.[key], blank[key], typeOf(key))]),
    ) as Partial<Model>;
  });
  const first = computed((): Model => ({ ...blank, ...stored() }));
  const model = linkedSignal(first);
  const tree = form(model, rules(fields, stored));
  const untouch = () => (tree as FieldTree<unknown>)().reset();
  effect(() => first() && untracked(untouch));
  const unfinished = computed(() =>
    fields.filter((field) => problemOf(field, model(), stored())).map(({ label }) => label.replace(/:\s*$/, '')),
  );

  return {
    fields,
    model,
    form: tree,
    unfinished,
    submit: async () => !unfinished().length,
    reset() {
      model.set(first());
      untouch();
    },
  };
}

/** Fields, button and act in one. A screen's own things stand `[above]` the fields, below them, or among the `[buttons]`. */
@Component({
  selector: 'app-record-form',
  imports: [FieldsComponent],
  template: `
    <form #paper novalidate tabindex="-1" [attr.aria-label]="heading()" (submit)="$event.preventDefault(); send()">
      @if (heading()) {
        <h2>{{ heading() }}</h2>
      }
      <ng-content select="[above]" />
      <app-fields [fields]="of().fields" [form]="of().form" />
      <ng-content />
      <div class="foot" bottom>
        <button #button class="button" [disabled]="!!obstacle()">{{ action() }}</button>
        <ng-content select="[buttons]" />
        <p class="muted">{{ obstacle() }}</p>
      </div>
    </form>
  `,
  styleUrl: './record-form.css',
})
export class RecordFormComponent<Model extends object> {
  readonly of = input.required<RecordForm<Model>>();
  readonly heading = input<string>();
  /** The button's text. */
  readonly action = input.required<string>();
  /** Why it can't be sent, beyond what its fields say. */
  readonly blocked = input('');
  /** What was stored. */
  readonly saved = output<Model>();

  private readonly lead = fromHere();
  private readonly paper = viewChild.required<ElementRef<HTMLElement>>('paper');
  private readonly button = viewChild<ElementRef<HTMLElement>>('button');
  protected readonly obstacle = computed(() => {
    const labels = this.of().unfinished();
    const more = labels.length > 3 ? ` و ${labels.length - 3} مورد دیگر` : '';
    return this.blocked() || (labels.length ? `کامل کنید: ${labels.slice(0, 3).join('، ')}${more}` : '');
  });

  constructor() {
    // A save may leave nothing to send, and a button that is disabled loses the focus.
    effect(() => {
      if (!this.obstacle() || this.button()?.nativeElement !== document.activeElement) return;
      this.paper().nativeElement.focus({ preventScroll: true });
    });
  }

  /** For one record after another: empties the form, scrolls to its beginning and puts the focus there. */
  startAnew(): void {
    this.of().reset();
    const paper = this.paper().nativeElement;
    paper.focus({ preventScroll: true });
    paper.firstElementChild!.scrollIntoView({ block: 'nearest' });
  }

  protected async send(): Promise<void> {
    const model = this.of().model();
    if (!this.obstacle() && (await this.of().submit())) this.lead(() => this.saved.emit(model));
  }
}
