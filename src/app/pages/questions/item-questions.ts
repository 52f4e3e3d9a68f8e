import {
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { rxResource, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, type Params, Router, RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { close, eyeOffOutline, eyeOutline } from 'ionicons/icons';
import { type Observable, map, tap } from 'rxjs';
import { AppUrls } from '../../core/app-urls.ts';
import type { PageDescription } from '../../core/page-meta.ts';
import { SharedState } from '../../core/shared-state.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import { UserSession } from '../../core/user-session.ts';
import type { QuestionPage } from '../../services/records/entry.ts';
import { paging } from '../../services/requests.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { sideData } from '../../shared/item/side-data.ts';
import { found } from '../../shared/lists/found.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { PageComponent, type PageSearch } from '../../shared/page/page.ts';
import { QuestionRowComponent } from '../../shared/questions/question-row.ts';
import { AskCardComponent } from './ask-card.ts';
import { QuestionOperations } from './question-calls.ts';
import { describe, sides } from './sides.ts';
import { ThreadComponent } from './thread.ts';
import { type View, isSameView, readView, writeView } from './view.ts';
import { WritersOnlyComponent } from './writers-only.ts';

/** The questions about one course or product: a list, or one thread in its place, as the address says. */
@Component({
  selector: 'app-item-questions',
  imports: [
    AskCardComponent,
    IonIcon,
    ListOutcomeComponent,
    PageComponent,
    PagerComponent,
    QuestionRowComponent,
    RouterLink,
    ThreadComponent,
    WritersOnlyComponent,
  ],
  host: { style: 'display: contents' },
  templateUrl: './item-questions.html',
  styleUrl: './item-questions.css',
})
export class ItemQuestionsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly operations = inject(QuestionOperations);
  private readonly router = inject(Router);
  private readonly shared = inject(SharedState);
  private readonly session = inject(UserSession);
  private readonly ui = inject(UiHelper);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();
  private readonly frame = viewChild.required(PageComponent);

  protected readonly side = computed(() => sides[this.kind()]);
  private readonly calls = computed(() => this.operations[this.kind()]);

  private readonly query = toSignal(inject(ActivatedRoute).queryParams, { initialValue: {} as Params });
  // Coming back to a page delivers its old parameters anew.
  protected readonly view = computed(() => readView(this.query()), { equal: isSameView });
  protected readonly isMember = computed(() => this.session.IsLoggedIn());

  /** The list last seen; it waits unchanged behind the threads that are opened from it. */
  private readonly seenList = linkedSignal<View, View | undefined>({
    source: this.view,
    computation: (view, previous) => (view.questionId ? previous?.value : view),
    equal: isSameView,
  });
  /** Where a thread leads back to; one that was opened from elsewhere names its list itself. */
  protected readonly listView = computed((): View => {
    const [view, seen] = [this.view(), this.seenList()];
    return seen?.isHidden === view.isHidden ? seen : { ...view, questionId: 0 };
  });

  protected readonly list = rxResource({
    params: () => this.readable(this.seenList()),
    stream: ({ params: { page, take, title, sortId, isHidden } }) => {
      const filter = { ...paging(page, take, title), sortId: Number(sortId) || 0, courseId: this.itemId() };
      return this.told(this.calls().questions(filter, isHidden)).pipe(
        map(({ status, data }) => {
          // A list without questions still tells about its item, where it has something to tell.
          if (status === 'Success' || status === 'NotFound') return data ?? null;
          throw new Error(status);
        }),
      );
    },
  });
  protected readonly questions = computed(() => (this.list.hasValue() ? (this.list.value()?.questions ?? []) : []));
  /** What the list told about its item holds on while another page is on its way. */
  protected readonly about = linkedSignal<QuestionPage | null | undefined, QuestionPage | null | undefined>({
    source: () => (this.list.hasValue() ? this.list.value() : undefined),
    computation: (page, previous) => (page === undefined ? previous?.value : page),
  });
  private readonly isHiddenList = computed(() => this.seenList()?.isHidden);
  protected readonly count = sideData(
    () => {
      const isHidden = this.isHiddenList();
      return isHidden === undefined ? undefined : this.readable({ isHidden });
    },
    ({ isHidden }) => this.told(this.calls().count(this.itemId(), isHidden)),
    null,
  );

  protected readonly thread = rxResource({
    params: () => (this.view().questionId ? this.readable(this.view()) : undefined),
    stream: ({ params: { questionId, isHidden } }) => found(this.told(this.calls().thread(questionId, isHidden))),
  });
  protected readonly entries = computed(() => {
    const entries = this.thread.hasValue() ? this.thread.value() : null;
    return entries?.length ? entries : undefined;
  });
  protected readonly answers = signal<Record<number, string>>({});

  /** The course that must be bought before writing; products and free courses are open to every member. */
  protected readonly missing = computed(() => {
    const about = this.entries()?.[0] ?? this.about();
    const id = about?.courseId || this.itemId();
    const isOpen = this.kind() === 'product' || about?.isCourseFree || this.shared.MyCourseIds().includes(id);
    return isOpen ? undefined : { id, name: about?.courseName ?? '' };
  });

  protected readonly search = computed((): PageSearch => ({
    placeholder: 'دبال چه سوالی میگردی؟',
    text: this.listView().title,
    run: (title) => this.open({ page: '1', title }),
  }));
  protected readonly meta = computed((): PageDescription => {
    const general = describe(this.addressOf(this.view()));
    const [first] = this.view().questionId ? (this.entries() ?? []) : this.questions();
    const name = first?.courseName ?? this.about()?.courseName;
    const text = [first?.title, first?.description].filter(Boolean).join(' | ');
    return {
      ...general,
      title: name ? `پرسش و پاسخ - ${name}` : general.title,
      description: text ? `پرسش و پاسخ کالونمورا - ${text}` : general.description,
    };
  });

  constructor() {
    addIcons({ close, eyeOffOutline, eyeOutline });
    effect(() => {
      if (!this.thread.hasValue() || this.entries()) return;
      void this.router.navigateByUrl(AppUrls.Page404Url, { replaceUrl: true });
      this.ui.toast('پاسخی ثبت نشده است');
    });
    this.keepPlace();
  }

  /** Private questions are asked for members only, and anew for another member. */
  private readable<Wish extends { isHidden: boolean }>(wish: Wish | undefined) {
    if (!wish?.isHidden) return wish;
    const member = this.session.token();
    return member ? { ...wish, member } : undefined;
  }

  private told<Reply>(call: Observable<Reply>): Observable<Reply> {
    return call.pipe(tap({ error: () => this.ui.toast('خطایی رخ داده است') }));
  }

  /** A thread is read from its top; back in the list, the reader stands where it was opened. */
  private keepPlace(): void {
    let opened = 0;
    afterRenderEffect(() => {
      const { questionId } = this.view();
      if (questionId === opened) return;
      const link = this.host.querySelector<HTMLElement>(`#question-${opened} a`);
      opened = questionId;
      if (questionId || !link) return void this.frame().scrollToTop(0);
      link.scrollIntoView({ block: 'center' });
      link.focus({ preventScroll: true });
    });
  }

  protected addressOf(view: View): string {
    const path = [this.side().address, this.itemId()];
    return this.router.createUrlTree(path, { queryParams: writeView(view) }).toString();
  }

  protected open(change: Partial<View>): void {
    void this.frame().scrollToTop(1500);
    void this.router.navigateByUrl(this.addressOf({ ...this.listView(), ...change }));
  }

  /** The parameters of a link to the first page of a list, or to a question on it. */
  protected queryOf(change: Partial<View>): Params {
    return writeView({ ...readView({}), ...change });
  }
}
