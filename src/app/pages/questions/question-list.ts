import { Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular/ion-icon';
import close from 'icons/close.svg';
import eyeOffOutline from 'icons/eye-off-outline.svg';
import eyeOutline from 'icons/eye-outline.svg';
import { type Observable, map, tap } from 'rxjs';
import { addIcons } from '../../core/icons.ts';
import { UiHelper } from '../../core/ui-helper.ts';
import { UserSession } from '../../core/user-session.ts';
import type { QuestionPage } from '../../services/records/entry.ts';
import { paging } from '../../services/requests.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { sideData } from '../../shared/item/side-data.ts';
import { ListOutcomeComponent } from '../../shared/lists/list-outcome.ts';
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
  imports: [AskCardComponent, IonIcon, ListOutcomeComponent, PagerComponent, QuestionRowComponent, RouterLink],
  templateUrl: './question-list.html',
  styleUrl: './question-list.css',
})
export class QuestionListComponent {
  private readonly operations = inject(QuestionOperations);
  private readonly session = inject(UserSession);
  private readonly ui = inject(UiHelper);

  readonly kind = input.required<Kind>();
  readonly itemId = input.required<number>();
  readonly view = input.required<View>();
  /** Another page or another search is wanted. */
  readonly changed = output<Partial<View>>();

  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly link = computed(() => [this.side().address, this.itemId()]);
  protected readonly queryOf = writeView;
  protected readonly isMember = computed(() => this.session.IsLoggedIn());
  private readonly isHidden = computed(() => this.view().isHidden);
  /** Private questions are other ones for each reader. */
  private readonly reader = computed(() => (this.isHidden() ? this.session.token() : undefined));

  protected readonly list = rxResource({
    params: () => ({ view: this.view(), reader: this.reader() }),
    stream: ({ params: { view } }) => {
      const { page, take, title, sortId, isHidden } = view;
      const filter = { ...paging(page, take, title), sortId: Number(sortId) || 0, courseId: this.itemId() };
      return this.told(this.operations[this.kind()].questions(filter, isHidden)).pipe(
        map(({ status, data }) => {
          // A list without questions still tells about its item, where it has something to tell.
          if (status === 'Success' || status === 'NotFound') return { ...data, courseId: this.itemId() };
          throw new Error(status);
        }),
      );
    },
  });
  private readonly answer = computed((): About | undefined => (this.list.hasValue() ? this.list.value() : undefined));
  readonly questions = computed(() => this.answer()?.questions ?? []);
  /** The last answer; what it told about the item and its pages holds on while another page is on its way. */
  readonly about = linkedSignal<About | undefined, About | undefined>({
    source: this.answer,
    computation: (answer, previous) => answer ?? previous?.value,
  });
  protected readonly pageCount = computed(() =>
    this.about()?.questions?.length && !this.list.error() ? this.about()?.pageCount : 0,
  );
  protected readonly isEmpty = computed(() => this.list.hasValue() && !this.questions().length);
  protected readonly count = sideData(
    () => ({ isHidden: this.isHidden(), reader: this.reader() }),
    ({ isHidden }) => this.told(this.operations[this.kind()].count(this.itemId(), isHidden)),
    null,
  );

  constructor() {
    addIcons({ close, eyeOffOutline, eyeOutline });
  }

  private told<Reply>(call: Observable<Reply>): Observable<Reply> {
    return call.pipe(tap({ error: () => this.ui.toast('خطایی رخ داده است') }));
  }
}
