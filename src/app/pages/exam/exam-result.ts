/*
 * Turns a finished exam into its result: the score, the number of questions and, per area, how
 * much is known. All of it is computed from the `exam` input with the shared exam rules, so
 * nothing has to be kept in step by hand.
 */
import { Component, type ElementRef, afterNextRender, computed, input, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import checkmark from 'icons/checkmark.svg';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { PASS_MARK, PLACEMENT, areaShare, areas, questionCount, resultOf } from '../../rules/exam.ts';
import type { ExamDetail } from '../../services/records/exam.ts';
import { VerdictComponent } from '../../shared/exams/marks.ts';
import { FactComponent } from '../../shared/facts/fact.ts';

/** Passed or failed; for the placement exam how well each area is known. */
@Component({
  selector: 'app-exam-result',
  imports: [FactComponent, IconDirective, RouterLink, VerdictComponent],
  templateUrl: './exam-result.html',
  styleUrl: './exam-result.css',
})
export class ExamResultComponent {
  readonly exam = input.required<ExamDetail>();

  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');
  protected readonly passMark = PASS_MARK;
  protected readonly isPlacement = computed(() => this.exam().courseId === PLACEMENT);
  protected readonly total = computed(() => questionCount(this.exam().courseId));
  protected readonly score = computed(() => resultOf(this.exam()));
  /**
   * The bare `areas` is the imported list, not this field. Each entry is copied before its share
   * is added, which leaves the shared list unchanged.
   */
  protected readonly areas = computed(() =>
    areas.map((area) => {
      // Exactly 50 already counts as known; 49 does not.
      const share = areaShare(this.exam(), area.courseId);
      return { ...area, share, isKnown: share >= 50 };
    }),
  );

  constructor() {
    addIcons({ checkmark, close });
    // The heading does not exist during construction, and reading the required query then would
    // throw. This runs once, after the first render.
    afterNextRender(() => this.heading().nativeElement.scrollIntoView());
  }
}
