/*
 * Lays out one titled list and chooses what stands in its place: cards, placeholders or a message.
 * The parent supplies the list with its loading state and projects a slide template, which is
 * stamped out once for each item inside the carousel. The section neither fetches nor changes
 * anything itself.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, inject, input } from '@angular/core';
import { RouterLink, type UrlTree } from '@angular/router';
import hourglassOutline from 'icons/hourglass-outline.svg';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { IconDirective, addIcons } from '../icons/icons.ts';
import type { Loaded } from '../calls/loaded.ts';
import { OutcomeComponent } from '../calls/outcome.ts';
import { CountdownComponent } from '../cards/countdown.ts';
import { SlideDirective, carousel } from '../carousel/carousel.ts';
import { InTurnDirective } from '../page/in-turn.ts';
import { BlankCardsComponent } from './blank-cards.ts';

/** A list of a landing page: heading, the way to the whole list, and its items in a carousel. */
@Component({
  selector: 'app-home-section',
  imports: [
    BlankCardsComponent,
    CountdownComponent,
    IconDirective,
    InTurnDirective,
    NgTemplateOutlet,
    OutcomeComponent,
    RouterLink,
    carousel,
  ],
  template: `
    <section [attr.aria-label]="heading()">
      <header>
        <h2>{{ heading() }}</h2>
        @if (more(); as more) {
          <a [routerLink]="more" [attr.aria-label]="'مشاهده همه ' + heading()">مشاهده همه</a>
        }
        @if (hasSale()) {
          <p>
            @if (settings.isOff()) {
              {{ settings.limitTitle() }}:
              <app-countdown />
              <app-icon name="hourglass-outline" />
            }
          </p>
        }
      </header>
      @if (list().value()?.length || list().isLoading()) {
        @if (list().value()?.length) {
          <app-carousel *appInTurn [label]="heading()">
            <ng-container
              *appSlide="let item of list().value()"
              [ngTemplateOutlet]="card().template"
              [ngTemplateOutletContext]="{ $implicit: item }"
            />
          </app-carousel>
        }
        <app-blank-cards />
      } @else {
        <app-outcome class="nothing" [of]="list()" empty="موردی یافت نشد" />
      }
    </section>
  `,
  styleUrl: './home-section.css',
  host: { class: 'column' },
})
export class HomeSectionComponent {
  protected readonly settings = inject(AppSettings);

  readonly heading = input.required<string>();
  /** Address of the whole list. */
  readonly more = input<string | UrlTree>();
  /**
   * Items on hand stay visible during a reload, since a filled value is enough for the carousel.
   * The placeholders are rendered while loading and also beside the carousel, which itself is put
   * off by `appInTurn`. Only when nothing is loading and the value is empty or absent does the
   * outcome take over. `update` is left out of the type, so the section can just read.
   */
  readonly list = input.required<Omit<Loaded<readonly unknown[]>, 'update'>>();
  /** Whether the site-wide timed sale is told here. */
  readonly hasSale = input(false);
  /**
   * The parent's `*appSlide` template; each item reaches it as `$implicit`. It is required:
   * without one, reading this throws as soon as there are items to show. It can't be read in the
   * constructor, as content isn't resolved yet.
   */
  protected readonly card = contentChild.required<SlideDirective<unknown>>(SlideDirective);

  constructor() {
    addIcons({ hourglassOutline });
  }
}
