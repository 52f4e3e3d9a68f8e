/*
 * Turns a tool's description of its questions into a working form and shows that form as a card.
 * `figure`, `choice` and `radios` describe single fields, and `figures` names them by their keys,
 * collects their starting values and hands both to `localForm`. Choices and inputs are drawn apart
 * but share one model, so a submitted answer holds both. The component draws what `figures`
 * returned and passes the saved model on through `sent`.
 */
import { Component, input, output } from '@angular/core';
import type { Field } from '../../../shared/fields/field.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { type RecordForm, localForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';

/** A field with the value that it starts with; its name is its key among the others. */
export interface Input<Value> extends Omit<Field<object>, 'name'> {
  start: Value;
}

/**
 * Ties each question to its answer: the keys have to be those of the model, and each `start` has
 * to fit the type of its key.
 */
export type Inputs<Model> = { [Name in keyof Model]: Input<Model[Name]> };

/**
 * Each such field is required. Without a placeholder of its own it hints at its starting value, so
 * a start of 14.7 shows "14.7" once the field is emptied.
 */
export const figure = (
  label: string,
  start: number,
  [min, max]: [number, number],
  icon: string,
  help: string,
  placeholder = String(start),
): Input<number> => ({ type: 'decimal', required: true, label, start, min, max, icon, help, placeholder });

/**
 * `NoInfer` lets the options alone decide the type, so a `start` that is not among them fails to
 * compile instead of widening it.
 */
export const choice = <const Value extends number | string>(
  label: string,
  start: NoInfer<Value>,
  options: readonly (readonly [value: Value, text: string])[],
): Input<Value> => ({ type: 'select', label, start, options: () => options.map(([value, text]) => ({ value, text })) });

export const radios: typeof choice = (...parts) => ({ ...choice(...parts), type: 'radio' });

/** What a tool asks for: the `choices` stand above the `inputs`. */
export interface Questions<Choices, Numbers> {
  subtitle?: string;
  title?: string;
  choices?: Inputs<Choices>;
  inputs: Inputs<Numbers>;
  /** What the reset does: it restores the inputs and leaves the choices, restores all, or empties the inputs. */
  reset?: 'inputs' | 'all' | 'empty';
}

export type Answers<Choices, Numbers> = Choices & Numbers & object;

export interface Figures<Model> extends RecordForm<Model> {
  readonly subtitle?: string;
  readonly title?: string;
  readonly choices: readonly Field<Model>[];
}

/** Call it where a component builds its fields. */
export function figures<Numbers, Choices = unknown>(
  questions: Questions<Choices, Numbers>,
): Figures<Answers<Choices, Numbers>> {
  const { subtitle, title, reset = 'inputs' } = questions;
  const named = (inputs: object = {}) =>
    Object.entries(inputs).map(([name, input]): Field<Answers<Choices, Numbers>> & Input<unknown> => ({
      ...input,
      name,
    }));
  // Object order is field order, so the order in which a tool writes its keys is the order on the
  // page.
  const [choices, fields] = [named(questions.choices), named(questions.inputs)];
  const starts = (some: typeof fields) => Object.fromEntries(some.map(({ name, start }) => [name, start]));
  // Only the inputs go in as the form's own fields, while `blank` covers the choices too, since
  // both live in the model. If both used one key, the input's start would win.
  const form = localForm<Answers<Choices, Numbers>>({
    fields,
    blank: starts([...choices, ...fields]) as Answers<Choices, Numbers>,
  });

  return {
    ...form,
    subtitle,
    title,
    choices,
    reset() {
      // Read before the reset, which would otherwise lose the choices that two of the three modes
      // keep.
      const typed = form.model();
      form.reset();
      if (reset === 'all') return;
      const emptied = Object.fromEntries(fields.map(({ name }) => [name, null]));
      // The later spread wins, so the inputs are replaced and the choices stay. With a choice of
      // 'rotary' and an input that starts at 16 but holds 20, 'inputs' gives 'rotary' and 16, and
      // 'empty' gives 'rotary' and null.
      form.model.set({ ...typed, ...(reset === 'empty' ? emptied : starts(fields)) });
    },
  };
}

/** A tool's form as a card. What a page puts inside stands above its inputs, or `[below]` them. */
@Component({
  selector: 'app-figures',
  imports: [FieldsComponent, RecordFormComponent],
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'of().title ?? of().subtitle' },
  template: `
    <app-record-form [of]="of()" [action]="action()" [blocked]="blocked()" (saved)="sent.emit($event)">
      <ng-container ngProjectAs="[above]">
        @if (of().subtitle || of().title) {
          <hgroup>
            <p class="muted">{{ of().subtitle }}</p>
            @if (of().title) {
              <h2>{{ of().title }}</h2>
            }
          </hgroup>
        }
        @if (of().choices.length) {
          <app-fields [fields]="of().choices" [form]="of().form" />
        }
        <ng-content />
      </ng-container>
      <ng-content select="[below]" />
      <button buttons type="button" class="button quiet" (click)="of().reset(); wasReset.emit()">ریست</button>
    </app-record-form>
  `,
  styles: `
    :host {
      --field-width: 340px;
    }
    p {
      margin: 0;
    }
    h2 {
      text-wrap: balance;
    }
    app-fields {
      --field-width: 240px;
      padding-block-end: 16px;
      border-block-end: 1px solid var(--line);
    }
    app-fields:empty {
      display: none;
    }
  `,
})
export class FiguresComponent<Model extends object> {
  readonly of = input.required<Figures<Model>>();
  readonly action = input('محاسبه');
  /** Why it can't be sent, beyond what its fields say. */
  readonly blocked = input('');
  readonly sent = output<Model>();
  readonly wasReset = output();
}
