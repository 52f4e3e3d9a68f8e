import { Component, inject } from '@angular/core';
import { SiteService } from '../../../services/site.service.ts';
import { lasting, loadedOnce, notDone } from '../../../shared/calls/loaded.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { RecordFormComponent } from '../../../shared/fields/record-form.ts';
import { ownRecordForm } from '../kit/own-record.ts';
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

  protected readonly setting = lasting(loadedOnce(() => this.site.GetSettingNoCache(), notDone));
  protected readonly form = ownRecordForm(this.setting, {
    fields,
    blank,
    ask: 'آیا مطمئن به آپدیت هستید؟',
    save: (setting) => this.site.UpdateSetting(setting),
  });
}
