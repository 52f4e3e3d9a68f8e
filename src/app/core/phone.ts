import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { AppSettings } from './app-settings.ts';
import { returnAddress } from './deep-links.ts';
import { UiHelper } from './ui-helper.ts';

interface NativeBridge {
  isNativePlatform?(): boolean;
}

/**
 * The device's own services. Each works, or quietly does nothing, in a browser too; their code loads when it is first
 * needed.
 */
@Injectable({ providedIn: 'root' })
export class Phone {
  private readonly settings = inject(AppSettings);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly ui = inject(UiHelper);
  private lastBack = 0;

  /** The phone application's shell puts its bridge into the page before any script of ours runs. */
  readonly isNative = !!(globalThis as { Capacitor?: NativeBridge }).Capacitor?.isNativePlatform?.();

  async start(): Promise<void> {
    if (!this.isNative) return;
    this.settings.IsAndroid.set(true);
    const { App, SplashScreen, StatusBar, Style } = await import('./phone-plugins.ts');
    await App.addListener('appUrlOpen', ({ url }) => this.openLink(url));
    await App.addListener('backButton', () => this.goBack());
    await ignore(StatusBar.setStyle({ style: Style.Dark }));
    await ignore(StatusBar.hide());
    await ignore(SplashScreen.hide());
  }

  openLink(url: string): void {
    this.settings.IsPhonePayState.set(true);
    const address = returnAddress(url);
    if (address) void this.router.navigateByUrl(address);
  }

  /** The hardware button: one step back, and from the home screen out of the application. */
  async goBack(): Promise<void> {
    const path = this.router.url.split('?')[0];
    if (!['/', '/Home', '/home'].includes(path)) return this.nav.back();
    const { App } = await import('./phone-plugins.ts');
    const isSecondPress = Date.now() - this.lastBack < 2000;
    this.lastBack = Date.now();
    if (isSecondPress) return App.exitApp();
    const buttons = [
      { text: 'لغو', value: false },
      { text: 'خروج', value: true },
    ];
    if (await this.ui.alert({ header: 'توجه', message: 'آیا برای خروج مطمئن هستید؟', buttons })) await App.exitApp();
  }

  async say(text: string): Promise<void> {
    const { TextToSpeech } = await import('./phone-plugins.ts');
    await ignore(TextToSpeech.speak({ text }));
  }

  /** The device's place, or undefined when it or its owner does not tell. */
  async position(): Promise<{ lat: number; long: number } | undefined> {
    const { Geolocation } = await import('./phone-plugins.ts');
    const answer = await ignore(Geolocation.getCurrentPosition());
    return answer && { lat: answer.coords.latitude, long: answer.coords.longitude };
  }

  /** Follows the device's turning and speeding up; answers what ends it. */
  async watchMotion(follow: (motion: { alpha: number; beta: number; gamma: number }) => void): Promise<() => void> {
    const { Motion } = await import('./phone-plugins.ts');
    const watch = await ignore(Motion.addListener('orientation', follow));
    return () => void watch?.remove();
  }
}

const ignore = <Value>(work: Promise<Value>): Promise<Value | undefined> => work.catch(() => undefined);
