import { Component, computed, input } from '@angular/core';
import { type FieldTree, FormField, type ValidationError } from '@angular/forms/signals';
import type { Field } from './field.ts';
import { NumberInputComponent } from './number-input.ts';

let instances = 0;

/** Draws a table of fields as a form; the screen builds the form itself and owns its model. */
@Component({
  selector: 'app-fields',
  imports: [FormField, NumberInputComponent],
  templateUrl: './fields.html',
  styleUrl: './fields.css',
})
export class FieldsComponent<Model extends object> {
  readonly fields = input.required<readonly Field<Model>[]>();
  readonly form = input.required<FieldTree<Model>>();
  private readonly prefix = `form${++instances}`;

  protected readonly lines = computed(() => {
    const tree = this.form() as unknown as Record<string, FieldTree<never>>;
    return this.fields().map((field) => ({ ...field, id: `${this.prefix}-${field.name}`, control: tree[field.name] }));
  });

  /** The controls differ in type; each line's own field table says which one it is. */
  protected readonly as = <Value>(control: FieldTree<never>) => control as unknown as FieldTree<Value>;
  protected readonly text = (control: FieldTree<never>) => this.as<string>(control);
  protected readonly number = (control: FieldTree<never>) => this.as<number | null>(control);
  protected readonly flag = (control: FieldTree<never>) => this.as<boolean>(control);

  protected problem(line: { control: FieldTree<never>; type?: string }): string {
    const state = this.text(line.control)();
    return state.touched() && state.errors().length ? describe(state.errors()[0]) : '';
  }
}

function describe(error: ValidationError): string {
  const limits = error as ValidationError & Partial<Record<'minLength' | 'maxLength' | 'min' | 'max', number>>;
  switch (error.kind) {
    case 'required':
      return 'این مورد را وارد کنید';
    case 'email':
      return 'ایمیل معتبر نیست';
    case 'minLength':
      return `حداقل ${limits.minLength} کاراکتر وارد کنید`;
    case 'maxLength':
      return `حداکثر ${limits.maxLength} کاراکتر مجاز است`;
    case 'min':
      return `حداقل مقدار ${limits.min} است`;
    case 'max':
      return `حداکثر مقدار ${limits.max} است`;
    default:
      return error.message ?? 'مقدار وارد شده معتبر نیست';
  }
}
