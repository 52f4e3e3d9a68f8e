/*
 * Takes in members' abuse reports on comments, questions and items. Each handler looks up what the
 * report is about as that member sees it, checks the reason and the token, and hands over to one
 * function that stores the report as unseen and unverified.
 */
import type { CourseComment, UserReport } from '../../../src/app/services/records/entry.ts';
import type { Kind } from '../../store/common.ts';
import type { Report } from '../../store/entries.ts';
import { newId, store } from '../../store/index.ts';
import type { User } from '../../store/people.ts';
import { member } from '../access/audience.ts';
import { error, success } from '../common/answers.ts';
import { itemFor } from '../items/items.ts';
import { entryFor, isWritten, type Type } from './threads.ts';

/**
 * Checks nothing itself; the handlers must have done so before.
 */
function report(
  user: User,
  reason: string,
  about: Pick<Report, 'kind' | 'type' | 'itemId' | 'reportId' | 'reportedUserId'>,
) {
  // Taken once, so that both dates of a new report are equal.
  const now = new Date().toISOString();
  store.reports.push({
    ...about,
    id: newId(),
    reporterUserId: user.id,
    description: reason,
    isVerify: false,
    isSeen: false,
    token: '',
    createDate: now,
    lastUpdateDate: now,
  });
  return success();
}

const entryReport = (kind: Kind, type: Type) =>
  member(({ parentId, comment, token }: CourseComment, user) => {
    // The id of the reported entry arrives in parentId. An entry that is inactive or hidden from
    // this member can't be reported and gives Error.
    const entry = entryFor(user, kind, type, parentId);
    if (!entry || !isWritten(token, comment, 2000)) return error();
    const { id: reportId, userId: reportedUserId, itemId } = entry;
    return report(user, comment, { kind, type, itemId, reportId, reportedUserId });
  });

/** The handlers for abuse reports on courses or products and on what is written there. */
export const reportHandlers = (kind: Kind) => ({
  reportComment: entryReport(kind, 'comment'),
  reportQuestion: entryReport(kind, 'question'),

  /** A report on the item itself carries its id in both places. */
  reportItem: member(({ reportId, description, token }: UserReport, user) => {
    const item = itemFor(user, kind, reportId);
    // The reason must have 1 to 2000 characters, as for entries.
    if (!item || !isWritten(token, description, 2000)) return error();
    return report(user, description, {
      kind,
      type: 'item',
      itemId: item.id,
      reportId: item.id,
      reportedUserId: item.id,
    });
  }),
});
