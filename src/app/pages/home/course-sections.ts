/*
 * Builds four card strips for the home page, three of courses and one of articles. Each component
 * injects its service and hands `keptList` two things: a `getCurrent…` member of that service, and
 * a function that requests the list for a number of items. The resulting `list` goes both to the
 * section frame and to the loop that makes one slide per entry of `list.value()`. Fields
 * initialise from top to bottom, so the service has to stand above the `list` that reads it.
 */
import { Component, inject, input } from '@angular/core';
import { ArticleService } from '../../services/article.service.ts';
import { CourseService } from '../../services/course.service.ts';
import { ArticleCardComponent, CourseCardComponent } from '../../shared/cards/cards.ts';
import { SlideDirective } from '../../shared/carousel/carousel.ts';
import { HomeSectionComponent } from '../../shared/sections/home-section.ts';
import { keptList } from '../../shared/sections/kept-list.ts';

/**
 * Shared by the three course strips. The article strip draws another card, so it lists its own
 * imports.
 */
const imports = [CourseCardComponent, HomeSectionComponent, SlideDirective];

@Component({
  selector: 'app-newest-courses',
  imports,
  template: `
    <app-home-section heading="جدید ترین دوره ها" more="/Course/NewCourses" [list]="list" [hasSale]="true">
      <app-course *appSlide="let course of list.value()" [course]="course" />
    </app-home-section>
  `,
})
export class HomeNewestCoursesComponent {
  private readonly courses = inject(CourseService);
  readonly count = input(9);
  /**
   * The first argument is passed on without being called. `count` is read inside the arrow
   * function, so the request uses the input's value at that moment; read directly here, it would
   * always be the default 9, because inputs are not yet set while fields initialise.
   */
  protected readonly list = keptList(this.courses.getCurrentHomeNewCourses, () =>
    this.courses.GetHomeNewCourses({ count: this.count() }),
  );
}

/** The back end's "top viewed" courses are the free ones. */
@Component({
  selector: 'app-top-viewed-courses',
  imports,
  template: `
    <app-home-section heading="دوره های رایگان" more="/Course/FreeCourses" [list]="list">
      <app-course *appSlide="let course of list.value()" [course]="course" />
    </app-home-section>
  `,
})
export class HomeTopViewedCoursesComponent {
  private readonly courses = inject(CourseService);
  /**
   * The count is fixed at 9 here, with no input, so a parent template cannot change it as it can
   * for the other strips.
   */
  protected readonly list = keptList(this.courses.getCurrentHomeTopViewedCourses, () =>
    this.courses.GetHomeTopViewedCourses({ count: 9 }),
  );
}

@Component({
  selector: 'app-off-priced-courses',
  imports,
  template: `
    <app-home-section heading="دوره های تخفیف دار" more="/Course/OffPricedCourses" [list]="list" [hasSale]="true">
      <app-course *appSlide="let course of list.value()" [course]="course" />
    </app-home-section>
  `,
})
export class HomeOffPricedCoursesComponent {
  private readonly courses = inject(CourseService);
  readonly count = input(3);
  /**
   * Asks for 3 courses unless the parent sets `count`.
   */
  protected readonly list = keptList(this.courses.getCurrentHomeOffPricedCourses, () =>
    this.courses.GetHomeOffPricedCourses({ count: this.count() }),
  );
}

@Component({
  selector: 'app-newest-article',
  imports: [ArticleCardComponent, HomeSectionComponent, SlideDirective],
  template: `
    <app-home-section heading="جدید ترین مقالات" more="/Article" [list]="list">
      <app-article *appSlide="let article of list.value()" [article]="article" />
    </app-home-section>
  `,
})
export class HomeNewestArticleComponent {
  private readonly articles = inject(ArticleService);
  readonly count = input(6);
  protected readonly list = keptList(this.articles.getCurrentHomeNewArticles, () =>
    this.articles.GetHomeNewArticles({ count: this.count() }),
  );
}
