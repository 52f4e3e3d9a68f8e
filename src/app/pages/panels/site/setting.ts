import { Component, inject } from '@angular/core';
import { tap } from 'rxjs';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce, notDone } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { RecordFormComponent, recordForm } from '../../../shared/fields/record-form.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { blank, fields } from './setting-fields.ts';
import { UpkeepComponent } from './upkeep.ts';

/** The site's one record of settings, below its upkeep. Every client, this one too, gets a change at its next start. */
@Component({
  selector: 'app-setting',
  imports: [OutcomeComponent, PanelPageComponent, RecordFormComponent, UpkeepComponent],
  template: `
    <app-panel-page heading="تنظیمات سایت" [narrow]="true" [bare]="true">
      <!-- Hidden rather than absent, so that its own reads start at once. -->
      <div [hidden]="!setting.value()"><app-upkeep /></div>
      @if (setting.value()) {
        <app-record-form class="card" heading="تنظیمات سایت" action="ویرایش تنظیمات" [of]="form" />
      } @else {
        <app-outcome class="card" [of]="setting" />
      }
    </app-panel-page>
  `,
})
export class SettingComponent {
  private readonly site = inject(SiteService);

  /** A save has failed: whoever comes back from the error page finds what they typed. */
  private isUnsent = false;

  protected readonly setting = loadedOnce(() => this.site.GetSettingNoCache(), notDone);
  protected readonly form = recordForm(
    {
      fields,
      blank,
      ask: 'آیا مطمئن به آپدیت هستید؟',
      save: (setting) =>
        this.site
          .UpdateSetting(setting)
          .pipe(tap({ next: () => (this.isUnsent = false), error: () => (this.isUnsent = true) })),
    },
    this.setting.value,
  );

  constructor() {
    whenPageReturns(() => this.isUnsent || this.setting.retry());
  }
}
