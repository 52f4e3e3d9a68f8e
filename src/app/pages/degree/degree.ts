/*
 * Looks up one exam result by the id in `id` and shows its holder, the exam and the verdict. The
 * id drives everything: `result` follows it, and the template chooses between the exam, a failure
 * that can be told to the visitor, and a placeholder. An effect watches the same two signals and
 * leaves for the 404 page when there is no such certificate.
 */
import { Component, effect, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { PLACEMENT } from '../../rules/exam.ts';
import { wholeNumber } from '../../rules/numbers.ts';
import { generalError } from '../../rules/texts.ts';
import { CourseService } from '../../services/course.service.ts';
import type { ExamRow } from '../../services/records/exam.ts';
import { loaded, refusalAsNothing } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { countFacts, examDate, examFacts } from '../../shared/exams/exam-facts.ts';
import { VerdictComponent } from '../../shared/exams/marks.ts';
import { type Fact, FactsComponent } from '../../shared/facts/facts.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { whenPageReturns } from '../../shared/page/shown-again.ts';

/** Where a certificate's QR code leads: anybody can check here what the paper says. */
@Component({
  selector: 'app-degree',
  imports: [FactsComponent, OutcomeComponent, PageComponent, RouterLink, VerdictComponent],
  template: `
    <app-page heading="گواهی آزمون">
      <div class="column narrow">
        @if (result.value(); as exam) {
          <section class="card holder">
            <h2>آقا/خانم {{ exam.buyerUserFullName }}</h2>
            <app-facts [item]="exam" [facts]="holderFacts" />
          </section>
          <section class="card">
            <span class="muted">{{ examDate(exam) }}</span>
            <h2>
              <a [routerLink]="[exam.courseId === placement ? '/Exam' : '/c', exam.courseId]">{{ exam.courseName }}</a>
            </h2>
            <app-facts [item]="exam" [facts]="facts" />
            <app-verdict [isPass]="exam.isPass">
              {{ exam.isPass ? 'شما در این آزمون قبول شدید' : 'شما در این آزمون قبول نشدید' }}
            </app-verdict>
          </section>
        } @else if (result.hasFailed()) {
          <app-outcome class="card" [of]="result" />
        } @else {
          <div class="card bone" role="progressbar" aria-label="در حال بارگذاری"></div>
        }
      </div>
    </app-page>
  `,
  styles: `
    .holder {
      border-block-start: 4px solid var(--accent);
    }
    .bone {
      height: 540px;
    }
  `,
})
export class DegreeComponent {
  private readonly courses = inject(CourseService);
  /**
   * Arrives as text and may be absent or no number, so each use passes it through `wholeNumber`
   * first.
   */
  readonly id = input<string>();

  /**
   * An unusable id, 0 included, becomes undefined instead of being sent as a number. A refusal by
   * the back end arrives as null, which the effect below tells apart from a request that failed.
   */
  protected readonly result = loaded(
    () => wholeNumber(this.id()) || undefined,
    (id) => refusalAsNothing(this.courses.GetExamResultById(id)),
    { notFound: 'موردی یافت نشد', failed: generalError },
  );
  /**
   * These two identify the person, so that the paper can be compared with its holder; the facts
   * about the exam itself stand in the second card.
   */
  protected readonly holderFacts: Fact<ExamRow>[] = [
    { label: 'کد پرسنلی:', of: (exam) => exam.buyerUserId },
    { label: 'کد ملی:', of: (exam) => exam.buyerUserNationalCode },
  ];
  protected readonly facts: Fact<ExamRow>[] = [...examFacts, ...countFacts];
  /**
   * Templates see only members of the class, so the imported function and constant are handed
   * through.
   */
  protected readonly examDate = examDate;
  /**
   * Decides where the exam's name leads: to /Exam for the placement exam, to /c for the others,
   * each followed by the course id.
   */
  protected readonly placement = PLACEMENT;

  /**
   * The router and `lead` are fetched here because `inject` works during construction, but not in
   * the later navigation callback. `retry` is passed on its own, so it must work without its
   * object.
   */
  constructor() {
    const router = inject(Router);
    const lead = fromHere();
    whenPageReturns(this.result.retry);
    effect(() => {
      // A broken connection must not pass for a certificate that does not exist.
      const isMissing = !wholeNumber(this.id()) || this.result.value() === null;
      // While a request is under way or has failed, the value is not null, and the visitor stays.
      // `replaceUrl` drops the bad address from the history; otherwise the back button would lead
      // straight into this redirect again.
      if (isMissing) void lead(() => router.navigateByUrl(AppUrls.Page404Url, { replaceUrl: true }));
    });
  }
}
