import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';

/**
 * The page of addresses that lead nowhere. After a link into the phone application that no screen has dealt with, it
 * brings the member's things up to date and goes home.
 */
@Component({
  selector: 'app-page404',
  imports: [NoticeCardComponent, PageComponent],
  template: `
    @if (payState()) {
      <app-page heading="تراکنش بانکی">
        <app-notice-card heading="تراکنش بانکی" subtitle="تراکنش بانکی" text="درحال پردازش" />
      </app-page>
    } @else {
      <app-page heading="خطای 404">
        <app-notice-card
          heading="خطای 404"
          subtitle="موردی یافت نشده است"
          picture="error404.png"
          text="موردی یافت نشده است"
        />
      </app-page>
    }
  `,
})
export class Page404Component {
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  private readonly session = inject(UserSession);
  private readonly ui = inject(UiHelper);
  private readonly nav = inject(NavController);
  protected readonly payState = signal(false);

  async ionViewWillEnter(): Promise<void> {
    this.payState.set(this.settings.IsPhonePayState());
    // For a visitor the flag stays raised, until they come here as a member.
    if (!this.payState() || !this.session.IsLoggedIn()) return;
    this.settings.IsPhonePayState.set(false);
    this.ui.loading();
    const { isWhole } = await this.shared.refresh();
    this.ui.dismissLoading();
    if (!isWhole) this.ui.unSuccessToast();
    await this.nav.navigateRoot(AppUrls.HomeUrl);
  }
}
