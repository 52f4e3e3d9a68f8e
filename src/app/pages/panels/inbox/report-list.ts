/*
 * Shows the unseen reports of one kind above a searchable, paged list of all of them, together
 * with their count. These are three separate calls from the injected `REPORTS`, each with its own
 * loading and failure. The address holds the list's filter and page. When the page is shown again,
 * all three are asked anew, because a verdict given in between can change each of them.
 */
import { Component, computed, inject } from '@angular/core';
import { generalError } from '../../../rules/texts.ts';
import type { ReportFilter, ReportListPage } from '../../../services/records/entry.ts';
import { loaded, loadedOnce } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PersianDatePipe } from '../../../shared/facts/pipes.ts';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PagerComponent } from '../../../shared/lists/pager.ts';
import { pagingAddress } from '../kit/picker-address.ts';
import { queryList } from '../../../shared/lists/query-list.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { QuestionRowComponent } from '../../../shared/questions/question-row.ts';
import { UnseenComponent, firstPage } from '../kit/unseen.ts';
import { ReportStateComponent } from './report-state.ts';
import { REPORTS } from './reports-of.ts';

/** The new abuse reports of one kind, and all of them page by page. */
@Component({
  selector: 'app-report-list',
  imports: [
    ListSearchComponent,
    OutcomeComponent,
    PagerComponent,
    PersianDatePipe,
    QuestionRowComponent,
    ReportStateComponent,
    UnseenComponent,
  ],
  templateUrl: './report-list.html',
  styleUrl: './inbox.css',
})
export class ReportListComponent {
  protected readonly reports = inject(REPORTS);
  /**
   * A template sees only members of its class, so the imported constant is made one.
   */
  protected readonly firstPage = firstPage;

  protected readonly list = queryList<ReportFilter, ReportListPage>({
    ...pagingAddress(),
    // Replaces the `read` that was just spread in: the address gives title and page as usual,
    // while `sortId` is always 0, whatever the address says.
    read: (query) => ({ ...pagingAddress().read(query), sortId: 0 }),
    isPrivate: true,
    load: this.reports.page,
    words: { notFound: 'موردی یافت نشد', failed: generalError },
  });
  protected readonly unseen = loadedOnce(this.reports.unseen, { notFound: 'گزارش جدید ندارید', failed: generalError });
  /** Asked again with a list that has failed. */
  protected readonly count = loaded(() => !this.list.hasFailed() || undefined, this.reports.count, {
    failed: generalError,
  });
  /**
   * Gives the template an array in every state; it is empty before the first answer too, so it
   * can't tell loading from no results.
   */
  protected readonly rows = computed(() => this.list.value()?.reports ?? []);

  constructor() {
    whenPageReturns(() => {
      this.list.reopen(1);
      this.unseen.retry();
      // The count's source stays `true` while the list is well, so a list that reloads without
      // failing wouldn't bring a new count by itself.
      this.count.retry();
    });
  }
}
