import { Component, ElementRef, computed, inject, input, output, signal, viewChild } from '@angular/core';
import { CourseService } from '../../services/course.service.ts';
import { userReport } from '../../services/requests.ts';
import { CommentsComponent } from '../../shared/item/comments.ts';
import { VoicesComponent } from '../../shared/media/voices.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { ModeratedWrites } from '../../shared/questions/moderated-writes.ts';
import { TextCardComponent, type Written } from '../../shared/questions/text-card.ts';
import { CourseActionsComponent } from './course-actions.ts';
import { CourseFactsComponent } from './course-facts.ts';
import { CourseLessonsComponent } from './course-lessons.ts';
import { CourseRelatedComponent } from './course-related.ts';
import { CourseState } from './course-state.ts';
import { AuthorCardComponent } from '../../shared/item/author-card.ts';

/** All of a course's page that follows its head. */
@Component({
  selector: 'app-course-body',
  imports: [
    CommentsComponent,
    CourseActionsComponent,
    CourseFactsComponent,
    CourseLessonsComponent,
    CourseRelatedComponent,
    AuthorCardComponent,
    InTurnDirective,
    TextCardComponent,
    VoicesComponent,
  ],
  templateUrl: './course-body.html',
  styleUrl: './course-body.css',
})
export class CourseBodyComponent {
  private readonly courses = inject(CourseService);
  private readonly moderated = inject(ModeratedWrites);
  protected readonly state = inject(CourseState);

  /** The course is being reported, in place of the main column. */
  readonly isReporting = input.required<boolean>();
  /** Facts and actions stand in the page's side column then. */
  readonly isWide = input.required<boolean>();
  /** The report was sent or given up. */
  readonly reportLeft = output();

  /** On narrow screens the detail card opens to all of its rows, and to the teacher. */
  protected readonly isUnfolded = signal(false);
  protected readonly voices = computed(() => this.state.voices() ?? []);
  private readonly lessons = viewChild<ElementRef<Element>>('lessons');

  toLessons(): void {
    const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
    this.lessons()?.nativeElement.scrollIntoView({ behavior: isStill ? 'instant' : 'smooth' });
  }

  protected readonly onReportCourse = ({ text }: Written) =>
    this.moderated.submit({
      send: (token) => this.courses.ReportCourse(userReport(this.state.known()!, text, token)),
      thanks: 'گزارش ثبت شد',
    });
}
