/*
 * Lists courses related to the one on the page, as slides in a home section. The shown course
 * comes from the shared `CourseState`, which supplies the id for the request and the categories
 * for the link to more.
 */
import { Component, computed, inject } from '@angular/core';
import { Router } from '@angular/router';
import { CourseService } from '../../services/course.service.ts';
import { CourseCardComponent } from '../../shared/cards/cards.ts';
import { SlideDirective } from '../../shared/carousel/carousel.ts';
import { HomeSectionComponent } from '../../shared/sections/home-section.ts';
import { CourseState } from './course-state.ts';

@Component({
  selector: 'app-course-related',
  imports: [CourseCardComponent, HomeSectionComponent, SlideDirective],
  template: `
    <app-home-section heading="دوره های مرتبط" [more]="all()" [list]="list">
      <app-course *appSlide="let course of list.value()" [course]="course" />
    </app-home-section>
  `,
})
export class CourseRelatedComponent {
  private readonly courses = inject(CourseService);
  private readonly router = inject(Router);
  private readonly state = inject(CourseState);

  protected readonly list = this.state.part((id) => this.courses.GetSameCoursesById(id));
  /**
   * Categories 3 and 7 give /Home/Search with categoryIds=3,7, page=1 and take=12. Without a
   * category there is nothing to search by, so the link is undefined, which is also the case while
   * the settings have no categories yet.
   */
  protected readonly all = computed(() => {
    const categoryIds = this.state.groups().map(({ courseCategoryId }) => courseCategoryId);
    if (!categoryIds.length) return undefined;
    return this.router.createUrlTree(['/Home/Search'], {
      queryParams: { categoryIds: categoryIds.join(','), page: 1, take: 12 },
    });
  });
}
