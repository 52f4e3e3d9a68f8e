import {
  Component,
  type ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { of, switchMap } from 'rxjs';
import { generalError } from '../../../rules/texts.ts';
import type { Answer } from '../../../services/contract.ts';
import { OrderService } from '../../../services/order.service.ts';
import type { NamedItem } from '../../../services/records/person.ts';
import type { UserListEntry } from '../../../services/records/user.ts';
import { UserService } from '../../../services/user.service.ts';
import { acts, reading } from '../../../shared/calls/acts.ts';
import type { Fact } from '../../../shared/facts/facts.ts';
import { FieldsComponent } from '../../../shared/fields/fields.ts';
import type { RecordForm } from '../../../shared/fields/form-state.ts';
import { type Ledger, LedgerComponent, entries, ledgerOf } from '../kit/ledger.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { EmailChangeComponent } from './email-change.ts';
import { type History, historyKinds } from './history-kinds.ts';

const invoiceFacts: Fact<NamedItem>[] = [
  { label: 'کد دوره:', of: ({ id }) => id },
  { label: 'عنوان:', of: ({ name }) => name },
];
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
  private readonly act = acts();
  private readonly title = viewChild<ElementRef<HTMLElement>>('title');

  readonly user = model.required<UserListEntry>();
  readonly sort = input.required<RecordForm<{ sortId: number }>>();

  protected readonly shown = signal<{ history: History; ledger: Ledger } | undefined>(undefined);
  protected readonly invoice = signal<Ledger | undefined>(undefined);
  protected readonly hidden = computed(() => historyKinds.filter((history) => history !== this.shown()?.history));
  protected readonly changeEmailMode = signal(false);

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
      if (!this.shown()) return;
      const title = this.title()?.nativeElement;
      title?.focus({ preventScroll: true });
      title?.scrollIntoView();
    });
  }

  protected async show(history: History, pageId = 1): Promise<void> {
    const wish = { ...this.sort().model(), userId: this.user().buyerUserId };
    const load = (pageId: number) => history.load(this.orders, { pageId, ...wish });
    // Another order can have fewer pages.
    const isBeyondLast = ({ status, data }: Answer<Ledger>) =>
      pageId > 1 && (status === 'NotFound' || data?.entries.length === 0);
    const call = load(pageId).pipe(switchMap((answer) => (isBeyondLast(answer) ? load(1) : of(answer))));
    const answer = await this.act(call, { ...words, notFound: history.none });
    this.shown.set(answer && { history, ledger: answer.data });
    this.invoice.set(undefined);
  }

  protected async onPayDetail(id: number): Promise<void> {
    const call = ledgerOf(this.orders.GetAdminCartHistoryDetailById(id), (courses) => entries(courses, invoiceFacts));
    this.invoice.set((await this.act(call, { ...words, notFound: 'موردی یافت نشد!' }))?.data);
  }

  protected emailChanged(email: string): void {
    this.user.update((user) => ({ ...user, email }));
    this.changeEmailMode.set(false);
  }
}
