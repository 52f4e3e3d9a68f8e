/*
 * Shows one page of a set's questions and edits the one that is picked. Two signals carry the
 * state: `picked`, and the page inside `list`, which is handed in from outside. Editing sets the
 * pick, the form takes its draft from the selected entry, and a finished write clears the pick and
 * reads the list again. Switching a state and deleting also change the held page directly, so the
 * rows are right before any reading ends.
 */
import { Component, type ElementRef, Injector, afterNextRender, inject, input, signal, viewChild } from '@angular/core';
import { tap } from 'rxjs';
import trashOutline from 'icons/trash-outline.svg';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import { CourseService } from '../../../services/course.service.ts';
import { onlyNamed } from '../../../rules/alike.ts';
import type { ExamQuestionPage, ExamQuestionWithTests as Entry } from '../../../services/records/exam.ts';
import { type Act, acts, deletion } from '../../../shared/calls/acts.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { taking } from '../../../shared/calls/loaded.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { ActiveStateComponent } from '../kit/active-state.ts';
import type { Latest } from '../kit/approval.ts';
import { asListed } from '../kit/as-listed.ts';
import { OffersComponent } from '../kit/offers.ts';
import { type ExamSet, type SetList, noQuestions } from './exam-set.ts';
import {
  blankDraft,
  draftOf,
  headFields,
  optionFields,
  partsOnShow,
  questionFields,
  questionOf,
  truthField,
} from './question-draft.ts';
import { switches } from './switches.ts';

/** The write itself has succeeded, so this must not sound like its failure. */
const unread = 'لیست سوالات بارگذاری نشد';
const afterWrite: Act = { refused: unread, failed: unread };

/** A set's questions page by page, and beside them the one that is selected. */
@Component({
  selector: 'app-question-bank',
  imports: [ActiveStateComponent, FieldsComponent, IconDirective, OffersComponent, PagerComponent, RecordFormComponent],
  templateUrl: './question-bank.html',
  styleUrls: ['../kit/record-list.css', './question-bank.css'],
})
export class QuestionBankComponent {
  private readonly courses = inject(CourseService);
  private readonly injector = inject(Injector);
  private readonly act = acts();

  /**
   * Required inputs throw when they are read before they are bound, so the fields below read them
   * only inside functions.
   */
  readonly set = input.required<ExamSet>();
  readonly list = input.required<SetList<ExamQuestionPage>>();

  private readonly rows = viewChild<ElementRef<HTMLElement>>('rows');
  private readonly editor = viewChild<ElementRef<HTMLElement>>('editor');
  private readonly picked = signal<Entry | undefined>(undefined);
  /**
   * Reading and switching put new objects in the page, so the pick is tied to its row by question
   * id and not by identity.
   */
  protected readonly selected = asListed(
    this.picked,
    () => this.list().page()?.questions,
    ({ question }) => question.id,
  );
  protected readonly switches = switches();
  protected readonly latest: Latest<Entry> = {
    // The id is added because `partsOnShow` doesn't name it. Counts aren't named there either, so
    // a changed `selectedCount` makes no difference here.
    shows: (entry) => ({ id: entry.question.id, ...onlyNamed(partsOnShow, entry) }),
    // Looks the question up by id through the list. What is found becomes the pick; without data
    // the former pick stays.
    read: ({ question }) =>
      this.list()
        .seek(({ questions }) => questions.find((entry) => entry.question.id === question.id))
        .pipe(tap(({ data }) => data && this.picked.set(data))),
  };

  private readonly changing = recordForm(
    {
      fields: questionFields,
      blank: blankDraft,
      over: {
        value: () => this.draft(this.selected()),
        // The entry read is turned into a draft, so that it has the same shape as `value`.
        latest: () => this.latest.read(this.selected()!).pipe(taking((entry) => this.draft(entry))),
      },
      // Passing the selected entry as the former one keeps the ids, so the question and its
      // options are changed and not added anew. It also lets an admin's save keep their active
      // states.
      save: (draft) => this.set().save(questionOf(draft, this.set(), this.selected())),
    },
    () => this.draft(this.selected()),
  );
  /** The options are drawn one by one, each with its state. */
  protected readonly form = { ...this.changing, fields: headFields };
  /**
   * Each option is a group of its own, and so is the truth. With `headFields` they make up
   * `questionFields`; a field added only there would belong to the form without being drawn by
   * these groups.
   */
  protected readonly options = optionFields.map((field) => [field]);
  protected readonly truth = [truthField];

  constructor() {
    addIcons({ trashOutline });
  }

  /**
   * No entry gives no draft, so callers may pass the selection even when nothing is selected.
   */
  private draft<Nothing>(entry: Entry | Nothing) {
    return entry && draftOf(entry as Entry, this.set());
  }

  protected isSelected({ question }: Pick<Entry, 'question'>): boolean {
    return question.id === this.selected()?.question.id;
  }

  protected hasInactiveOption({ tests }: Entry): boolean {
    return tests.some(({ isActive }) => !isActive);
  }

  protected edit(entry: Entry): void {
    this.picked.set(entry);
    // The editor may be drawn only because of this pick, so focus waits for the next render. The
    // injector is passed because a handler runs outside an injection context.
    afterNextRender(() => moveTo(this.editor()), { injector: this.injector });
  }

  /**
   * Only the page number is given; the list keeps its search and order.
   */
  protected go(pageId: number): void {
    this.close();
    void this.list().turn({ pageId }, noQuestions(this.set()));
  }

  /**
   * Reads from the first page on, unlike a deletion, which stays on its page.
   */
  protected changed(): void {
    this.close();
    void this.list().renew(afterWrite);
  }

  protected async remove({ question }: Entry): Promise<void> {
    const words = { ...deletion, about: question.title };
    // A deletion that doesn't go through ends here, with the row and the pick untouched.
    if (!(await this.act(this.courses.DeleteExamQuestionById(question.id), words))) return;
    const rest = (entries: Entry[]) => entries.filter((entry) => entry.question.id !== question.id);
    // The row goes before the list is read again, so it stays away even if that reading fails.
    this.list().page.update((page) => page && { ...page, questions: rest(page.questions) });
    // Asks for the same page again, which fills the gap. If it was page 4 and only 3 are left, the
    // list falls back to page 3.
    void this.list().turn({}, afterWrite);
    // Another question that is being changed stays open.
    if (this.isSelected({ question })) this.picked.set(undefined);
    moveTo(this.rows());
  }

  /** The row shows its new state at once; nothing is read again. */
  protected switched(entry: Entry): void {
    // Only the row with the same question id is replaced; the others keep their objects.
    const current = (row: Entry) => (row.question.id === entry.question.id ? entry : row);
    this.list().page.update((page) => page && { ...page, questions: page.questions.map(current) });
    this.close();
  }

  private close(): void {
    this.picked.set(undefined);
    moveTo(this.rows());
  }
}

function moveTo(place: ElementRef<HTMLElement> | undefined): void {
  // Focus would scroll by itself, so that is held back and the next line alone decides the
  // position. The element must be focusable, or `focus` does nothing; without an element nothing
  // happens.
  place?.nativeElement.focus({ preventScroll: true });
  place?.nativeElement.scrollIntoView();
}
