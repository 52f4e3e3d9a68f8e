import { Component, computed, inject, input, signal } from '@angular/core';
import { FormField, form, required } from '@angular/forms/signals';
import { courseQuestion } from '../../services/requests.ts';
import { atMost, complaint } from '../../shared/fields/at-most.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';
import { type AskedItem, WritersOnlyComponent } from './writers-only.ts';

const blank = { title: '', description: '', isPrivate: false };

/** Asks a new question. On a phone only its title shows until somebody begins, so that the questions stay in sight. */
@Component({
  selector: 'app-ask-card',
  imports: [FormField, WritersOnlyComponent],
  template: `
    <section class="card">
      <h2>سوال خود را مطرح کنید</h2>
      @if (item().isRested) {
        <span class="badge">{{ owner() }} در مرخصی میباشد</span>
      }
      <app-writers-only
        visitors="این بخش فقط برای اعضای سایت باز میباشد"
        buyers="برای پرسش سوال باید ابتدا دوره را تهیه کنید"
        [kind]="kind()"
        [item]="item()"
      >
        <form novalidate [class.folded]="isFolded()" (focusin)="isFolded.set(false)" (submit)="onQuestion($event)">
          <label>
            عنوان سوال
            <b>*</b>
            <input [formField]="form.title" />
          </label>
          <label>
            توضیحات سوال
            <b>*</b>
            <textarea rows="4" [formField]="form.description"></textarea>
          </label>
          <p class="complaint" role="status">{{ complaint() }}</p>
          <label class="private">
            <input type="checkbox" [formField]="form.isPrivate" />
            ارسال مخفی سوال به {{ owner() }}؟
          </label>
          <button class="button" [disabled]="form().invalid()">ایجاد سوال</button>
          <small class="muted">در صورت پرسیدن سوال نامربوط و یا با عنوان نامناسب سوال شما حذف خواهد شد.</small>
        </form>
      </app-writers-only>
    </section>
  `,
  styleUrl: './writing.css',
})
export class AskCardComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly moderated = inject(ModeratedWrites);

  readonly kind = input.required<Kind>();
  readonly item = input.required<AskedItem>();
  /** Asked among the private questions, where everything is private. */
  readonly isHidden = input.required<boolean>();

  protected readonly owner = computed(() => sides[this.kind()].owner);
  private readonly draft = signal(blank);
  protected readonly form = form(this.draft, (path) => {
    required(path.title);
    atMost(path.title, () => 80);
    required(path.description);
    atMost(path.description, () => 10_000);
  });
  protected readonly complaint = computed(() => complaint(this.form().errorSummary()));
  protected readonly isFolded = signal(true);

  protected async onQuestion(event: Event): Promise<void> {
    event.preventDefault();
    if (this.form().invalid()) return;
    const { title, description, isPrivate } = this.draft();
    const question = { title, description, isPrivate: isPrivate || this.isHidden(), courseId: this.item().courseId };
    const isSent = await this.moderated.submit({
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...question, token })),
      thanks: 'سوال ثبت شد',
      notice: 'سوال شما پس از تایید به نمایش در می آید',
      refused: 'انجام نشد',
    });
    if (isSent) this.form().reset(blank);
  }
}
