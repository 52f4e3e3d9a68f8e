import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { SharedState } from '../../core/shared-state.ts';
import { UserSession } from '../../core/user-session.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { BackAfterSignInDirective } from '../../shared/page/back-after-sign-in.ts';

/** A course or product as its questions tell about it. */
export interface AskedItem {
  courseId: number;
  courseName?: string;
  isCourseFree?: boolean;
  isRested?: boolean;
}

/** Shows what is inside to those who may write; the others read beforehand what it takes. */
@Component({
  selector: 'app-writers-only',
  imports: [BackAfterSignInDirective, RouterLink],
  template: `
    @if (!session.IsLoggedIn()) {
      <p>{{ visitors() }}</p>
      <a class="button" routerLink="/Account" appBackAfterSignIn>عضویت / ورود</a>
    } @else if (missing(); as course) {
      <p>شما این دوره را تهیه نکرده اید</p>
      <p>{{ buyers() }}</p>
      @if (course.courseName) {
        <a class="button quiet" [routerLink]="['/c', course.courseId]">{{ course.courseName }}</a>
      }
    } @else {
      <ng-content />
    }
  `,
  styles: `
    p {
      margin: 4px 0 8px;
    }
  `,
})
export class WritersOnlyComponent {
  private readonly shared = inject(SharedState);
  protected readonly session = inject(UserSession);

  readonly visitors = input.required<string>();
  readonly buyers = input('');
  readonly kind = input<Kind>();
  readonly item = input<AskedItem>();

  /** Products and free courses are open to every member, the other courses to those who own them. */
  protected readonly missing = computed(() => {
    const item = this.item();
    const isOpen = this.kind() !== 'course' || item?.isCourseFree || this.shared.MyCourseIds().includes(item!.courseId);
    return isOpen ? undefined : item;
  });
}
