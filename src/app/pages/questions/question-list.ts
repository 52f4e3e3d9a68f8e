import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { RouterLink } from '@angular/router';
import close from 'icons/close.svg';
import eyeOffOutline from 'icons/eye-off-outline.svg';
import eyeOutline from 'icons/eye-outline.svg';
import { type Observable, map } from 'rxjs';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import type { QuestionPage } from '../../services/records/entry.ts';
import { paging } from '../../services/requests.ts';
import { loaded } from '../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { PagerComponent } from '../../shared/lists/pager.ts';
import { QuestionRowComponent } from '../../shared/questions/question-row.ts';
import { AskCardComponent } from './ask-card.ts';
import { QuestionOperations } from './question-calls.ts';
import { sides } from './sides.ts';
import { type View, writeView } from './view.ts';

type About = Partial<QuestionPage> & { courseId: number };

/** The public or the private questions about one course or product, page by page, and the form to ask another. */
@Component({
  selector: 'app-question-list',
  imports: [AskCardComponent, IconDirective, OutcomeComponent, PagerComponent, QuestionRowComponent, RouterLink],
  templateUrl: './question-list.html',
  styleUrl: './question-list.css',
})
export class QuestionListComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly session = inject(UserSession);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();
  readonly view = input.required<View>();
  /** Who reads, where that makes a difference. */
  readonly reader = input<string>();
  readonly count = input<number | null>();
  /** Another page or another search is wanted. */
  readonly changed = output<Partial<View>>();

  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly link = computed(() => [this.side().address, this.itemId()]);
  protected readonly queryOf = writeView;
  protected readonly isMember = computed(() => this.session.IsLoggedIn());

  protected readonly list = loaded(
    () => ({ view: this.view(), reader: this.reader() }),
    ({ view }) => this.load(view),
    { failed: generalError },
  );
  private readonly answer = computed(() => this.list.value() ?? undefined);
  readonly questions = computed(() => this.answer()?.questions ?? []);
  /** The last answer; what it told about the item and its pages holds on while another page is on its way. */
  readonly about = linkedSignal<About | undefined, About | undefined>({
    source: this.answer,
    computation: (answer, previous) => answer ?? previous?.value,
  });
  /** A page beyond the last has no questions either, but needs a way back. */
  protected readonly pageCount = computed(() => {
    const { questions, pageId = 1, pageCount } = this.about() ?? {};
    return (questions?.length || pageId > 1) && !this.list.hasFailed() ? pageCount : 0;
  });
  protected readonly isEmpty = computed(() => !!this.answer() && !this.questions().length);

  constructor() {
    addIcons({ close, eyeOffOutline, eyeOutline });
  }

  /** A list without questions still tells about its item, where it has something to tell. */
  private load({ page, take, title, sortId, isHidden }: View): Observable<Answer<About>> {
    const courseId = this.itemId();
    const filter = { ...paging(page, take, title), sortId: Number(sortId) || 0, courseId };
    return this.operations[this.kind()]
      .questions(filter, isHidden)
      .pipe(
        map(({ status, data }) =>
          status === 'Success' || status === 'NotFound'
            ? { status: 'Success', data: { ...data, courseId } }
            : { status },
        ),
      );
  }
}
