/*
 * Runs a visit to one timed exam: it reads the exam, builds a `Sitting` around it, and shows the
 * open question, the result or a retry card according to the sitting's stage. The sitting decides
 * when something is sent, and reaches the calls and their messages through the desk. Entering the
 * page opens or keeps a sitting, and leaving it stops the clock.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { tap } from 'rxjs';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { wholeNumber } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamDetail } from '../../services/records/exam.ts';
import { acts, reading } from '../../shared/calls/acts.ts';
import { KeepsFocusDirective } from '../../shared/page/keeps-focus.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { ExamQuestionComponent } from './exam-question.ts';
import { ExamResultComponent } from './exam-result.ts';
import { type Desk, Sitting } from './sitting.ts';

/** The timed exam, and after its last question the result. */
@Component({
  selector: 'app-online-exam',
  imports: [ExamQuestionComponent, ExamResultComponent, KeepsFocusDirective, PageComponent],
  template: `
    @let visit = sitting();
    <app-page heading="تست و آزمون" back="/Exam" [search]="null">
      <div class="column narrow" appKeepsFocus>
        @if (visit ? visit.stage() === 'lost' : hasFailed()) {
          @let isAnswered = visit && !visit.current();
          <section class="card center">
            <h2>آزمون آنلاین</h2>
            <p class="bad" role="alert">
              {{ isAnswered ? 'پاسخ ها ثبت شده اند، ولی پایان آزمون هنوز ثبت نشده است' : 'اینترنت شما قط شده است' }}
            </p>
            <button type="button" class="button" (click)="onRefresh()">
              {{ isAnswered ? 'تلاش دوباره' : 'رفرش صفحه و تلاش مجدد' }}
            </button>
          </section>
        } @else if (visit?.current(); as asked) {
          <app-exam-question class="card" [sitting]="visit!" [asked]="asked" />
        } @else if (visit?.stage() === 'ended') {
          <app-exam-result class="card" [exam]="visit!.exam()" />
        }
      </div>
    </app-page>
  `,
  styles: `
    .column {
      min-height: 70vh;
    }
  `,
})
export class OnlineExamComponent {
  private readonly courses = inject(CourseService);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);
  private readonly act = acts();
  private readonly run = this.ui.runner();
  private readonly examId = wholeNumber(inject(ActivatedRoute).snapshot.params['id']);
  /**
   * Set by the two view hooks. `open` and `toHub` look at it after a wait, so an answer that
   * arrives once the visitor has gone starts no clock and doesn't navigate.
   */
  private isShown = false;

  protected readonly sitting = signal<Sitting | undefined>(undefined);
  /**
   * Tells the template to offer a retry while there is no sitting yet; afterwards the sitting's
   * own stage decides.
   */
  protected readonly hasFailed = signal(false);

  private readonly failed = () => this.ui.toast(generalError);
  /**
   * A false from `record` or `end` turns the sitting `lost`. Its retry then asks `look` or
   * `isEnded` first, before anything is sent a second time.
   */
  private readonly desk: Desk = {
    record: (answer) =>
      this.run(this.courses.SetExamTestAnswer(answer), { other: 'خطا - پاسخ درج نشد', failed: this.failed }),
    end: (result) =>
      this.run(this.courses.SetExamEnd(result), {
        Success: 'آزمون شما اتمام یافت',
        other: 'خطا - آزمون اتمام نیافت',
        failed: this.failed,
      }),
    look: () => this.read(),
    // Stays false when the call fails, without a message; the sitting then sends the end again,
    // and that call reports its own outcome.
    isEnded: async () => {
      let isEnded = false;
      const exam = this.courses.GetExamByIdForBegin(this.examId!);
      // Where it is served no more, it has ended.
      const other = () => (isEnded = true);
      await this.run(exam, { Success: ({ isDone }) => (isEnded = isDone), other, failed: () => {} });
      return isEnded;
    },
  };

  constructor() {
    // Destruction has to stop the interval too. Leaving twice does no harm.
    inject(DestroyRef).onDestroy(() => this.ionViewWillLeave());
  }

  /**
   * May find the sitting of an earlier visit. One that was left with a question open is dropped,
   * and the exam is read anew, so that `begin` can settle what becomes of that question.
   */
  ionViewWillEnter(): void {
    this.isShown = true;
    const sitting = this.sitting();
    // A result stays, an answer that was given can still be handed in, and a quick visitor may have done so.
    if (sitting && (!sitting.current() || sitting.stage() === 'lost' || !sitting.isLeft)) return;
    this.sitting.set(undefined);
    if (this.examId) void this.open();
    else this.toHub();
  }

  ionViewWillLeave(): void {
    this.isShown = false;
    this.sitting()?.leave();
  }

  /**
   * `tryAgain` returns a promise, so `??` falls through to `open` just where there is no sitting.
   */
  protected onRefresh(): void {
    void (this.sitting()?.tryAgain() ?? this.open());
  }

  private async open(): Promise<void> {
    this.hasFailed.set(false);
    const exam = await this.read();
    // Without an exam, or with the visitor gone during the call, no sitting is made: its first
    // question would start to run unseen.
    if (!exam || !this.isShown) return;
    const sitting = new Sitting(exam, this.desk);
    this.sitting.set(sitting);
    // Not awaited, and after the signal is set: `begin` may wait for a forfeited answer to be
    // recorded.
    void sitting.begin();
  }

  /**
   * The `tap` tells two outcomes apart: a failed call sets `hasFailed`, which allows a retry,
   * while any status but Success leads to the hub.
   */
  private async read(): Promise<ExamDetail | undefined> {
    let isRefused = false;
    const call = this.courses.GetExamByIdForBegin(this.examId!).pipe(
      tap({
        next: ({ status }) => (isRefused = status !== 'Success'),
        error: () => this.hasFailed.set(true),
      }),
    );
    const answer = await this.act(call, { ...reading, refused: 'امکان آزمون وجود ندارد', failed: generalError });
    if (isRefused) this.toHub();
    return answer?.data;
  }

  private toHub(): void {
    // Replaces the exam's address in the history, or going back would return to it and be sent
    // away again.
    if (this.isShown) void this.router.navigateByUrl('/Exam', { replaceUrl: true });
  }
}
