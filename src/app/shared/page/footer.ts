/*
 * Draws the links and seals that close a page. The school's links are a fixed list, the seals come
 * from the static settings, and the application's address and the helpful links are read from the
 * injected settings at drawing time. Own links and social links are put off by `appInTurn` until
 * after the first view, while headings, seals and helpful links are drawn with the footer itself.
 */
import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { InTurnDirective } from './in-turn.ts';
import { SocialLinksComponent } from './social-links.ts';

/**
 * `address` is both the link's target and the key by which the template tracks a seal, so no two
 * may share one.
 */
interface Seal {
  name: string;
  address: string;
  picture: string;
}

/**
 * The end of a page: useful links, the phone application, the site elsewhere, who vouches for it, and whose it is. It
 * scrolls within the page's main part, so it is no landmark of its own.
 */
@Component({
  selector: 'app-footer',
  imports: [InTurnDirective, RouterLink, SocialLinksComponent],
  template: `
    <div class="footer far">
      <section>
        <img src="/assets/icon/favicon.svg" alt="" width="48" height="48" loading="lazy" />
        <h2>کالونمورا</h2>
        <p>آموزشگاه و فروشگاه تخصصی تیونینگ و تقویت موتور</p>
        <a class="button" [href]="settings.getAndroidApp2()" target="_blank" rel="noopener">دریافت اپلیکیشن اندروید</a>
      </section>
      <nav aria-labelledby="school-links">
        <h2 id="school-links">آموزشگاه و فروشگاه</h2>
        @for (link of own; track link.address) {
          <a *appInTurn [routerLink]="link.address">{{ link.text }}</a>
        }
      </nav>
      @if (settings.getHelpfulLinks(); as links) {
        <nav aria-labelledby="helpful-links">
          <h2 id="helpful-links">لینک های مفید</h2>
          @for (link of links; track link.id) {
            <a [href]="link.url">{{ link.name }}</a>
          }
        </nav>
      }
      <section class="outside">
        <app-social-links *appInTurn />
        @for (seal of seals; track seal.address) {
          <a target="_blank" rel="noopener" [href]="seal.address">
            <img [src]="seal.picture" [alt]="seal.name" width="64" height="72" loading="lazy" />
          </a>
        }
      </section>
      <p class="rights">تمامی حقوق برای کالونمورا محفوظ است.</p>
    </div>
  `,
  styleUrl: './footer.css',
})
export class FooterComponent {
  /**
   * Inside the template `settings` means this field; in the initializer below, the bare name is
   * still the imported constant.
   */
  protected readonly settings = inject(AppSettings);
  protected readonly seals: readonly Seal[] = settings.trustSeals;
  /**
   * Addresses are router paths, opened without loading the site anew. Each is also its entry's
   * tracking key, so it must be unique in the list.
   */
  protected readonly own = [
    { text: 'دوره های آموزشی', address: '/Course' },
    { text: 'مدرسین', address: '/Teachers' },
    { text: 'پرسش و پاسخ', address: '/Questions' },
    { text: 'فروشگاه قطعات', address: '/Product' },
    { text: 'درباره ما | تماس با ما', address: '/About' },
    { text: 'سیاست حفظ حریم خصوصی', address: '/PrivacyPolicy' },
  ];
}
