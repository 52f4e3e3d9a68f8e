import { AppUrls } from '../../core/navigation/app-urls.ts';

/** The roles that one can apply for when registering, and the page on which the applicant then waits. */
export const applications = [
  { role: 'Teacher', who: 'مدرس', title: 'عضویت مدرس', waitingPage: AppUrls.ActivatedAccessDeniedUrl },
  { role: 'Seller', who: 'فروشنده', title: 'عضویت فروشنده', waitingPage: AppUrls.ActivatedAccessDenied2Url },
] as const;

export type Application = (typeof applications)[number];
