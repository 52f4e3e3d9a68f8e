/*
 * Shows the slides that suit one side of the site and the present window width, in a carousel. The
 * slides from the settings, `kind` and the width go through `slidesFor`, and the template draws
 * the result. Null leaves an empty placeholder, an empty list draws nothing, and a slide without a
 * link becomes a picture without an anchor.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { slidesFor } from '../../rules/slides.ts';
import { carousel } from '../carousel/carousel.ts';

/** The site's own announcements for one of its sides: pictures, most of which lead somewhere. */
@Component({
  selector: 'app-slides',
  imports: [NgTemplateOutlet, RouterLink, carousel],
  template: `
    @if (slides(); as slides) {
      @if (slides.length) {
        <app-carousel [banner]="true" label="تازه های کالونمورا">
          <ng-container *appSlide="let slide of slides">
            @if (slide.address) {
              <a [routerLink]="slide.address">
                <ng-container [ngTemplateOutlet]="picture" [ngTemplateOutletContext]="{ $implicit: slide }" />
              </a>
            } @else {
              <ng-container [ngTemplateOutlet]="picture" [ngTemplateOutletContext]="{ $implicit: slide }" />
            }
          </ng-container>
        </app-carousel>
      }
    } @else {
      <div class="place"></div>
    }
    <ng-template #picture let-slide>
      <figure>
        <img
          [src]="slide.picture"
          [alt]="slide.description"
          [title]="slide.title"
          [width]="isWide() ? 1440 : 720"
          [height]="isWide() ? 480 : 720"
          [attr.fetchpriority]="slide.isOnTop ? 'high' : null"
          [attr.loading]="slide.isOnTop ? null : 'lazy'"
        />
        <figcaption>
          <span class="cut">{{ slide.title }}</span>
        </figcaption>
      </figure>
    </ng-template>
  `,
  styleUrl: './slides.css',
  host: { class: 'column' },
})
export class SlidesComponent {
  private readonly settings = inject(AppSettings);
  private readonly router = inject(Router);
  readonly kind = input.required<'course' | 'product'>();

  /**
   * At exactly 600 the window still counts as narrow, and pictures get 720 by 720 instead of 1440
   * by 480. early.ts and openings.ts compare `innerWidth` with the same 600: change them together,
   * or the picture fetched ahead may differ from the one shown here.
   */
  protected readonly isWide = computed(() => this.settings.getWindowWidth() > 600);
  /** Null until they have arrived: their room is kept. */
  protected readonly slides = computed(() => {
    const all = this.settings.getSlides();
    if (!all) return null;
    // The index is that of the list `slidesFor` returns, so for 'product' its first slide loads
    // with high priority and the others lazily. Parsing the link keeps a query working:
    // `routerLink` would take a plain string as a path and escape its question mark.
    return slidesFor(all, this.kind(), this.isWide()).map((slide, index) => ({
      ...slide,
      // Only the shop's page begins with its slides.
      isOnTop: this.kind() === 'product' && index === 0,
      address: slide.link && this.router.parseUrl(`/${slide.link}`),
    }));
  });
}
