import { windowStorage } from '../device/storage.ts';

/**
 * What members have typed and not sent yet, for as long as the window is open: it outlives a reload, and a session that
 * ended by itself. Each window has its own.
 */

const prefix = 'typed ';
const entryOf = (member: string, place: string) => `${prefix}${member} ${place}`;

export const typedTexts = {
  /** What a visitor has typed is found by the member who signs in next. */
  read(member: string, place: string): object {
    const text = windowStorage.get(entryOf(member, place)) ?? windowStorage.get(entryOf('', place));
    return text ? JSON.parse(text) : {};
  },
  write(member: string, place: string, typed: object): void {
    windowStorage.remove(entryOf('', place));
    if (Object.keys(typed).length) windowStorage.set(entryOf(member, place), JSON.stringify(typed));
    else windowStorage.remove(entryOf(member, place));
  },
  /** Nobody finds anything of a member who has left by choice. */
  forgetAll(): void {
    for (const entry of windowStorage.names()) if (entry.startsWith(prefix)) windowStorage.remove(entry);
  },
};
