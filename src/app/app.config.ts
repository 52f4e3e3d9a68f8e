import { LocationStrategy } from '@angular/common';
import { provideHttpClient, withInterceptors, withNoXsrfProtection } from '@angular/common/http';
import {
  type ApplicationConfig,
  Injector,
  inject,
  isDevMode,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { RouteReuseStrategy, provideRouter, withComponentInputBinding, withRouterConfig } from '@angular/router';
import { provideServiceWorker } from '@angular/service-worker';
import { ConfigToken, IonicRouteStrategy, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';
import { routes } from './app.routes.ts';
import { ApiInterceptor } from './core/network/api-interceptor.ts';
import { PageHistory } from './core/navigation/history.ts';
import { StartUp } from './core/start-up/start-up.ts';
import { pause } from './core/start-up/turns.ts';
import { UserSession } from './core/session/user-session.ts';

/** What the interface kit needs at start; its own provider would load modals and popovers with it. */
function provideIonic() {
  // Pages are moved by script, where no style sheet can hold them still.
  const animated = !matchMedia('(prefers-reduced-motion: reduce)').matches;
  const config = { mode: 'md', animated, backButtonText: '', useSetInputAPI: true } as const;
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      document.documentElement.classList.add('ion-ce');
      initialize(config);
    }),
    provideComponentInputBinding(),
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
  ]);
}

/** In steps: all at once would hold a slow phone for a third of a second. */
async function startUp(injector: Injector): Promise<void> {
  // Guards of the first address need to know who is signed in.
  await injector.get(UserSession).CheckUser();
  await pause();
  injector.get(StartUp);
  await pause();
}

/** Finding the first screen and drawing it are two steps more. */
const pauseBeforeFirstScreen = () => pause().then(() => true);

export const appConfig: ApplicationConfig = {
  providers: [
    provideIonic(),
    // The back end knows its callers by a token, never by a cookie: there is none to read at every call.
    provideHttpClient(withInterceptors([ApiInterceptor]), withNoXsrfProtection()),
    provideRouter(
      [{ path: '', canActivate: [pauseBeforeFirstScreen], children: routes }],
      withComponentInputBinding(),
      // An address whose first screen did not come stays in the address bar, so that a reload opens it.
      withRouterConfig({ canceledNavigationResolution: 'computed' }),
    ),
    { provide: LocationStrategy, useExisting: PageHistory },
    provideServiceWorker('ngsw-worker.js', {
      // The phone application carries its files with it.
      enabled: !isDevMode() && !('Capacitor' in globalThis),
      registrationStrategy: 'registerWhenStable:30000',
    }),
    provideAppInitializer(() => startUp(inject(Injector))),
  ],
};
