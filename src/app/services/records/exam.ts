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
