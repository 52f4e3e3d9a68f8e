/*
 * Puts the page of one course together and provides the CourseState that its parts share, so each
 * opened page has a state of its own. From that state and the window's width it derives the
 * layout, the page's description and the moment when the facts may appear. Reporting is an inner
 * step of the page, and closing it gives the focus back to the head.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { timer } from 'rxjs';
import { innerStep } from '../../core/navigation/inner-step.ts';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { type PageDescription, nothingFound } from '../../core/navigation/page-meta.ts';
import { plainText } from '../../rules/texts.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { AuthorCardComponent } from '../../shared/item/author-card.ts';
import { afterChange } from '../../shared/page/after-change.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { CourseActionsComponent } from './course-actions.ts';
import { CourseBodyComponent } from './course-body.ts';
import { CourseFactsComponent } from './course-facts.ts';
import { CourseHeadComponent } from './course-head.ts';
import { CourseState } from './course-state.ts';

/** One course: its head and side column, which a slow line brings first, all the rest, and the way to buy it. */
@Component({
  selector: 'app-course-by-id',
  imports: [
    AuthorCardComponent,
    CourseActionsComponent,
    CourseBodyComponent,
    CourseFactsComponent,
    CourseHeadComponent,
    InTurnDirective,
    NoticeCardComponent,
    OutcomeComponent,
    PageComponent,
    RialPipe,
  ],
  providers: [CourseState],
  templateUrl: './course-by-id.html',
  styleUrl: './course-by-id.css',
})
export class CourseByIdComponent {
  private readonly settings = inject(AppSettings);
  protected readonly state = inject(CourseState);

  private readonly head = viewChild(CourseHeadComponent);
  protected readonly lowerPage = viewChild<CourseBodyComponent>('body');
  /**
   * A width of 600 is still narrow; 601 is wide.
   */
  protected readonly isWide = computed(() => this.settings.getWindowWidth() > 600);
  /** A timed sale adds a row to the facts: they wait a moment for the settings, so that it moves nothing. */
  protected readonly areFactsReady = computed(() => this.settings.getSettingsDone() || this.hasWaited() !== undefined);
  /**
   * Undefined until the timer fires after 1500 ms, then 0. As 0 is falsy, the check above has to
   * compare with undefined. If the settings are not done by then, the facts appear without them.
   */
  private readonly hasWaited = toSignal(timer(1500));
  protected readonly report = innerStep<true>('report');
  protected readonly isReporting = computed(() => !!this.report.value());

  /**
   * The state tells two kinds of absence apart: null means that there is no such course and gives
   * the description for nothing found, while undefined means that nothing is known yet and gives
   * no description.
   */
  protected readonly meta = computed((): PageDescription | undefined => {
    const course = this.state.course();
    if (!course) return course === null ? nothingFound : undefined;
    return {
      title: `کالونمورا - ${course.name}`,
      url: `/c/${course.id}`,
      image: course.imageNamePNG,
      imageDescription: course.name,
      description: `کالونمورا - ${plainText(course.shortDescription)}`,
    };
  });

  constructor() {
    // Acts only when reporting ends. The focus then returns to the head's reporter element, so
    // that keyboard users do not lose their place; if the head or that element is not drawn,
    // nothing happens.
    afterChange(this.isReporting, (isReporting) => isReporting || this.head()?.reporter()?.nativeElement.focus());
  }
}
