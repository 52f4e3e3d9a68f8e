/*
 * Connects exams with the domain, from issue and payment through sitting to results, questions and
 * review. Members obtain an exam free or paid, then begin it, record answers and end it. Teachers
 * and admins share the list functions for questions and exams, which are told by `authored` or
 * `managed` whose courses to cover. Payment is likewise a parameter: `byGateway` or `byWallet`
 * goes into `issuePaid` for a new exam and into `payHeld` for one already issued.
 */
import { PLACEMENT } from '../../src/app/rules/exam.ts';
import { examOperations } from '../../src/app/services/operations/exams.ts';
import { anyone, holder, member, type Handlers } from '../domain/access/audience.ts';
import { allCourses } from '../domain/courses/lists.ts';
import { byGateway, byWallet, examState, hasExam, issueFree, issuePaid, payHeld } from '../domain/exams/permits.ts';
import {
  courseQuestions,
  deleteQuestion,
  placementQuestions,
  saveAsAdmin,
  saveAsTeacher,
  switchOption,
  switchQuestion,
  switchWholeQuestion,
} from '../domain/exams/questions.ts';
import {
  anyCertificate,
  isCourseExam,
  isDegree,
  isPlacementExam,
  ownCertificate,
  ownExams,
  publicResult,
} from '../domain/exams/results.ts';
import {
  anyExam,
  correctAnswers,
  courseExams,
  placementExams,
  taughtExam,
  updateExam,
} from '../domain/exams/review.ts';
import { begin, end, recordAnswer } from '../domain/exams/sitting.ts';
import { authored, managed } from '../domain/items/managed.ts';
import { verifyPayment } from '../domain/payments/payments.ts';

/** The phone application asks at the same address, so its payments return to the website too. */
const makeExam = member(issuePaid(byGateway(false)));
/**
 * One handler serves all four answers of a question. It does not learn which operation was called,
 * so the number in the operation's name has no effect and the request must identify the option.
 */
const optionOn = holder(['Admin'], switchOption(true));
const optionOff = holder(['Admin'], switchOption(false));

/**
 * `PLACEMENT` takes the place of a course id in `examState` and `issueFree`, so placement and
 * course exams run through the same code. `OnlinePaymentExam` and `GetExamResultById` are open to
 * anyone, hence their functions get no member to check against. Teachers save questions through
 * `saveAsTeacher` and admins through `saveAsAdmin`, but both delete through one function, so
 * `deleteQuestion` has to cope with either role.
 */
export const exams: Handlers<typeof examOperations> = {
  Course: {
    GetExamCoursesByFilter: anyone(allCourses(hasExam)),
    GetCourseExamById: member(examState),
    GetPlacementExamById: member((_, user) => examState(PLACEMENT, user)),
    MakeFreeExam: member(({ courseId, level }, user) => issueFree(courseId, level, user)),
    MakeFreePlacementExam: member(({ level }, user) => issueFree(PLACEMENT, level, user)),
    MakeExam: makeExam,
    PhoneMakeExam: makeExam,
    MakeExamByWallet: member(issuePaid(byWallet)),
    PayExam: member(payHeld(byGateway(false))),
    PhonePayExam: member(payHeld(byGateway(true))),
    PayExamByWallet: member(payHeld(byWallet)),
    OnlinePaymentExam: anyone((request) => verifyPayment('exam', request)),

    GetExamByIdForBegin: member(begin),
    SetExamTestAnswer: member(recordAnswer),
    SetExamEnd: member(end),

    GetExamResultById: anyone(publicResult),
    GetUserExamsByFilter: member(ownExams(isCourseExam)),
    GetUserPlacementExamsByFilter: member(ownExams(isPlacementExam)),
    GetUserDegreesByFilter: member(ownExams(isDegree)),
    CreateExamDegreeAsJpeg: member(ownCertificate),
    AdminCreateExamDegreeAsJpeg: holder(['Admin'], anyCertificate),

    GetExamQuestionByFilter: holder(['Teacher'], courseQuestions(authored)),
    GetAdminExamQuestionByFilter: holder(['Admin'], courseQuestions(managed)),
    GetAdminLevelTestExamQuestionByFilter: holder(['Admin'], placementQuestions),
    AddOrUpdateExamQuestion: holder(['Teacher'], saveAsTeacher),
    AdminAddOrUpdateExamQuestion: holder(['Admin'], saveAsAdmin),
    DeleteExamQuestionById: holder(['Teacher', 'Admin'], deleteQuestion),
    ActiveQuestionById: holder(['Admin'], switchQuestion(true)),
    DeActiveQuestionById: holder(['Admin'], switchQuestion(false)),
    ActiveQuestionAnswersById: holder(['Admin'], switchWholeQuestion(true)),
    DeActiveQuestionAnswersById: holder(['Admin'], switchWholeQuestion(false)),
    ActiveAnswer1ById: optionOn,
    DeActiveAnswer1ById: optionOff,
    ActiveAnswer2ById: optionOn,
    DeActiveAnswer2ById: optionOff,
    ActiveAnswer3ById: optionOn,
    DeActiveAnswer3ById: optionOff,
    ActiveAnswer4ById: optionOn,
    DeActiveAnswer4ById: optionOff,

    GetTeacherExamsByFilter: holder(['Teacher'], courseExams(authored)),
    GetAdminExamsByFilter: holder(['Admin'], courseExams(managed)),
    GetAdminLevelTestExamsByFilter: holder(['Admin'], placementExams),
    GetTeacherExamById: holder(['Teacher'], taughtExam),
    GetAdminExamById: holder(['Admin'], anyExam),
    AdminUpdateExam: holder(['Admin'], updateExam),
    AdminUpdateExamUserTestQuestionAnswers: holder(['Admin'], correctAnswers),
  },
};
