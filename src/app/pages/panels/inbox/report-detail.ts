/*
 * Shows one abuse report by its id, with a link to what was reported and the offers to confirm or
 * reject it. The calls and the link come from the injected `REPORTS`, so the same code serves each
 * kind of report. A verdict is written into the loaded report at once, which in turn changes the
 * offer that applies; a return to the page reads the report afresh.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import personOutline from 'icons/person-outline.svg';
import { PageHistory } from '../../../core/navigation/history.ts';
import { IconDirective, addIcons } from '../../../shared/icons/icons.ts';
import { generalError } from '../../../rules/texts.ts';
import type { UserReport } from '../../../services/records/entry.ts';
import { loaded } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PersianDatePipe, TimeOfDayPipe } from '../../../shared/facts/pipes.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { type Offer, OffersComponent } from '../kit/offers.ts';
import { asking } from './post-offers.ts';
import { ReportStateComponent } from './report-state.ts';
import { REPORTS } from './reports-of.ts';

/** One abuse report, the way to what it is about, and the admin's verdict. */
@Component({
  selector: 'app-report-detail',
  imports: [
    IconDirective,
    OffersComponent,
    OutcomeComponent,
    PersianDatePipe,
    ReportStateComponent,
    RouterLink,
    TimeOfDayPipe,
  ],
  templateUrl: './report-detail.html',
  styleUrl: './inbox.css',
  styles: `
    .byline {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 4px 8px;
      font-size: 0.85rem;
    }
    .byline span {
      flex: 1;
    }
    blockquote {
      margin: 0;
      padding: 14px 16px;
      border-radius: 10px;
      background: var(--sunken);
      white-space: pre-wrap;
      overflow-wrap: anywhere;
    }
  `,
})
export class ReportDetailComponent {
  private readonly history = inject(PageHistory);
  protected readonly reports = inject(REPORTS);

  readonly reportId = input.required<number>();

  /**
   * The input signal itself is the source, so another id loads another report. `detail` can be
   * passed bare because it doesn't use `this`.
   */
  protected readonly report = loaded(this.reportId, this.reports.detail, {
    notFound: 'پاسخی ثبت نشده است',
    failed: generalError,
  });
  /**
   * Stays empty until the report is loaded, since the link is built from its fields.
   */
  protected readonly target = computed(() => {
    const report = this.report.value();
    return report && this.reports.targetOf(report);
  });
  /**
   * The two `when` tests are opposites, so a report has one of these offers at a time. Keys after
   * `...asking(...)` replace what it brings, as the second offer does with its question.
   */
  protected readonly offers: Offer<UserReport>[] = [
    {
      text: 'تایید گزارش',
      ...asking('تایید کردن'),
      done: null,
      when: (report) => !report.isVerify,
      call: this.reports.verify,
    },
    {
      text: 'عدم تایید گزارش',
      ...asking('عدم تایید'),
      ask: 'آیا عدم تایید هستید؟',
      done: null,
      look: 'danger',
      when: (report) => report.isVerify,
      call: this.reports.deVerify,
    },
  ];

  constructor() {
    addIcons({ personOutline });
    // Another admin may have judged the report in the meantime, so it is asked for again.
    whenPageReturns(() => this.report.retry());
  }

  protected toList(): void {
    this.history.goUp(this.reports.address);
  }

  /**
   * Gets the report as it was before the verdict and stores the opposite flag: one with `isVerify:
   * false` becomes true, and the offer to reject takes the place of the offer to confirm.
   */
  protected judged({ isVerify }: UserReport): void {
    this.report.update((report) => ({ ...report, isVerify: !isVerify }));
  }
}
