/*
 * Sends an answer to one question through a form with a single text field. The form passes its
 * text to onQuestionAnswer, which adds the ids and the privacy of the thread and hands the sending
 * to ModeratedWrites. The boolean that comes back from there is returned to the form. The kind
 * decides both who may write and which operations send the answer.
 */
import { Component, inject, input } from '@angular/core';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseQuestion } from '../../services/requests.ts';
import { sentForm } from '../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../shared/fields/record-form.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { QuestionOperations } from './question-calls.ts';
import { WritersOnlyComponent } from './writers-only.ts';

/** Answers the question of an open thread, as privately as it was asked. */
@Component({
  selector: 'app-answer-card',
  imports: [RecordFormComponent, WritersOnlyComponent],
  template: `
    <section class="card">
      <h2>پاسخ خود را وارد کنید</h2>
      <app-writers-only
        visitors="برای درج پاسخ ابتدا باید عضو سایت باشید"
        buyers="برای درج پاسخ باید دوره را تهیه کنید"
        [kind]="kind()"
        [item]="question()"
      >
        <app-record-form action="ایجاد پاسخ" [of]="form">
          <small class="muted">در صورت درج جواب نامربوط و یا با محتوای نامناسب پاسخ شما حذف خواهد شد.</small>
        </app-record-form>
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
  /**
   * The inputs are read only inside functions here, because a required input throws when it is
   * read before the parent has set it.
   */
  protected readonly form = sentForm(
    {
      fields: [{ name: 'description', label: 'پاسخ شما', type: 'textarea', rows: 4, required: true, max: 10_000 }],
      blank: { description: '' },
      // Ties what is kept to the question, so a draft for one thread is not keyed to another.
      keptFor: () => this.question().id,
    },
    ({ description }) => this.onQuestionAnswer(description),
  );

  private onQuestionAnswer(description: string): Promise<boolean> {
    // The id of the question becomes the parentId of the answer, which is what links the two.
    const { id: parentId, courseId } = this.question();
    // The form asks for no title, so it goes out blank. Privacy is taken from the thread and never
    // from the writer.
    const answer = { title: '', description, courseId, parentId, isPrivate: this.isHidden() };
    return this.moderated.submit({
      // The token is handed in by submit, so the request can only be built inside this function.
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...answer, token })),
      thanks: 'پاسخ ثبت شد',
      notice: 'پاسخ شما پس از تایید به نمایش در می آید',
      refused: 'انجام نشد',
    });
  }
}
