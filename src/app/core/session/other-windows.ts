import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { AppUrls } from '../navigation/app-urls.ts';
import { windowStorage } from '../device/storage.ts';
import { openAddress } from '../navigation/here.ts';
import { PageHistory } from '../navigation/history.ts';
import { isPaymentReturn } from '../navigation/payment-returns.ts';
import { wayBack } from './return-url.ts';
import { UserSession } from './user-session.ts';

/** All windows of the site share one session. Decides what this window does when another one has changed it. */
@Injectable({ providedIn: 'root' })
export class OtherWindows {
  private readonly session = inject(UserSession);
  private readonly history = inject(PageHistory);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);

  constructor() {
    addEventListener('storage', this.follow);
    // A document that the browser kept asleep for its Back button has heard nothing.
    addEventListener('pageshow', this.follow);
  }

  readonly follow = async (): Promise<void> => {
    const news = await this.session.catchUp();
    const address = openAddress(this.router);
    if (!news || isPaymentReturn(address)) return;
    if (news === 'signedOut') {
      // The window in which it was chosen goes home.
      wayBack.remember(address, [windowStorage]);
      return void this.nav.navigateRoot(AppUrls.AccountUrl);
    }
    if (news === 'expired') {
      wayBack.remember(address);
      return void this.router.navigateByUrl(AppUrls.AccountUrl);
    }
    const isSent = /^\/Account(\?|$)/.test(address) && wayBack.isOwn();
    const wanted = wayBack.take();
    // Who was sent to sign in is led back, as after doing so here. Elsewhere page, address and what is typed stay.
    if (news === 'begun') return isSent ? this.history.goUp(wanted) : undefined;
    if (isSent) this.history.goUpAnew(wanted);
    else location.reload();
  };
}
