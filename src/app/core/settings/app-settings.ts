import { Injectable, computed, signal } from '@angular/core';
import { settings } from '../../../settings.ts';
import type { CourseCategoryRequest } from '../../services/records/course.ts';
import type { ProductCategoryRequest } from '../../services/records/product.ts';
import type { HelpfulLinkRequest, OffCodeRequest, SiteSetting, SliderRequest } from '../../services/records/site.ts';

const { social } = settings;

/** In force until the site settings arrive, and afterwards for each setting that they leave empty. */
const defaults: Partial<SiteSetting> = {
  faceBook: social.Facebook,
  instagram: social.Instagram,
  telegram: social.Telegram,
  twitter: social.Twiter,
  twitch: social.Twitch,
  discord: social.Discord,
  aparat: social.Aparat,
  pinterest: social.Pinterest,
  linkedIn: social.Linkedin,
  androidApp: settings.androidPackage,
  teacherRegisterLink: '/assets/file/teacher.zip',
  sellerRegisterLink: '/assets/file/seller.zip',
  siteVersion: '',
  limitTitle: '',
  offDate: '',
  isOff: false,
  isCourseDisabled: false,
  isProductDisabled: false,
};

/** The site's settings and lists, and the state of this device, for the whole application. `StartUp` fills them. */
@Injectable({ providedIn: 'root' })
export class AppSettings {
  private readonly site = signal(defaults as SiteSetting);
  private readonly from = <Field extends keyof SiteSetting>(field: Field) => computed(() => this.site()[field]);
  private readonly film = (field: keyof SiteSetting & `${string}Video`) =>
    computed(() => this.site()[field] ?? settings.videos.otherwise);

  readonly Facebook = this.from('faceBook');
  readonly Instagram = this.from('instagram');
  readonly Telegram = this.from('telegram');
  readonly Twiter = this.from('twitter');
  readonly Twitch = this.from('twitch');
  readonly Discord = this.from('discord');
  readonly Aparat = this.from('aparat');
  readonly Pinterest = this.from('pinterest');
  readonly Linkedin = this.from('linkedIn');
  readonly TeacherRegisterLink = this.from('teacherRegisterLink');
  readonly SellerRegisterLink = this.from('sellerRegisterLink');
  readonly TeacherRegisterVideo = this.film('teacherRegisterVideo');
  readonly SellerRegisterVideo = this.film('sellerRegisterVideo');
  readonly TeacherPanelVideo = this.film('teacherPanelVideo');
  readonly SellerPanelVideo = this.film('sellerPanelVideo');
  readonly PlacementExamVideo = this.film('placementExamVideo');
  readonly CourseExamVideo = this.film('courseExamVideo');
  readonly SiteVersion = this.from('siteVersion');
  /** In full: inside the phone application a path would lead into that itself. */
  readonly getAndroidApp2 = computed(() => this.site().androidApp.replace(/^\/(?!\/)/, `${settings.publicAddress}/`));
  /** The school or the shop is closed. */
  readonly IsCourseDisabled = this.from('isCourseDisabled');
  readonly IsProductDisabled = this.from('isProductDisabled');
  /** The site-wide timed sale: whether it is on, its end in local time, and its title. */
  readonly isOff = this.from('isOff');
  readonly offDate = this.from('offDate');
  readonly limitTitle = this.from('limitTitle');

  /** The calculators' help videos; the site settings have no say in the last two. */
  readonly RidirIrovVideo = this.film('ridirIrovVideo');
  readonly GearRatioVideo = this.film('gearRatioVideo');
  readonly RidirIrovStoichVideo = this.film('ridirIrovStoichVideo');
  readonly RidirIrovDwellVideo = this.film('ridirIrovDwellVideo');
  readonly RidirIrovInj = this.film('ridirIrovInjVideo');
  readonly RidirIrovThrottleVideo = this.film('ridirIrovThrottleVideo');
  readonly RidirIrovTurboVideo = this.film('ridirIrovTurboVideo');
  readonly RidirIrovRunnerVideo = this.film('ridirIrovRunnerVideo');
  readonly RidirIrovHpVideo = this.film('ridirIrovHpVideo');
  readonly RidirIrovTu5Video = this.film('ridirIrovTu5Video');
  readonly WhpToHpVideo = this.film('whpToHpVideo');
  readonly IncVideo = settings.videos.inc;
  readonly RidirIrovReqFuelVideo = settings.videos.requiredFuel;

  readonly Youtube = signal(social.Youtube);
  readonly SiteKey = settings.captcha.siteKey;
  readonly getSettingsDone = signal(false);

  /** Inside the phone application. */
  readonly IsAndroid = signal(false);
  /** A link has opened the phone application, and no screen has dealt with it yet. */
  readonly IsPhonePayState = signal(false);

  /** The window's width at start, which decides how much home sections ask for; layouts follow `getWindowWidth`. */
  readonly Width = signal(1200);
  readonly getWindowWidth = signal(globalThis.innerWidth || 1200);
  readonly getIsLoading = signal(false);
  /** Whether the dark theme is on. */
  readonly getCurrentMode = signal(false);
  readonly voice = signal(false);

  /** Null until they have arrived. */
  readonly getCourseCategory = signal<CourseCategoryRequest[] | null>(null);
  readonly getProductCategory = signal<ProductCategoryRequest[] | null>(null);
  readonly getHelpfulLinks = signal<HelpfulLinkRequest[] | null>(null);
  readonly getSlides = signal<SliderRequest[] | null>(null);
  readonly getOffCodes = signal<OffCodeRequest[]>([]);

  takeSiteSettings(answer: SiteSetting): void {
    const filled = Object.entries(answer).filter(([, value]) => value != null && value !== '');
    this.site.set({ ...(defaults as SiteSetting), ...Object.fromEntries(filled) });
    this.getSettingsDone.set(true);
  }
}
