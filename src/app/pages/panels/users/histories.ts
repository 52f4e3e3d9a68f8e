/*
 * Shows one history of a member at a time, with an invoice as a second layer, next to buttons for
 * notices and a form that changes the e-mail. A history is loaded with the parent's sort order and
 * the member's id, and is opened as a held step once the answer is there. Opening moves the focus
 * to its title, and closing returns it to the buttons. A changed address is written back to the
 * parent through the user model.
 */
import {
  Component,
  type ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
  viewChild,
} from '@angular/core';
import { of, switchMap } from 'rxjs';
import { heldStep, innerStep } from '../../../core/navigation/inner-step.ts';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { OrderService } from '../../../services/order.service.ts';
import type { NamedItem } from '../../../services/records/person.ts';
import type { UserListEntry } from '../../../services/records/user.ts';
import { UserService } from '../../../services/user.service.ts';
import { acts, reading } from '../../../shared/calls/acts.ts';
import { PageReads } from '../../../shared/calls/page-reads.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { afterChange } from '../../../shared/page/after-change.ts';
import { type Ledger, LedgerComponent, entries, ledgerOf } from '../kit/ledger.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { EmailChangeComponent } from './email-change.ts';
import { type History, historyKinds } from './history-kinds.ts';

const invoiceFacts: Fact<NamedItem>[] = [
  { label: 'کد دوره:', of: ({ id }) => id },
  { label: 'عنوان:', of: ({ name }) => name },
];
/**
 * The later member wins, so the general error text replaces any failed text in the shared wording.
 */
const words = { ...reading, failed: generalError };

/** The foot of a member's record: their histories, one at a time, beside the notices and the change of e-mail. */
@Component({
  selector: 'app-user-histories',
  imports: [EmailChangeComponent, FieldsComponent, LedgerComponent, OffersComponent],
  templateUrl: './histories.html',
  styleUrl: './histories.css',
})
export class HistoriesComponent {
  private readonly orders = inject(OrderService);
  private readonly users = inject(UserService);
  private readonly reads = inject(PageReads);
  private readonly act = acts();
  private readonly buttons = viewChild.required<ElementRef<HTMLElement>>('buttons');
  /**
   * Not required, unlike the buttons, since there may be no title while no history is shown.
   */
  private readonly title = viewChild<ElementRef<HTMLElement>>('title');

  /**
   * A model rather than an input, so that an update made here reaches a parent bound in both
   * directions.
   */
  readonly user = model.required<UserListEntry>();
  readonly sort = input.required<RecordForm<{ sortId: number }>>();

  private readonly opened = heldStep<{ history: History; ledger: Ledger }>('history', ({ history }) => history.title);
  protected readonly shown = this.opened.value;
  protected readonly invoice = heldStep<{ id: number; ledger: Ledger }>('invoice', ({ id }) => id);
  /**
   * Compares by identity, which works because the open step keeps the very object that came from
   * historyKinds.
   */
  protected readonly hidden = computed(() => historyKinds.filter((history) => history !== this.shown()?.history));
  protected readonly changeEmailMode = innerStep<true>('e-mail');

  protected readonly notices: Offer<number>[] = [
    {
      text: 'اطلاعیه امتیاز و درصد تخفیف با SMS',
      look: 'quiet',
      done: 'اس ام اس ارسال شد',
      failed: generalError,
      call: (id) => this.users.ShowPointBySms(id),
    },
    {
      text: 'اطلاعیه امتیاز و درصد تخفیف با Email',
      look: 'quiet',
      done: 'ایمیل ارسال شد',
      failed: generalError,
      call: (id) => this.users.ShowPointByEmail(id),
    },
  ];

  constructor() {
    // Eyes and keyboard go to the top of whatever has been opened.
    afterRenderEffect(() => {
      // Reading shown and title here makes the effect run again when either changes, so a newly
      // opened history gets the focus as well.
      if (!this.shown()) return;
      const title = this.title()?.nativeElement;
      // The focus is kept from scrolling by itself, and the next line brings the title to the top.
      title?.focus({ preventScroll: true });
      title?.scrollIntoView();
    });
    // What has closed gives the keyboard back to the buttons.
    const giveBack = (isOpen?: boolean) => isOpen || this.buttons().nativeElement.focus();
    // Takes the focus back when the state turns to closed; while something is open, giveBack stops
    // at its first operand.
    afterChange(() => !!this.shown(), giveBack);
    afterChange(this.changeEmailMode.value, giveBack);
  }

  protected async show(history: History, pageId = 1): Promise<void> {
    // Taken once, so that a second load uses the same order and member as the first.
    const wish = { ...this.sort().model(), userId: this.user().buyerUserId };
    const load = (pageId: number) => history.load(this.orders, { pageId, ...wish });
    // Another order can have fewer pages.
    const isBeyondLast = ({ status, data }: Answer<Ledger>) =>
      pageId > 1 && (status === 'NotFound' || data?.entries.length === 0);
    // If page 3 was open and the new order has two pages, the answer for page 3 is NotFound or has
    // no entries, and page 1 is loaded instead. Page 1 is exempt from the test, so an empty
    // history costs one call and there are at most two.
    const call = load(pageId).pipe(switchMap((answer) => (isBeyondLast(answer) ? load(1) : of(answer))));
    // Must be taken before the wait, as it is what later tells whether the user has left in the
    // meantime.
    const place = this.reads.watch();
    const answer = await this.act(call, { ...words, notFound: history.none });
    if (place.isLeft()) return;
    // An invoice belongs to the list it was opened from, so it goes before the list is replaced or
    // closed.
    this.invoice.close();
    if (answer) this.opened.open({ history, ledger: answer.data });
    else this.opened.close();
  }

  protected async onPayDetail(id: number): Promise<void> {
    const call = ledgerOf(this.orders.GetAdminCartHistoryDetailById(id), (courses) => entries(courses, invoiceFacts));
    const place = this.reads.watch();
    const answer = await this.act(call, { ...words, notFound: 'موردی یافت نشد!' });
    // Unlike in show, a missing answer closes nothing: the history and any invoice already open
    // stay as they are.
    if (answer && !place.isLeft()) this.invoice.open({ id, ledger: answer.data });
  }

  /**
   * Called after the form has saved, so no request is made here. The user is replaced by a copy,
   * since a signal would not report a change made inside the same object; closing the step then
   * returns the focus to the buttons.
   */
  protected emailChanged(email: string): void {
    this.user.update((user) => ({ ...user, email }));
    this.changeEmailMode.close();
  }
}
