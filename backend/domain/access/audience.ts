import type { Operation } from '../../../src/app/services/contract.ts';
import type { Role } from '../../../src/app/services/records/account.ts';
import type { User } from '../../store/people.ts';
import { denied, HttpFailure, Refused, type Bytes, type Refusal } from '../common/answers.ts';
import { hasRole } from './roles.ts';

/** The back end is closed unless opened: only the four functions here make handlers, and each names whom it admits. */

/** Who sends a request: the member whose session came with it, if any. */
export interface Caller {
  readonly user: User | undefined;
}

export type Audience = 'anyone' | 'members' | { readonly roles: readonly Role[]; readonly mustBeActive: boolean };

export interface Handler<Argument, Reply> {
  (argument: Argument, caller: Caller): Reply;
  readonly admits: Audience;
}

/** What the server owes a subject's table: for each service, one handler for each line, typed alike. */
export type Handlers<Table> = {
  readonly [Service in keyof Table]: {
    readonly [Name in keyof Table[Service]]: Table[Service][Name] extends Operation<infer Argument, infer Reply>
      ? Handler<Argument, Reply extends Blob ? Bytes | Refusal : Reply>
      : never;
  };
};

/** Visitors too. */
export const anyone = <Argument, Reply>(
  handle: (argument: Argument, user: User | undefined) => Reply,
): Handler<Argument, Reply> => admitting('anyone', handle);

/** Signed-in members; anyone else gets 401, on which the client opens the sign-in page. */
export const member = <Argument, Reply>(handle: (argument: Argument, user: User) => Reply): Handler<Argument, Reply> =>
  admitting('members', (argument: Argument, user) => handle(argument, signedIn(user)));

/** Members who hold one of the roles actively. */
export const holder = withRole(true);

/** Members who hold one of the roles, even while it awaits activation or is deactivated. */
export const applicant = withRole(false);

function withRole(mustBeActive: boolean) {
  return <Argument, Reply>(roles: readonly Role[], handle: (argument: Argument, user: User) => Reply) =>
    admitting({ roles, mustBeActive }, (argument: Argument, caller): Reply | ReturnType<typeof denied<undefined>> => {
      const user = signedIn(caller);
      const isAdmitted = roles.some((role) => hasRole(user, role) || (!mustBeActive && role in user.roles));
      return isAdmitted ? handle(argument, user) : denied();
    });
}

function admitting<Argument, Reply>(
  admits: Audience,
  handle: (argument: Argument, user: User | undefined) => Reply,
): Handler<Argument, Reply> {
  const handler = (argument: Argument, { user }: Caller): Reply => {
    try {
      return handle(argument, user);
    } catch (failure) {
      if (failure instanceof Refused) return { status: failure.status } as Reply;
      throw failure;
    }
  };
  return Object.assign(handler, { admits });
}

function signedIn(user: User | undefined): User {
  if (!user) throw new HttpFailure(401);
  return user;
}
