import { Injectable, effect, inject, untracked } from '@angular/core';
import type { Observable } from 'rxjs';
import { settings } from '../../../settings.ts';
import { stockNotice } from '../../rules/stock-notice.ts';
import { unknownOutcome } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { ProductService } from '../../services/product.service.ts';
import { SiteService } from '../../services/site.service.ts';
import { UserService } from '../../services/user.service.ts';
import { Analytics } from '../network/analytics.ts';
import { wasLeftUnderWay } from '../network/under-way.ts';
import { AppSettings } from '../settings/app-settings.ts';
import { Phone } from '../device/phone.ts';
import { Offers } from './offers.ts';
import { Renewal } from './renewal.ts';
import { OtherWindows } from '../session/other-windows.ts';
import { SharedState } from '../session/shared-state.ts';
import { storage } from '../device/storage.ts';
import { UiHelper } from '../overlays/ui-helper.ts';
import { UserSession } from '../session/user-session.ts';

/** Brings the application to life: platform, preferences, the member's things, and what every screen needs. */
@Injectable({ providedIn: 'root' })
export class StartUp {
  private readonly appSettings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  private readonly session = inject(UserSession);
  private readonly phone = inject(Phone);
  private readonly ui = inject(UiHelper);
  private readonly offers = inject(Offers);
  private readonly renewal = inject(Renewal);
  private readonly courses = inject(CourseService);
  private readonly products = inject(ProductService);
  private readonly site = inject(SiteService);
  private readonly user = inject(UserService);
  private readonly analytics = inject(Analytics);

  constructor() {
    if (isMisplacedDesktop()) {
      location.replace(settings.publicAddress + location.pathname + location.search);
      return;
    }
    this.analytics.view('Landing Page');
    this.analytics.event('View', 'StartUp');
    this.appSettings.Width.set(innerWidth);
    addEventListener('resize', () => this.appSettings.getWindowWidth.set(innerWidth));
    void this.phone.start();
    this.appSettings.getCurrentMode.set(storage.get('theme') === 'dark');
    this.appSettings.voice.set(storage.get('voice') === '1');
    effect(() => {
      const token = this.session.token();
      untracked(() => void this.followMember(token));
    });
    inject(OtherWindows);
    this.loadStores();
    if (wasLeftUnderWay()) void this.ui.notice(unknownOutcome);
    void this.findPosition();
  }

  /** Runs at start and whenever somebody signs in or out. */
  private async followMember(token: string | undefined): Promise<void> {
    if (!token) return;
    const { cart } = await this.shared.refresh();
    if (cart?.changeAbleProducts?.length) await this.ui.notice(stockNotice(cart.changeAbleProducts));
  }

  private loadStores(): void {
    const { appSettings } = this;
    fill(this.courses.GetAllCoursesCategory(), (list) => appSettings.getCourseCategory.set(list), []);
    fill(this.products.GetAllProductsCategory(), (list) => appSettings.getProductCategory.set(list), []);
    fill(this.site.GetAllHelpfulLink(), (list) => appSettings.getHelpfulLinks.set(list));
    fill(this.site.GetSliders(), (list) => appSettings.getSlides.set(list), []);
    fill(this.user.GetAllOffCodes(), (list) => appSettings.getOffCodes.set(list.filter((code) => code.isActive)));
    fill(this.site.GetSetting(), (record) => {
      appSettings.takeSiteSettings(record);
      void this.checkVersion(record.siteVersion);
    });
  }

  /** After a new version of the site, the phone application offers its new package, and a browser a clean start. */
  private async checkVersion(siteVersion: string): Promise<void> {
    const known = storage.get('version');
    storage.set('version', siteVersion);
    if (this.phone.isNative) {
      if (isNewer(siteVersion, settings.version)) this.offerPackage('نسخه جدید اپلیکیشن کالونمورا آماده است');
      return;
    }
    if (known && known !== siteVersion) {
      // Over plain HTTP a browser has neither caches nor workers.
      if (isSecureContext) await forgetOldVersion();
      setTimeout(() => this.renewal.tellNewVersion(), 3000);
    } else if (/Android/.test(navigator.userAgent) && !storage.get('android-app-alert')) {
      // Once, and only after a visitor has had the time to look around.
      setTimeout(() => this.offerPackage('کالونمورا را روی گوشی خود نصب کنید'), 20_000);
    }
  }

  private offerPackage(text: string): void {
    storage.set('android-app-alert', '1');
    const take = () => void open(this.appSettings.getAndroidApp2(), '_blank', 'noopener');
    this.offers.make({ text, verb: 'دریافت', take });
  }

  /** Asks a browser for the position at the first tap, unless it is allowed already. */
  private async findPosition(): Promise<void> {
    const remember = async () => {
      const position = await this.phone.position();
      if (!position) return;
      storage.set('lat', String(position.lat));
      storage.set('long', String(position.long));
    };
    const permission = await navigator.permissions?.query({ name: 'geolocation' }).catch(() => undefined);
    if (this.phone.isNative || permission?.state === 'granted') return remember();
    if (permission?.state !== 'denied') addEventListener('click', () => void remember(), { once: true });
  }
}

/**
 * Stores the data of an answer. If there are none, the store takes `otherwise`, so that no screen waits for them any
 * longer, or else keeps what it has; the request filter has told the user.
 */
function fill<Data>(call: Observable<Answer<Data>>, store: (data: Data) => void, otherwise?: Data): void {
  const giveUp = () => otherwise && store(otherwise);
  call.subscribe({
    next: ({ status, data }) => (status === 'Success' && data ? store(data) : giveUp()),
    error: giveUp,
  });
}

async function forgetOldVersion(): Promise<void> {
  for (const name of await caches.keys()) await caches.delete(name);
  for (const worker of await navigator.serviceWorker.getRegistrations()) await worker.unregister();
}

const isMisplacedDesktop = (): boolean =>
  !!settings.mobileHost && location.hostname === settings.mobileHost && !/Mobi|Android/.test(navigator.userAgent);

/** Compares versions such as 2.10.1 number by number. */
const isNewer = (one: string, other: string): boolean => one.localeCompare(other, 'en', { numeric: true }) > 0;
