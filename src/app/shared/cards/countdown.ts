import { Component, effect, inject, signal } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';
import { countdown } from '../../rules/countdown.ts';

/** What is left of the site-wide timed sale, second by second. Its title and whether it is on stand in the settings. */
@Component({
  selector: 'app-countdown',
  template: `
    <strong role="timer" dir="auto">{{ text() }}</strong>
  `,
  styles: `
    strong {
      display: inline-block;
      min-width: 5.5em;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class CountdownComponent {
  private readonly settings = inject(AppSettings);
  protected readonly text = signal('');

  constructor() {
    effect((onCleanup) => {
      // Older browsers read a date and a time only with a T between them.
      const end = Date.parse(this.settings.offDate()?.replace(' ', 'T') ?? '');
      const timer = setInterval(() => {
        const left = countdown(end - Date.now());
        this.text.set(left || 'اتمام یافت');
        if (!left) clearInterval(timer);
      }, 1000);
      onCleanup(() => clearInterval(timer));
    });
  }
}
