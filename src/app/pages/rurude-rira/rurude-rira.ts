/*
 * Shows the way to becoming a tuner: an introductory video, then a numbered list of courses. The
 * list is drawn straight from the imported steps, and both the heading and the picture of a step
 * lead to the same course page. Nothing is loaded from a service here; video and steps are fixed
 * when the component is created.
 */
import { Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { settings } from '../../../settings.ts';
import { EmbeddedVideoComponent } from '../../shared/media/embedded-video.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { steps } from './steps.ts';

/** The road from beginner to tuner, one course a step. */
@Component({
  selector: 'app-rurude-rira',
  imports: [EmbeddedVideoComponent, PageComponent, RouterLink],
  template: `
    <app-page heading="مسیر تیونر" [refresh]="true" [share]="true">
      <div class="column narrow">
        <section class="card center">
          <p class="muted">نقشه ی راه برای موفقیت</p>
          <h2>مسیر تیونر موفق</h2>
          <app-embedded-video [video]="video" label="ویدیو مسیر مکانیک و تیونر موفق" />
        </section>
      </div>
      <ol aria-label="مسیر تیونر موفق">
        @for (step of steps; track step.courseId) {
          @let name = step.title + ' - ' + step.subtitle;
          <li class="card">
            <div class="head">
              <span class="number">{{ $index + 1 }}</span>
              <h3>
                <a [routerLink]="['/c', step.courseId]" [title]="name">
                  <small lang="en">{{ step.subtitle }}</small>
                  {{ step.title }}
                </a>
              </h3>
            </div>
            <p>{{ step.text }}</p>
            <a class="picture" [routerLink]="['/c', step.courseId]" [title]="name">
              <img
                [src]="'/assets/images/course/' + step.picture"
                [alt]="name"
                width="300"
                height="300"
                loading="lazy"
              />
            </a>
          </li>
        }
      </ol>
    </app-page>
  `,
  styleUrl: './rurude-rira.css',
})
export class RurudeRiraComponent {
  protected readonly video = settings.videos.roadMap;
  /**
   * The array's order is the order of the road, since the number shown is the index plus one: the
   * entry at index 0 is step 1. The courseId has to be unique, as the list tracks its rows by it,
   * besides building both links from it.
   */
  protected readonly steps = steps;
}
