import { Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppUrls } from '../../core/app-urls.ts';
import { SharedState } from '../../core/shared-state.ts';
import { storage } from '../../core/storage.ts';
import { UserSession } from '../../core/user-session.ts';
import type { Kind } from '../../shared/item/item-calls.ts';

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
  imports: [RouterLink],
  template: `
    @if (!session.IsLoggedIn()) {
      <p>{{ visitors() }}</p>
      <a class="button" [routerLink]="account" (click)="comeBack()">عضویت / ورود</a>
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
  private readonly router = inject(Router);
  private readonly shared = inject(SharedState);
  protected readonly session = inject(UserSession);
  protected readonly account = AppUrls.AccountUrl;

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

  protected comeBack(): void {
    storage.set('returnUrl', this.router.url);
  }
}
