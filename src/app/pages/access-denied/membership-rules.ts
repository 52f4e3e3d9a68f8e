import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import callOutline from 'icons/call-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import { settings } from '../../../settings.ts';
import { addIcons } from '../../core/icons.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';

/** What a future teacher or seller sends in, and by which rules the site works with them. */
@Component({
  selector: 'app-membership-rules',
  imports: [EmbeddedVideoComponent, IonIcon],
  template: `
    <app-embedded-video [video]="video()" [label]="'ویدیو آموزش عضویت ' + who()" />
    <h3>جهت شروع همکاری موارد زیر را به ایمیل ارسال کنید</h3>
    <ul>
      <li>نام و نام خانوادگی کامل</li>
      <li>تصویر کارت ملی یا شناسنامه (حداقل سن ۱۸ سال)</li>
      <li>شماره موبایل</li>
      <li>عنوان دوره</li>
      <li>ویدیوی معرفی دوره (بیش از ۵ دقیقه، ضبط شده در حالی که صفحه اصلی سایت باز است)</li>
      <li>کیفیت مناسب صدا و تصویر</li>
      <li>سرفصل های دوره</li>
      <li>رزومه تدریس</li>
      <li>یک دوره رایگان بیش از ۱ ساعت پیش از شروع تدریس در سایت</li>
    </ul>
    <p>
      هر جلسه باید از صفحه دوره و با معرفی متحرک آغاز شود و لوگوی سایت را به صورت واترمارک داشته باشد
      <a target="_blank" rel="noopener" title="لینک دانلود" [href]="file()">(لینک دانلود)</a>
    </p>
    <h3>نکات</h3>
    <ul>
      <li>دوره نباید از قبل در سایت موجود باشد.</li>
      <li>سرفصل ها توسط کارشناسان بررسی می شود.</li>
      <li>مدرس قیمت را پیشنهاد می دهد و کارشناسان سایت قیمت نهایی را تعیین می کنند.</li>
      <li>سهم مدرس از هر فروش به صورت پیش فرض ۶۰ درصد است و قابل تغییر می باشد.</li>
      <li>مدرسی که هفته ای حداقل ۱ مقاله منتشر کند، ۱۰ درصد سهم بیشتر دریافت می کند.</li>
      <li>مدرسی که امکان تدوین ندارد، می تواند با ۱۰ درصد سهم کمتر تدوین را به متخصصان سایت بسپارد.</li>
      <li>
        دوره ای که در سایت قرار می گیرد متعلق به سایت است و حذف نمی شود؛ اگر مدرس آن را جای دیگری منتشر کند، در سایت
        رایگان خواهد شد. پس از شروع دوره باید هفته ای حداقل ۳ جلسه منتشر شود، در غیر این صورت دوره و مدرس حذف خواهند شد.
      </li>
    </ul>
    <div class="card">
      <p>
        <ion-icon name="call-outline" aria-hidden="true" />
        <span dir="ltr">{{ contact.phone }}</span>
      </p>
      @for (email of contact.emails; track email) {
        <p>
          <ion-icon name="mail-outline" aria-hidden="true" />
          <span dir="ltr">{{ email }}</span>
        </p>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-block-start: 16px;
      text-align: start;
    }
    ul {
      padding-inline-start: 20px;
      list-style: '- ';
    }
  `,
})
export class MembershipRulesComponent {
  readonly who = input.required<string>();
  readonly video = input.required<string>();
  readonly file = input.required<string>();
  protected readonly contact = settings.contact;

  constructor() {
    addIcons({ callOutline, mailOutline });
  }
}
