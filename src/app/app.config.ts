import { LocationStrategy } from '@angular/common';
import { provideHttpClient, withInterceptors } from '@angular/common/http';
import {
  type ApplicationConfig,
  inject,
  isDevMode,
  makeEnvironmentProviders,
  provideAppInitializer,
} from '@angular/core';
import { RouteReuseStrategy, provideRouter, withComponentInputBinding } from '@angular/router';
import { provideServiceWorker } from '@angular/service-worker';
import { AngularDelegate, ConfigToken, IonicRouteStrategy, provideComponentInputBinding } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';
import { routes } from './app.routes.ts';
import { ApiInterceptor } from './core/api-interceptor.ts';
import { DepthKeepingStrategy } from './core/history-depth.ts';
import { pause } from './core/pause.ts';
import { UserSession } from './core/user-session.ts';

/** What the interface kit needs at start; its own provider would load modals and popovers with it. */
function provideIonic() {
  // Pages, menu and alerts are moved by script, where no style sheet can hold them still.
  const animated = !matchMedia('(prefers-reduced-motion: reduce)').matches;
  const config = { mode: 'md', animated, backButtonText: '', useSetInputAPI: true } as const;
  return makeEnvironmentProviders([
    { provide: ConfigToken, useValue: config },
    provideAppInitializer(() => {
      document.documentElement.classList.add('ion-ce');
      initialize(config);
    }),
    provideComponentInputBinding(),
    AngularDelegate,
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
  ]);
}

export const appConfig: ApplicationConfig = {
  providers: [
    provideIonic(),
    provideHttpClient(withInterceptors([ApiInterceptor])),
    provideRouter(routes, withComponentInputBinding()),
    { provide: LocationStrategy, useClass: DepthKeepingStrategy },
    provideServiceWorker('ngsw-worker.js', {
      // The phone application carries its files with it.
      enabled: !isDevMode() && !('Capacitor' in globalThis),
      registrationStrategy: 'registerWhenStable:30000',
    }),
    // Guards of the first address need to know who is signed in.
    provideAppInitializer(() => inject(UserSession).CheckUser()),
    provideAppInitializer(pause),
  ],
};
