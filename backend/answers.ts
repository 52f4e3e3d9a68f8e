import type { Operation } from '../src/app/services/contract.ts';
import type { Caller } from './access.ts';

/** What the server must implement for a table of operations: one handler for each of its lines, typed alike. */
export type Handlers<Operations> = {
  readonly [Name in keyof Operations]: Operations[Name] extends Operation<infer Argument, infer Reply>
    ? (argument: Argument, caller: Caller) => Reply
    : never;
};

export const success = <Data = void>(data: Data = undefined as Data) => ({ status: 'Success', data }) as const;
export const error = <Data = undefined>(data?: Data) => ({ status: 'Error', data }) as const;
export const denied = <Data = undefined>(data?: Data) => ({ status: 'AccessDenied', data }) as const;
export const notFound = <Data = undefined>(data?: Data) => ({ status: 'NotFound', data }) as const;

/** An answer outside the usual form: an HTTP status with a plain text, to which the client reacts by itself. */
export class HttpFailure extends Error {
  readonly status: number;
  constructor(status: number, text = '') {
    super(text);
    this.status = status;
  }
}
