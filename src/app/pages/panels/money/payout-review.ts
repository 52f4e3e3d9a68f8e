/*
 * Lists payout requests by segment, opens one of them as an inner step and offers to confirm,
 * refuse or delete it. payoutReview builds all of this for both components, which differ only in
 * the word it puts into the operations' names. The step holds the id of the open request, the
 * loaded page supplies its record, and opened keeps that record when the page no longer has it.
 * latest reads the request anew, and acted closes the step and reloads the list.
 */
import { Component, effect, inject, linkedSignal, untracked } from '@angular/core';
import { tap } from 'rxjs';
import { innerStep } from '../../../core/navigation/inner-step.ts';
import { AdminService } from '../../../services/admin.service.ts';
import type { CashRequest, CashRequestPage } from '../../../services/records/payout.ts';
import { paging } from '../../../services/requests.ts';
import { deletion } from '../../../shared/calls/acts.ts';
import { notDone } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { FactsComponent, linesOf } from '../../../shared/facts/facts.ts';
import { PersianDatePipe, RialPipe } from '../../../shared/facts/pipes.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import { queryList } from '../../../shared/lists/query-list.ts';
import { type Segment, SegmentsComponent } from '../../../shared/page/segments.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { type Latest, seek } from '../kit/approval.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { OpenedComponent } from '../kit/opened.ts';
import { bankFacts, payeeFacts, requestFacts } from './payout-facts.ts';
import { PayoutStateComponent } from './payout-state.ts';

/** As the operations' names have it. */
type State = '' | 'Done' | 'UnDone';

const segments: readonly Segment<State>[] = [
  { key: '', text: 'همه' },
  { key: 'Done', text: 'انجام شده' },
  { key: 'UnDone', text: 'انجام نشده' },
];

/** The requests of all teachers or all sellers: whom to pay, where to, and whether it has been done. */
function payoutReview(whose: '' | 'Seller') {
  const admins = inject(AdminService);
  const list = queryList({
    ...pagingAddress(),
    segments,
    start: 'UnDone',
    // Segment and owner make up the name: 'Done' with 'Seller' calls
    // GetAllDoneSellerCashRequestsByFilter, and two empty words call GetAllCashRequestsByFilter.
    load: (filter, state: State) => admins[`GetAll${state}${whose}CashRequestsByFilter`](filter),
    words: { ...notDone, notFound: undefined },
  });
  whenPageReturns(list.retry);
  const step = innerStep<number>();
  // A missing page, a page without requests and an id that isn't on it all give undefined.
  const find = (page?: CashRequestPage | null) => page?.requests?.find(({ id }) => id === step.value());
  /** It stays when newer ones push it off its page. */
  const opened = linkedSignal<{ id?: number; request?: CashRequest }, CashRequest | undefined>({
    // A change of the step or of the list computes this again, and a record found in the list then
    // replaces one that latest had set.
    source: () => ({ id: step.value(), request: find(list.value()) }),
    // The former record is kept only for the same id. If 7 is open and a reload lacks it, 7 stays;
    // if the step moves from 7 to 9 and 9 isn't on the page, the result is undefined rather than
    // the record of 7.
    computation: ({ id, request }, former) => request ?? (former?.source.id === id ? former?.value : undefined),
  });
  // After a reload, one that was decided on elsewhere has left its segment.
  effect(() => {
    // An undefined list is still unread and proves nothing, so the step stays open until there is
    // a page to look in. untracked keeps whatever close reads from becoming a trigger of this
    // effect.
    if (step.value() !== undefined && list.value() !== undefined && !opened()) untracked(step.close);
  });

  const latest: Latest<CashRequest> = {
    shows: (request) => ({
      id: request.id,
      facts: linesOf(request, requestFacts),
      bank: request.bankDetail && linesOf(request.bankDetail, bankFacts),
      payee: request.teacher && linesOf(request.teacher, payeeFacts),
    }),
    // find compares with the step's id at the moment it runs, so the step has to stay open while
    // this reads.
    read: ({ email }) => {
      // No state goes into this name, so the request is found even if it has changed segments
      // since the list was loaded. The email narrows the pages to go through.
      const search = (pageId: number) => admins[`GetAll${whose}CashRequestsByFilter`](paging(pageId, 36, email));
      // The open record is replaced only when something was found; otherwise the one on screen
      // stays.
      return seek(find, search, list.latest()).pipe(tap(({ data }) => data && opened.set(data)));
    },
  };

  // The first call fixes the action and the second takes the request, of which only the id is
  // sent. 'Delete' for 'Seller' becomes DeleteSellerCashRequestById.
  const call =
    (act: 'SetDone' | 'SetUnDone' | 'Delete') =>
    ({ id }: CashRequest) =>
      admins[`${act}${whose}CashRequestById`](id);
  const offers: Offer<CashRequest>[] = [
    { text: 'تایید درخواست', ask: 'آیا مطمئن به تایید هستید؟!؟', verb: 'تایید', call: call('SetDone') },
    {
      text: 'عدم تایید درخواست',
      look: 'quiet',
      ask: 'آیا مطمئن به عدم تایید هستید؟!؟',
      verb: 'عدم تایید',
      call: call('SetUnDone'),
    },
    { text: 'حذف درخواست', look: 'danger', ...deletion, call: call('Delete') },
  ];

  function acted(): void {
    // opened would hold on to a request that the reload no longer contains, even a deleted one, as
    // long as the step kept its id.
    step.close();
    list.retry();
  }

  function show(segment: string): void {
    // Otherwise the request from the former segment would stay open over the new one, for the same
    // reason as in acted.
    step.close();
    list.show(segment);
  }

  return {
    segments,
    show,
    list,
    opened,
    open: step.open,
    close: step.close,
    offers,
    latest,
    acted,
    requestFacts,
    bankFacts,
    payeeFacts,
  };
}

/**
 * Both components use the same template, so they need the same set.
 */
const imports = [
  FactsComponent,
  OffersComponent,
  OpenedComponent,
  OutcomeComponent,
  PagerComponent,
  PanelPageComponent,
  PayoutStateComponent,
  PersianDatePipe,
  RialPipe,
  SegmentsComponent,
];

@Component({
  selector: 'app-cash-requests',
  imports,
  templateUrl: './payout-review.html',
  styleUrls: ['./rows.css', './payout-review.css'],
})
export class CashRequestsComponent {
  protected readonly review = payoutReview('');
}

@Component({
  selector: 'app-seller-cash-requests',
  imports,
  templateUrl: './payout-review.html',
  styleUrls: ['./rows.css', './payout-review.css'],
})
export class SellerCashRequestsComponent {
  protected readonly review = payoutReview('Seller');
}
