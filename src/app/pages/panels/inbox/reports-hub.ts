import { Component } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { ListSearchComponent } from '../../../shared/lists/list-search.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';

/** The frame of a list of all abuse reports. No operation serves it yet, and no menu leads here. */
@Component({
  selector: 'app-reports',
  imports: [IonSpinner, ListSearchComponent, PanelPageComponent],
  template: `
    <app-panel-page heading="گزارش تخلف" [narrow]="true" [refresh]="true">
      <div class="card center"><ion-spinner aria-label="در حال بارگذاری" /></div>
      <section class="card">
        <header class="searching">
          <div>
            <p class="muted">گزارش را انتخاب کنید</p>
            <h2>لیست گزارش ها</h2>
          </div>
          <app-list-search placeholder="دنبال چه گزارشی میگردی؟" />
        </header>
        <p class="center"><ion-spinner aria-label="در حال بارگذاری" /></p>
      </section>
    </app-panel-page>
  `,
  styleUrl: './inbox.css',
})
export class ReportsPage {}
