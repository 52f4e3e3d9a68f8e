import { bootstrapApplication } from '@angular/platform-browser';
import { appConfig } from './app/app.config.ts';
import { AppComponent } from './app/app.ts';

bootstrapApplication(AppComponent, appConfig).catch((failure: unknown) => console.error(failure));
