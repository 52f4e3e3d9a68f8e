/*
 * Shows a course's sales to its teacher or to an admin: totals, a searchable list of purchases
 * page by page, and the details of one purchase. The parent supplies the course, the first page
 * and the kind of reader, and the reader decides which back end methods are called. Later pages
 * and searches go through `go`, which replaces the rows and the search they belong to together.
 * What is being typed lives apart from the search in force until an answer has come.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { heldStep } from '../../../core/navigation/inner-step.ts';
import { pricePaid } from '../../../rules/sales.ts';
import { CourseService } from '../../../services/course.service.ts';
import type {
  CourseCartHistoryDetail,
  CourseCartHistoryFilter,
  CourseCartHistoryPage,
} from '../../../services/records/sale.ts';
import { acts, reading } from '../../../shared/calls/acts.ts';
import { loaded, notDone } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { type Fact, FactsComponent } from '../../../shared/facts/facts.ts';
import { PersianDatePipe, RialPipe } from '../../../shared/facts/pipes.ts';
import type { Field } from '../../../shared/fields/field.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { OpenedComponent } from '../kit/opened.ts';

/** The same on every page: else a buyer would stand on two of them, or on none. */
export const buyersPerPage = 10;

type BuyerSearch = Pick<CourseCartHistoryFilter, 'searchId' | 'search'>;
/**
 * Both the starting search and the one that asks for everything: kind 1 with an empty text.
 */
export const noSearch: BuyerSearch = { searchId: 1, search: '' };

/**
 * Must match the place of the phone entry in `searchKinds`: it stands second, and values are
 * counted from 1.
 */
const byPhone = 2;
/**
 * The value sent is the place in this array plus one, so the first text is 1 and the fourth is 4.
 * Moving a text changes what is asked of the back end.
 */
const searchKinds = ['ایمیل', 'شماره موبایل', 'نام', 'نام خانوائگی'].map((text, index) => ({ value: index + 1, text }));
const searchFields: Field<BuyerSearch>[] = [
  { name: 'searchId', label: 'جستجو بر حسب', type: 'select', options: () => searchKinds },
];

/**
 * The percentage itself is the test, so 0 or null hides the lines about a code.
 */
const hasCode = ({ offCodePercent }: CourseCartHistoryDetail) => offCodePercent;
/**
 * For lines whose label says it all.
 */
const noValue = () => '';

/**
 * Some lines exclude each other by testing the same value: an `offPrice` of 0 or null drops the
 * discounted price and brings up the line that says there is no discount.
 */
const facts: Fact<CourseCartHistoryDetail>[] = [
  { label: 'نام و نام خانوادگی', of: ({ name, family }) => `${name} ${family}` },
  { label: 'ایمیل', of: ({ email }) => email },
  { label: 'شماره موبایل', of: ({ phoneNumber }) => phoneNumber },
  { label: 'نام دوره', of: ({ courseName }) => courseName },
  { label: 'قیمت دوره', of: ({ price }) => price, as: 'rial' },
  { label: 'قیمت دوره با تخفیف', of: ({ offPrice }) => offPrice, as: 'rial', isShown: ({ offPrice }) => offPrice },
  { label: 'دوره بدون تخفیف است', of: noValue, isShown: ({ offPrice }) => !offPrice },
  { label: 'دوره با کد تخفیف خریداری شده', of: noValue, isShown: hasCode },
  { label: 'کد تخفیف', of: ({ offCode }) => offCode, isShown: hasCode },
  { label: 'درصد تخفیف', of: ({ offCodePercent }) => offCodePercent, as: 'percent', isShown: hasCode },
  { label: 'قیمت خریداری شده دوره', of: pricePaid, as: 'rial', tone: () => 'good' },
  { label: 'تاریخ خرید', of: ({ createDate }) => createDate, as: 'date' },
  { label: 'ساعت خرید', of: ({ createDate }) => createDate, as: 'time' },
  { label: 'دوره پسندیده شده؟', of: ({ isLiked }) => isLiked, isShown: ({ isLikeVoted }) => isLikeVoted },
  { label: 'رای رضایت داده نشده', of: noValue, isShown: ({ isLikeVoted }) => !isLikeVoted },
];

/** What one course has earned, who bought it, and each purchase. A read that fails leaves what is on show. */
@Component({
  selector: 'app-buyers',
  imports: [
    FactsComponent,
    FieldsComponent,
    ListSearchComponent,
    OpenedComponent,
    OutcomeComponent,
    PagerComponent,
    PersianDatePipe,
    RialPipe,
  ],
  templateUrl: './buyers.html',
  styleUrls: ['./rows.css', './buyers.css'],
})
export class BuyersComponent {
  private readonly courses = inject(CourseService);
  private readonly act = acts();

  readonly courseId = input.required<number>();
  readonly firstPage = input.required<CourseCartHistoryPage | null | undefined>();
  readonly reader = input.required<'Teacher' | 'Admin'>();

  /**
   * Goes into the method names: an admin's page comes from `GetAdminCartHistoryByFilter`, a
   * teacher's from `GetCartHistoryByFilter`.
   */
  private readonly by = computed(() => (this.reader() === 'Admin' ? 'Admin' : ''));
  /** Teachers have one pager with steps below the list, admins numbers above and below it. */
  protected readonly hasSteps = computed(() => this.reader() === 'Teacher');

  /** What the rows were searched by. Beside it stands what the next search will be for, which goes with the page. */
  protected readonly searched = signal(noSearch);
  /**
   * Typing changes this copy only. Each time `searched` is set it starts over from there, so
   * turning a page drops a search that was typed but not sent.
   */
  protected readonly search = linkedSignal(() => this.searched());
  protected readonly searchFields = searchFields;
  protected readonly searchForm = form(this.search);
  /**
   * Follows the draft, not the search in force, so it changes as soon as another kind is chosen.
   */
  protected readonly isByPhone = computed(() => this.search().searchId === byPhone);

  /**
   * `go` writes its pages here; a new first page from the parent replaces them.
   */
  protected readonly page = linkedSignal(() => this.firstPage() ?? undefined);
  /** One empty page needs no pager. */
  protected readonly pageCount = computed(() => {
    // Only an empty first page gives 0. An empty page 3 keeps its count, so that there is still a
    // way back to the earlier ones.
    const page = this.page();
    return page?.pageId === 1 && !page.cartHistory?.length ? 0 : page?.pageCount;
  });
  protected readonly income = loaded(
    this.courseId,
    (id) => this.courses[`Get${this.by()}CourseSellPriceCount`](id),
    notDone,
  );
  protected readonly count = loaded(this.courseId, (id) => this.courses[`Get${this.by()}CourseSellCount`](id), notDone);

  protected readonly facts = facts;
  private readonly opened = heldStep<{ id: number; data: CourseCartHistoryDetail | null }>('purchase', ({ id }) => id);
  protected readonly purchase = this.opened.value;

  /**
   * Without a second argument the search in force goes along: after a search for a name, `go(3)`
   * asks for the third page of that name's rows, whatever has been typed since.
   */
  protected async go(pageId: number, search = this.searched()): Promise<void> {
    const filter = { takeEntity: buyersPerPage, ...search, pageId, courseId: this.courseId() };
    const answer = await this.act(this.courses[`Get${this.by()}CartHistoryByFilter`](filter), reading);
    // No answer leaves the rows, the search in force and the typed text as they were.
    if (!answer) return;
    this.page.set(answer.data);
    // Set only after the rows have come, so the two agree. The copy is a new object, which resets
    // the draft even if the search is the same as before.
    this.searched.set({ ...search });
  }

  protected async open(id: number): Promise<void> {
    const answer = await this.act(this.courses[`Get${this.by()}CartHistoryDetail`](id), reading);
    // The answer is tested, not its data, so an answer with null data opens as well. The id is
    // kept beside the data because null could not tell which purchase was asked for.
    if (answer) this.opened.open({ id, ...answer });
  }

  protected close(): void {
    this.opened.close();
  }
}
