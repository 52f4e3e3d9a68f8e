import { Component, computed, inject, signal } from '@angular/core';
import { type PageDescription, nothingFound } from '../../core/page-meta.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import { RialPipe } from '../../shared/facts/pipes.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { CourseBodyComponent } from './course-body.ts';
import { CourseHeadComponent } from './course-head.ts';
import { CourseState } from './course-state.ts';

/** One course: its head, which a slow line brings first, all the rest, and the way to buy it. */
@Component({
  selector: 'app-course-by-id',
  imports: [CourseBodyComponent, CourseHeadComponent, NoticeCardComponent, OutcomeComponent, PageComponent, RialPipe],
  providers: [CourseState],
  templateUrl: './course-by-id.html',
  styleUrl: './course-by-id.css',
})
export class CourseByIdComponent {
  protected readonly state = inject(CourseState);
  protected readonly isReporting = signal(false);

  protected readonly meta = computed((): PageDescription | undefined => {
    const course = this.state.course();
    if (!course) return course === null ? nothingFound : undefined;
    return {
      title: `کالونمورا - ${course.name}`,
      url: `/c/${course.id}`,
      image: course.imageNamePNG,
      imageDescription: course.name,
      description: `کالونمورا - ${course.shortDescription}`,
    };
  });
}
