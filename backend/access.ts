import { randomBytes } from 'node:crypto';
import type { Role } from '../src/app/services/records/account.ts';
import { HttpFailure, denied } from './answers.ts';
import { store, type User } from './store.ts';

/** Who sends a request: the member whose session came with it, if any. */
export interface Caller {
  readonly user: User | undefined;
}

/** Tokens of the open sessions; they end with the server. */
const sessions = new Map<string, number>();

export function openSession(user: User): string {
  const token = randomBytes(24).toString('base64url');
  sessions.set(token, user.id);
  return token;
}

export function callerOf(authorization: string | undefined): Caller {
  const id = sessions.get(authorization?.replace(/^Bearer /, '') ?? '');
  return { user: store.users.find((user) => user.id === id && !user.isBlocked) };
}

export const hasRole = (user: User | undefined, role: Role): boolean => user?.roles[role] === 'Active';

/** A handler for signed-in members; anyone else gets 401, on which the client opens the sign-in page. */
export const member =
  <Argument, Reply>(handle: (argument: Argument, user: User) => Reply) =>
  (argument: Argument, caller: Caller): Reply => {
    if (!caller.user) throw new HttpFailure(401);
    return handle(argument, caller.user);
  };

/** A handler for members who hold the role actively. SuperAdmin passes as Admin. */
export const holder = <Argument, Reply>(role: Role, handle: (argument: Argument, user: User) => Reply) =>
  member((argument: Argument, user): Reply | ReturnType<typeof denied<undefined>> =>
    hasRole(user, role) || (role === 'Admin' && hasRole(user, 'SuperAdmin')) ? handle(argument, user) : denied(),
  );
