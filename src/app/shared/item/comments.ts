/*
 * Runs the discussion below a course or a product. `kind` picks both the texts and the calls;
 * pages of comments load into one list, which is regrouped into threads as it grows. New comments,
 * replies and reports all go through `ModeratedWrites`, which hands each sender the token.
 * `answering` remembers which comment is being replied to or reported, and `onAct` takes its
 * target from there.
 */
import { Component, ElementRef, computed, inject, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { heldStep } from '../../core/navigation/inner-step.ts';
import { UserSession } from '../../core/session/user-session.ts';
import type { CourseComment } from '../../services/records/entry.ts';
import { courseComment } from '../../services/requests.ts';
import { EndlessComponent } from '../lists/endless.ts';
import { endlessList } from '../lists/endless-list.ts';
import { afterChange } from '../page/after-change.ts';
import { BackAfterSignInDirective } from '../page/back-after-sign-in.ts';
import { InTurnDirective } from '../page/in-turn.ts';
import { ModeratedWrites } from '../questions/moderated-writes.ts';
import { TextCardComponent, type Written } from '../questions/text-card.ts';
import { CommentComponent } from './comment.ts';
import { commentThreads } from './comment-threads.ts';
import { ItemOperations, type Kind } from './item-calls.ts';

const words = {
  course: {
    heading: 'نظرات کاربران در رابطه با این دوره',
    private: 'خصوصی برای مدرس نمایش داده شود؟',
    owner: 'مدرس',
    least: 1,
  },
  product: {
    heading: 'نظرات کاربران در رابطه با این محصول',
    private: 'خصوصی برای فروشنده نمایش داده شود؟',
    owner: 'فروشنده',
    least: 3,
  },
};

/**
 * Each key is also the name of a method in `ItemOperations`, because `onAct` calls
 * `this.calls()[act]`. A further act needs a method of the same name there that takes a
 * `CourseComment`.
 */
const acts = {
  reply: { thanks: 'پاسخ ثبت شد', notice: 'پاسخ شما پس از تایید به نمایش در می آید' },
  report: { thanks: 'گزارش ثبت شد' },
};

/** What members say about a course or a product, with replies and reports; people approve all that is written here. */
@Component({
  selector: 'app-comments',
  imports: [
    CommentComponent,
    EndlessComponent,
    BackAfterSignInDirective,
    InTurnDirective,
    RouterLink,
    TextCardComponent,
  ],
  templateUrl: './comments.html',
  styleUrl: './comments.css',
})
export class CommentsComponent {
  private readonly operations = inject(ItemOperations);
  private readonly moderated = inject(ModeratedWrites);
  protected readonly session = inject(UserSession);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();

  protected readonly words = computed(() => words[this.kind()]);
  private readonly calls = computed(() => this.operations[this.kind()]);

  protected readonly list = endlessList({
    // Members see private comments of their own.
    first: () => ({ ...this.calls().firstComments(this.itemId()), viewer: this.session.token() }),
    // `viewer` is taken off before the page is sent; only whether there is a token matters here,
    // as it decides between the call for members and the one for everybody.
    load: ({ viewer, ...page }) => this.calls().comments(page, !!viewer),
    items: 'comments',
  });
  /**
   * Grouped over all that is loaded, not page by page: a reply whose comment is still to come
   * stays out of sight until that comment arrives. A reply to a reply finds no thread, since only
   * comments without a parent start one.
   */
  protected readonly threads = computed(() => commentThreads(this.list.items()));
  protected readonly isListOpen = signal(true);
  /** Long talks about courses go on by a button, so that readers reach the end of the page. */
  protected readonly goesOnByButton = computed(() => this.kind() === 'course' && this.list.pages() > 1);

  protected readonly hint = 'به سوالات در قسمت نظرات پاسخ داده نخواهد شد';
  /** A reply or a report that is being written, in place of all the rest. */
  protected readonly answering = heldStep<{ act: keyof typeof acts; comment: CourseComment }>(
    'answer',
    ({ act, comment }) => `${act} ${comment.id}`,
  );
  protected readonly writing = this.answering.value;

  constructor() {
    // Injected here, not in the callback below, because `inject` works only while the component is
    // being constructed.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Back to the comment that it was about.
    afterChange(
      this.writing,
      (now, before) => now || host.querySelector<HTMLElement>(`#comment-${before!.comment.id} button`)?.focus(),
    );
  }

  protected readonly onSendComment = ({ text: comment, isPrivate }: Written) =>
    this.moderated.submit({
      send: (token) => this.calls().comment(courseComment({ comment, isPrivate, courseId: this.itemId(), token })),
      thanks: 'نظر شما ثبت شد',
      notice: 'نظر شما پس از تایید به نمایش در می آید',
    });

  protected readonly onAct = ({ text }: Written) => {
    // Must run only while something is being answered. Act and comment are read before submitting,
    // so `send` keeps its target even if `answering` is cleared in the meantime.
    const { act, comment } = this.writing()!;
    // Privacy is taken over from the comment, not from what the writer chose: an answer to private
    // comment 12 is sent with `parentId` 12 and as private.
    const { id: parentId, isPrivate } = comment;
    return this.moderated.submit({
      ...acts[act],
      send: (token) =>
        this.calls()[act](courseComment({ comment: text, courseId: this.itemId(), parentId, isPrivate, token })),
    });
  };
}
