/*
 * Offers what goes with a course: asking questions, the exam, liking, sharing, and cards of links.
 * Everything is derived from the CourseState shared with the rest of the page, apart from the
 * helpful links, which come from the settings, and the tags, which are read here.
 */
import { Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { CourseService } from '../../services/course.service.ts';
import { LikeCardComponent } from '../../shared/item/like-card.ts';
import { LinksCardComponent } from '../../shared/item/links-card.ts';
import { ShareCardComponent } from '../../shared/item/share-card.ts';
import { InTurnDirective } from '../../shared/page/in-turn.ts';
import { CourseState } from './course-state.ts';

/** What one can do with the course beside watching it, and where it leads to. */
@Component({
  selector: 'app-course-actions',
  imports: [InTurnDirective, LikeCardComponent, LinksCardComponent, RouterLink, ShareCardComponent],
  template: `
    @let item = course();
    <section class="card">
      <a class="button quiet wide" [routerLink]="['/Questions', item.id]">پرسش سوال در دوره</a>
      @if (item.hasDegree && !item.isStopped) {
        <a class="button quiet wide" [routerLink]="['/Exam', item.id]">شرکت در آزمون دوره</a>
      }
    </section>
    <app-like-card *appInTurn kind="course" [itemId]="item.id" [isOwned]="!!state.isOwned()" />
    <app-share-card *appInTurn [path]="path()" />
    <app-links-card *appInTurn heading="لینک های مفید" [links]="settings.getHelpfulLinks() ?? []" />
    <app-links-card *appInTurn heading="گروه های دوره" [links]="groups()" />
    <app-links-card *appInTurn heading="برچسب ها" [links]="tags()" />
  `,
  styles: `
    section {
      display: grid;
      gap: 10px;
    }
  `,
})
export class CourseActionsComponent {
  private readonly courses = inject(CourseService);
  protected readonly settings = inject(AppSettings);
  protected readonly state = inject(CourseState);
  /**
   * The assertion holds only while a course is loaded. The template reads its id at once, so this
   * component must not be drawn before the state has a course.
   */
  protected readonly course = computed(() => this.state.course()!);
  protected readonly path = computed(() => `/c/${this.course().id}`);

  /**
   * Turns each category into a link to the first page of a search: category 12 becomes
   * /Home/Search?categoryIds=12&page=1.
   */
  protected readonly groups = computed(() =>
    this.state.groups().map(({ title: name, courseCategoryId }) => ({
      name,
      url: `/Home/Search?categoryIds=${courseCategoryId}&page=1`,
    })),
  );
  private readonly tagItems = this.state.part((id) => this.courses.GetCourseTags(id)).value;
  /**
   * Until the tags have been read the list is empty. Tags have no page of their own here: each one
   * links to the course itself, such as /c/5 for course 5.
   */
  protected readonly tags = computed(() => (this.tagItems() ?? []).map(({ name }) => ({ name, url: this.path() })));
}
