import { Component, ElementRef, afterRenderEffect, computed, inject, signal, viewChild } from '@angular/core';
import { AppSettings } from '../../core/app-settings.ts';
import type { PageDescription } from '../../core/page-meta.ts';
import { CourseService } from '../../services/course.service.ts';
import { userReport } from '../../services/requests.ts';
import { CommentsComponent } from '../../shared/item/comments.ts';
import { sideData } from '../../shared/item/side-data.ts';
import { NoticeCardComponent } from '../../shared/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { RialPipe } from '../../shared/pipes.ts';
import { Review } from '../../shared/review.ts';
import { TextCardComponent } from '../../shared/text-card.ts';
import { VoicesComponent } from '../../shared/voices.ts';
import { CourseActionsComponent } from './course-actions.ts';
import { CourseFactsComponent } from './course-facts.ts';
import { CourseHeadComponent } from './course-head.ts';
import { CourseLessonsComponent } from './course-lessons.ts';
import { CourseRelatedComponent } from './course-related.ts';
import { CourseState } from './course-state.ts';
import { CourseTeacherComponent } from './course-teacher.ts';

/** One course: what it is, what it costs, who teaches it, and its lessons. */
@Component({
  selector: 'app-course-by-id',
  imports: [
    CommentsComponent,
    CourseActionsComponent,
    CourseFactsComponent,
    CourseHeadComponent,
    CourseLessonsComponent,
    CourseRelatedComponent,
    CourseTeacherComponent,
    NoticeCardComponent,
    PageComponent,
    RialPipe,
    TextCardComponent,
    VoicesComponent,
  ],
  providers: [CourseState],
  templateUrl: './course-by-id.html',
  styleUrl: './course-by-id.css',
})
export class CourseByIdComponent {
  private readonly courses = inject(CourseService);
  private readonly review = inject(Review);
  private readonly settings = inject(AppSettings);
  protected readonly state = inject(CourseState);

  protected readonly isWide = computed(() => this.settings.getWindowWidth() > 600);
  /** On narrow screens the detail card opens to all of its rows, and to the teacher. */
  protected readonly isUnfolded = signal(false);
  /** The head has all that it needs from a slow line; the rest may load now. */
  protected readonly isHeadShown = signal(false);
  protected readonly isReporting = signal(false);
  private readonly reportCard = viewChild('reportCard', { read: ElementRef<Element> });
  private readonly lessons = viewChild<ElementRef<Element>>('lessons');

  protected readonly userVoices = sideData(this.state.known, (id) => this.courses.GetCourseUserVoice(id), []).value;
  protected readonly meta = computed((): PageDescription | undefined => {
    const course = this.state.course();
    if (!course) return undefined;
    return {
      title: `کالونمورا - ${course.name}`,
      url: `/c/${course.id}`,
      image: course.imageNamePNG,
      imageDescription: course.name,
      description: `کالونمورا - ${course.shortDescription}`,
    };
  });

  constructor() {
    afterRenderEffect(() => this.reportCard()?.nativeElement.querySelector('textarea')?.focus());
  }

  protected toLessons(): void {
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.lessons()?.nativeElement.scrollIntoView({ behavior: isStill ? 'instant' : 'smooth' });
  }

  protected async onReportCourse(reason: string): Promise<void> {
    const isSent = await this.review.submit({
      send: (token) => this.courses.ReportCourse(userReport(this.state.known()!, reason, token)),
      thanks: 'گزارش ثبت شد',
    });
    if (isSent) this.isReporting.set(false);
  }
}
