import { createHash, randomBytes } from 'node:crypto';
import { store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import type { Caller } from './audience.ts';

/** Signing out tells the server nothing, so a member's oldest session gives way to the newest. */
const mostSessions = 20;

const hashOf = (token: string): string => createHash('sha256').update(token).digest('hex');

export function openSession(user: User): string {
  const token = randomBytes(24).toString('base64url');
  const oldest = store.sessions.filter(({ userId }) => userId === user.id).at(-mostSessions);
  store.sessions = store.sessions.filter((session) => session !== oldest);
  store.sessions.push({ tokenHash: hashOf(token), userId: user.id });
  return token;
}

/** Signs the member out on every device. */
export function endSessions(user: User): void {
  store.sessions = store.sessions.filter(({ userId }) => userId !== user.id);
}

export function callerOf(authorization = ''): Caller {
  const hash = hashOf(authorization.replace(/^Bearer /, ''));
  const session = store.sessions.find(({ tokenHash }) => tokenHash === hash);
  return { user: store.users.find((user) => user.id === session?.userId && !user.isBlocked) };
}

/** Locked out by the super admin: every call is refused until the time is up. */
export const isLocked = (user: User): boolean => Date.parse(user.lockedUntil ?? '') > Date.now();
