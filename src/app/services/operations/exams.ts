/*
 * Describes the course of an exam: getting a permit, taking the exam, reading the result, and the
 * upkeep of questions and exams by teachers and admins. A member's state is read first; an exam is
 * then made for free, through a payment or from the wallet, begun, answered and ended.
 * CourseService takes the whole group in through its Course key.
 */
import { bytes, json, options } from '../contract.ts';
import type { CourseFilter, CoursePage } from '../records/course.ts';
import type {
  ExamDetail,
  ExamEndRequest,
  ExamFilter,
  ExamPage,
  ExamQuestionFilter,
  ExamQuestionPage,
  ExamQuestionWithTests,
  ExamRow,
  ExamUpdate,
  MemberExamState,
  UserTestQuestionAnswer,
} from '../records/exam.ts';
import type { PaymentVerifyRequest } from '../records/order.ts';
import type { Paging } from '../records/paging.ts';

/**
 * The answer type depends on the way of paying: the free entries give a number, MakeExam and
 * PayExam a string, and the wallet entries an ExamUpdate, so callers can't handle them alike.
 * PhoneMakeExam passes the name of MakeExam and shares its types. The certificate entries wrap
 * json<number>() in bytes, which keeps the request a plain number while the answer is binary. For
 * the answers 1 to 4 the position is part of the operation's name: switching on the third means
 * calling ActiveAnswer3ById, since the number sent has no field for it.
 */
export const examOperations = {
  Course: {
    // Permits. Without one the state comes with "NotFound".
    GetExamCoursesByFilter: json<CourseFilter, CoursePage>(),
    GetCourseExamById: json<number, MemberExamState, MemberExamState>(),
    GetPlacementExamById: options<void, MemberExamState, MemberExamState>(),
    MakeFreeExam: json<ExamUpdate, number>(),
    MakeFreePlacementExam: json<ExamUpdate, number>(),
    MakeExam: json<ExamUpdate, string>(),
    PhoneMakeExam: json<ExamUpdate, string>('MakeExam'),
    MakeExamByWallet: json<ExamUpdate, ExamUpdate>(),
    PayExam: json<ExamUpdate, string>(),
    PhonePayExam: json<ExamUpdate, string>(),
    PayExamByWallet: json<ExamUpdate, ExamUpdate>(),
    OnlinePaymentExam: json<PaymentVerifyRequest, string, string>(),

    // Taking an exam
    GetExamByIdForBegin: json<number, ExamDetail>(),
    SetExamTestAnswer: json<UserTestQuestionAnswer>(),
    SetExamEnd: json<ExamEndRequest>(),

    // Results and certificates
    GetExamResultById: json<number, ExamRow>(),
    GetUserExamsByFilter: json<Paging, ExamPage>(),
    GetUserPlacementExamsByFilter: json<Paging, ExamPage>(),
    GetUserDegreesByFilter: json<Paging, ExamPage>(),
    CreateExamDegreeAsJpeg: bytes(json<number>()),
    AdminCreateExamDegreeAsJpeg: bytes(json<number>()),

    // Questions
    GetExamQuestionByFilter: json<ExamQuestionFilter, ExamQuestionPage>(),
    GetAdminExamQuestionByFilter: json<ExamQuestionFilter, ExamQuestionPage>(),
    GetAdminLevelTestExamQuestionByFilter: json<ExamQuestionFilter, ExamQuestionPage>(),
    AddOrUpdateExamQuestion: json<ExamQuestionWithTests>(),
    AdminAddOrUpdateExamQuestion: json<ExamQuestionWithTests>(),
    DeleteExamQuestionById: json<number>(),
    ActiveQuestionById: json<number>(),
    DeActiveQuestionById: json<number>(),
    ActiveQuestionAnswersById: json<number>(),
    DeActiveQuestionAnswersById: json<number>(),
    ActiveAnswer1ById: json<number>(),
    DeActiveAnswer1ById: json<number>(),
    ActiveAnswer2ById: json<number>(),
    DeActiveAnswer2ById: json<number>(),
    ActiveAnswer3ById: json<number>(),
    DeActiveAnswer3ById: json<number>(),
    ActiveAnswer4ById: json<number>(),
    DeActiveAnswer4ById: json<number>(),

    // Review
    GetTeacherExamsByFilter: json<ExamFilter, ExamPage>(),
    GetAdminExamsByFilter: json<ExamFilter, ExamPage>(),
    GetAdminLevelTestExamsByFilter: json<ExamFilter, ExamPage>(),
    GetTeacherExamById: json<number, ExamDetail>(),
    GetAdminExamById: json<number, ExamDetail>(),
    AdminUpdateExam: json<ExamUpdate>(),
    AdminUpdateExamUserTestQuestionAnswers: json<UserTestQuestionAnswer[]>(),
  },
};
