import { type SchemaPath, type ValidationError, maxLengthError, validate } from '@angular/forms/signals';

/**
 * The greatest length of something written at length. Unlike `maxLength` it lets the box take more: the browser would cut
 * off what is pasted, without a word.
 */
export const atMost = (path: SchemaPath<string>, most: () => number): void =>
  validate(path, ({ value }) =>
    value().length > most() ? maxLengthError(most(), { message: `حداکثر ${most()} کاراکتر مجاز است` }) : undefined,
  );

/** What a writer must be told. That something is still missing goes without saying. */
export const complaint = (errors: readonly ValidationError[]): string =>
  errors.find(({ message }) => message)?.message ?? '';
