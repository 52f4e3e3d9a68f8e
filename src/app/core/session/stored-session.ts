import { settings } from '../../../settings.ts';
import type { Role, Session } from '../../services/records/account.ts';
import { decipher, encipher } from './cipher.ts';
import { emailEntry, markerEntry, roleEntries, tokenEntry } from './session-entries.ts';

export interface Member extends Session {
  email: string;
}

/** A session as local storage keeps it. The marker comes last: whoever sees it finds all the rest. */
export function toEntries({ token, roles, email }: Member): [entry: string, text: string][] {
  const secrets = Object.entries({ [tokenEntry]: token, ...roles });
  return [
    ...secrets.map(([entry, text]): [string, string] => [entry, encipher(text, settings.passPhrase)]),
    [emailEntry, email],
    [markerEntry, '1'],
  ];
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
