/*
 * Prepares one exam for its reader, who may be a visitor, a member or a buyer. The course id and
 * the session decide whether the exam's state is requested, and the price in that answer decides
 * whether ownership has to be asked. `isAdmitted` sums this up for the template. Coming back to
 * the window asks for the state again, since a payment may have happened elsewhere.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { PLACEMENT } from '../../rules/exam.ts';
import { generalError } from '../../rules/texts.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { ExpanderComponent } from '../../shared/item/expander.ts';
import { ownership } from '../../shared/item/ownership.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';
import { BackAfterSignInDirective } from '../../shared/page/back-after-sign-in.ts';
import { whenShownAgain } from '../../shared/page/shown-again.ts';
import { ExamRulesComponent } from './exam-rules.ts';
import { examReader } from './exam-state.ts';
import { PermitComponent } from './permit.ts';

/** One exam: how it goes, and what stands between the reader and its first question. */
@Component({
  selector: 'app-exam-card',
  imports: [
    BackAfterSignInDirective,
    EmbeddedVideoComponent,
    ExamRulesComponent,
    ExpanderComponent,
    OutcomeComponent,
    PermitComponent,
    RouterLink,
  ],
  templateUrl: './exam-card.html',
  styleUrl: './exam-card.css',
})
export class ExamCardComponent {
  private readonly settings = inject(AppSettings);
  protected readonly session = inject(UserSession);

  readonly courseId = input.required<number>();

  protected readonly isPlacement = computed(() => this.courseId() === PLACEMENT);
  /**
   * Both videos come from settings signals, so the help changes when the settings arrive or
   * another course id is set.
   */
  protected readonly help = computed(() =>
    this.isPlacement()
      ? { video: this.settings.PlacementExamVideo(), label: 'ویدیو آموزش آزمون تعیین سطح' }
      : { video: this.settings.CourseExamVideo(), label: 'ویدیو آموزش آزمون دوره' },
  );
  /**
   * For visitors the key is undefined; signing in turns it into the course id, and the state is
   * asked for without further steps.
   */
  protected readonly state = loaded(() => (this.session.IsLoggedIn() ? this.courseId() : undefined), examReader(), {
    failed: generalError,
  });
  /**
   * The placement exam is free before any answer. For others a missing state compares as undefined
   * === 0, so they count as not free until the price is known.
   */
  private readonly isFree = computed(() => this.isPlacement() || this.state.value()?.coursePrice === 0);
  /**
   * Ownership is a question only for a known, priced exam. At price 0 the key stays undefined and
   * `isAdmitted` is true at once; at price 500 the course id is asked about, and `isAdmitted`
   * follows the answer.
   */
  protected readonly owned = ownership('course', () =>
    this.state.value() && !this.isFree() ? this.courseId() : undefined,
  );
  /** Undefined as long as nobody knows. */
  protected readonly isAdmitted = computed(() => this.isFree() || this.owned.value());

  constructor() {
    // The gateway is outside of this window's sight.
    whenShownAgain(this.state.retry);
  }
}
