/*
 * Shows one thread and lets a moderator answer it, edit its posts, change their state or delete
 * them. `thread` holds the loaded posts, with the opening post first, and most other members
 * derive from it. Edits, state changes and most deletions are written into that loaded copy, while
 * a new answer and a return to the page read the thread again. Whenever a control disappears under
 * the keyboard, `focus` gives it a new place.
 */
import { Component, ElementRef, Injector, afterNextRender, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { fromHere } from '../../../core/navigation/here.ts';
import { PageHistory } from '../../../core/navigation/history.ts';
import { heldStep } from '../../../core/navigation/inner-step.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { generalError } from '../../../rules/texts.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { sentForm } from '../../../shared/fields/form-state.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { ModeratedWrites } from '../../../shared/questions/moderated-writes.ts';
import type { Post } from '../../../shared/questions/post.ts';
import { ThreadEntryComponent } from '../../../shared/questions/thread-entry.ts';
import { ActiveStateComponent } from '../kit/active-state.ts';
import { asListed } from '../kit/as-listed.ts';
import { OffersComponent } from '../kit/offers.ts';
import { INBOX } from './inbox-of.ts';
import type { Texts } from './inbox-words.ts';
import { asking, postOffers } from './post-offers.ts';

const blank: Texts = { title: '', description: '' };

/** One question or comment with its answers, and all that a moderator does with them. */
@Component({
  selector: 'app-post-thread',
  imports: [
    ActiveStateComponent,
    OffersComponent,
    OutcomeComponent,
    RecordFormComponent,
    RouterLink,
    ThreadEntryComponent,
  ],
  templateUrl: './post-thread.html',
  styleUrls: ['./inbox.css', './post-thread.css'],
})
export class PostThreadComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly lead = fromHere();
  private readonly moderated = inject(ModeratedWrites);
  private readonly history = inject(PageHistory);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);
  protected readonly inbox = inject(INBOX);
  protected readonly words = this.inbox.words;

  /** Of the first post; after an abuse report, of the reported one. */
  readonly threadId = input.required<number>();

  /**
   * Id and side are gathered into one request, so a change of either asks for the thread that fits
   * both.
   */
  protected readonly thread = loaded(
    () => ({ id: this.threadId(), isHidden: this.inbox.isHidden() }),
    ({ id, isHidden }) => this.inbox.calls.thread(id, isHidden),
    { notFound: 'پاسخی ثبت نشده است', failed: generalError },
  );
  protected readonly first = computed(() => this.thread.value()?.[0]);
  /**
   * A thread is private when it is read on the hidden side or when its first post says so; until
   * the posts are there, only the side counts.
   */
  private readonly isPrivate = computed(() => this.inbox.isHidden() || !!this.first()?.isPrivate);
  /**
   * A private thread names `hiddenOwner` if the words have one; a public thread, or words without
   * it, fall back to `owner`.
   */
  protected readonly owner = computed(() => (this.isPrivate() && this.words.hiddenOwner) || this.words.owner);
  protected readonly offers = postOffers(this.inbox.calls);

  /**
   * Holds the post being edited, known by its id; no value means that no edit form is open.
   */
  protected readonly editing = heldStep<Post>('post', ({ id }) => id);
  protected readonly edited = this.editing.value;
  private readonly current = asListed(
    this.edited,
    () => this.thread.value() ?? undefined,
    ({ id }) => id,
  );
  protected readonly editForm = recordForm<Texts>(
    {
      fields: this.words.editFields,
      blank,
      ...asking('ویرایش'),
      done: 'ویرایش شد',
      over: this.thread,
      // The whole post is sent with the typed texts laid over it, so the texts have to be spread
      // last. The `!` relies on saving only while a post is being edited.
      save: (texts) => this.inbox.calls.edit({ ...this.current()!, ...texts }),
    },
    () => this.current(),
  );

  /**
   * What is typed is kept under the first post's id, whichever post of the thread the address
   * names.
   */
  protected readonly answerForm = sentForm<Texts>(
    { fields: this.words.replyFields, blank, keptFor: () => this.first()?.id },
    (texts) => this.onAnswer(texts),
  );

  constructor() {
    whenPageReturns(() => this.thread.retry());
    // Opening the form moves the focus to its first field, closing it returns the focus to the
    // edit control of the post that was left. With no post now there must have been one before,
    // hence `former!`.
    afterChange(this.edited, (post, former) =>
      this.focus(post ? '.editing :is(input, textarea)' : `[data-edits="${former!.id}"]`),
    );
  }

  protected toList(): void {
    this.history.goUp(this.inbox.listAddress());
  }

  /**
   * Replaces one post in the loaded thread and leaves the others as the same objects. Without `to`
   * the post is merely copied.
   */
  protected change(id: number, to?: Partial<Post>): void {
    this.thread.update((posts) => posts.map((post) => (post.id === id ? { ...post, ...to } : post)));
  }

  /**
   * Puts the saved texts into the thread without another read, then ends the editing, which also
   * sends the focus back through the watcher in the constructor.
   */
  protected saved({ id }: Post, texts: Texts): void {
    this.change(id, texts);
    this.editing.close();
  }

  /** An address that names a deleted post would lead nowhere; it gives way, also in the history. */
  protected removed({ id }: Post): void {
    // Three cases, say for posts 10, 11 and 12 with 11 in the address: deleting 10 leaves for the
    // list, as the thread went with it; deleting 11 makes the address name 10; deleting 12 only
    // takes it out of the loaded thread.
    const first = this.first()!;
    if (id === first.id) {
      this.toList();
    } else if (id === this.threadId()) {
      const queryParams = { [this.words.threadKey]: first.id };
      // The empty commands keep the path, and `merge` keeps the other query parameters, so just
      // the thread's key changes.
      void this.router.navigate([], { queryParams, queryParamsHandling: 'merge', replaceUrl: true });
    } else {
      this.thread.update((posts) => posts.filter((post) => post.id !== id));
      // The delete button went with its post, so the keyboard moves to the heading.
      this.focus('h2');
    }
  }

  private onAnswer({ description }: Texts): Promise<boolean> {
    // The address may name a reported answer, so the reply hangs on the first post and falls back
    // to `threadId` only when no post is loaded. It takes over the privacy of its thread.
    const reply = { description, parentId: this.first()?.id ?? this.threadId(), isPrivate: this.isPrivate() };
    // The token is known only when `moderated` calls this, so it joins the prepared reply here.
    const send = (token: string) => this.inbox.calls.reply({ ...reply, token });
    return this.moderated.submit({ send, thanks: 'پاسخ ثبت شد' });
  }

  protected async answered(): Promise<void> {
    const buttons = [{ text: 'رفرش', value: null }];
    const message = 'پاسخ شما ارسال شد. رفرش کنید';
    // The thread is read again only after this step is over. That read isn't awaited, so the focus
    // moves on without waiting for the new answers.
    await this.lead(() => this.ui.alert({ header: 'توجه', message, buttons, leavesWithPage: true }));
    this.thread.retry();
    this.focus('.answering');
  }

  /** For when the control that held the keyboard goes. */
  private focus(selector: string): void {
    // The target may appear only with the coming render, so the search waits for it. The injector
    // is passed because this also runs from event handlers, where there is no injection context
    // and `afterNextRender` would throw. If nothing matches, the focus stays as it is.
    afterNextRender(() => this.host.querySelector<HTMLElement>(selector)?.focus(), { injector: this.injector });
  }
}
