/*
 * Draws up the navigation menu and handles its switches and signing out. `groups` puts the entries
 * of a signed-in user before three fixed groups, whose contents don't depend on the session. The
 * theme and voice switches flip a signal in `AppSettings` and then write the new value to storage,
 * so the signal serves the running application and the stored copy outlasts it. The component
 * keeps no state of its own: what it lists comes from the injected services and the constants
 * here.
 */
import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonRouterLinkWithHref } from '@ionic/angular/ion-router-link';
import { NavController } from '@ionic/angular/nav-controller';
import bagHandleOutline from 'icons/bag-handle-outline.svg';
import bookOutline from 'icons/book-outline.svg';
import cartOutline from 'icons/cart-outline.svg';
import chatbubblesOutline from 'icons/chatbubbles-outline.svg';
import constructOutline from 'icons/construct-outline.svg';
import cubeOutline from 'icons/cube-outline.svg';
import easelOutline from 'icons/easel-outline.svg';
import flaskOutline from 'icons/flask-outline.svg';
import helpCircleOutline from 'icons/help-circle-outline.svg';
import homeOutline from 'icons/home-outline.svg';
import informationCircleOutline from 'icons/information-circle-outline.svg';
import logInOutline from 'icons/log-in-outline.svg';
import logOutOutline from 'icons/log-out-outline.svg';
import mailOutline from 'icons/mail-outline.svg';
import peopleOutline from 'icons/people-outline.svg';
import personCircleOutline from 'icons/person-circle-outline.svg';
import rocketOutline from 'icons/rocket-outline.svg';
import searchOutline from 'icons/search-outline.svg';
import shieldCheckmarkOutline from 'icons/shield-checkmark-outline.svg';
import shieldOutline from 'icons/shield-outline.svg';
import storefrontOutline from 'icons/storefront-outline.svg';
import walletOutline from 'icons/wallet-outline.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { storage } from '../../core/device/storage.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { BackAfterSignInDirective } from '../page/back-after-sign-in.ts';
import { InTurnDirective } from '../page/in-turn.ts';

interface Entry {
  text: string;
  /**
   * Kebab-case name of an icon. One that is new to the menu also needs its import and its place in
   * the constructor's `addIcons` call.
   */
  icon: string;
  address: string;
  /**
   * Left out where there is nothing to count; in these lists only the cart gives it, and there it
   * may be 0.
   */
  count?: number;
}

/** Whoever holds a role sees its panel, also while the role waits: the page behind it then says what to do. */
const panels = [
  { role: 'Teacher', text: 'پنل مدرس', icon: 'easel-outline', address: '/TeacherPanel' },
  { role: 'Seller', text: 'پنل فروشنده', icon: 'storefront-outline', address: '/SellerPanel' },
  { role: 'Admin', text: 'مدیریت', icon: 'shield-outline', address: '/AdminPanel' },
  { role: 'SuperAdmin', text: 'مدیریت اصلی', icon: 'shield-outline', address: '/SuperAdminPanel' },
] as const;

/** Everywhere the user can go, the preferences, and who is signed in. */
@Component({
  selector: 'app-side-menu',
  imports: [InTurnDirective, IconDirective, IonRouterLinkWithHref, BackAfterSignInDirective, RouterLink],
  host: { 'aria-label': 'منو' },
  templateUrl: './side-menu.html',
  styleUrls: ['./side-menu.css', '../fields/switch.css'],
})
export class SideMenuComponent {
  private readonly shared = inject(SharedState);
  private readonly ui = inject(UiHelper);
  private readonly nav = inject(NavController);
  protected readonly session = inject(UserSession);
  protected readonly settings = inject(AppSettings);

  /**
   * Reads `memberEntries`, which is declared further down. That works because a computed runs at
   * its first read, after all fields are set. While nobody is signed in, the member entries aren't
   * read at all, so changes in the cart don't recompute the menu.
   */
  protected readonly groups = computed((): { title: string; entries: Entry[] }[] => [
    ...(this.session.IsLoggedIn() ? [{ title: 'من', entries: this.memberEntries() }] : []),
    {
      title: 'آموزشگاه',
      entries: [
        { text: 'صفحه اصلی', icon: 'home-outline', address: '/' },
        { text: 'دوره ها', icon: 'book-outline', address: '/Course' },
        { text: 'جستجوی دوره ها', icon: 'search-outline', address: '/Home/Search' },
        { text: 'مدرسین', icon: 'people-outline', address: '/Teachers' },
        { text: 'پرسش و پاسخ (دوره)', icon: 'chatbubbles-outline', address: '/Questions' },
        { text: 'تست و آزمون', icon: 'flask-outline', address: '/Exam' },
        { text: 'duviz evar', icon: 'construct-outline', address: '/RidirIrov' },
      ],
    },
    {
      title: 'فروشگاه',
      entries: [
        { text: 'فروشگاه', icon: 'bag-handle-outline', address: '/Product' },
        { text: 'دسته بندی محصولات', icon: 'cube-outline', address: '/Products' },
        { text: 'پرسش و پاسخ (کالا)', icon: 'help-circle-outline', address: '/ProductQuestions' },
      ],
    },
    {
      title: 'ارتباطات',
      entries: [
        { text: 'تماس با ما', icon: 'mail-outline', address: AppUrls.SuportUrl },
        { text: 'سوالات متداول', icon: 'help-circle-outline', address: '/CommonQuestions' },
        { text: 'درباره ما', icon: 'information-circle-outline', address: '/About' },
        { text: 'مسیر تیونر موفق', icon: 'rocket-outline', address: '/RurudeRira' },
        { text: 'سیاست حفظ حریم خصوصی', icon: 'shield-checkmark-outline', address: '/PrivacyPolicy' },
      ],
    },
  ]);

  /**
   * The cart stands here for everyone signed in, the user panel and wallet only for a buyer, and
   * then one entry for each role held, in the order of `panels`. Two courses and one product in
   * the cart give a count of 3; a user who is no buyer but holds Teacher and Admin gets three
   * entries: cart, teacher's panel, administration.
   */
  private readonly memberEntries = computed((): Entry[] => [
    {
      text: 'سبد خرید',
      icon: 'cart-outline',
      address: '/Cart',
      count: this.shared.getCartCoursesCount() + this.shared.getCartProductsCount(),
    },
    ...(this.session.IsBuyer()
      ? [
          { text: 'پنل کاربری', icon: 'person-circle-outline', address: '/UserPanel' },
          { text: 'کیف پول', icon: 'wallet-outline', address: '/UserPanel/1' },
        ]
      : []),
    ...panels.filter(({ role }) => this.session.has(role)),
  ]);

  constructor() {
    // The imports are camel-case, `homeOutline`, while the entries ask for 'home-outline'. The
    // shorthand keys carry the names, so renaming an import here changes what is registered.
    addIcons({
      bagHandleOutline,
      bookOutline,
      cartOutline,
      chatbubblesOutline,
      constructOutline,
      cubeOutline,
      easelOutline,
      flaskOutline,
      helpCircleOutline,
      homeOutline,
      informationCircleOutline,
      logInOutline,
      logOutOutline,
      mailOutline,
      peopleOutline,
      personCircleOutline,
      rocketOutline,
      searchOutline,
      shieldCheckmarkOutline,
      shieldOutline,
      storefrontOutline,
      walletOutline,
    });
  }

  protected toggleTheme(): void {
    // Despite its name, `getCurrentMode` is a writable signal, and true means dark.
    this.settings.getCurrentMode.update((isDark) => !isDark);
    // Reads the signal again after the update, so it is the new mode that gets stored: from dark,
    // the signal turns false and 'light' is written. Swapping the two lines would store the mode
    // just left.
    storage.set('theme', this.settings.getCurrentMode() ? 'dark' : 'light');
  }

  protected toggleVoice(): void {
    this.settings.voice.update((isOn) => !isOn);
    // Stored as text, '1' for on and '0' for off. Both are non-empty strings and therefore truthy,
    // so a reader has to compare the value, not test it.
    storage.set('voice', this.settings.voice() ? '1' : '0');
  }

  protected async signOut(): Promise<void> {
    // Nothing has changed yet at this point, so declining leaves both the session and the page as
    // they were.
    if (!(await this.ui.confirm('آیا برای خروج مطمئن هستید؟', 'خروج'))) return;
    this.session.signOut();
    // Comes after the session's end, so the account page isn't entered while the user still counts
    // as signed in. Going there as a root drops the stacked pages, and the back button of the
    // application doesn't lead into a member's page.
    await this.nav.navigateRoot(AppUrls.AccountUrl);
  }
}
