/*
 * Shows the current question of a sitting with its remaining time. The clock, the share left and
 * the warning all derive from the sitting's `secondsLeft`; nothing is counted here.
 */
import { Component, ElementRef, afterRenderEffect, computed, inject, input, viewChild } from '@angular/core';
import { OPTIONS } from '../../rules/exam.ts';
import type { ExamQuestionWithTests } from '../../services/records/exam.ts';
import type { Sitting } from './sitting.ts';

/**
 * Rounds down, so 125 seconds, or 2.08 minutes, read as 02:05.
 */
const twoDigits = (number: number): string => String(Math.floor(number)).padStart(2, '0');

/** The question on screen, under its clock. */
@Component({
  selector: 'app-exam-question',
  templateUrl: './exam-question.html',
  styleUrl: './exam-question.css',
})
export class ExamQuestionComponent {
  readonly sitting = input.required<Sitting>();
  readonly asked = input.required<ExamQuestionWithTests>();

  private readonly title = viewChild.required<ElementRef<HTMLElement>>('title');
  protected readonly options = computed(() => this.asked().tests.slice(0, OPTIONS));
  private readonly secondsLeft = computed(() => this.sitting().secondsLeft());
  protected readonly clock = computed(() =>
    [this.secondsLeft() / 60, this.secondsLeft() % 60].map(twoDigits).join(':'),
  );
  protected readonly shareLeft = computed(() => this.secondsLeft() / this.asked().question.time);
  /**
   * Both limits must hold, so short questions do not start out with the warning: one of 60 seconds
   * warns from 10, one of 15 only from 7.
   */
  protected readonly isRunningOut = computed(() => this.secondsLeft() <= 10 && this.shareLeft() <= 0.5);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // No second is spent on scrolling back or on finding the new question by keyboard.
    afterRenderEffect(() => {
      // Read only to make the effect depend on the question; without it, the next question would
      // not trigger focus and scrolling.
      this.asked();
      // Focus must not scroll by itself, as the next line brings the whole question to the top.
      this.title().nativeElement.focus({ preventScroll: true });
      host.scrollIntoView({ block: 'start' });
    });
  }
}
