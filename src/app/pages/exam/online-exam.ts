import { Component, DestroyRef, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { wholeNumber } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamDetail } from '../../services/records/exam.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { ExamQuestionComponent } from './exam-question.ts';
import { ExamResultComponent } from './exam-result.ts';
import { type Desk, Sitting } from './sitting.ts';

/** The timed exam, and after its last question the result. */
@Component({
  selector: 'app-online-exam',
  imports: [ExamQuestionComponent, ExamResultComponent, PageComponent],
  template: `
    @let visit = sitting();
    <app-page heading="تست و آزمون" back="/Exam" [search]="null">
      <div class="column narrow">
        @if (hasFailed() || visit?.stage() === 'lost') {
          <section class="card center">
            <h2>آزمون آنلاین</h2>
            <p class="bad" role="alert">اینترنت شما قط شده است</p>
            <button type="button" class="button" (click)="onRefresh()">رفرش صفحه و تلاش مجدد</button>
          </section>
        } @else if (visit?.current(); as asked) {
          <app-exam-question class="card" [sitting]="visit!" [asked]="asked" />
        } @else if (visit) {
          <app-exam-result class="card" [exam]="visit.exam()" />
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
  private readonly load = this.ui.runner();
  private readonly run = this.ui.runner();
  private readonly examId = wholeNumber(inject(ActivatedRoute).snapshot.params['id']);
  private isShown = false;

  protected readonly sitting = signal<Sitting | undefined>(undefined);
  protected readonly hasFailed = signal(false);

  private readonly desk: Desk = {
    record: (answer) => this.run(this.courses.SetExamTestAnswer(answer), { other: 'خطا - پاسخ درج نشد' }),
    end: (result) =>
      this.run(this.courses.SetExamEnd(result), { Success: 'آزمون شما اتمام یافت', other: 'خطا - آزمون اتمام نیافت' }),
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => this.ionViewWillLeave());
  }

  ionViewWillEnter(): void {
    this.isShown = true;
    // An ended exam is served no more; who comes back from a link of its result finds the result.
    if (this.sitting()?.stage() === 'ended') return;
    this.sitting.set(undefined);
    this.hasFailed.set(false);
    if (!this.examId) return this.toHub();
    void this.load(this.courses.GetExamByIdForBegin(this.examId), {
      Success: (exam) => this.begin(exam),
      other: () => {
        this.ui.toast('امکان آزمون وجود ندارد');
        this.toHub();
      },
      failed: () => {
        this.ui.toast(generalError);
        this.hasFailed.set(true);
      },
    });
  }

  ionViewWillLeave(): void {
    this.isShown = false;
    this.sitting()?.leave();
  }

  protected onRefresh(): void {
    location.reload();
  }

  private begin(exam: ExamDetail): void {
    if (!this.isShown) return;
    const sitting = new Sitting(exam, this.desk);
    this.sitting.set(sitting);
    void sitting.begin();
  }

  private toHub(): void {
    if (this.isShown) void this.router.navigateByUrl('/Exam', { replaceUrl: true });
  }
}
