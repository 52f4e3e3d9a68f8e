import { Injectable, inject } from '@angular/core';
import { SwUpdate } from '@angular/service-worker';
import { generalError } from '../../rules/texts.ts';
import { isConnected } from '../network/connection.ts';
import { Overlays } from '../overlays/overlays.ts';
import { Offers } from './offers.ts';
import { startFrame } from './start-frame.ts';
import { UiHelper } from '../overlays/ui-helper.ts';

const newVersion = 'نسخه جدید کالونمورا آماده است';
const reload = { text: 'بارگذاری دوباره', value: true };

/**
 * Knows when only loading the document anew helps: after a release, and after a script did not come, for which a browser
 * does not ask again until then. Where a page stands, something may be typed in it: its user decides when to leave it.
 */
@Injectable({ providedIn: 'root' })
export class Renewal {
  private readonly offers = inject(Offers);
  private readonly ui = inject(UiHelper);
  private hasNewVersion = false;
  private hasMissedScript = false;
  private isAsking = false;

  constructor() {
    inject(Overlays).missedScript.subscribe(() => this.missScript());
    const updates = inject(SwUpdate);
    updates.versionUpdates.subscribe(({ type }) => type === 'VERSION_READY' && this.tellNewVersion());
    // A script of this old version is neither in the worker's cache nor on the server any more.
    updates.unrecoverable.subscribe(() => {
      this.hasNewVersion = true;
      if (startFrame.stands()) location.reload();
      else this.offer();
    });
  }

  /** The site's settings and the offline worker both notice a new version; one offer is enough. */
  tellNewVersion(): void {
    if (this.hasNewVersion) return;
    this.hasNewVersion = true;
    // The old version could not show a screen: there is nothing to keep, and the new one may.
    if (startFrame.hasFailed()) location.reload();
    else this.offer();
  }

  /**
   * A script that somebody waits for did not come, most often because the connection is gone. `address` is the page that
   * was tapped, if it was one: it may take the place of the present page.
   */
  missScript(address?: string): void {
    const isLost = this.hasMissedScript || this.hasNewVersion;
    this.hasMissedScript = true;
    void isConnected().then((isThere) => {
      if (!isThere) this.ui.toast('اینترنت قطع است');
      else if (!isLost) this.ui.toast(generalError);
      else if (address) location.assign(address);
      else void this.ask();
    });
  }

  private offer(): void {
    this.offers.make({ text: newVersion, verb: reload.text, take: () => location.reload() });
  }

  /** Whoever waits for a script can't go on without an answer: that is worth a dialog. */
  private async ask(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    const message = this.hasNewVersion ? newVersion : generalError;
    const buttons = [{ text: 'بعدا', value: false }, reload];
    const isWanted = await this.ui.alert({ header: 'توجه', message, buttons }).finally(() => (this.isAsking = false));
    if (isWanted) location.reload();
  }
}
