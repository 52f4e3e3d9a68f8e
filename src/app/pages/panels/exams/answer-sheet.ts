import { Component, computed, input, model } from '@angular/core';
import checkbox from 'icons/checkbox.svg';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../../../core/icons.ts';
import type { ExamPaper, UserTestQuestionAnswer } from '../../../services/records/exam.ts';

/** Every question of a taken exam: which option is true, and which the holder chose. */
@Component({
  selector: 'app-answer-sheet',
  imports: [IconDirective],
  templateUrl: './answer-sheet.html',
  styleUrl: './answer-sheet.css',
})
export class AnswerSheetComponent {
  readonly paper = input.required<ExamPaper>();
  /** Other options can be chosen, which are gathered in `corrections`. */
  readonly isOpen = input(false);
  readonly corrections = model<UserTestQuestionAnswer[]>([]);

  protected readonly lines = computed(() => {
    const { questions, userTestQuestionAnswers } = this.paper();
    return questions.map((entry) => ({
      ...entry,
      recorded: userTestQuestionAnswers.find(({ examQuestionId }) => examQuestionId === entry.question.id),
    }));
  });

  constructor() {
    addIcons({ checkbox, close });
  }

  protected correct(recorded: UserTestQuestionAnswer, examTestQuestionAnswerId: number): void {
    const correction = { ...recorded, examTestQuestionAnswerId };
    this.corrections.update((all) =>
      all.some(({ id }) => id === recorded.id)
        ? all.map((other) => (other.id === recorded.id ? correction : other))
        : [...all, correction],
    );
  }
}
