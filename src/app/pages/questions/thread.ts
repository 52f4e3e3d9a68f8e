/*
 * Reads one question and its answers for a course or a product and lets a member of that list be
 * reported. `kind` picks the set of calls that both the reading and the reporting go through. The
 * loaded entries feed `question`, and its absence after loading sends the reader to the 404 page.
 * The entry held in `report` supplies the id a report is sent with, and clearing it returns the
 * focus to that entry.
 */
import { Component, ElementRef, computed, effect, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { heldStep } from '../../core/navigation/inner-step.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError } from '../../rules/texts.ts';
import type { CourseQuestion } from '../../services/records/entry.ts';
import { courseComment } from '../../services/requests.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { afterChange } from '../../shared/page/after-change.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { TextCardComponent, type Written } from '../../shared/questions/text-card.ts';
import { ThreadEntryComponent } from '../../shared/questions/thread-entry.ts';
import { AnswerCardComponent } from './answer-card.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';

/** One question with its answers. A report takes their place while it is written. */
@Component({
  selector: 'app-thread',
  imports: [AnswerCardComponent, OutcomeComponent, RouterLink, TextCardComponent, ThreadEntryComponent],
  templateUrl: './thread.html',
  styleUrl: './thread.css',
})
export class ThreadComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly moderated = inject(ModeratedWrites);
  private readonly ui = inject(UiHelper);
  protected readonly session = inject(UserSession);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();
  readonly questionId = input.required<number>();
  readonly isHidden = input.required<boolean>();

  protected readonly side = computed(() => sides[this.kind()]);
  /**
   * Both kinds offer the same set of calls, so nothing further down has to tell courses from
   * products.
   */
  private readonly calls = computed(() => this.operations[this.kind()]);

  protected readonly thread = loaded(
    () => ({ id: this.questionId(), isHidden: this.isHidden() }),
    ({ id, isHidden }) => this.calls().thread(id, isHidden),
    { failed: generalError },
  );
  /** The question first. */
  protected readonly entries = computed(() => this.thread.value() ?? []);
  /**
   * Undefined while nothing is loaded and also for an empty thread. The copy takes its `courseId`
   * from the page's own item, whatever the entry carried, and leaves the loaded entry untouched.
   */
  readonly question = computed(() => {
    const first = this.entries().at(0);
    return first && { ...first, courseId: this.itemId() };
  });
  /** The entry that is being reported. It stays when its thread is read again. */
  protected readonly report = heldStep<CourseQuestion>('report', ({ id }) => id);
  protected readonly reported = this.report.value;

  constructor() {
    // Searching from the host element keeps the lookup inside this thread. After a report on entry
    // 7 ends, `#entry-7 button` finds the first button there; the optional call copes with an
    // entry that is gone.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Back to the entry that the report was about.
    afterChange(
      this.reported,
      (now, before) => now || host.querySelector<HTMLElement>(`#entry-${before!.id} button`)?.focus(),
    );
    // Fetched here because the effect below runs later, outside the injection context that
    // `inject` needs.
    const router = inject(Router);
    const lead = fromHere();
    effect(() => {
      // An undefined value means there is no answer yet, which must not count as a missing thread.
      // An empty list passes this test, since it leaves `question` undefined although the value is
      // there.
      if (this.thread.value() === undefined || this.question()) return;
      // `replaceUrl` puts the 404 page in place of this address in the history, so going back does
      // not land on the empty thread again. The toast does not wait for the navigation.
      void lead(() => router.navigateByUrl(AppUrls.Page404Url, { replaceUrl: true }));
      this.ui.toast('پاسخی ثبت نشده است');
    });
  }

  protected readonly onReport = ({ text: comment }: Written) => {
    // Needs an entry under report; without one the destructuring would throw. Reporting entry 7
    // sends `parentId` 7, with `courseId` 0 instead of the item's id.
    const { id: parentId } = this.reported()!;
    return this.moderated.submit({
      send: (token) => this.calls().report(courseComment({ comment, courseId: 0, parentId, token })),
      thanks: 'گزارش ثبت شد',
    });
  };
}
