/*
 * Turns a permit, or the terms of a new one, into the call that leads to the exam: free of charge,
 * through the payment gateway or from the wallet. `permitActs` collects the services once and
 * returns functions that share them. A free or wallet call that succeeds yields an exam id, and
 * `start` goes to the timed exam with it. A refusal shows a text and has the page read again,
 * while a failed payment goes to `findOut`, which settles it by the exam's present stage.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { map } from 'rxjs';
import { fromHere } from '../../core/navigation/here.ts';
import { rememberedWhileSent } from '../../core/network/under-way.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { areAlike } from '../../rules/alike.ts';
import { PLACEMENT } from '../../rules/exam.ts';
import { generalError, unknownOutcome } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamUpdate, MemberExamState } from '../../services/records/exam.ts';
import { acts, reading } from '../../shared/calls/acts.ts';
import { dataOf } from '../../shared/calls/loaded.ts';
import { PageReads } from '../../shared/calls/page-reads.ts';
import { PaymentGateway } from '../../shared/payment/payment-gateway.ts';
import { UnknownOutcomes } from '../../shared/payment/unknown-outcomes.ts';
import { examReader, stageOf } from './exam-state.ts';
import { noneIsShown } from './sitting.ts';

/** Every way to a permit sends this one record. */
function permitRequest(exam: ExamUpdate, level: number): ExamUpdate {
  // One reading of the clock, so that start and end time are equal.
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
  // Laid over the request for a placement exam, which belongs to no course: the name, prices and
  // free count of the course are emptied, and it goes out as paid. The `courseId` stays.
  const withoutCourse = { isPay: true, courseName: '', coursePrice: 0, courseOffPrice: 0, freeExamCount: 0 };
  return exam.courseId === PLACEMENT ? { ...request, ...withoutCourse } : request;
}

/**
 * The ways into an exam; each ends at its first question or at the gateway. What goes otherwise may have made a permit all
 * the same, so the exam is read again. Call it where a component builds its fields.
 */
export function permitActs() {
  const courses = inject(CourseService);
  const gateway = inject(PaymentGateway);
  const outcomes = inject(UnknownOutcomes);
  const reads = inject(PageReads);
  const router = inject(Router);
  const ui = inject(UiHelper);
  const act = acts();
  const run = ui.runner();
  const lead = fromHere();
  const read = examReader();
  // Resets the note of the question shown last, unless the exam has begun. Reset in the middle, a
  // member who left at question 1 would look as if they had never seen it, and would get it back
  // with a full clock.
  const start = (examId: number, hasBegun = false) => {
    if (!hasBegun) noneIsShown(examId);
    return lead(() => router.navigate(['/Exam/OnlineExam', examId]));
  };

  // Returns a handler, so that the text can be bound where the outcomes are listed; the page looks
  // again when it runs.
  const refused = (text: string) => () => {
    ui.toast(text);
    reads.watch().look();
  };

  /** The wallet pays at once, with nobody asking again: what has changed has to be seen before. */
  const isAsShown = async (exam: MemberExamState): Promise<boolean> => {
    // What the payment depends on: a permit made meanwhile changes `examId`, one paid elsewhere
    // changes `isPay`.
    const terms = ({ examId, examPrice, isPay }: MemberExamState) => [examId, examPrice, isPay];
    // Without an answer `isSame` is false and nothing is paid. The text about changed terms is
    // kept for a real difference.
    const present = (await act(read(exam.courseId), { ...reading, failed: generalError }))?.data;
    const isSame = !!present && areAlike(terms(present), terms(exam));
    if (present && !isSame) refused('شرایط آزمون تغییر کرده است')();
    return isSame;
  };

  /** A timed exam doesn't begin by itself after a wait: the page offers it. */
  const findOut = async ({ courseId }: ExamUpdate, mayBePaid: boolean) => {
    const stage = read(courseId).pipe(map((answer) => stageOf(dataOf(answer)!)));
    // The stage `held` is the proof: there is a permit, and it is paid or is for a placement exam.
    const isPaid = await outcomes.findOut('exam', stage.pipe(map((now) => now === 'held')), mayBePaid);
    // Neither true nor false is a third outcome, for which no toast is shown here.
    if (isPaid) ui.successToast();
    else if (isPaid === false) ui.toast(generalError);
  };

  return {
    start,

    takeFree(exam: ExamUpdate, level: number) {
      const operation = exam.courseId === PLACEMENT ? 'MakeFreePlacementExam' : 'MakeFreeExam';
      const place = reads.watch();
      return run(courses[operation](permitRequest(exam, level)), {
        Success: (examId) => start(examId),
        other: refused('امکان آزمون وجود ندارد'),
        // `mayBeMade` separates a request that may have had its effect from one that plainly
        // failed. The text differs, but the exam is looked at again in both cases.
        failed: (mayBeMade) => {
          if (mayBeMade) void ui.notice(unknownOutcome);
          else ui.toast(generalError);
          place.lookAgain();
        },
      });
    },

    payOnline(exam: ExamUpdate, level: number) {
      // With an `examId` the calls are `PayExam` and `PhonePayExam`, without one `MakeExam` and
      // `PhoneMakeExam`; the service needs a method for each of these names.
      const operation = exam.examId ? 'PayExam' : 'MakeExam';
      const request = permitRequest(exam, level);
      // Both calls carry the same request, so times and terms agree whichever the gateway uses.
      return gateway.start(request, courses[operation](request), courses[`Phone${operation}`](request), {
        other: refused(generalError),
        // Nothing is taken here.
        failed: () => findOut(exam, false),
      });
    },

    async payByWallet(exam: MemberExamState, level: number): Promise<void> {
      // A balance equal to the price is enough. Below it nothing is sent, and the member is
      // offered the way to their wallet instead.
      if (exam.buyerUserWallet < exam.examPrice) {
        if (await ui.confirm('موجودی کیف پول کافی نیست', 'شارژ کیف پول')) await router.navigateByUrl('/UserPanel/1');
        return;
      }
      const operation = exam.examId ? 'PayExamByWallet' : 'MakeExamByWallet';
      // Stays up over both the check of the terms and the payment itself.
      ui.loading();
      if (await isAsShown(exam)) {
        await run(rememberedWhileSent(courses[operation](permitRequest(exam, level))), {
          Success: ({ examId }) => start(examId),
          other: refused('پرداخت با خطا مواجه شد'),
          // Unlike at the gateway, money may have been taken by this very call, so the flag is
          // passed on.
          failed: (mayBePaid) => findOut(exam, mayBePaid),
        });
      }
      ui.dismissLoading();
    },
  };
}
