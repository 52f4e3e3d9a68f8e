import { Injectable, Injector, inject } from '@angular/core';
import { AppSettings } from '../settings/app-settings.ts';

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
  private readonly injector = inject(Injector);

  /** The phone application's shell puts its bridge into the page before any script of ours runs. */
  readonly isNative = !!(globalThis as { Capacitor?: NativeBridge }).Capacitor?.isNativePlatform?.();

  async start(): Promise<void> {
    if (!this.isNative) return;
    this.settings.IsAndroid.set(true);
    const { PhoneShell } = await import('./phone-shell.ts');
    await this.injector.get(PhoneShell).start();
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

  /** Follows the device's speed in metres per second, null while it gives none. Answers a function that ends it. */
  async watchSpeed(follow: (speed: number | null) => void): Promise<() => void> {
    const { Geolocation } = await import('./phone-plugins.ts');
    const often = { enableHighAccuracy: true, interval: 1000, minimumUpdateInterval: 500 };
    const id = await ignore(Geolocation.watchPosition(often, (position) => follow(position?.coords.speed ?? null)));
    if (id === undefined) follow(null);
    return () => void (id !== undefined && ignore(Geolocation.clearWatch({ id })));
  }

  /** Follows how the device is turned. Answers a function that ends it. */
  async watchMotion(follow: (motion: { alpha: number; beta: number; gamma: number }) => void): Promise<() => void> {
    const { Motion } = await import('./phone-plugins.ts');
    const watch = await ignore(Motion.addListener('orientation', follow));
    return () => void watch?.remove();
  }
}

const ignore = <Value>(work: Promise<Value>): Promise<Value | undefined> => work.catch(() => undefined);
