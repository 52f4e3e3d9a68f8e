/*
 * Sends a new question about a course or product, with a title, a text and a choice of privacy.
 * The form passes what was written to onQuestion, which settles the privacy, adds the id of the
 * item and hands the sending to ModeratedWrites. The boolean that comes back is returned to the
 * form. Being among the private questions acts twice: while typing it marks the draft private, and
 * when sending it is applied once more.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseQuestion } from '../../services/requests.ts';
import type { Field } from '../../shared/fields/field.ts';
import { sentForm } from '../../shared/fields/form-state.ts';
import { RecordFormComponent } from '../../shared/fields/record-form.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';
import { type AskedItem, WritersOnlyComponent } from './writers-only.ts';

/**
 * What the writer decides; the id and the token are added when it is sent.
 */
type Asked = Pick<CourseQuestion, 'title' | 'description' | 'isPrivate'>;

/**
 * Takes functions instead of values because it runs while the component is being built, when the
 * required inputs cannot be read yet.
 */
function fields(owner: () => string, isHidden: () => boolean): Field<Asked>[] {
  /** What is written among the private questions stays private when its writer looks at the others. */
  const changes = () => (isHidden() ? { isPrivate: true } : {});
  // Spread into both text fields, so typing in either one marks the question as private. The
  // checkbox has no such effect on other fields.
  const texts = { required: true, changes };
  return [
    { name: 'title', label: 'عنوان سوال', ...texts, max: 80 },
    { name: 'description', label: 'توضیحات سوال', ...texts, type: 'textarea', rows: 4, max: 10_000 },
    {
      name: 'isPrivate',
      type: 'checkbox',
      // A getter, so the owner is looked up when the label is read and not when the list of fields
      // is made.
      get label() {
        return `ارسال مخفی سوال به ${owner()}؟`;
      },
    },
  ];
}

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
          [class.folded]="isFolded() && isEmpty()"
          (focusin)="isFolded.set(false)"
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

  /**
   * Shared by the badge on a resting item and the label of the checkbox, so both name the same
   * side.
   */
  protected readonly owner = computed(() => sides[this.kind()].owner);
  /**
   * The signals are passed uncalled: calling isHidden here would throw before the parent has set
   * it.
   */
  protected readonly form = sentForm<Asked>(
    { fields: fields(this.owner, this.isHidden), blank: { title: '', description: '', isPrivate: false } },
    (asked) => this.onQuestion(asked),
  );
  /**
   * Nothing sets it back to true, so a form once touched stays open even if it is emptied again. A
   * restored draft opens the form without a touch, because the class needs both conditions.
   */
  protected readonly isFolded = signal(true);
  /** A question that was begun at an earlier visit comes back. */
  protected readonly isEmpty = computed(() => !Object.keys(this.form.changes()).length);

  private onQuestion({ title, description, isPrivate }: Asked): Promise<boolean> {
    // Either one is enough: an unticked box among the private questions still sends true, and a
    // ticked box among the public ones does too. The id goes out as courseId for both kinds.
    const question = { title, description, isPrivate: isPrivate || this.isHidden(), courseId: this.item().courseId };
    return this.moderated.submit({
      send: (token) => this.operations[this.kind()].send(courseQuestion({ ...question, token })),
      thanks: 'سوال ثبت شد',
      notice: 'سوال شما پس از تایید به نمایش در می آید',
      refused: 'انجام نشد',
    });
  }
}
