/*
 * Checks the table of operations as a whole: that each line has a handler, and whom each handler
 * lets in. The access tests call handlers directly with no argument, so the refusal has to come
 * before the argument is used. Each test gathers the offending methods and expects an empty list,
 * so a failure names them all.
 */
import { expect, it } from 'vitest';
import { operationAddress } from '../../src/app/services/contract.ts';
import type { Role } from '../../src/app/services/records/account.ts';
import type { Caller } from '../domain/access/audience.ts';
import { HttpFailure, type Refusal } from '../domain/common/answers.ts';
import type { User } from '../store/people.ts';
import { as, aUser, visitor } from '../testing/fixtures.ts';
import { lines } from './lines.ts';
import { operations, type Served } from './operations.ts';

const roles: Role[] = ['Buyer', 'Teacher', 'Seller', 'Admin', 'SuperAdmin'];
const served = [...operations.values()];

/** How a call ends that has no argument: a handler that is reached at all fails or answers something else. */
function outcome({ handle }: Served, caller: Caller): unknown {
  // A handler that gets past the access check usually trips over the undefined argument; that
  // TypeError becomes 'reached', which no test takes for a refusal.
  try {
    return (handle(undefined as never, caller) as Refusal).status;
  } catch (failure) {
    return failure instanceof HttpFailure ? failure.status : 'reached';
  }
}

// Loading `operations` already throws for a handler without a line; this is the other direction.
it('answers every line of every table', () => {
  const unanswered = [...lines].filter(([method, line]) => {
    const [service, name] = method.split('.');
    return !operations.has(operationAddress(service, name, line).toLowerCase());
  });
  expect(unanswered.map(([method]) => method)).toEqual([]);
});

it('sends visitors to sign in wherever it is not open to anyone', () => {
  const open = served.filter(
    (operation) => operation.handle.admits !== 'anyone' && outcome(operation, visitor) !== 401,
  );
  expect(open.map(({ method }) => method)).toEqual([]);
});

it('refuses every role that an operation does not name, and a named one that is not active', () => {
  const admitted = served.flatMap((operation) => {
    const { admits } = operation.handle;
    if (typeof admits === 'string') return [];
    // A SuperAdmin passes wherever an Admin does, so it is no stranger there.
    const isNamed = (role: Role) =>
      admits.roles.includes(role) || (role === 'SuperAdmin' && admits.roles.includes('Admin'));
    // If only an active Teacher is admitted, the other four roles are tried in both states and
    // Teacher as 'DeActive': nine callers.
    const strangers = roles.flatMap((role): User['roles'][] => {
      if (!isNamed(role)) return [{ [role]: 'Active' }, { [role]: 'DeActive' }];
      return admits.mustBeActive ? [{ [role]: 'DeActive' }] : [];
    });
    return strangers
      .filter((held) => outcome(operation, as(aUser(1, { roles: held }))) !== 'AccessDenied')
      .map((held) => `${operation.method} admits ${JSON.stringify(held)}`);
  });
  expect(admitted).toEqual([]);
});

it('opens nothing to visitors but reading, signing in and returning from the gateway', () => {
  const open = served.filter(({ handle }) => handle.admits === 'anyone').map(({ method }) => method);
  expect(open.filter((method) => !/\.(Get|OnlinePayment)|^Account\.(Login|\w*Register)$/.test(method))).toEqual([]);
});
