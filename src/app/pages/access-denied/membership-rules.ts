/*
 * Lists what an applicant has to send in, followed by the terms of working together and the
 * contacts to send it to. The parent supplies what differs between teacher and seller: the word
 * for the role, the video and the file. The list of documents is fixed in the template, while
 * terms and contacts come from shared sources, so a change there shows here as well.
 */
import { Component, input } from '@angular/core';
import callOutline from 'icons/call-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import { settings } from '../../../settings.ts';
import { IconDirective, addIcons } from '../../shared/icons/icons.ts';
import { teachingTerms } from '../../shared/information/teaching-terms.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';

/** What a future teacher or seller sends in, and by which rules the site works with them. */
@Component({
  selector: 'app-membership-rules',
  imports: [EmbeddedVideoComponent, IconDirective],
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
      @for (note of notes; track note) {
        <li>{{ note }}</li>
      }
    </ul>
    <div class="card">
      <p>
        <app-icon name="call-outline" />
        <span dir="ltr">{{ contact.phone }}</span>
      </p>
      @for (email of contact.emails; track email) {
        <p>
          <app-icon name="mail-outline" />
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
    .card p {
      display: flex;
      gap: 8px;
    }
    .card app-icon {
      flex: none;
      margin-block-start: 0.35em;
    }
    .card span {
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class MembershipRulesComponent {
  /**
   * All three inputs are required: reading one before the parent has bound it throws, so they are
   * read in the template and not in the constructor.
   */
  readonly who = input.required<string>();
  readonly video = input.required<string>();
  readonly file = input.required<string>();
  /**
   * The last two terms are joined into one point, so five terms give four notes. This goes by
   * position: a term added at the end of the shared list changes which two are joined. Slicing
   * copies, so the shared list itself stays as it is. The template tracks notes by their text,
   * which should therefore differ.
   */
  protected readonly notes = [...teachingTerms.slice(0, -2), teachingTerms.slice(-2).join(' ')];
  protected readonly contact = settings.contact;

  constructor() {
    addIcons({ callOutline, mailOutline });
  }
}
