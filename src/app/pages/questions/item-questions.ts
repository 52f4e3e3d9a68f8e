/*
 * Keeps the address as the one source of what is shown: the query parameters are read into a view,
 * and the search changes it by navigating. While a thread is open, the list seen before is
 * remembered, so the way back and the search start from it. The number of questions, the meta data
 * and the search box are derived from the same view. After a change between list and thread, an
 * effect places the scroll position and the focus.
 */
import {
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router, RouterLink, type UrlTree } from '@angular/router';
import { UserSession } from '../../core/session/user-session.ts';
import { areAlike } from '../../rules/alike.ts';
import { generalError } from '../../rules/texts.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { PageComponent, type PageSearch } from '../../shared/page/page.ts';
import { QuestionOperations } from './question-calls.ts';
import { QuestionListComponent } from './question-list.ts';
import { describe, sides } from './sides.ts';
import { ThreadComponent } from './thread.ts';
import { type View, readView, writeView } from './view.ts';
import { WritersOnlyComponent } from './writers-only.ts';

/** The questions about one course or product: a list, or one thread in its place, as the address says. */
@Component({
  selector: 'app-item-questions',
  imports: [PageComponent, QuestionListComponent, RouterLink, ThreadComponent, WritersOnlyComponent],
  host: { style: 'display: contents' },
  templateUrl: './item-questions.html',
  styles: `
    .button {
      margin: 16px 16px 0;
    }
  `,
})
export class ItemQuestionsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly operations = inject(QuestionOperations);
  private readonly router = inject(Router);
  private readonly session = inject(UserSession);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();
  private readonly frame = viewChild.required(PageComponent);
  /**
   * This and the thread are undefined while they are not drawn, so readers have to allow for that.
   */
  private readonly list = viewChild(QuestionListComponent);
  private readonly thread = viewChild(ThreadComponent);

  private readonly query = toSignal(inject(ActivatedRoute).queryParams, { initialValue: {} as Params });
  // Coming back to a page delivers its old parameters anew.
  protected readonly view = computed(() => readView(this.query()), { equal: areAlike });
  /** The list last seen; it waits unchanged behind the threads that are opened from it. */
  protected readonly seenList = linkedSignal<View, View | undefined>({
    source: this.view,
    // With list page 3 open, going to a public thread keeps page 3. Going from there to a private
    // thread gives undefined, because a public list is no way back from it; the thread's own view
    // then names the list.
    computation: (view, previous) => {
      if (!view.questionId) return view;
      return previous?.value?.isHidden === view.isHidden ? previous.value : undefined;
    },
    equal: areAlike,
  });
  /** Where a thread leads back to; one that was opened from elsewhere names its list itself. */
  private readonly listView = computed((): View => this.seenList() ?? { ...this.view(), questionId: 0 });
  protected readonly listAddress = computed(() => this.addressOf(this.listView()));

  private readonly side = computed(() => sides[this.kind()]);
  /**
   * A thread leads back to its list, and a list leads back to choosing an item.
   */
  protected readonly back = computed(() =>
    this.view().questionId ? this.listAddress().toString() : this.side().address,
  );
  /**
   * Concerns private questions only; public ones are readable without signing in.
   */
  protected readonly isRefused = computed(() => this.view().isHidden && !this.session.IsLoggedIn());
  /** Private questions are other ones for each reader. */
  protected readonly reader = computed(() => (this.view().isHidden ? this.session.token() : undefined));
  /**
   * The reader is part of the request although the call does not use it, so that another token
   * counts as another request. For public questions it is undefined, and signing in changes
   * nothing.
   */
  protected readonly count = loaded(
    () => ({ view: this.view(), reader: this.reader() }),
    ({ view }) => this.operations[this.kind()].count(this.itemId(), view.isHidden),
    { failed: generalError },
  ).value;

  /**
   * Can be typed over freely without touching the address, and takes the title of the list again
   * when that view changes.
   */
  private readonly text = linkedSignal(() => this.listView().title);
  protected readonly search = computed((): PageSearch | null => {
    // A public thread has no search box; a private one keeps it, and searching there leads to the
    // list.
    if (this.view().questionId && !this.view().isHidden) return null;
    return {
      placeholder: 'دبال چه سوالی میگردی؟',
      text: this.text,
      // A new search starts at page 1, since the old page may not exist among fewer results.
      search: () => this.open({ page: '1', title: this.text() }),
    };
  });
  protected readonly meta = computed(() => {
    // In a list the first question stands in for the opened one. It is undefined until something
    // has loaded.
    const question = this.view().questionId ? this.thread()?.question() : this.list()?.questions()[0];
    const url = this.addressOf(this.view()).toString();
    return describe(url, (this.view().questionId ? question : this.list()?.about())?.courseName, question);
  });

  constructor() {
    this.keepPlace();
  }

  /** A thread is read from its top; back in the list, the reader stands where it was opened. */
  private keepPlace(): void {
    // Holds the id of the thread shown last, with 0 for the list. A visit that begins at the list
    // therefore does nothing, as 0 equals 0.
    let opened = 0;
    afterRenderEffect(() => {
      const { questionId } = this.view();
      if (questionId === opened) return;
      // Has to run before opened is overwritten: on the way back from thread 7 it looks for
      // #question-7 in the list, which is drawn by the time this effect runs.
      const link = this.host.querySelector<HTMLElement>(`#question-${opened} a`);
      opened = questionId;
      // Opening a thread starts at the top, and so does a return to a list that does not contain
      // the question.
      if (questionId || !link) return void this.frame().scrollToTop(0);
      link.scrollIntoView({ block: 'center' });
      // Puts the keyboard back on the opened question; without preventScroll the browser could
      // move it from the centre.
      link.focus({ preventScroll: true });
    });
  }

  /**
   * Used for links and for navigating alike, so both write a view into the address in the same
   * way.
   */
  private addressOf(view: View): UrlTree {
    return this.router.createUrlTree([this.side().address, this.itemId()], { queryParams: writeView(view) });
  }

  /**
   * The change is laid over the list and not over the current view. As the list has no questionId,
   * a search from within a thread closes it, while filters that are not mentioned stay.
   */
  protected open(change: Partial<View>): void {
    void this.frame().scrollToTop(1500);
    void this.router.navigateByUrl(this.addressOf({ ...this.listView(), ...change }));
  }
}
