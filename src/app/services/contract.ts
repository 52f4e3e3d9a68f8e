/**
 * The language of the operation tables. A table has one line per back-end operation, typed by what goes in and what
 * comes back; the client's services and the local back end's handlers are both derived from it. Each file in
 * operations/ holds the table of one subject, its lines grouped by the service that offers them.
 */

export type Status = 'Success' | 'Error' | 'AccessDenied' | 'NotFound';

/** What the back end answers; a refusal has data only where its operation says so. */
export type Answer<Data, Refused = undefined> =
  { status: 'Success'; data: Data } | { status: Exclude<Status, 'Success'>; data?: Refused | null };

export interface Operation<Argument, Reply> {
  /** How the argument travels: in the body, in the address with one of two fixed bodies, or not at all. */
  readonly send: 'get' | 'json' | 'nothing' | 'options';
  /** The last part of the address, where it differs from the method's name. */
  readonly path?: string;
  /** The first part of the address, where it differs from the service's. */
  readonly controller?: string;
  /** What comes back in place of status and data; such an operation refuses with an HTTP failure. */
  readonly answers?: 'record' | 'bytes';
  /** Only for the compiler: no table ever holds a value here. */
  readonly types?: (argument: Argument) => Reply;
}

type Line<Argument, Data, Refused> = Operation<Argument, Answer<Data, Refused>>;

/** GET, the argument's members in the address. */
export const get = <Argument = void, Data = void>(path?: string): Line<Argument, Data, undefined> => ({
  send: 'get',
  path,
});

/** POST with the argument as JSON: a record or a bare number. */
export const json = <Argument, Data = void, Refused = undefined>(path?: string): Line<Argument, Data, Refused> => ({
  send: 'json',
  path,
});

/** POST without a body. */
export const nothing = <Data = void>(path?: string): Line<void, Data, undefined> => ({ send: 'nothing', path });

/** POST with the fixed options record, the argument's members in the address. */
export const options = <Argument = void, Data = void, Refused = undefined>(
  path?: string,
): Line<Argument, Data, Refused> => ({
  send: 'options',
  path,
});

/** POST with JSON that answers a record of its own, without status and data; its refusals are HTTP failures. */
export const account = <Argument, Reply>(path?: string): Operation<Argument, Reply> => ({
  send: 'json',
  path,
  answers: 'record',
});

/** A line that answers a file: `bytes(json<number>())`. Its refusals are HTTP failures. */
export const bytes = <Argument>({ send, path }: Operation<Argument, unknown>): Operation<Argument, Blob> => ({
  send,
  path,
  answers: 'bytes',
});

/** A line that belongs to another controller than its service: `under('Course', json<number>())`. */
export const under = <Argument, Reply>(
  controller: string,
  line: Operation<Argument, Reply>,
): Operation<Argument, Reply> => ({
  ...line,
  controller,
});

/** Where a line is answered, below /api/. The admins' service has no controller of its own and shares the users'. */
export const operationAddress = (
  service: string,
  name: string,
  { controller, path }: Operation<never, unknown>,
): string => `${controller ?? (service === 'Admin' ? 'User' : service)}/${path ?? name}`;
