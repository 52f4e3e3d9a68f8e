import type { Exam } from '../store/exams.ts';
import { store } from '../store/index.ts';
import { ago, dice } from './common.ts';

const PASSED_FROM = 10;

/** Exams that the owners of one course have taken, and a permit that the demonstration buyer still has to pay. */
export function exams(): Exam[] {
  const { whole } = dice(9);

  const exam = (courseId: number, userId: number, is: Partial<Exam>): Omit<Exam, 'examId'> => {
    const course = store.courses.find(({ id }) => id === courseId)!;
    return {
      userId,
      isPass: false,
      isDone: false,
      isStart: false,
      isPay: true,
      level: 1,
      title: '',
      description: '',
      point: 0,
      startTime: ago(0),
      endTime: ago(0),
      courseId,
      courseName: course.name,
      coursePrice: course.price,
      courseOffPrice: course.offPrice,
      imageUrl: course.imageUrl,
      freeExamCount: course.freeExamCount,
      requestExamCount: [],
      examPrice: course.examPrice,
      examLevelCount: course.examLevelCount,
      ...is,
    };
  };

  const owners = store.users.filter(({ courseIds }) => courseIds.includes(8));
  const taken = Array.from({ length: 40 }, (_, index) => {
    const point = whole(6, 16);
    const days = 90 - index * 2;
    return exam(8, owners[index % owners.length].id, {
      isPass: point >= PASSED_FROM,
      isDone: true,
      isStart: true,
      level: index < owners.length ? 1 : 2,
      point,
      startTime: ago(days),
      endTime: ago(days - 0.01),
    });
  });
  return [exam(9, 1, { isPay: false }), ...taken].map((exam, index) => ({ examId: index + 1, ...exam }));
}
