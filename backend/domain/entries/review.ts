/*
 * Lets admins list, open and judge the abuse reports of one kind and type. Each handler starts
 * from the same freshly filtered list, so a report of another kind or type is not found even if
 * its id exists. Opening a report marks it as seen; a verdict leaves that mark alone.
 */
import type { ReportFilter, UserReport } from '../../../src/app/services/records/entry.ts';
import type { Kind } from '../../store/common.ts';
import type { Report } from '../../store/entries.ts';
import { store } from '../../store/index.ts';
import { holder } from '../access/audience.ts';
import { ifAny, success } from '../common/answers.ts';
import { contains, newestFirst, pageOf } from '../common/lists.ts';
import { byId } from '../common/records.ts';
import { allOf } from '../items/managed.ts';

/**
 * An item that is no longer there gives an empty name, and the report stays readable.
 */
const nameOf = ({ kind, itemId }: Report): string => allOf(kind).find(({ id }) => id === itemId)?.name ?? '';
const recordOf = (report: Report): UserReport => ({ ...report, courseId: report.itemId, courseName: nameOf(report) });

/** The admins' handlers for one kind of abuse report. */
export function reportReview(kind: Kind, type: Report['type']) {
  // The filter makes a new array, so sorting leaves the store's order alone, but its elements are
  // the stored reports and changes to them last.
  const all = () => store.reports.filter((report) => report.kind === kind && report.type === type).sort(newestFirst);

  const judge = (isVerify: boolean) =>
    holder(['Admin'], (id: number) => {
      Object.assign(byId(all(), id), { isVerify, lastUpdateDate: new Date().toISOString() });
      return success();
    });

  return {
    page: holder(['Admin'], (filter: ReportFilter) => {
      const reports = all().filter(({ description }) => contains(filter.title, description));
      return ifAny(reports, pageOf(filter, 'reports', reports.map(recordOf)));
    }),
    unseen: holder(['Admin'], () => {
      const unseen = all().filter(({ isSeen }) => !isSeen);
      // Here courseId carries the report's id, unlike in recordOf, where it is the item's.
      const lines = unseen.map((report) => ({ courseId: report.id, courseName: nameOf(report) }));
      return ifAny(lines, lines);
    }),
    count: holder(['Admin'], () => success(all().length)),
    detail: holder(['Admin'], (id: number) => {
      const report = byId(all(), id);
      // Set before the record is copied, so the reply shows the report as seen.
      report.isSeen = true;
      return success(recordOf(report));
    }),
    verify: judge(true),
    deVerify: judge(false),
  };
}
