import { Component, inject } from '@angular/core';
import { isOwnPath } from '../../../rules/texts.ts';
import type { SliderRequest } from '../../../services/records/site.ts';
import { SiteService } from '../../../services/site.service.ts';
import { loadedOnce, noneFound } from '../../../shared/calls/loaded.ts';
import { keepers } from '../kit/keepers.ts';
import { PanelPageComponent } from '../kit/panel-page.ts';
import { RecordListComponent, recordList } from '../kit/record-list.ts';

const linkRule = 'مسیری از همین سایت بدون / آغازین، مانند c/10';

/** The banners of the school's and the shop's home. Visitors get a change at their next start. */
@Component({
  selector: 'app-product-sliders',
  imports: [PanelPageComponent, RecordListComponent],
  template: `
    <app-panel-page heading="بنر کالا ها">
      <hgroup class="center">
        <p class="muted">آموزش تیونینگ - توربوشارژ - سوپرشارژ</p>
        <h2>کالا ها</h2>
      </hgroup>
      <app-record-list [of]="list" />
    </app-panel-page>
  `,
  styles: `
    p {
      margin: 16px 16px 0;
    }
  `,
})
export class ProductSlidersPage {
  private readonly site = inject(SiteService);

  protected readonly list = recordList<SliderRequest, Omit<SliderRequest, 'id' | 'isDelete'>>({
    rows: loadedOnce(() => this.site.GetAllAdminSliders(), noneFound),
    heading: 'بنر های کالا',
    none: 'موردی یافت نشد',
    text: ({ title }) => title,
    states: ({ isDelete, isCourse, isProduct }) =>
      isDelete
        ? [{ text: 'حذف شده', tone: 'bad' }]
        : [isCourse && 'آموزشگاه', isProduct && 'فروشگاه'].flatMap((text) => (text ? [{ text, tone: 'good' }] : [])),
    fields: [
      { name: 'title', label: 'عنوان', required: true, max: 100 },
      { name: 'imageName', label: 'آدرس تصویر', type: 'url' },
      { name: 'imageNamePhone', label: 'آدرس تصویر موبایل', type: 'url' },
      {
        name: 'link',
        label: 'لینک',
        type: 'latin',
        max: 1000,
        help: linkRule,
        problem: ({ link }) => (isOwnPath(link) ? undefined : linkRule),
      },
      { name: 'isCourse', label: 'برای آموزشگاه؟', type: 'checkbox' },
      { name: 'isProduct', label: 'برای فروشگاه؟', type: 'checkbox' },
      { name: 'description', label: 'توضیحات', required: true, max: 2000 },
    ],
    blank: {
      isCourse: false,
      isProduct: false,
      title: '',
      imageName: '',
      imageNamePhone: '',
      link: '',
      description: '',
    },
    adding: { ...keepers.Admin.adding, heading: 'درج', action: 'درج' },
    changing: { ...keepers.Admin.changing, heading: 'ویرایش', action: 'اعمال ویرایش' },
    save: (banner, row) => this.site.AddOrUpdateSlider({ id: row?.id ?? 0, ...banner }),
    toRow: (banner, row) => ({ ...row, ...banner }),
    remove: { ask: 'آیا مطمئن به حذف هستید؟', call: ({ id }) => this.site.RemoveSlide(id) },
    restore: { ask: 'آیا مطمئن به فعال سازی هستید؟', verb: 'فعال', call: ({ id }) => this.site.ActiveSlide(id) },
  });
}
