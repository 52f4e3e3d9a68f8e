import {
  type FieldTree,
  type SchemaPath,
  type SchemaPathTree,
  email,
  max,
  maxLength,
  min,
  minLength,
  pattern,
  required,
} from '@angular/forms/signals';

/** One line of a form: what it is called, how it is typed, and what it must hold. */
export interface Field<Model> {
  name: keyof Model & string;
  label: string;
  type?: 'text' | 'email' | 'password' | 'tel' | 'number' | 'textarea' | 'select' | 'checkbox';
  required?: boolean;
  /** Least and greatest length of a text, or value of a number. */
  min?: number;
  max?: number;
  pattern?: RegExp;
  placeholder?: string;
  autocomplete?: string;
  rows?: number;
  /** What a select offers; a function reads signals, so that one choice can narrow the next. */
  options?: () => readonly { value: number | string; text: string }[];
}

/** Leads whoever sent an unfinished form to what is missing, for `submit(form, { onInvalid: toFirstProblem, … })`. */
export const toFirstProblem = (form: FieldTree<unknown>): void =>
  form().errorSummary()[0]?.fieldTree().focusBoundControl();

/** The rules of a field table, for `form(model, rules(fields))`. */
export const rules =
  <Model extends object>(fields: readonly Field<Model>[]) =>
  (path: SchemaPathTree<Model>): void => {
    for (const field of fields) {
      const at = (path as unknown as Record<string, SchemaPath<never>>)[field.name];
      if (field.required) required(at);
      if (field.type === 'number') {
        if (field.min != null) min(at as unknown as SchemaPath<number | null>, field.min);
        if (field.max != null) max(at as unknown as SchemaPath<number | null>, field.max);
        continue;
      }
      const text = at as unknown as SchemaPath<string>;
      if (field.type === 'email') email(text);
      if (field.min != null) minLength(text, field.min);
      if (field.max != null) maxLength(text, field.max);
      if (field.pattern) pattern(text, field.pattern);
    }
  };
