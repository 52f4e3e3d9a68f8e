/*
 * Builds what the report screens need for one kind of report: its calls, its own address and the
 * link to what was reported. Item and subject are joined to a name, and that name picks the
 * service methods. `reportsOf` wraps this in a provider, so the list and detail components never
 * ask which kind they show.
 */
import { InjectionToken, type Provider } from '@angular/core';
import type { ReportFilter, UserReport } from '../../../services/records/entry.ts';
import { firstPage } from '../kit/unseen.ts';
import { itemService } from './inbox-calls.ts';
import type { Inbox } from './inbox-operations.ts';
import { kindWords } from './inbox-words.ts';

type Item = Inbox['item'];
/** What was reported: something written under the item, or the item itself. */
type Subject = Inbox['kind'] | '';

export const REPORTS = new InjectionToken<ReturnType<typeof reports>>('reports');

/** Makes a screen the review of one kind of abuse report. */
export const reportsOf = (item: Item, subject: Subject, heading: string): Provider => ({
  provide: REPORTS,
  // Runs only when a screen first injects the token, and then within an injection context.
  useFactory: () => reports(item, subject, heading),
});

function reports(item: Item, subject: Subject, heading: string) {
  const api = itemService(item);
  // `as const` keeps the exact name as a type, so the method names made from it below are checked.
  // `Course` and `Question` give `GetAdminCourseQuestionReportsByFilter`; an empty subject gives
  // `GetAdminCourseReportsByFilter`.
  const name = `${item}${subject}` as const;
  return {
    heading,
    address: `/AdminPanel/Report${name}`,
    isAboutPost: !!subject,
    // With a subject the link opens the thread in the moderator's inbox, without one it opens the
    // item's own page.
    targetOf: (report: UserReport) => (subject ? threadOf(item, subject, report) : itemOf(item, report)),

    page: (filter: ReportFilter) => api[`GetAdmin${name}ReportsByFilter`](filter),
    unseen: () => api[`GetAdminUnSeen${name}ReportsList`](),
    count: () => api[`GetAdmin${name}ReportsListCount`](),
    detail: (id: number) => api[`GetAdmin${name}ReportDetailsById`](id),
    // Takes the whole report, as an offer hands over its record, but sends only the id.
    verify: ({ id }: UserReport) => api[`AdminVerify${name}Report`](id),
    deVerify: ({ id }: UserReport) => api[`AdminDeVerify${name}Report`](id),
  };
}

/**
 * Courses have no prefix in the inbox addresses: a course comment leads to `/AdminPanel/Comments`,
 * a product comment to `/AdminPanel/ProductComments`. The item's id follows in the path, and
 * `reportId` goes under the key by which the inbox finds its thread.
 */
const threadOf = (item: Item, kind: Inbox['kind'], { courseId, courseName, reportId }: UserReport) => ({
  text: courseName,
  link: [`/AdminPanel/${item === 'Product' ? item : ''}${kind}s`, courseId],
  query: { ...firstPage, [kindWords[kind].threadKey]: reportId },
});

/** A report on an item names it in the place of the reported member. */
const itemOf = (item: Item, { courseName, reportedUserId }: UserReport) => ({
  text: `${item === 'Course' ? 'دوره ی' : 'کالای'}: ${courseName}`,
  link: [item === 'Course' ? '/c' : '/p', reportedUserId],
  query: {},
});
