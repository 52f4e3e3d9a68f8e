/*
 * Lists the posts of one item, either the public or the hidden ones, with search, pages and a
 * switch between the two sides. The address holds the filter and the inbox holds the side; `list`
 * joins both into a call. Opening a row or changing sides goes through the address, while a return
 * to the page asks again for the list and the count. After a thread is closed, the row that led to
 * it gets the focus back.
 */
import { Component, ElementRef, afterRenderEffect, computed, inject, input, signal } from '@angular/core';
import { type Params, Router, RouterLink } from '@angular/router';
import { tap } from 'rxjs';
import { generalError } from '../../../rules/texts.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { queryList } from '../../../shared/lists/query-list.ts';
import { SegmentsComponent } from '../../../shared/page/segments.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { QuestionRowComponent } from '../../../shared/questions/question-row.ts';
import { ActiveStateComponent } from '../kit/active-state.ts';
import { firstPage } from '../kit/unseen.ts';
import { readFilter, writeFilter } from './inbox-address.ts';
import type { PostFilter, PostPage } from './inbox-calls.ts';
import { INBOX } from './inbox-of.ts';

/** The public or the hidden questions or comments of one item, page by page. */
@Component({
  selector: 'app-post-list',
  imports: [
    ActiveStateComponent,
    ListSearchComponent,
    OutcomeComponent,
    PagerComponent,
    QuestionRowComponent,
    RouterLink,
    SegmentsComponent,
  ],
  templateUrl: './post-list.html',
  styleUrl: './inbox.css',
})
export class PostListComponent {
  private readonly router = inject(Router);
  protected readonly inbox = inject(INBOX);
  protected readonly words = this.inbox.words;

  /** The thread that the moderator comes back from, or 0. */
  readonly lastOpened = input.required<number>();

  protected readonly link = [this.inbox.address, this.inbox.itemId];
  /** Stays while another page is on its way, and when a search finds nothing. */
  protected readonly itemName = signal<string | undefined>(undefined);
  protected readonly list = queryList<PostFilter, PostPage>({
    read: readFilter,
    // `writeFilter` takes the side as well, so that searching or turning a page doesn't lose it
    // from the address.
    write: (filter, page) => writeFilter(filter, page, this.inbox.isHidden()),
    // While `isForNew` is true the side isn't settled, and undefined is given in place of true or
    // false.
    given: () => (this.inbox.isForNew() ? undefined : this.inbox.isHidden()),
    // The item's name comes along with a page of posts. An answer without one keeps the former
    // name, which is why it lives in a signal of its own and isn't computed from the list.
    load: (filter) =>
      this.inbox.calls
        .page(filter, this.inbox.isHidden())
        .pipe(tap(({ data }) => this.itemName.update((name) => data?.itemName ?? name))),
    words: { notFound: this.words.noneToast, failed: generalError },
  });
  /**
   * The list as the outcome display needs it: the wait for the side also counts as loading, and a
   * retry asks for the count together with the posts. The spread comes first so that these two
   * replace the list's own.
   */
  protected readonly reading = {
    ...this.list,
    isLoading: computed(() => this.inbox.isForNew() || this.list.isLoading()),
    retry: () => {
      this.list.retry();
      this.inbox.count.retry();
    },
  };
  protected readonly posts = computed(() => this.list.value()?.posts ?? []);
  /**
   * True only once an answer is there: with no value yet `posts` is also `[]`, but that is no
   * empty list.
   */
  protected readonly isEmpty = computed(() => this.list.value() !== undefined && !this.posts().length);

  constructor() {
    whenPageReturns(this.reading.retry);
    // Posts may have gone in the thread that was open.
    this.inbox.count.retry();
    this.returnToLastOpened();
  }

  /**
   * Makes the query that opens a thread. The title searched for and the side go along, so the way
   * back can restore them; for post 7 on the hidden side it holds the thread key with 7 and `h:
   * true`.
   */
  protected queryOf(id: number): Params {
    const { isHidden, words } = this.inbox;
    return { ...firstPage, title: this.list.filter().title ?? '', [words.threadKey]: id, h: isHidden() };
  }

  /**
   * Keeps the search but starts at page 1, as a page number of one side means nothing on the
   * other. The chosen side is passed in, because `inbox.isHidden()` still tells the one being
   * left.
   */
  protected segmentChanged(isHidden: boolean): void {
    const { title } = this.list.filter();
    void this.router.navigate(this.link, { queryParams: writeFilter(readFilter({ title }), 1, isHidden) });
  }

  /** Once the rows are there, eyes and keyboard go back to the one that was opened. */
  private returnToLastOpened(): void {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs again when the list's value changes and gives up after the first one. Without
    // `destroy`, each later page would pull the focus back to the old row. `lastOpened` is read in
    // here because a required input can't be read yet in the constructor.
    const waiting = afterRenderEffect(() => {
      if (this.list.value() === undefined) return;
      waiting.destroy();
      // With 0, or with a row that is no longer on this page, nothing is found and the `?.` below
      // leave scroll and focus alone.
      const link = host.querySelector<HTMLElement>(`[data-post="${this.lastOpened()}"] a`);
      link?.scrollIntoView({ block: 'center' });
      // The row has just been centred; a plain focus could scroll it again.
      link?.focus({ preventScroll: true });
    });
  }
}
