import { json, nothing } from '../contract.ts';
import type { ReportFilter, ReportListPage, UnseenReportEntry, UserReport } from '../records/entry.ts';

/** Reviewing abuse reports on courses and products, and on the comments and questions under them. */
export const reportOperations = {
  Course: {
    GetAdminCourseReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenCourseReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminCourseReportsListCount: nothing<number>(),
    GetAdminCourseReportDetailsById: json<number, UserReport>(),
    AdminVerifyCourseReport: json<number>(),
    AdminDeVerifyCourseReport: json<number>(),

    GetAdminCourseCommentReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenCourseCommentReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminCourseCommentReportsListCount: nothing<number>(),
    GetAdminCourseCommentReportDetailsById: json<number, UserReport>(),
    AdminVerifyCourseCommentReport: json<number>(),
    AdminDeVerifyCourseCommentReport: json<number>(),

    GetAdminCourseQuestionReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenCourseQuestionReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminCourseQuestionReportsListCount: nothing<number>(),
    GetAdminCourseQuestionReportDetailsById: json<number, UserReport>(),
    AdminVerifyCourseQuestionReport: json<number>(),
    AdminDeVerifyCourseQuestionReport: json<number>(),
  },
  Product: {
    GetAdminProductReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenProductReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminProductReportsListCount: nothing<number>(),
    GetAdminProductReportDetailsById: json<number, UserReport>(),
    AdminVerifyProductReport: json<number>(),
    AdminDeVerifyProductReport: json<number>(),

    GetAdminProductCommentReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenProductCommentReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminProductCommentReportsListCount: nothing<number>(),
    GetAdminProductCommentReportDetailsById: json<number, UserReport>(),
    AdminVerifyProductCommentReport: json<number>(),
    AdminDeVerifyProductCommentReport: json<number>(),

    GetAdminProductQuestionReportsByFilter: json<ReportFilter, ReportListPage>(),
    GetAdminUnSeenProductQuestionReportsList: nothing<UnseenReportEntry[]>(),
    GetAdminProductQuestionReportsListCount: nothing<number>(),
    GetAdminProductQuestionReportDetailsById: json<number, UserReport>(),
    AdminVerifyProductQuestionReport: json<number>(),
    AdminDeVerifyProductQuestionReport: json<number>(),
  },
};
