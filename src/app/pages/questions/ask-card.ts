import { Component, computed, inject, input, signal } from '@angular/core';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseQuestion } from '../../services/requests.ts';
import type { Field } from '../../shared/fields/field.ts';
import { RecordFormComponent, localForm } from '../../shared/fields/record-form.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';
import { type AskedItem, WritersOnlyComponent } from './writers-only.ts';

type Asked = Pick<CourseQuestion, 'title' | 'description' | 'isPrivate'>;

const fields = (owner: () => string): Field<Asked>[] => [
  { name: 'title', label: 'عنوان سوال', required: true, max: 80 },
  { name: 'description', label: 'توضیحات سوال', type: 'textarea', rows: 4, required: true, max: 10_000 },
  {
    name: 'isPrivate',
    type: 'checkbox',
    get label() {
      return `ارسال مخفی سوال به ${owner()}؟`;
    },
  },
];

/** Asks a new question. On a phone only its title shows until somebody begins, so that the questions stay in sight. */
@Component({
  selector: 'app-ask-card',
  imports: [RecordFormComponent, WritersOnlyComponent],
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
        <app-record-form
          action="ایجاد سوال"
          [of]="form"
          [class.folded]="isFolded()"
          (focusin)="isFolded.set(false)"
          (saved)="onQuestion($event)"
        >
          <small class="muted">در صورت پرسیدن سوال نامربوط و یا با عنوان نامناسب سوال شما حذف خواهد شد.</small>
        </app-record-form>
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
  protected readonly form = localForm({
    fields: fields(this.owner),
    blank: { title: '', description: '', isPrivate: false },
  });
  protected readonly isFolded = signal(true);

  protected async onQuestion({ title, description, isPrivate }: Asked): Promise<void> {
    const question = { title, description, isPrivate: isPrivate || this.isHidden(), courseId: this.item().courseId };
    const isSent = await this.moderated.submit({
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...question, token })),
      thanks: 'سوال ثبت شد',
      notice: 'سوال شما پس از تایید به نمایش در می آید',
      refused: 'انجام نشد',
    });
    if (isSent) this.form.reset();
  }
}
