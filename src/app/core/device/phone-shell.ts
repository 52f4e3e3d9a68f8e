import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Platform } from '@ionic/angular/common';
import { AppSettings } from '../settings/app-settings.ts';
import { isHandBack, returnAddress } from './deep-links.ts';
import { PageHistory } from '../navigation/history.ts';
import { App, SplashScreen, StatusBar, Style } from './phone-plugins.ts';
import { Overlays } from '../overlays/overlays.ts';
import { SharedState } from '../session/shared-state.ts';
import { UiHelper } from '../overlays/ui-helper.ts';
import { UserSession } from '../session/user-session.ts';

/** What only the phone application has around its pages: bars, links that open it, and the device's back button. */
@Injectable({ providedIn: 'root' })
export class PhoneShell {
  private readonly settings = inject(AppSettings);
  private readonly router = inject(Router);
  private readonly history = inject(PageHistory);
  private readonly platform = inject(Platform);
  private readonly session = inject(UserSession);
  private readonly shared = inject(SharedState);
  private readonly overlays = inject(Overlays);
  private readonly ui = inject(UiHelper);
  private lastBack = 0;

  async start(): Promise<void> {
    await App.addListener('appUrlOpen', ({ url }) => void this.openLink(url));
    // Without a listener the device steps back by itself.
    await App.addListener('backButton', () => undefined);
    this.platform.backButton.subscribeWithPriority(1, () => void this.goBack());
    await Promise.allSettled([StatusBar.setStyle({ style: Style.Dark }), StatusBar.hide(), SplashScreen.hide()]);
  }

  /** A link that means no return screen leaves the screen as it is. */
  private async openLink(url: string): Promise<void> {
    this.settings.IsPhonePayState.set(true);
    const address = returnAddress(url);
    // A payer can't open this link again: if its screen doesn't load, the application starts anew at its address.
    if (address) await this.router.navigateByUrl(address).catch(() => location.assign(address));
    else if (isHandBack(url) && this.session.IsLoggedIn()) await this.shared.refresh();
  }

  /** Closes what lies over the page, or else goes a step back, and from the home screen out of the application. */
  private async goBack(): Promise<void> {
    if (this.isSecondPress()) return App.exitApp();
    if (this.overlays.goBack()) return;
    if (!this.isHome()) return this.history.historyGo(-1);
    this.lastBack = Date.now();
    const buttons = [
      { text: 'لغو', value: false },
      { text: 'خروج', value: true },
    ];
    const message = 'آیا برای خروج مطمئن هستید؟';
    if (await this.ui.alert({ header: 'توجه', message, buttons, leavesWithPage: true })) await App.exitApp();
  }

  private isHome = () => ['/', '/Home'].includes(this.router.url.split('?')[0]);
  private isSecondPress = () => this.isHome() && Date.now() - this.lastBack < 2000;
}
