import { Component, ElementRef, computed, inject, model, signal, viewChild } from '@angular/core';
import { AppSettings } from '../../core/app-settings.ts';
import { CourseService } from '../../services/course.service.ts';
import { userReport } from '../../services/requests.ts';
import { CommentsComponent } from '../../shared/item/comments.ts';
import { VoicesComponent } from '../../shared/media/voices.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { TextCardComponent } from '../../shared/questions/text-card.ts';
import { CourseActionsComponent } from './course-actions.ts';
import { CourseFactsComponent } from './course-facts.ts';
import { CourseLessonsComponent } from './course-lessons.ts';
import { CourseRelatedComponent } from './course-related.ts';
import { CourseState } from './course-state.ts';
import { AuthorCardComponent } from '../../shared/item/author-card.ts';

/** All of a course's page that follows its head: on large screens in two columns, else in one. */
@Component({
  selector: 'app-course-body',
  imports: [
    CommentsComponent,
    CourseActionsComponent,
    CourseFactsComponent,
    CourseLessonsComponent,
    CourseRelatedComponent,
    AuthorCardComponent,
    TextCardComponent,
    VoicesComponent,
  ],
  templateUrl: './course-body.html',
  styleUrl: './course-body.css',
})
export class CourseBodyComponent {
  private readonly courses = inject(CourseService);
  private readonly moderated = inject(ModeratedWrites);
  private readonly settings = inject(AppSettings);
  protected readonly state = inject(CourseState);

  /** The course is being reported, in place of the main column. */
  readonly isReporting = model.required<boolean>();

  protected readonly isWide = computed(() => this.settings.getWindowWidth() > 600);
  /** On narrow screens the detail card opens to all of its rows, and to the teacher. */
  protected readonly isUnfolded = signal(false);
  protected readonly hasTeacher = computed(() => this.state.teacher.isLoading() || !!this.state.teacher.value());
  protected readonly voices = computed(() => this.state.voices() ?? []);
  private readonly lessons = viewChild<ElementRef<Element>>('lessons');

  protected toLessons(): void {
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.lessons()?.nativeElement.scrollIntoView({ behavior: isStill ? 'instant' : 'smooth' });
  }

  protected async onReportCourse(reason: string): Promise<void> {
    const isSent = await this.moderated.submit({
      send: (token) => this.courses.ReportCourse(userReport(this.state.known()!, reason, token)),
      thanks: 'گزارش ثبت شد',
    });
    if (isSent) this.isReporting.set(false);
  }
}
