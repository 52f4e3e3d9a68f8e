import { Component, computed, inject, input, model } from '@angular/core';
import { FormField, form, required } from '@angular/forms/signals';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseQuestion } from '../../services/requests.ts';
import { atMost, complaint } from '../../shared/fields/at-most.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { QuestionOperations } from './question-calls.ts';
import { WritersOnlyComponent } from './writers-only.ts';

/** Answers the question of an open thread, as privately as it was asked. */
@Component({
  selector: 'app-answer-card',
  imports: [FormField, WritersOnlyComponent],
  template: `
    <section class="card">
      <h2>پاسخ خود را وارد کنید</h2>
      <app-writers-only
        visitors="برای درج پاسخ ابتدا باید عضو سایت باشید"
        buyers="برای درج پاسخ باید دوره را تهیه کنید"
        [kind]="kind()"
        [item]="question()"
      >
        <form novalidate (submit)="onQuestionAnswer($event)">
          <label>
            پاسخ شما
            <b>*</b>
            <textarea rows="4" [formField]="form"></textarea>
          </label>
          <p class="complaint" role="status">{{ complaint() }}</p>
          <button class="button" [disabled]="form().invalid()">ایجاد پاسخ</button>
          <small class="muted">در صورت درج جواب نامربوط و یا با محتوای نامناسب پاسخ شما حذف خواهد شد.</small>
        </form>
      </app-writers-only>
    </section>
  `,
  styleUrl: './writing.css',
})
export class AnswerCardComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly moderated = inject(ModeratedWrites);

  readonly kind = input.required<Kind>();
  readonly question = input.required<CourseQuestion>();
  /** Of a private thread, whose answers are private, too. */
  readonly isHidden = input.required<boolean>();
  readonly text = model.required<string>();

  protected readonly form = form(this.text, (path) => {
    required(path);
    atMost(path, () => 10_000);
  });
  protected readonly complaint = computed(() => complaint(this.form().errors()));

  protected async onQuestionAnswer(event: Event): Promise<void> {
    event.preventDefault();
    if (this.form().invalid()) return;
    const { id: parentId, courseId } = this.question();
    const answer = { title: '', description: this.text(), courseId, parentId, isPrivate: this.isHidden() };
    const isSent = await this.moderated.submit({
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...answer, token })),
      thanks: 'پاسخ ثبت شد',
      notice: 'پاسخ شما پس از تایید به نمایش در می آید',
      refused: 'انجام نشد',
    });
    if (isSent) this.form().reset('');
  }
}
