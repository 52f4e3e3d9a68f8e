import { inject } from '@angular/core';
import { type CanActivateFn, Router } from '@angular/router';
import type { Role } from '../../services/records/account.ts';
import { AppUrls } from '../navigation/app-urls.ts';
import { UiHelper } from '../overlays/ui-helper.ts';
import { UserSession } from './user-session.ts';
import { wayBack } from './return-url.ts';

/**
 * Makes a guard of a function that answers undefined to admit, or else the address to open instead. Whoever is sent to
 * sign in gets to the wanted screen afterwards.
 */
const guard =
  (refusal: (session: UserSession) => string | undefined): CanActivateFn =>
  (_, { url }) => {
    const address = refusal(inject(UserSession));
    if (address === AppUrls.AccountUrl) wayBack.remember(url);
    return address === undefined || inject(Router).parseUrl(address);
  };

/** Admits holders of a role. `inactive` is the page for those whose role isn't active; without it they get in too. */
const role = (role: Role, options: { inactive?: string; visitor?: string } = {}) =>
  guard((session) => {
    if (!session.IsLoggedIn()) return options.visitor ?? AppUrls.AccountUrl;
    if (!session.has(role)) return AppUrls.AccessDeniedUrl;
    return session.has(role, 'Active') ? undefined : options.inactive;
  });

export const AuthGuard = guard((session) => (session.IsLoggedIn() ? undefined : AppUrls.AccountUrl));
export const BuyerGuard = role('Buyer');
export const AdminGuard = role('Admin', { inactive: AppUrls.ActivatedAccessDeniedUrl });
/** For an admins' page outside their panel: whoever is refused, for whatever reason, gets the same page. */
export const ActiveAdminGuard = guard((session) => (session.IsAdminActive() ? undefined : AppUrls.AccessDeniedUrl));
export const SuperAdminGuard = role('SuperAdmin', { visitor: AppUrls.AccessDeniedUrl });
export const TeacherGuard = role('Teacher', {
  inactive: AppUrls.ActivatedAccessDeniedUrl,
  visitor: AppUrls.AccessDeniedUrl,
});
export const SellerGuard = role('Seller', {
  inactive: AppUrls.ActivatedAccessDenied2Url,
  visitor: AppUrls.AccessDeniedUrl,
});

/** Admits those whose role still waits for its activation. */
const applicant = (role: Role) =>
  guard((session) => (session.has(role) && !session.has(role, 'Active') ? undefined : AppUrls.AccessDeniedUrl));

export const TeacherEditGuard = applicant('Teacher');
export const SellerEditGuard = applicant('Seller');

export const VisitorGuard: CanActivateFn = () => {
  if (!inject(UserSession).IsLoggedIn()) return true;
  inject(UiHelper).toast('قبلا وارد شده اید');
  return inject(Router).parseUrl(AppUrls.HomeUrl);
};
