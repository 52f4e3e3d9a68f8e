/*
 * Holds back a tool's content until the site entry with the tool's id allows it: the entry has to
 * be active, and either free or tied to a course that the member owns. An effect starts the check
 * while the page is on top, and the answer shows the content, shows a card for the failure, or
 * sends the member to another address. `isCheck` and `hasFailed` carry that state, and a change of
 * either runs the effect again.
 */
import { Component, effect, inject, signal, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, finalize, map, of, switchMap } from 'rxjs';
import { AppUrls } from '../../../core/navigation/app-urls.ts';
import { UiHelper } from '../../../core/overlays/ui-helper.ts';
import { UserSession } from '../../../core/session/user-session.ts';
import { CourseService } from '../../../services/course.service.ts';
import { SiteService } from '../../../services/site.service.ts';
import { OutcomeComponent } from '../../../shared/calls/outcome.ts';
import { PageComponent } from '../../../shared/page/page.ts';
import { TOOL } from '../tools.ts';
import { addToolIcons } from './icons.ts';
import { pageIsOnTop } from './on-top.ts';

/** The frame of every tool: what stands inside shows once the member is known to have access. */
@Component({
  selector: 'app-calculator',
  imports: [OutcomeComponent, PageComponent],
  template: `
    <app-page back="/RidirIrov" [heading]="tool.heading" [share]="!!tool.share">
      @if (!isCheck()) {
        <div class="column"><ng-content /></div>
      } @else if (hasFailed()) {
        <div class="column">
          <section class="card"><app-outcome [of]="checking" /></section>
        </div>
      }
    </app-page>
  `,
  styles: `
    :host {
      display: contents;
    }
    .column {
      max-width: 1120px;
    }
  `,
})
export class CalculatorComponent {
  private readonly site = inject(SiteService);
  private readonly courses = inject(CourseService);
  private readonly session = inject(UserSession);
  private readonly router = inject(Router);
  private readonly ui = inject(UiHelper);
  protected readonly tool = inject(TOOL);
  /** Until the check has opened the page. */
  readonly isCheck = signal(true);
  /** Nobody has said yet whether the member may open it. */
  protected readonly hasFailed = signal(false);
  protected readonly checking = {
    value: signal(undefined),
    isLoading: signal(false),
    hasFailed: this.hasFailed,
    // Clearing the failure is the whole retry: the effect reads this signal, so it runs again and
    // starts a new check.
    retry: () => this.hasFailed.set(false),
  };

  constructor() {
    addToolIcons();
    // Called in the constructor because it injects the router and takes the address of the moment
    // the page is built.
    const isOnTop = pageIsOnTop();
    effect((onCleanup) => {
      if (!isOnTop() || !this.isCheck() || this.hasFailed()) return;
      // Untracked, so that signals read during the check don't become reasons to start it again.
      const checking = untracked(() => this.check());
      // Leaving the page midway cancels the request, and `finalize` then dismisses the loading
      // sign as well.
      onCleanup(() => checking.unsubscribe());
    });
  }

  private check() {
    this.ui.loading();
    return this.mayOpen()
      .pipe(finalize(() => this.ui.dismissLoading()))
      .subscribe({
        next: (mayOpen) => (mayOpen ? this.isCheck.set(false) : this.refuse()),
        // A failed call is worth a retry only to a member who is logged in; anyone else goes to
        // the account page.
        error: () => (this.session.IsLoggedIn() ? this.hasFailed.set(true) : this.refuse()),
      });
  }

  private mayOpen(): Observable<boolean> {
    return this.site.GetRidirIrovById(this.tool.id).pipe(
      switchMap(({ status, data: entry }) => {
        if (status !== 'Success' || !entry.isActive) return of(false);
        // An entry that is neither free nor tied to a course opens for nobody, because `some` on
        // an empty list is false.
        return entry.isFree ? of(true) : this.ownsOneOf(entry.courseIds ?? []);
      }),
    );
  }

  private ownsOneOf(courseIds: readonly number[]): Observable<boolean> {
    return this.courses
      .GetUserCoursesId()
      .pipe(map(({ status, data: owned }) => status === 'Success' && courseIds.some((id) => owned.includes(id))));
  }

  /** The refusal takes this page's place in the history, so that going back does not run into it again. */
  private refuse(): void {
    const address = this.session.IsLoggedIn() ? AppUrls.AccessDeniedRidirIrovUrl : AppUrls.AccountUrl;
    void this.router.navigateByUrl(address, { replaceUrl: true });
  }
}
