import { Injectable, computed, effect, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { EMPTY, of, switchMap, tap } from 'rxjs';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { fromHere } from '../../core/navigation/here.ts';
import { SharedState } from '../../core/session/shared-state.ts';
import { UiHelper } from '../../core/overlays/ui-helper.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { generalError, unknownOutcome } from '../../rules/texts.ts';
import type { Answer } from '../../services/contract.ts';
import { CourseService } from '../../services/course.service.ts';
import { OrderService } from '../../services/order.service.ts';
import { refusalAsNothing } from '../../shared/calls/loaded.ts';
import { isAmong } from '../../shared/categories/categories.ts';
import { ownership } from '../../shared/item/ownership.ts';
import { shownItem } from '../../shared/item/shown-item.ts';
import { countViews } from '../../shared/item/views.ts';
import { backAfterSignIn } from '../../shared/page/back-after-sign-in.ts';
import { purchaseState } from './purchase.ts';

/** The course that a page shows, what belongs to it, and what it is to its viewer. */
@Injectable()
export class CourseState {
  private readonly courses = inject(CourseService);
  private readonly orders = inject(OrderService);
  private readonly router = inject(Router);
  private readonly session = inject(UserSession);
  private readonly settings = inject(AppSettings);
  private readonly shared = inject(SharedState);
  private readonly ui = inject(UiHelper);
  private readonly run = this.ui.runner();
  private readonly lead = fromHere();

  private readonly shown = shownItem((id) =>
    this.session.IsTeacher() ? this.courses.GetCourseDetailById2(id) : this.courses.GetCourseDetailById(id),
  );
  readonly answer = this.shown.answer;
  /** Null when there is no such course. */
  readonly course = this.answer.value;
  readonly known = this.shown.known;
  readonly part = this.shown.part;

  readonly teacher = this.part((id) => this.courses.GetCourseDetailTeacherById(id));
  readonly hasTeacher = computed(() => this.teacher.isLoading() || !!this.teacher.value());
  /** A request that fails can be made again: members have paid for them. */
  readonly lessonList = this.part((id) => refusalAsNothing(this.askLessons(id)));
  /** Undefined until they are answered. */
  readonly lessons = computed(() => (this.lessonList.value() === null ? [] : this.lessonList.value()));
  readonly voices = this.part((id) => this.courses.GetCourseUserVoice(id)).value;
  readonly images = this.part((id) =>
    this.session.IsTeacher() ? this.courses.GetCourseDetailImagesById2(id) : this.courses.GetCourseDetailImagesById(id),
  ).value;
  readonly viewCount = countViews(
    this.known,
    (id) => this.courses.GetCourseDetailViewedShowById(id),
    (id) => this.courses.AddOrUpdateUserViewedCourse({ id }),
  );

  private readonly categoryIds = this.part((id) => this.courses.GetCourseDetailCategoriesById(id)).value;
  readonly groups = computed(() =>
    (this.settings.getCourseCategory() ?? []).filter(({ courseCategoryId: id }) => isAmong(this.categoryIds(), id)),
  );

  /** Undefined as long as nobody knows: then the course can be bought, and the back end refuses to sell it twice. */
  readonly owned = ownership('course', this.known);
  readonly isOwned = this.owned.value;
  readonly purchase = computed(() => {
    const course = this.course();
    return course && purchaseState(course, this.isOwned());
  });
  /** Whether all lessons are open to the viewer; undefined as long as nobody knows. */
  readonly isOpen = computed(() => this.course()?.price === 0 || this.isOwned());

  constructor() {
    // The back end keeps the addresses of locked lessons to itself: a course just bought needs its lessons again.
    effect(() => {
      if (this.isOwned()) untracked(() => this.lessons()?.some(({ videoUrl }) => !videoUrl) && this.lessonList.retry());
    });
  }

  private askLessons(id: number) {
    if (this.session.IsTeacher()) return this.courses.GetAuthCourseDetailVideosById3(id);
    if (this.session.IsLoggedIn()) return this.courses.GetAuthCourseDetailVideosById2(id);
    return this.courses.GetCourseDetailVideosById2(id);
  }

  /** Puts the course into the cart, unless it is there already, and opens the cart. */
  async onBuy(): Promise<void> {
    const id = this.known()!;
    const added: Answer<void> = { status: 'Success', data: undefined };
    const call = backAfterSignIn(`/c/${id}`, this.orders.GetUserCart()).pipe(
      switchMap((cart) => {
        if (cart.data?.courses?.some((course) => course.id === id)) return of(added);
        // Who never bought anything has no cart yet.
        if (cart.status !== 'Success' && cart.status !== 'NotFound') return EMPTY;
        return this.orders
          .AddCourseById(id)
          .pipe(
            tap(({ status }) => status === 'Success' && this.shared.getCartCoursesCount.update((count) => count + 1)),
          );
      }),
    );
    await this.run(call, {
      Success: () => this.lead(() => this.router.navigateByUrl(AppUrls.CartUrl)),
      // Bought on another device, or no longer on sale: either way the page is out of date.
      other: async () => {
        this.answer.retry();
        await this.shared.refresh();
        if (this.isOwned()) this.ui.toast('دوره خریداری شده است');
        else this.ui.unSuccessToast();
      },
      // A visitor is on the way to the sign-in by then, which says enough.
      failed: (mayBeDone) =>
        this.lead(() => (mayBeDone ? this.ui.notice(unknownOutcome) : this.ui.toast(generalError))),
    });
  }
}
