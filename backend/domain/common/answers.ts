import type { Status } from '../../../src/app/services/contract.ts';

export const success = <Data = void>(data: Data = undefined as Data) => ({ status: 'Success', data }) as const;
export const error = <Data = undefined>(data?: Data) => ({ status: 'Error', data }) as const;
export const denied = <Data = undefined>(data?: Data) => ({ status: 'AccessDenied', data }) as const;
export const notFound = <Data = undefined>(data?: Data) => ({ status: 'NotFound', data }) as const;

/** The answer of a list that is NotFound while it has no entries. */
export const ifAny = <Data>(entries: readonly unknown[], data: Data) => (entries.length ? success(data) : notFound());

export interface Refusal {
  readonly status: Exclude<Status, 'Success'>;
}

/** Ends a handler from any depth; its caller gets the status as the answer. */
export class Refused extends Error {
  readonly status: Refusal['status'];
  constructor(status: Refusal['status']) {
    super(status);
    this.status = status;
  }
}

/** Goes on only if the condition holds. Checks come before changes: nothing is undone. */
export function demand(condition: unknown, status: Refusal['status'] = 'Error'): asserts condition {
  if (!condition) throw new Refused(status);
}

/** The record that was looked for; without one the operation answers NotFound. */
export function found<Found>(record: Found | null | undefined): Found {
  demand(record != null, 'NotFound');
  return record;
}

/** The answer to a `bytes` line. The types are those that no browser runs. */
export interface Bytes {
  readonly type: 'image/jpeg' | 'application/pdf' | 'text/plain';
  readonly content: Buffer | string;
}

/** An answer outside the usual form: an HTTP status with a plain text, to which the client reacts by itself. */
export class HttpFailure extends Error {
  readonly status: number;
  constructor(status: number, text = '') {
    super(text);
    this.status = status;
  }
}
