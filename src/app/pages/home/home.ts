/*
 * Assembles the site's home page and holds the small state its template needs: the screen width
 * class, the chosen root category and the users' voices. The voices are requested through
 * `loadedOnce`, reach the template as a plain list, and are asked for again on entering the page
 * while that list is empty.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { Phone } from '../../core/device/phone.ts';
import { CourseService } from '../../services/course.service.ts';
import { loadedOnce } from '../../shared/calls/loaded.ts';
import { type RootKey, roots } from '../../shared/categories/categories.ts';
import { ImageCategoryComponent } from '../../shared/categories/category-tiles.ts';
import { VoicesComponent } from '../../shared/media/voices.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { CategoryButtonsComponent } from '../../shared/sections/category-buttons.ts';
import { LandingComponent } from '../../shared/sections/landing.ts';
import { SlidesComponent } from '../../shared/sections/slides.ts';
import {
  HomeNewestArticleComponent,
  HomeNewestCoursesComponent,
  HomeOffPricedCoursesComponent,
  HomeTopViewedCoursesComponent,
} from './course-sections.ts';

/** The landing page of the school, and of the whole site. */
@Component({
  selector: 'app-home',
  imports: [
    CategoryButtonsComponent,
    HomeNewestArticleComponent,
    HomeNewestCoursesComponent,
    HomeOffPricedCoursesComponent,
    HomeTopViewedCoursesComponent,
    ImageCategoryComponent,
    InTurnDirective,
    LandingComponent,
    SlidesComponent,
    VoicesComponent,
  ],
  templateUrl: './home.html',
  styleUrl: './home.css',
})
export class HomeComponent {
  private readonly courses = inject(CourseService);
  private readonly settings = inject(AppSettings);

  /**
   * Strictly greater: a window of 600 is not wide, one of 601 is. Being computed, it follows
   * changes of the window width.
   */
  protected readonly isWide = computed(() => this.settings.getWindowWidth() > 600);
  protected readonly roots = roots;
  protected readonly selectedCategory = signal<RootKey>('tuning');

  private readonly answer = loadedOnce(() => this.courses.GetHomeCourseUserVoice());
  /**
   * Falls back to an empty list while there is no value, so readers can use `length` without a
   * null check.
   */
  protected readonly userVoices = computed(() => this.answer.value() ?? []);

  constructor() {
    // `inject` is allowed here because a constructor is an injection context; it would throw in
    // the entry hook below. `void` drops the promise, so building the page does not wait for the
    // speech.
    if (this.settings.IsAndroid() && this.settings.voice()) void inject(Phone).say('Welcome to Kalvenmora');
  }

  /**
   * Ionic can keep a page alive and show it again without a new constructor call, so the retry has
   * to sit in this hook. An answer that was truly empty is asked for again too, as only the length
   * is tested.
   */
  ionViewWillEnter(): void {
    if (!this.userVoices().length) this.answer.retry();
  }
}
