import { windowStorage } from '../device/storage.ts';

/**
 * What members have typed and not stored yet, for as long as the window is open: it outlives a reload, and a session that
 * ended. Each window has its own.
 */

const prefix = 'typed ';
const entryOf = (member: string, place: string) => `${prefix}${member} ${place}`;
/** Beside a text that was sent: which document waits for its answer, or that it was answered. */
const markOf = (member: string, place: string) => `${entryOf(member, place)} sent`;
const thisDocument = String(performance.timeOrigin);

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
  markSent: (member: string, place: string, isAnswered: boolean): void =>
    windowStorage.set(markOf(member, place), isAnswered ? 'answered' : thisDocument),
  wasSent: (member: string, place: string): boolean => !!windowStorage.get(markOf(member, place)),
  /** It was sent, and the page was loaded anew before there was an answer: it may have been stored. */
  mayBeStored(member: string, place: string): boolean {
    const mark = windowStorage.get(markOf(member, place));
    return !!mark && mark !== 'answered' && mark !== thisDocument;
  },
  /** Nobody finds anything of a member who has left by choice. */
  forgetAll(): void {
    for (const entry of windowStorage.names()) if (entry.startsWith(prefix)) windowStorage.remove(entry);
  },
};
