import { type FieldTree, type SchemaPath, type SchemaPathTree, validate } from '@angular/forms/signals';
import { latinDigits, rial, typedNumber, typedPhone, typedWhole } from '../../rules/numbers.ts';
import { isAddress } from '../../rules/texts.ts';

export interface Option {
  value: number | string | boolean;
  text: string;
}

/** A `url` is an address that the back end takes; `latin` is any other text that reads from the left. */
type TextType = 'text' | 'email' | 'password' | 'url' | 'latin' | 'textarea' | 'html';
/** Codes, lengths and sizes: "12:30", "1 MB". A `tel` has only digits. Persian digits become Latin ones. */
type DigitsType = 'tel' | 'digits';
/** Whole numbers, whole toman, and any number. They hold null while empty and NaN while they hold no number. */
type NumberType = 'number' | 'amount' | 'decimal';
/** "1370-01-01" in the solar calendar, the same in the Gregorian one, and "2026-01-01T12:00" in local time. */
type DateType = 'solarDate' | 'date' | 'datetime';

/** One line of a form: what it is called, how it is typed, and what it must hold. */
export interface Field<Model> {
  name: keyof Model & string;
  label: string;
  type?: TextType | DigitsType | NumberType | DateType | 'select' | 'radio' | 'checkbox';
  required?: boolean;
  /** Least and greatest length of a text, value of a number, or date. */
  min?: number | string;
  max?: number | string;
  pattern?: RegExp;
  /** A rule of its own, in its own words; it is asked before the others. */
  problem?(model: Model): string | undefined;
  /** The same where the rule is about other fields too: what is stored must keep it as well. */
  clash?(model: Model): string | undefined;
  placeholder?: string;
  help?: string;
  /** Makes it a short figure on one line, with the icon before its label and its help behind a button. */
  icon?: string;
  autocomplete?: string;
  rows?: number;
  /** Begins a titled group, which holds the following fields too. */
  group?: string;
  /** What a select or radio offers; one choice can narrow the next. */
  options?(model: Model): readonly Option[];
  /** While it doesn't show, a field is "folded": it keeps its value, may be empty and is not checked. */
  isShown?(model: Model): boolean;
  /** A value is checked also then. */
  isCheckedWhenFolded?: boolean;
  /** What else changes when the user changes this field. */
  changes?(model: Model): Partial<Model>;
}

export const isNumeric = ({ type }: Pick<Field<never>, 'type'>): boolean =>
  type === 'number' || type === 'amount' || type === 'decimal';

export const isDateType = (type: Field<never>['type']): boolean => /date/i.test(type ?? '');

export const hasDigits = (type: Field<never>['type']): boolean => type === 'tel' || type === 'digits';

/** Whether somebody writes in it what they would not like to write again. */
export const hasWords = (field: Pick<Field<never>, 'type'> | undefined): boolean =>
  !!field && !isNumeric(field) && !isDateType(field.type) && !/select|radio|checkbox|password/.test(field.type ?? '');

/** What is meant by the text in a field's box. */
export function typedValue(field: Pick<Field<never>, 'type'>, text: string): string | number | null {
  if (field.type === 'decimal') return typedNumber(text);
  if (isNumeric(field)) return typedWhole(text);
  if (isDateType(field.type)) return text || null;
  if (field.type === 'tel') return typedPhone(text);
  return field.type === 'digits' ? latinDigits(text) : text;
}

const missing = 'این مورد را وارد کنید';

/**
 * What is wrong with a field's value, in words for whoever typed it. A value that is `stored` like this keeps its form,
 * whatever today's rules say: else nothing of its record could be saved.
 */
export function problemOf<Model>(field: Field<Model>, model: Model, stored: Partial<Model> = {}): string | undefined {
  const value = model[field.name];
  const isFolded = field.isShown?.(model) === false;
  if (isFolded && !field.isCheckedWhenFolded) return undefined;
  if (field.type === 'checkbox') return field.clash?.(model);
  const isEmpty = value == null || value === '';
  const isUntouched = !isEmpty && value === stored[field.name];
  const own = field.clash?.(model) ?? (isUntouched ? undefined : field.problem?.(model));
  if (own) return own;
  if (field.options) {
    const isChosen = field.options(model).some((option) => option.value === value && value !== '');
    return field.required && !isChosen ? 'یک مورد را انتخاب کنید' : undefined;
  }
  if (isEmpty) return field.required && !isFolded ? missing : undefined;
  // The lists of a solar date offer no day beyond its bounds.
  if (isUntouched || field.type === 'solarDate') return undefined;
  if (isNumeric(field)) return numberProblem(field, Number(value));
  return isDateType(field.type) ? dateProblem(field, String(value)) : textProblem(field, String(value));
}

type Limits = Pick<Field<never>, 'type' | 'min' | 'max' | 'pattern'>;

function numberProblem({ type, min, max }: Limits, value: number): string | undefined {
  const written = type === 'amount' ? rial : String;
  if (type === 'decimal' && !Number.isFinite(value)) return 'یک عدد وارد کنید';
  if (type !== 'decimal' && !Number.isSafeInteger(value)) return 'یک عدد صحیح و بدون ممیز وارد کنید';
  if (type !== 'decimal' && min === undefined && value < 0) return 'عدد منفی مجاز نیست';
  if (value < Number(min)) return `حداقل مقدار ${written(min)} است`;
  if (value > Number(max)) return `حداکثر مقدار ${written(max)} است`;
  return undefined;
}

function dateProblem({ min, max }: Limits, value: string): string | undefined {
  const day = value.slice(0, 10);
  if (min && day < String(min)) return `تاریخ نباید پیش از ${String(min).replaceAll('-', '/')} باشد`;
  if (max && day > String(max)) return `تاریخ نباید پس از ${String(max).replaceAll('-', '/')} باشد`;
  return undefined;
}

function textProblem({ type, min, max, pattern }: Limits, value: string): string | undefined {
  if (value.length < Number(min)) return `حداقل ${min} کاراکتر وارد کنید`;
  if (value.length > Number(max)) return `حداکثر ${max} کاراکتر مجاز است`;
  if (type === 'url' && !isAddress(value)) return 'آدرس باید با https یا http شروع شود، یا مسیری از همین سایت باشد';
  if (pattern && !pattern.test(value)) return 'مقدار وارد شده معتبر نیست';
  return undefined;
}

/**
 * The rules of a field table, for `form(model, rules(fields))`; `stored` is what the record holds already. They set no
 * limits on the boxes themselves: the browser would cut off what is pasted, without a word.
 */
export const rules =
  <Model extends object>(fields: readonly Field<Model>[], stored?: () => Partial<Model>) =>
  (path: SchemaPathTree<Model>): void => {
    for (const field of fields) {
      validate((path as unknown as Record<string, SchemaPath<unknown>>)[field.name], ({ valueOf }) => {
        const message = problemOf(field, valueOf(path as unknown as SchemaPath<Model>) as Model, stored?.());
        return message ? { kind: 'field', message } : undefined;
      });
    }
  };

/** Leads whoever sent an unfinished form to what is missing, for `submit(form, { onInvalid: toFirstProblem, … })`. */
export const toFirstProblem = (form: FieldTree<unknown>): void =>
  form().errorSummary()[0]?.fieldTree().focusBoundControl();
