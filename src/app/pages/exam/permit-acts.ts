import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { fromHere } from '../../core/navigation/here.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { PLACEMENT } from '../../rules/exam.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamUpdate, MemberExamState } from '../../services/records/exam.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';

/** Every way to a permit sends this one record. */
function permitRequest(exam: ExamUpdate, level: number): ExamUpdate {
  const now = new Date().toISOString();
  const request = {
    examId: exam.examId,
    isPass: false,
    isDone: false,
    isStart: false,
    isPay: false,
    level,
    title: '',
    description: '',
    point: 0,
    startTime: now,
    endTime: now,
    courseId: exam.courseId,
    courseName: exam.courseName,
    coursePrice: exam.coursePrice,
    courseOffPrice: exam.courseOffPrice,
    imageUrl: '',
    freeExamCount: exam.freeExamCount,
    requestExamCount: [],
    examPrice: exam.examPrice,
    examLevelCount: exam.examLevelCount,
  };
  const withoutCourse = { isPay: true, courseName: '', coursePrice: 0, courseOffPrice: 0, freeExamCount: 0 };
  return exam.courseId === PLACEMENT ? { ...request, ...withoutCourse } : request;
}

/** The ways into an exam; each ends at its first question or at the gateway. Call it where a component builds its fields. */
export function permitActs() {
  const courses = inject(CourseService);
  const gateway = inject(PaymentGateway);
  const router = inject(Router);
  const ui = inject(UiHelper);
  const run = ui.runner();
  const lead = fromHere();
  const start = (examId: number) => lead(() => router.navigate(['/Exam/OnlineExam', examId]));

  return {
    start,

    takeFree(exam: ExamUpdate, level: number) {
      const operation = exam.courseId === PLACEMENT ? 'MakeFreePlacementExam' : 'MakeFreeExam';
      return run(courses[operation](permitRequest(exam, level)), { Success: start, other: 'امکان آزمون وجود ندارد' });
    },

    payOnline(exam: ExamUpdate, level: number) {
      const operation = exam.examId ? 'PayExam' : 'MakeExam';
      const request = permitRequest(exam, level);
      return gateway.start(courses[operation](request), courses[`Phone${operation}`](request), { other: generalError });
    },

    async payByWallet(exam: MemberExamState, level: number) {
      if (exam.buyerUserWallet < exam.examPrice) {
        return (await ui.confirm('موجودی کیف پول کافی نیست', 'شارژ کیف پول')) && router.navigateByUrl('/UserPanel/1');
      }
      const operation = exam.examId ? 'PayExamByWallet' : 'MakeExamByWallet';
      return run(courses[operation](permitRequest(exam, level)), {
        Success: ({ examId }) => start(examId),
        other: 'پرداخت با خطا مواجه شد',
      });
    },
  };
}
