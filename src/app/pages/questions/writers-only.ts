import { Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { UserSession } from '../../core/session/user-session.ts';
import { OutcomeComponent } from '../../shared/calls/outcome.ts';
import type { Kind } from '../../shared/item/item-calls.ts';
import { ownership } from '../../shared/item/ownership.ts';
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
  imports: [BackAfterSignInDirective, OutcomeComponent, RouterLink],
  template: `
    @if (!session.IsLoggedIn()) {
      <p>{{ visitors() }}</p>
      <a class="button" routerLink="/Account" appBackAfterSignIn>عضویت / ورود</a>
    } @else if (courseId() === undefined || owned.value()) {
      <ng-content />
    } @else if (owned.value() === undefined) {
      <app-outcome [of]="owned" />
    } @else {
      <p>شما این دوره را تهیه نکرده اید</p>
      <p>{{ buyers() }}</p>
      @if (item()?.courseName; as name) {
        <a class="button quiet" [routerLink]="['/c', courseId()]">{{ name }}</a>
      }
    }
  `,
  styles: `
    p {
      margin: 4px 0 8px;
    }
  `,
})
export class WritersOnlyComponent {
  protected readonly session = inject(UserSession);

  readonly visitors = input.required<string>();
  readonly buyers = input('');
  readonly kind = input<Kind>();
  readonly item = input<AskedItem>();

  /** Of a course that its owners alone may write about; products and free courses are open to every member. */
  protected readonly courseId = computed(() =>
    this.kind() === 'course' && !this.item()?.isCourseFree ? this.item()?.courseId : undefined,
  );
  protected readonly owned = ownership('course', this.courseId);
}
