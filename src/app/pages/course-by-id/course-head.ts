/*
 * Draws the head card of a course from the one `course` input. The summary, the discount and the
 * new badge are computed from that input, so they follow when another course is handed in. The
 * session decides whether the report button is there. A press on it leaves through `report`, and
 * the handling is up to the parent.
 */
import { Component, type ElementRef, computed, inject, input, output, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UserSession } from '../../core/session/user-session.ts';
import { discountPercent } from '../../rules/cart.ts';
import { isNew } from '../../rules/dates.ts';
import { plainText } from '../../rules/texts.ts';
import type { CourseDetail } from '../../services/records/course.ts';
import { ExpanderComponent } from '../../shared/item/expander.ts';
import { OutsideHtmlComponent } from '../../shared/item/outside-html.ts';
import { ScoreComponent } from '../../shared/item/score.ts';

/** What the course is: name, picture, score and description. */
@Component({
  selector: 'app-course-head',
  imports: [ExpanderComponent, OutsideHtmlComponent, RouterLink, ScoreComponent],
  template: `
    @let item = course();
    <section class="card">
      @if (item.isStopped) {
        <p class="stopped">{{ item.stoppedReason }}</p>
      }
      <h2>
        <a [routerLink]="['/c', item.id]">{{ item.name }}</a>
      </h2>
      <div class="intro">
        <div class="picture">
          <img
            [src]="item.imageUrl"
            [alt]="summary()"
            [title]="item.name"
            width="640"
            height="400"
            fetchpriority="high"
          />
          @if (discount()) {
            <span class="badge off" dir="ltr">{{ discount() }}%</span>
          }
          @if (isNew()) {
            <span class="badge new">New</span>
          }
        </div>
        <div>
          <div class="score">
            <app-score [point]="item.point" />
            @if (session.IsLoggedIn()) {
              <button #reporter type="button" class="button quiet" (click)="report.emit()">گزارش</button>
            }
          </div>
          <p>
            <strong>{{ item.name }}</strong>
            {{ summary() }}
          </p>
        </div>
      </div>
      <app-expander [height]="100">
        <div class="about text prose" [appOutsideHtml]="item.description"></div>
      </app-expander>
    </section>
  `,
  styleUrl: './course-head.css',
})
export class CourseHeadComponent {
  protected readonly session = inject(UserSession);
  readonly course = input.required<CourseDetail>();
  /**
   * Emits without a value, as the listener is the one that handed in the course. The button is
   * rendered only for signed-in members, so `reporter` is undefined for visitors.
   */
  readonly report = output();
  /** Where the keyboard returns to after a report. */
  readonly reporter = viewChild<ElementRef<HTMLElement>>('reporter');

  /**
   * Used twice in the template: as the picture's alternative text and after the name. Both need
   * text without markup.
   */
  protected readonly summary = computed(() => plainText(this.course().shortDescription));
  /**
   * The template tests this for truth, so a result of 0 shows no badge rather than "0%".
   */
  protected readonly discount = computed(() => discountPercent(this.course().price, this.course().offPrice, 0));
  /**
   * Inside the arrow, the bare `isNew` is the imported rule; the field of the same name is reached
   * only through `this`. The result is kept until the course changes, not as time passes.
   */
  protected readonly isNew = computed(() => isNew(this.course().createDate));
}
