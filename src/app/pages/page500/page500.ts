/*
 * Shows two static error pages, one for a 500 and one for a 503 answer. They hold no state or
 * logic and differ only in heading, picture and text; the advice to try again later is projected
 * into the notice card as its content.
 */
import { Component } from '@angular/core';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';

const imports = [NoticeCardComponent, PageComponent];

@Component({
  selector: 'app-page500',
  imports,
  template: `
    <app-page heading="خطای 500">
      <app-notice-card heading="خطای 500" picture="error500.webp" text="سرور با خطا مواجه شد">
        لطفا کمی بعد مجدد تلاش کنید
      </app-notice-card>
    </app-page>
  `,
})
export class Page500Component {}

@Component({
  selector: 'app-page503',
  imports,
  template: `
    <app-page heading="خطای 503">
      <app-notice-card heading="خطای 503" picture="error503.webp" text="سرور در حال بروزرسانی است">
        لطفا کمی بعد مجدد تلاش کنید
      </app-notice-card>
    </app-page>
  `,
})
export class Page503Component {}
