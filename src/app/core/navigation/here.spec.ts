/*
 * Checks openAddress and fromHere against the browser's real history and a router whose pages can
 * be held back. A guard keeps '/slow' and '/slower' waiting until deliver is called, which leaves
 * time to look at the address in the middle of a navigation. Steps back are played in two halves,
 * first the changed address and then the event, because the code under test must be right between
 * them, too.
 */
import { APP_BASE_HREF, BrowserPlatformLocation, PlatformLocation } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { followDepartures, fromHere, openAddress } from './here.ts';

@Component({ template: '' })
class PageComponent {}

describe('where the user is', () => {
  let router: Router;
  /** Lets the page come that is on its way. */
  let deliver: () => void;
  const isHere = () => openAddress(router);

  /** A step back, of which the router learns only when the event comes. */
  const step = (address: string) => history.replaceState(null, '', address);
  // The router handles the event in a later task, so the timeout lets it set out before the test
  // goes on.
  const tellRouter = async () => {
    dispatchEvent(new PopStateEvent('popstate'));
    await new Promise((done) => setTimeout(done));
  };

  beforeEach(async () => {
    history.replaceState(null, '', '/first');
    // Each time the guard is asked it replaces deliver, which so releases only the navigation held
    // last.
    const slowly = [() => new Promise<boolean>((done) => (deliver = () => done(true)))];
    // The code under test reads the global location, so the router has to move the real address
    // and not the mock that TestBed would supply.
    TestBed.configureTestingModule({
      providers: [
        { provide: PlatformLocation, useClass: BrowserPlatformLocation },
        { provide: APP_BASE_HREF, useValue: '/' },
        provideRouter([
          { path: 'old', redirectTo: 'slow' },
          { path: 'slow', canActivate: slowly, component: PageComponent },
          { path: 'slower', canActivate: slowly, component: PageComponent },
          { path: '**', component: PageComponent },
        ]),
      ],
    });
    router = TestBed.inject(Router);
    followDepartures(router);
    // Without this call, which an application's first navigation makes, the router wouldn't hear
    // popstate.
    router.setUpLocationChangeListener();
    await router.navigateByUrl('/first');
    await router.navigateByUrl('/page?of=list');
  });

  it('is the page that was asked for, also while it is on its way', async () => {
    expect(isHere()).toBe('/page?of=list');
    const opened = router.navigateByUrl('/old');
    // Until the redirect is worked out the answer is '/old', hence the polling.
    await expect.poll(isHere).toBe('/slow');
    deliver();
    await opened;
    expect(isHere()).toBe('/slow');
  });

  it('is where a step back leads, even before the router knows of it', async () => {
    const lead = fromHere(router);
    expect(lead(() => 'led')).toBe('led');
    step('/first');
    expect(isHere()).toBe('/first');
    // The function was made on '/page', and the path is now '/first', so the move is not made.
    expect(lead(() => 'led')).toBeUndefined();
  });

  it('is what was wanted last: a page, a step back while that is on its way, and another page after that', async () => {
    void router.navigateByUrl('/slow');
    expect(isHere()).toBe('/slow');
    step('/old');
    // The router set out from '/page?of=list' and the address is now '/old', so the pending
    // '/slow' no longer counts.
    expect(isHere()).toBe('/old');
    await tellRouter();
    await expect.poll(isHere).toBe('/slow');
    const opened = router.navigateByUrl('/slower');
    expect(isHere()).toBe('/slower');
    // Only once '/slower' is matched can deliver belong to its guard and not to the one before.
    await expect.poll(() => router.currentNavigation()?.finalUrl?.toString()).toBe('/slower');
    deliver();
    await opened;
    expect(isHere()).toBe('/slower');
  });
});
