import { Component, inject } from '@angular/core';
import type { HelpfulLinkRequest } from '../../../services/records/site.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce, notDone } from '../../../shared/calls/loaded.ts';
import { whenPageReturns } from '../../../shared/page/shown-again.ts';
import { keepers } from '../kit/keepers.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent, recordList } from '../kit/record-list.ts';

const limits = { required: true, max: 1_000_000 };

/** The links in the footer and beside courses, products and articles. Visitors get a change at their next start. */
@Component({
  selector: 'app-helpful-link',
  imports: [PanelPageComponent, RecordListComponent],
  template: '<app-panel-page heading="لینک های مفید"><app-record-list [of]="list" /></app-panel-page>',
})
export class HelpfulLinkComponent {
  private readonly site = inject(SiteService);

  protected readonly list = recordList<HelpfulLinkRequest, Omit<HelpfulLinkRequest, 'id'>>({
    rows: loadedOnce(() => this.site.GetAllHelpfulLink(), notDone),
    start: 'Update',
    heading: 'لینک ها',
    none: 'هنوز لینکی درج نشده است',
    text: ({ name }) => name,
    fields: [
      { name: 'name', label: 'عنوان لینک', ...limits, placeholder: 'عنوان' },
      {
        name: 'url',
        label: 'آدرس لینک',
        type: 'url',
        ...limits,
        placeholder: 'http://...',
        // A stored link may be a path of this site; a new one is a whole address.
        problem: ({ url }) => (!url || /^https?:/i.test(url) ? undefined : 'آدرس باید با https یا http شروع شود'),
      },
    ],
    blank: { name: '', url: '' },
    adding: { ...keepers.Admin.adding, heading: 'درج لینک مفید', action: 'درج لینک' },
    changing: { ...keepers.Admin.changing, heading: 'ویرایش لینک', action: 'ویرایش لینک' },
    save: (link, row) => this.site.AddOrUpdateHelpfulLink({ id: row?.id ?? 0, ...link }),
    remove: { call: ({ id }) => this.site.RemoveHelpfulLink(id) },
  });

  constructor() {
    whenPageReturns(this.list.records.rows.retry);
  }
}
