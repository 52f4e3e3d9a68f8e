/*
 * Opens and closes accounts, gives and suspends roles, and changes e-mail addresses. Each
 * operation finds the member, makes its checks and ends in change, which writes the fields and
 * stamps lastUpdateDate. The checks come before the first write, so a refused request leaves the
 * member untouched.
 */
import type { ChangeEmailRequest, UserRoleRequest } from '../../../src/app/services/records/user.ts';
import type { User } from '../../store/people.ts';
import { setRole } from '../access/roles.ts';
import { endSessions } from '../access/sessions.ts';
import { byEmail, forgetMistakes, isEmail } from '../account/sign-in.ts';
import { demand, found, success } from '../common/answers.ts';
import { userById } from '../people/people.ts';

/** Who may come in, and as what. No super admin shuts themselves out: there might be nobody left to undo it. */

interface ByEmail {
  email: string;
}

/**
 * In milliseconds: 12 × 3,600,000 = 43,200,000.
 */
const lockTime = 12 * 3_600_000;

function change(user: User, changes: Partial<User> = {}) {
  Object.assign(user, changes, { lastUpdateDate: new Date().toISOString() });
  return success();
}

export const activate = ({ email }: ByEmail) => change(found(byEmail(email)), { isBlocked: false });

export function block({ email }: ByEmail, admin: User) {
  const user = found(byEmail(email));
  // Compares the objects themselves, so admin must be the very record that the store holds.
  demand(user !== admin);
  // The flag alone would let old sessions work again after activate; ending them makes the member
  // sign in anew.
  endSessions(user);
  return change(user, { isBlocked: true });
}

export function lock({ email }: ByEmail, admin: User) {
  const user = found(byEmail(email));
  demand(user !== admin);
  return change(user, { lockedUntil: new Date(Date.now() + lockTime).toISOString() });
}

/** Also for a member whom wrong passwords hold up: they were told of a lock too. */
export function unlock({ email }: ByEmail) {
  const user = found(byEmail(email));
  forgetMistakes(user);
  return change(user, { lockedUntil: null });
}

export function giveRole({ buyerId, role }: UserRoleRequest) {
  const user = userById(buyerId);
  setRole(user, role, 'Active');
  return change(user);
}

export function suspendRole({ buyerId, role }: UserRoleRequest, admin: User) {
  const user = userById(buyerId);
  // A role that was never held cannot be suspended. A suspended one stays in roles as DeActive.
  demand(role in user.roles && !(user === admin && role === 'SuperAdmin'));
  setRole(user, role, 'DeActive');
  return change(user);
}

export function changeEmail({ userId, email }: ChangeEmailRequest) {
  const user = userById(userId);
  const holder = byEmail(email);
  demand(isEmail(email) && (!holder || holder === user));
  // The holder here is the member or nobody. Saving one's own address again keeps its
  // confirmation; a new address starts unconfirmed.
  return change(user, { email: email.trim(), emailConfirm: !!holder?.emailConfirm });
}
