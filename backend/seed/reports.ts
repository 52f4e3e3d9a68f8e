/*
 * Makes abuse reports about entries and about whole items, and returns them for the caller to
 * store. It reads store.entries and the regular members, so both have to be there first. Ids are
 * given last, by position in the joined list.
 */
import type { Entry, Report } from '../store/entries.ts';
import { store } from '../store/index.ts';
import { ago, daysSince, dice } from './common.ts';
import { reasons } from './content/comments.ts';
import { regulars } from './people.ts';

/** Abuse reports: many on the comments of courses, a few on everything else. */
export function reports(): Report[] {
  const { whole, pick } = dice(8);
  const members = regulars(store.users);

  const report = (
    about: Pick<Report, 'kind' | 'type' | 'itemId' | 'reportId' | 'reportedUserId'>,
    oldest = 60,
  ): Omit<Report, 'id'> => {
    // Capped by the age of what is reported, so that no report is older than its entry. After 20
    // days a report counts as seen and after 40 as verified: one of 30 days is seen but still
    // unverified.
    const days = Math.min(whole(0, 60), oldest);
    // The reported member is left out of the draw, so nobody reports their own entry.
    return {
      ...about,
      reporterUserId: pick(members.filter(({ id }) => id !== about.reportedUserId)).id,
      description: pick(reasons),
      isVerify: days > 40,
      isSeen: days > 20,
      token: '',
      createDate: ago(days),
      lastUpdateDate: ago(days),
    };
  };

  /** Spread over the items, and always on the two that were written last: an answer, and something private. */
  const onEntries = (kind: Entry['kind'], type: Entry['type'], count: number) => {
    const all = store.entries.filter((entry) => entry.kind === kind && entry.type === type && !entry.isTeacherAnswer);
    // With 100 entries and a count of 25 this takes 23 of them, at 0, 4, 8 and so on to 88; the
    // last two, 98 and 99, are added below. Entries of the kind have to exist, as an empty list
    // would yield undefined and break the destructuring.
    const spread = Array.from({ length: count - 2 }, (_, index) => all[Math.floor((index * all.length) / count)]);
    return [...spread, ...all.slice(-2)].map(({ id, userId, itemId, createDate }) =>
      report({ kind, type, itemId, reportId: id, reportedUserId: userId }, daysSince(createDate)),
    );
  };

  const onItem = (kind: Entry['kind'], itemId: number) =>
    report({ kind, type: 'item', itemId, reportId: itemId, reportedUserId: itemId });

  return [
    ...onEntries('course', 'comment', 25),
    ...onEntries('course', 'question', 5),
    ...onEntries('product', 'comment', 4),
    ...onEntries('product', 'question', 4),
    ...[2, 34, 51].map((id) => onItem('course', id)),
    ...[18, 36].map((id) => onItem('product', id)),
  ].map((report, index) => ({ id: index + 1, ...report }));
}
