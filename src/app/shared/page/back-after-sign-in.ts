import { Directive, ElementRef, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, defer, tap } from 'rxjs';
import { AppUrls } from '../../core/navigation/app-urls.ts';
import { openAddress } from '../../core/navigation/here.ts';
import { wayBack } from '../../core/session/return-url.ts';

/** On a link that leads to the sign-in page, if only for visitors: who signs in comes back to where the link stood. */
@Directive({ selector: 'a[appBackAfterSignIn]', host: { '(click)': 'remember()' } })
export class BackAfterSignInDirective {
  private readonly link = inject<ElementRef<HTMLAnchorElement>>(ElementRef).nativeElement;
  private readonly router = inject(Router);

  protected remember(): void {
    if (this.link.pathname === AppUrls.AccountUrl) wayBack.remember(openAddress(this.router));
  }
}

/** A call that only members may make: it sends visitors to sign in, after which they are back on the given address. */
export const backAfterSignIn = <Reply>(address: string, call: Observable<Reply>): Observable<Reply> =>
  defer(() => {
    wayBack.remember(address);
    return call;
  }).pipe(tap(() => wayBack.forget()));
