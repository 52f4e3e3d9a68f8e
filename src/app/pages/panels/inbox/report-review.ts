import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { ReportDetailComponent } from './report-detail.ts';
import { ReportListComponent } from './report-list.ts';
import { REPORTS } from './reports-of.ts';

/** The abuse reports of one kind, or the one whose id the address has. */
@Component({
  selector: 'app-report-review',
  imports: [PanelPageComponent, ReportDetailComponent, ReportListComponent],
  host: { style: 'display: contents' },
  template: `
    <app-panel-page [heading]="heading" [narrow]="true" [refresh]="true">
      @if (id <= 0) {
        <app-report-list />
      } @else {
        <app-report-detail [reportId]="id" />
      }
    </app-panel-page>
  `,
})
export class ReportReviewComponent {
  protected readonly heading = inject(REPORTS).heading;
  /** What is no number names a report that doesn't exist. */
  protected readonly id = Number(inject(ActivatedRoute).snapshot.params['id'] ?? 0);
}
