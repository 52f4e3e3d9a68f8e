import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { Observable, catchError, of, switchMap, throwError } from 'rxjs';
import { settings } from '../../../settings.ts';
import { isDispensable } from '../../services/back-end.ts';
import { AppUrls } from '../navigation/app-urls.ts';
import { takeEarlyAnswer } from './early-answer.ts';
import { openAddress } from '../navigation/here.ts';
import { isPaymentReturn } from '../navigation/payment-returns.ts';
import { isQuietCall, isVisitorsCall } from './quiet-calls.ts';
import { startFrame } from '../start-up/start-frame.ts';
import { inTurn, isInTurn } from '../start-up/turns.ts';
import { UiHelper } from '../overlays/ui-helper.ts';
import { OtherWindows } from '../session/other-windows.ts';
import { UserSession } from '../session/user-session.ts';
import { wayBack } from '../session/return-url.ts';

/** Calls of a page that is still being drawn wait in turn, like the drawing: a dozen take a slow phone just as long. */
const ownTurn = new Observable<void>((subscriber) => {
  const go = () => {
    subscriber.next();
    subscriber.complete();
  };
  return startFrame.stands() || isInTurn() ? inTurn('firstView', go) : go();
});

/**
 * The filter that every call to the back end passes: base address and token on the way out, the common reactions to
 * failures on the way back. The caller's own handling of a failure still runs. Calls to anything else pass untouched.
 */
export const ApiInterceptor: HttpInterceptorFn = (request, next) => {
  if (!request.url.startsWith('/api/')) return next(request);
  const session = inject(UserSession);
  const router = inject(Router);
  const ui = inject(UiHelper);
  const otherWindows = inject(OtherWindows);
  const token = isVisitorsCall() ? undefined : session.token();
  const isQuiet = isQuietCall();

  /** A payer who comes back stays where the payment is verified, and where its outcome can be read. */
  const leaveFor = (address: string): void => {
    if (!isPaymentReturn(openAddress(router))) void router.navigateByUrl(address);
  };

  const react = (status: number): void => {
    switch (status) {
      case 0:
        return ui.toast('اینترنت قطع است');
      case 401:
        // A late answer to a session that has ended since must not end the next one.
        if (session.token() !== token) return;
        // Nor may it end what another window has stored meanwhile.
        if (session.isOutdated()) return void otherWindows.follow();
        session.expire();
        wayBack.remember(openAddress(router));
        return leaveFor(AppUrls.AccountUrl);
      case 403:
        return void ui.notice('آی پی شما موقت بلوک شده است', 'بستن');
      case 423:
        return void ui.notice('اکانت شما موقت قفل شده است', 'بستن');
      case 500:
        // Whoever acted is told by a page of its own; elsewhere something stays away, or can be asked for again.
        return request.context.get(isDispensable) ? undefined : leaveFor(AppUrls.Page500Url);
    }
  };

  const url = settings.backEnd + request.url;
  const setHeaders = token ? { Authorization: `Bearer ${token}` } : undefined;
  // The offline worker would answer in the name of a back end that can't be reached. A header of its own might be refused.
  const setParams = navigator.serviceWorker?.controller ? { 'ngsw-bypass': '' } : undefined;
  const send = ownTurn.pipe(switchMap(() => next(request.clone({ url, setHeaders, setParams }))));
  const early = takeEarlyAnswer(request);
  return (early?.pipe(switchMap((answer) => (answer ? of(answer) : send))) ?? send).pipe(
    catchError((failure: HttpErrorResponse) => {
      if (!isQuiet) react(failure.status);
      return throwError(() => failure);
    }),
  );
};
