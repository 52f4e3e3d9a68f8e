import type { Paged, Paging } from './paging.ts';

/**
 * An exam permit and its state. examId 0 = no permit held, or a new one asked for. courseId 20 = placement exam.
 * point = number of correct answers.
 */
export interface ExamUpdate {
  examId: number;
  isPass: boolean;
  isDone: boolean;
  isStart: boolean;
  isPay: boolean;
  level: number;
  title: string;
  description: string;
  point: number;
  startTime: string;
  endTime: string;
  courseId: number;
  courseName: string;
  coursePrice: number;
  courseOffPrice: number;
  imageUrl: string;
  freeExamCount: number;
  requestExamCount: RequestExamCount[];
  examPrice: number;
  examLevelCount: number;
}

/** The member's attempts at one level; a missing level means 0. */
export interface RequestExamCount {
  level: number;
  requestExamCount: number;
}

/** id 0 = new. time is in seconds. The courseId of a placement question is its area: 13, 12, 14, 10 or 1. */
export interface ExamQuestion {
  id: number;
  title: string;
  description: string | null;
  imageAddress: string | null;
  isTest: boolean;
  isActive: boolean;
  isPlacement: boolean;
  selectedCount: number;
  level: number;
  point: number;
  time: number;
  courseId: number;
}

/** One option of a question; id 0 = new. */
export interface ExamTestAnswer {
  id: number;
  answer: string;
  isTrue: boolean;
  examQuestionId: number;
  isActive: boolean;
  selectedCount: number;
}

/** Four options when saved. In a running exam a fifth, inactive one stands for "not answered". */
export interface ExamQuestionWithTests {
  question: ExamQuestion;
  tests: ExamTestAnswer[];
}

/** What the hub shows: the permit that the member holds, or with examId 0 the terms of a new one. */
export interface MemberExamState extends ExamUpdate {
  buyerUserWallet: number;
}

/** An exam with its holder: an entry of the lists, and the public certificate. */
export interface ExamRow extends ExamUpdate {
  buyerUserId: number;
  buyerUserFullName: string;
  buyerUserNationalCode: string;
}

/** One recorded answer; id 0 when newly sent. It names the chosen option, the no-answer option, or 0. Times in seconds. */
export interface UserTestQuestionAnswer {
  id: number;
  examId: number;
  examTestQuestionAnswerId: number;
  timeSpend: number;
  timeLeft: number;
  examQuestionId: number;
}

/** The questions of one exam in the order of asking, and the answers recorded so far. */
export interface ExamPaper {
  questions: ExamQuestionWithTests[];
  userTestQuestionAnswers: UserTestQuestionAnswer[];
}

export interface ExamDetail extends ExamUpdate, ExamPaper {}

/** The client's own result; the server counts again. */
export interface ExamEndRequest {
  examId: number;
  isPass: boolean;
  point: number;
}

/** courseId 0 selects the placement exam. For another page the last answer is sent back. */
export interface ExamFilter extends Paging {
  courseId: number;
  sortId: number;
}

export type ExamQuestionFilter = ExamFilter;

export interface ExamQuestionPage extends ExamQuestionFilter, Paged {
  questions: ExamQuestionWithTests[];
}

/** examCount counts all pages. */
export interface ExamPage extends ExamFilter, Paged {
  exams: ExamRow[];
  examCount: number;
}
