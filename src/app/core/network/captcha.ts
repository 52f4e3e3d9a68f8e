/*
 * Obtains a captcha token, sharing one loaded client among all calls. `token` starts the load if
 * none is kept, then has the client execute for the site key. A failed load is forgotten, so the
 * next call tries again.
 */
import { Injectable, inject } from '@angular/core';
import { settings } from '../../../settings.ts';
import { AppSettings } from '../settings/app-settings.ts';

interface CaptchaClient {
  ready(callback: () => void): void;
  execute(siteKey: string, options: { action: string }): Promise<string>;
}

/** Proves to the back end that a person writes. The service's script loads with the first write. */
@Injectable({ providedIn: 'root' })
export class Captcha {
  private readonly appSettings = inject(AppSettings);
  private client: Promise<CaptchaClient> | undefined;

  /** Rejects when the service gives no token; inside the phone application the back end expects the word "failed". */
  async token(): Promise<string> {
    // Calls that come during the load wait for the same promise. Without the reset, one failed
    // load would make each later call fail too.
    this.client ??= this.load().catch((failure: unknown) => {
      this.client = undefined;
      throw failure;
    });
    // Load and execution share the ten seconds: after a load of 7, execution has 3 left.
    const token = await within(
      10_000,
      this.client.then((client) => client.execute(this.appSettings.SiteKey, { action: 'homepage' })),
    );
    if (!token) throw new Error('No captcha token');
    return this.appSettings.IsAndroid() ? 'failed' : token;
  }

  private load(): Promise<CaptchaClient> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.src = `${settings.captcha.script}?render=${encodeURIComponent(this.appSettings.SiteKey)}`;
      script.onload = () => {
        const client = (globalThis as { grecaptcha?: CaptchaClient }).grecaptcha;
        if (client) client.ready(() => resolve(client));
        else reject(new Error('No captcha client'));
      };
      script.onerror = () => {
        script.remove();
        reject(new Error('The captcha service did not load'));
      };
      document.head.append(script);
    });
  }
}

/**
 * Whichever settles first decides, but the work is not cancelled: a script that needs 12 seconds
 * fails this call and still serves the next.
 */
const within = <Value>(milliseconds: number, work: Promise<Value>): Promise<Value> =>
  Promise.race([
    work,
    new Promise<never>((_, reject) => setTimeout(() => reject(new Error('Too late')), milliseconds)),
  ]);
