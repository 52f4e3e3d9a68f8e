/*
 * Starts the application once `pause()` resolves; a failure in either step is logged and handed to
 * `startFrame.fail()`.
 */
import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from './app/app.config.ts';
import { AppComponent } from './app/app.ts';
import { startFrame } from './app/core/start-up/start-frame.ts';
import { pause } from './app/core/start-up/turns.ts';

pause()
  .then(() => bootstrapApplication(AppComponent, appConfig))
  .catch((failure: unknown) => {
    console.error('ERROR', failure);
    void startFrame.fail();
  });
