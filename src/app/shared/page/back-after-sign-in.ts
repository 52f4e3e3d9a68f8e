import { Directive, inject } from '@angular/core';
import { Router } from '@angular/router';
import { type Observable, defer, tap } from 'rxjs';
import { storage } from '../../core/storage.ts';

/** On a link to the sign-in page: who signs in comes back to where the link stood. */
@Directive({ selector: 'a[appBackAfterSignIn]', host: { '(click)': 'remember()' } })
export class BackAfterSignInDirective {
  private readonly router = inject(Router);

  protected remember(): void {
    const isWorthIt = !/^\/(Account|AccessDenied|Page\d+)/.test(this.router.url);
    if (isWorthIt) storage.set('returnUrl', this.router.url);
  }
}

/** A call that only members may make: it sends visitors to sign in, after which they are back on the given address. */
export const backAfterSignIn = <Reply>(address: string, call: Observable<Reply>): Observable<Reply> =>
  defer(() => {
    storage.set('returnUrl', address);
    return call;
  }).pipe(tap(() => storage.remove('returnUrl')));
