import { Component, computed, inject, input, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { courseQuestion } from '../../services/requests.ts';
import { type Field, rules } from '../../shared/fields/field.ts';
import { FieldsComponent } from '../../shared/fields/fields.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { Review } from '../../shared/review.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';
import { type AskedItem, WritersOnlyComponent } from './writers-only.ts';

const blank = { title: '', description: '', isPrivate: false };
const title: Field<typeof blank> = { name: 'title', label: 'عنوان سوال *', required: true, max: 80 };
const description: Field<typeof blank> = {
  name: 'description',
  label: 'توضیحات سوال *',
  type: 'textarea',
  required: true,
  max: 10_000,
};

/** Asks a new question. On a phone only its title shows until somebody begins, so that the questions stay in sight. */
@Component({
  selector: 'app-ask-card',
  imports: [FieldsComponent, WritersOnlyComponent],
  template: `
    <section class="card">
      <h2>سوال خود را مطرح کنید</h2>
      @if (item().isRested) {
        <span class="badge">{{ side().owner }} در مرخصی میباشد</span>
      }
      <app-writers-only
        visitors="این بخش فقط برای اعضای سایت باز میباشد"
        buyers="برای پرسش سوال باید ابتدا دوره را تهیه کنید"
        [kind]="kind()"
        [item]="item()"
      >
        <form novalidate [class.open]="isOpen()" (focusin)="isOpen.set(true)" (submit)="onQuestion($event)">
          <app-fields [fields]="[title]" [form]="form" />
          <div class="more">
            <app-fields [fields]="furtherFields()" [form]="form" />
            <button class="button wide" [disabled]="form().invalid()">ایجاد سوال</button>
            <small class="muted">در صورت پرسیدن سوال نامربوط و یا با عنوان نامناسب سوال شما حذف خواهد شد.</small>
          </div>
        </form>
      </app-writers-only>
    </section>
  `,
  styles: `
    .card {
      margin: 0;
    }
    .more {
      display: grid;
      gap: 14px;
      margin-block-start: 14px;
    }
    @media (max-width: 991px) {
      form:not(.open) .more {
        display: none;
      }
    }
  `,
})
export class AskCardComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly review = inject(Review);

  readonly kind = input.required<Kind>();
  readonly item = input.required<AskedItem>();
  /** Asked among the private questions, where everything is private. */
  readonly isHidden = input.required<boolean>();

  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly title = title;
  protected readonly furtherFields = computed(() => [
    description,
    { name: 'isPrivate', label: `ارسال مخفی سوال به ${this.side().owner}؟`, type: 'checkbox' } as const,
  ]);
  private readonly draft = signal(blank);
  protected readonly form = form(this.draft, rules([title, description]));
  protected readonly isOpen = signal(false);

  protected async onQuestion(event: Event): Promise<void> {
    event.preventDefault();
    if (this.form().invalid()) return;
    const { title, description, isPrivate } = this.draft();
    const question = { title, description, isPrivate: isPrivate || this.isHidden(), courseId: this.item().courseId };
    const isSent = await this.review.submit({
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...question, token })),
      thanks: 'سوال ثبت شد',
      notice: 'سوال شما پس از تایید به نمایش در می آید',
      other: null,
    });
    if (isSent) this.form().reset(blank);
  }
}
