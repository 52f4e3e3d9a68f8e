import {
  Component,
  type ElementRef,
  Injector,
  type WritableSignal,
  afterNextRender,
  computed,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import arrowBack from 'icons/arrow-back.svg';
import menu from 'icons/menu.svg';
import search from 'icons/search.svg';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { PageHistory } from '../../core/navigation/history.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { Overlays } from '../../core/overlays/overlays.ts';
import { type PageDescription, PageMeta } from '../../core/navigation/page-meta.ts';
import { HeaderComponent, Header2Component } from '../categories/header.ts';
import { CornerButtonsComponent } from './corner-buttons.ts';
import { FooterComponent } from './footer.ts';
import { InTurnDirective } from './in-turn.ts';
import { LoadingComponent } from './loading.ts';
import { RefresherComponent } from './refresher.ts';
import { scrollUp } from './scroll-up.ts';
import { SearchBoxComponent } from './search-box.ts';

/** A search of the page's own in place of the site's. */
export interface PageSearch {
  placeholder: string;
  /** What stands in the box; it is still there when the box has been closed and opens again. */
  text: WritableSignal<string>;
  /** Whether the box stands open when the page shows. */
  isOpen?: boolean;
  search(): void;
  /** Called as the box closes: a list may search for what was typed there. */
  settle?(): void;
}

/** The site's two sides, school and shop: where each begins, and its search. */
const sides = {
  course: {
    home: AppUrls.HomeUrl,
    homeName: 'صفحه اصلی',
    placeholder: 'جستجوی آموزشگاه',
    search: '/Home/Search',
  },
  product: {
    home: AppUrls.ProductUrl,
    homeName: 'صفحه اصلی فروشگاه',
    placeholder: 'جستجوی فروشگاه',
    search: '/Product/Search',
  },
};

/**
 * What every page has: bar, scrolling content, category header, footer and corner buttons. A screen puts its own
 * things inside, and where needed `[start]` buttons into the bar, `slot="fixed"` things over the content and a
 * `[bottom]` bar below it.
 */
@Component({
  selector: 'app-page',
  imports: [
    CornerButtonsComponent,
    FooterComponent,
    HeaderComponent,
    Header2Component,
    InTurnDirective,
    IonContent,
    IconDirective,
    LoadingComponent,
    RefresherComponent,
    RouterLink,
    SearchBoxComponent,
  ],
  templateUrl: './page.html',
  styleUrl: './page.css',
})
export class PageComponent {
  private readonly injector = inject(Injector);
  private readonly nav = inject(NavController);
  private readonly history = inject(PageHistory);
  private readonly router = inject(Router);
  private readonly overlays = inject(Overlays);

  readonly heading = input.required<string>();
  /** Where the back button leads for those who came from outside; empty for pages without that button. */
  readonly back = input<string>(AppUrls.HomeUrl);
  /** The side of the site the page belongs to. */
  readonly kind = input<'course' | 'product'>('course');
  /** The side whose beginning the logo opens, where it is the other one. */
  readonly logo = input<'course' | 'product'>();
  /** The side whose categories stand above the content, where it is the other one. */
  readonly categories = input<'course' | 'product'>();
  /** The page's own search, or null for none at all. */
  readonly search = input<PageSearch | null>();
  /** Tags for the thing that the page shows, once it is known; they hold as long as the page is on top. */
  readonly meta = input<PageDescription>();
  /** Without category header, footer and corner buttons. */
  readonly bare = input(false);
  readonly refresh = input(false);
  /** The round button in the corner that opens the site's accounts on other networks. */
  readonly share = input(false);
  /** Beside it a way back up, for those who have scrolled down. */
  readonly up = input(false);

  private readonly content = viewChild.required(IonContent);
  private readonly body = viewChild.required<ElementRef<HTMLElement>>('body');
  private readonly opener = viewChild<ElementRef<HTMLElement>>('opener');
  /** Whether the page is scrolled far enough to offer a way up; known only with `up`. */
  readonly isFarDown = signal(false);
  protected readonly wasSearchOpened = signal<boolean | undefined>(undefined);
  protected readonly searchOpen = computed(
    () => this.search() !== null && (this.wasSearchOpened() ?? this.search()?.isOpen ?? false),
  );
  protected readonly side = computed(() => sides[this.kind()]);
  protected readonly logoSide = computed(() => sides[this.logo() ?? this.kind()]);
  private readonly typed = signal('');
  protected readonly searchBox = computed(
    (): PageSearch =>
      this.search() ?? { placeholder: this.side().placeholder, text: this.typed, search: () => this.searchSite() },
  );

  constructor() {
    addIcons({ arrowBack, menu, search });
    const pageMeta = inject(PageMeta);
    const own = path(this.router.url);
    effect(() => {
      const meta = this.meta();
      // Pages stay alive below others; the tags are those of the one on top.
      if (meta && !this.router.currentNavigation() && path(this.router.url) === own) pageMeta.describe(meta);
    });
  }

  /** The focus goes up too, unless it is in a field. Jumps for those who prefer less motion. */
  async scrollToTop(duration: number): Promise<void> {
    if (!document.activeElement?.matches('input, select')) this.body().nativeElement.focus({ preventScroll: true });
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    scrollUp(await this.content().getScrollElement(), isStill ? 0 : duration);
  }

  protected openMenu(): void {
    void this.overlays.openMenu(() => import('../side-menu/side-menu.ts').then((file) => file.SideMenuComponent));
  }

  protected goBack(): void {
    if (this.history.hasPageBefore()) this.history.historyGo(-1);
    // Takes this page's place in the history: from there the way back must not lead here again.
    else void this.nav.navigateBack(this.back(), { replaceUrl: true });
  }

  private searchSite(): void {
    const title = this.typed();
    if (title) void this.router.navigate([this.side().search], { queryParams: { title } });
  }

  protected openSearch(isOpen: boolean): void {
    this.wasSearchOpened.set(isOpen);
    if (!isOpen) afterNextRender(() => this.opener()?.nativeElement.focus(), { injector: this.injector });
  }
}

const path = (address: string): string => address.split(/[?#]/)[0];
