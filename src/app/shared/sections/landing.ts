/*
 * Gathers what the landing template needs from settings, session and shared state, and narrows it
 * by `kind` to either courses or products. The derived values are computed, so they follow the
 * signals they read. The component writes nothing back to those services.
 */
import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import cartOutline from 'icons/cart-outline.svg';
import constructOutline from 'icons/construct-outline.svg';
import cube from 'icons/cube.svg';
import downloadOutline from 'icons/download-outline.svg';
import personOutline from 'icons/person-outline.svg';
import pricetagOutline from 'icons/pricetag-outline.svg';
import rocketOutline from 'icons/rocket-outline.svg';
import school from 'icons/school.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { CornerButtonsComponent } from '../page/corner-buttons.ts';
import { RialPipe } from '../facts/pipes.ts';
import { FooterComponent } from '../page/footer.ts';
import { InTurnDirective } from '../page/in-turn.ts';
import { PageComponent } from '../page/page.ts';
import { BackAfterSignInDirective } from '../page/back-after-sign-in.ts';

/**
 * What the landing pages of school and shop share. The page's own opening goes into `[opening]`, its lists into the
 * rest.
 */
@Component({
  selector: 'app-landing',
  imports: [
    CornerButtonsComponent,
    FooterComponent,
    InTurnDirective,
    IconDirective,
    PageComponent,
    BackAfterSignInDirective,
    RialPipe,
    RouterLink,
  ],
  templateUrl: './landing.html',
  styleUrl: './landing.css',
})
export class LandingComponent {
  protected readonly settings = inject(AppSettings);
  private readonly session = inject(UserSession);
  private readonly shared = inject(SharedState);
  readonly kind = input.required<'course' | 'product'>();

  /**
   * Kept uncalled, so that whoever calls it gets the width of that moment; a call here would
   * freeze the value at creation. Initialisers run in order, so `settings` has to stand above.
   */
  protected readonly width = this.settings.getWindowWidth;
  protected readonly isMember = computed(() => this.session.IsLoggedIn());
  /**
   * Counts both kinds whatever `kind` says: two courses and one product make 3 on either page.
   */
  protected readonly cartCount = computed(() => this.shared.getCartCoursesCount() + this.shared.getCartProductsCount());
  /**
   * A code must be marked as shown and also apply to this page's kind. One with `isShow` and
   * `isProduct` but not `isCourse` appears for products and is left out for courses.
   */
  protected readonly offCodes = computed(() =>
    this.settings
      .getOffCodes()
      .filter((code) => code.isShow && (this.kind() === 'course' ? code.isCourse : code.isProduct)),
  );
  /**
   * An empty string means open; otherwise it is the sentence that tells of the closure. Each kind
   * heeds its own switch, so closed courses don't close the products.
   */
  protected readonly closed = computed(() => {
    if (this.kind() === 'course') return this.settings.IsCourseDisabled() ? 'آموزشگاه موقت تعطیل شده' : '';
    return this.settings.IsProductDisabled() ? 'فروشگاه موقت تعطیل شده' : '';
  });

  constructor() {
    addIcons({
      cartOutline,
      constructOutline,
      cube,
      downloadOutline,
      personOutline,
      pricetagOutline,
      rocketOutline,
      school,
    });
  }
}
