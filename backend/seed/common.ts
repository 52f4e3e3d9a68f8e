import { localMinute } from '../../src/app/rules/dates.ts';
import { found } from '../domain/common/answers.ts';
import { store } from '../store/index.ts';
import type { User } from '../store/people.ts';

const DAY = 86_400_000;

/** That many days before now; dates stay relative, so that "new" badges and running sales are always right. */
export const ago = (days: number): string => new Date(Date.now() - days * DAY).toISOString();
export const daysSince = (date: string): number => (Date.now() - Date.parse(date)) / DAY;

/** That many days after now as local time without zone, 'YYYY-MM-DDTHH:mm'. */
export const localTimeIn = (days: number): string => localMinute(new Date(Date.now() + days * DAY));

/** A demonstration account, by what its e-mail address begins with. */
export const account = (name: string, users: readonly User[] = store.users): User =>
  found(users.find(({ email }) => email.startsWith(`${name}@`)));

/** The entries of a short list written on one line. */
export const split = (text: string): string[] => text.split('|').map((part) => part.trim());

/** Chance that falls the same way at every start, so that what was seen once can be seen again. */
export function dice(seed: number) {
  let state = seed;
  const next = (): number => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const whole = (low: number, high: number): number => low + Math.floor(next() * (high - low + 1));
  return {
    whole,
    chance: (share: number): boolean => next() < share,
    pick: <Item>(items: readonly Item[]): Item => items[whole(0, items.length - 1)],
  };
}

export const paragraph = (text: string): string => `<p>${text}</p>`;
export const section = (heading: string, items: readonly string[]): string =>
  `<h3>${heading}</h3><ul>${items.map((item) => `<li>${item}</li>`).join('')}</ul>`;
