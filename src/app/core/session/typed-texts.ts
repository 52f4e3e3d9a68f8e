import { windowStorage } from '../device/storage.ts';

/**
 * What members have typed and not stored yet, for as long as the window is open: it outlives a reload, and a session that
 * ended. Each window has its own.
 */

const prefix = 'typed ';
const entryOf = (member: string, place: string) => `${prefix}${member} ${place}`;
const markOf = (member: string, place: string) => `${entryOf(member, place)} sent`;

export const typedTexts = {
  /** What a visitor has typed is found by the member who signs in next. */
  read(member: string, place: string): object {
    const text = windowStorage.get(entryOf(member, place)) ?? windowStorage.get(entryOf('', place));
    return text ? JSON.parse(text) : {};
  },
  write(member: string, place: string, typed: object): void {
    windowStorage.remove(entryOf('', place));
    if (Object.keys(typed).length) return windowStorage.set(entryOf(member, place), JSON.stringify(typed));
    for (const entry of [entryOf(member, place), markOf(member, place)]) windowStorage.remove(entry);
  },
  /** What stands there is being sent, or was sent and not stored. */
  markSent: (member: string, place: string): void => windowStorage.set(markOf(member, place), 'yes'),
  wasSent: (member: string, place: string): boolean => !!windowStorage.get(markOf(member, place)),
  /** Nobody finds anything of a member who has left by choice. */
  forgetAll(): void {
    for (const entry of windowStorage.names()) if (entry.startsWith(prefix)) windowStorage.remove(entry);
  },
};
