import type { Status } from '../../../src/app/services/contract.ts';

export const success = <Data = void>(data: Data = undefined as Data) => ({ status: 'Success', data }) as const;
export const error = <Data = undefined>(data?: Data) => ({ status: 'Error', data }) as const;
export const denied = <Data = undefined>(data?: Data) => ({ status: 'AccessDenied', data }) as const;
export const notFound = <Data = undefined>(data?: Data) => ({ status: 'NotFound', data }) as const;

export interface Refusal {
  readonly status: Exclude<Status, 'Success'>;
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
