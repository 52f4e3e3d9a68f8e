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
