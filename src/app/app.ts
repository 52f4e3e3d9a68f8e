import { Component, DOCUMENT, effect, inject } from '@angular/core';
import { NavigationEnd, NavigationError, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { Analytics } from './core/analytics.ts';
import { AppSettings } from './core/app-settings.ts';
import { AppUrls } from './core/app-urls.ts';
import { PageMeta } from './core/page-meta.ts';
import type { PageData } from './core/routing.ts';
import { SideMenu } from './core/side-menu.ts';
import { StartUp } from './core/start-up.ts';
import { UiHelper } from './core/ui-helper.ts';
import { SideMenuComponent } from './shared/side-menu/side-menu.ts';

/** The root screen: the page stack, the side menu, and the document that follows both. */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet, SideMenuComponent],
  template: `
    <ion-app>
      @defer (when menu.openings(); on idle) {
        <app-side-menu />
      }
      <ion-router-outlet
        id="main"
        (stackWillChange)="handOver($event.enteringView.element)"
        (activate)="removeFrame()"
      />
    </ion-app>
  `,
})
export class AppComponent {
  private readonly document = inject(DOCUMENT);
  private readonly router = inject(Router);
  private readonly meta = inject(PageMeta);
  private readonly settings = inject(AppSettings);
  private readonly analytics = inject(Analytics);
  private readonly ui = inject(UiHelper);
  protected readonly menu = inject(SideMenu);

  constructor() {
    inject(StartUp);
    effect(() => this.document.documentElement.classList.toggle('ion-palette-dark', this.settings.getCurrentMode()));
    effect(() => this.settings.getIsLoading.set(!!this.router.currentNavigation()));
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationError) this.explainFailure(event.url);
      if (!(event instanceof NavigationEnd)) return;
      this.describePage();
      this.analytics.view(event.urlAfterRedirects);
    });
  }

  /** The next screen's script did not come, most often because the connection is gone. */
  private explainFailure(url: string): void {
    this.ui.toast(navigator.onLine ? 'خطایی رخ داده است' : 'اینترنت قطع است');
    const isFirst = !this.router.navigated;
    if (isFirst && url !== AppUrls.Page500Url) void this.router.navigateByUrl(AppUrls.Page500Url);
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

  /** Pages stay in the document, while they slide away and below the next one; only the one on top can be used. */
  protected handOver(page: HTMLElement): void {
    for (const other of page.parentElement!.children) other.toggleAttribute('inert', other !== page);
  }

  /** The served page's first paint has done its work. */
  protected removeFrame(): void {
    this.document.getElementById('frame')?.remove();
  }
}
