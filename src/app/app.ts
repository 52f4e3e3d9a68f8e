import { Component, DOCUMENT, Injector, afterNextRender, effect, inject } from '@angular/core';
import { NavigationEnd, NavigationError, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Analytics } from './core/network/analytics.ts';
import { AppSettings } from './core/settings/app-settings.ts';
import { followDepartures } from './core/navigation/here.ts';
import { PageMeta } from './core/navigation/page-meta.ts';
import type { PageData } from './core/navigation/route-table.ts';
import { OfferBarComponent } from './core/start-up/offers.ts';
import { Renewal } from './core/start-up/renewal.ts';
import { startFrame } from './core/start-up/start-frame.ts';
import { PageFocus } from './shared/page/page-focus.ts';
import { keptReturns } from './shared/payment/kept-returns.ts';

/** The root screen: the page stack, and the document that follows it. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet, OfferBarComponent],
  template: `
    <ion-app>
      <ion-router-outlet
        id="main"
        (stackWillChange)="focus.handOver($event.enteringView.element)"
        (activate)="arrive()"
      />
    </ion-app>
    <app-offer-bar (answered)="focus.recover()" />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }
    ion-app {
      position: relative;
      flex: 1;
    }
  `,
})
export class AppComponent {
  private readonly document = inject(DOCUMENT);
  private readonly injector = inject(Injector);
  private readonly router = inject(Router);
  private readonly meta = inject(PageMeta);
  private readonly settings = inject(AppSettings);
  private readonly analytics = inject(Analytics);
  private readonly renewal = inject(Renewal);
  protected readonly focus = inject(PageFocus);
  private hasArrived = false;

  constructor() {
    followDepartures(this.router);
    effect(() => this.document.documentElement.classList.toggle('ion-palette-dark', this.settings.getCurrentMode()));
    effect(() => this.settings.getIsLoading.set(!!this.router.currentNavigation()));
    this.router.events.subscribe((event) => {
      // The next screen's script did not come.
      if (event instanceof NavigationError) {
        if (this.hasArrived) this.renewal.missScript(event.url);
        else void startFrame.fail();
      }
      if (!(event instanceof NavigationEnd)) return;
      this.describePage();
      // Another query keeps the page, and may take away what was pressed.
      if (this.hasArrived) afterNextRender(() => this.focus.recover(), { injector: this.injector });
      this.analytics.view(event.urlAfterRedirects);
    });
  }

  private describePage(): void {
    let route = this.router.routerState.snapshot.root;
    while (route.firstChild) route = route.firstChild;
    const { title, description, ogUrl } = route.data as Partial<PageData>;
    if (!title) return;
    this.meta.updateTitle(title);
    this.meta.updateOgUrl(ogUrl ?? '');
    this.meta.updateDescription(title + description);
  }

  /** A visit starts at the beginning of the document, as on any site; later pages are given the focus. */
  protected arrive(): void {
    if (this.hasArrived) this.focus.recover();
    else {
      startFrame.remove();
      // The side menu is there at the first tap, also when the connection breaks.
      setTimeout(() => void import('./shared/side-menu/side-menu.ts').catch(() => undefined), 2000);
      if (keptReturns.all().length) void this.verifyPayments().catch(() => undefined);
    }
    this.hasArrived = true;
  }

  /** What was paid before a reload, and isn't verified yet. */
  private async verifyPayments(): Promise<void> {
    const { UnknownOutcomes } = await import('./shared/payment/unknown-outcomes.ts');
    this.injector.get(UnknownOutcomes);
  }
}
