import { Component, computed, inject, input, linkedSignal, model } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UserSession } from '../../core/user-session.ts';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseComment } from '../../services/requests.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ThreadEntryComponent } from '../../shared/questions/thread-entry.ts';
import { Review } from '../../shared/review.ts';
import { TextCardComponent } from '../../shared/text-card.ts';
import { AnswerCardComponent } from './answer-card.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';

/** One question with its answers. A report takes their place while it is written. */
@Component({
  selector: 'app-thread',
  imports: [AnswerCardComponent, RouterLink, TextCardComponent, ThreadEntryComponent],
  templateUrl: './thread.html',
  styleUrl: './thread.css',
})
export class ThreadComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly review = inject(Review);
  protected readonly session = inject(UserSession);

  readonly kind = input.required<Kind>();
  /** The question first. */
  readonly entries = input.required<readonly CourseQuestion[]>();
  readonly missing = input<{ id: number; name: string }>();
  /** Answers that were begun, by the id of their question. */
  readonly drafts = model.required<Record<number, string>>();

  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly question = computed(() => this.entries()[0]);
  /** The entry that is being reported. */
  protected readonly reported = linkedSignal<CourseQuestion, CourseQuestion | undefined>({
    source: this.question,
    computation: () => undefined,
  });

  protected keep(draft: string): void {
    this.drafts.update((drafts) => ({ ...drafts, [this.question().id]: draft }));
  }

  protected async onReport(comment: string): Promise<void> {
    const { id: parentId } = this.reported()!;
    const isSent = await this.review.submit({
      send: (token) => this.operations[this.kind()].report(courseComment({ comment, courseId: 0, parentId, token })),
      thanks: 'گزارش ثبت شد',
    });
    if (isSent) this.reported.set(undefined);
  }
}
