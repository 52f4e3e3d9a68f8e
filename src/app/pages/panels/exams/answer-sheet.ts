import { Component, computed, input, model } from '@angular/core';
import checkbox from 'icons/checkbox.svg';
import close from 'icons/close.svg';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import type { ExamPaper, ExamQuestionWithTests, UserTestQuestionAnswer } from '../../../services/records/exam.ts';

/** A record names the option that was chosen, or its question where none was. */
const belongsTo = (
  { examTestQuestionAnswerId, examQuestionId }: UserTestQuestionAnswer,
  entry: ExamQuestionWithTests,
) => entry.tests.some(({ id }) => id === examTestQuestionAnswerId) || examQuestionId === entry.question.id;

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
    return questions.map((entry) => {
      const recorded = userTestQuestionAnswers.find((answer) => belongsTo(answer, entry));
      return { ...entry, recorded: recorded && { ...recorded, examQuestionId: entry.question.id } };
    });
  });

  constructor() {
    addIcons({ checkbox, close });
  }

  /** The option that counts once the corrections are saved. */
  protected correctedTo(recorded?: UserTestQuestionAnswer): number | undefined {
    return (this.corrections().find(({ id }) => id === recorded?.id) ?? recorded)?.examTestQuestionAnswerId;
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
