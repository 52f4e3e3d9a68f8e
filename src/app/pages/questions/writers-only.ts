import { Component, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { AppUrls } from '../../core/app-urls.ts';
import { storage } from '../../core/storage.ts';
import { UserSession } from '../../core/user-session.ts';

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
      <a class="button quiet" [routerLink]="['/c', course.id]">{{ course.name }}</a>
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
  protected readonly session = inject(UserSession);
  protected readonly account = AppUrls.AccountUrl;

  readonly visitors = input.required<string>();
  readonly buyers = input('');
  /** The course that a member must own first. */
  readonly missing = input<{ id: number; name: string }>();

  protected comeBack(): void {
    storage.set('returnUrl', this.router.url);
  }
}
