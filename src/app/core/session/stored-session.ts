import { settings } from '../../../settings.ts';
import type { Role, Session } from '../../services/records/account.ts';
import { decipher, encipher } from './cipher.ts';
import { emailEntry, markerEntry, roleEntries, tokenEntry } from './session-entries.ts';

export interface Member extends Session {
  email: string;
}

/**
 * A session as local storage keeps it. Other windows look at the token, new ones at the marker: whoever sees either finds
 * all that stands before it.
 */
export function toEntries({ token, roles, email }: Member): [entry: string, text: string][] {
  const secret = ([entry, text]: [string, string]): [string, string] => [entry, encipher(text, settings.passPhrase)];
  return [...Object.entries(roles).map(secret), [emailEntry, email], secret([tokenEntry, token]), [markerEntry, '1']];
}

/** Entries that are broken or foreign count as none. */
export function fromEntries(textOf: (entry: string) => string | null): Member | undefined {
  const read = (entry: Role | typeof tokenEntry) => decipher(textOf(entry) ?? '', settings.passPhrase);
  const token = read(tokenEntry);
  if (!token) return undefined;
  const roles: Session['roles'] = {};
  for (const role of roleEntries) {
    const state = read(role);
    if (state === 'Active' || state === 'DeActive') roles[role] = state;
  }
  return { token, roles, email: textOf(emailEntry) ?? '' };
}
