/*
 * Explains a refusal from the reason in the address. A reason that names a tool leads to the
 * courses that open it; one of two others leads to the rules for a role that waits for activation,
 * and an unknown one to neither. For a waiting role the page also listens to the router and makes
 * a call at each try to enter, so that an activation is noticed.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationSkipped, Router, RouterLink } from '@angular/router';
import { EMPTY, catchError, filter, mergeMap } from 'rxjs';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { UserSession } from '../../core/session/user-session.ts';
import { OrderService } from '../../services/order.service.ts';
import { backAfterSignIn } from '../../shared/page/back-after-sign-in.ts';
import { NoticeCardComponent } from '../../shared/page/notice-card.ts';
import { PageComponent } from '../../shared/page/page.ts';
import { MembershipRulesComponent } from './membership-rules.ts';

interface CourseLink {
  text: string;
  address: string;
}

/**
 * Two tools open with this course, so both entries share the one object.
 */
const tuning: CourseLink = { text: 'آموزش تیونینگ پیشرفته', address: '/c/8' };

/** Tools that come with a course: what the tool is called, and the courses that open it. */
const tools: Record<string, { before: string; courses: CourseLink[]; after: string }> = {
  RidirIrov: {
    before: 'duviz evar برای افرادی فعال است که ابزار',
    courses: [{ text: 'فول پکیج duviz evar', address: '/c/9' }],
    after: 'را تهیه کرده باشند\nو یا در دوره ای شرکت کرده باشند که\nدسترسی را به این ابزار باز کند',
  },
  RidirIrovStoichiometry: {
    before: 'نسبت استوکیومتری برای افرادی فعال است که در دوره',
    courses: [{ text: 'آموزش سنسور وایدبند', address: '/c/7' }],
    after: 'شرکت کرده باشند',
  },
  RidirIrovTuning: {
    before: 'این ابزار برای افرادی فعال است که در دوره',
    courses: [tuning],
    after: 'شرکت کرده باشند',
  },
  AccessDeniedRidirIrovInj: {
    before: 'محاسبات انژکتور برای افرادی فعال است که در دوره',
    courses: [{ text: 'آموزش ای سی یو voda', address: '/c/1' }, tuning],
    after: 'شرکت کرده باشند',
  },
};

/** Says why a screen stays closed, and what opens it. */
@Component({
  selector: 'app-access-denied',
  imports: [MembershipRulesComponent, NoticeCardComponent, PageComponent, RouterLink],
  templateUrl: './access-denied.html',
  styles: `
    .lines {
      white-space: pre-line;
    }
    .button {
      margin-block-start: 12px;
    }
  `,
})
export class AccessDeniedComponent {
  private readonly settings = inject(AppSettings);
  private readonly session = inject(UserSession);
  private readonly orders = inject(OrderService);
  private readonly router = inject(Router);

  /** The reason, as the address gives it. */
  readonly msg = input<string>();

  protected readonly tool = computed(() => {
    const msg = this.msg() ?? '';
    // The reason comes from the address and can be any text. Asking for own keys keeps a word such
    // as "constructor" from finding something inherited by the object; it gives undefined, as a
    // missing reason does.
    return Object.hasOwn(tools, msg) ? tools[msg] : undefined;
  });

  /** Members whose role waits for its activation can complete their profile and read the rules. */
  protected readonly waiting = computed(() => {
    const { settings } = this;
    if (this.msg() === 'deactive') {
      // The literal types let each role be passed to the session and put into a panel address. The
      // roles are tried in this order.
      return {
        roles: ['Teacher', 'Admin'] as const,
        who: 'مدرس',
        profile: '/TeacherEdit',
        video: settings.TeacherRegisterVideo(),
        file: settings.TeacherRegisterLink(),
      };
    }
    if (this.msg() === 'deactive2') {
      return {
        roles: ['Seller'] as const,
        who: 'فروشنده',
        profile: '/SellerEdit',
        video: settings.SellerRegisterVideo(),
        file: settings.SellerRegisterLink(),
      };
    }
    // Without a waiting role the listener below finds nothing to ask for and makes no call.
    return undefined;
  });
  /**
   * Can be opened by hand, but closes again when the reason changes, so the rules of one role do
   * not stay open for another.
   */
  protected readonly areRulesOpen = linkedSignal({ source: this.msg, computation: () => false });

  /**
   * An activation ends the applicant's session, and only a call finds that out. So every try to enter makes one, which
   * then leads through the sign-in into the panel.
   */
  constructor() {
    // A second try at the same address may be skipped by the router instead of ending as a
    // navigation, so both events count. The subscription ends with the component, together with a
    // call still on its way.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd || event instanceof NavigationSkipped),
        mergeMap(() => {
          // Takes the first role that is held but not active: with Teacher active and Admin not,
          // the result is Admin and the way leads to /AdminPanel.
          const role = this.waiting()?.roles.find(
            (role) => this.session.has(role) && !this.session.has(role, 'Active'),
          );
          // The router reports navigations to every page, so the current address is checked too.
          // EMPTY skips this event and leaves the listening intact.
          if (!role || !this.router.url.startsWith(AppUrls.AccessDeniedUrl)) return EMPTY;
          // The error is caught inside the single call. Caught further out, one failed call would
          // end the whole subscription, and later tries would go unanswered.
          return backAfterSignIn(`/${role}Panel`, this.orders.GetUserCart()).pipe(catchError(() => EMPTY));
        }),
        takeUntilDestroyed(),
      )
      .subscribe();
  }
}
