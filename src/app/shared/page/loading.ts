/*
 * Shows a moving line for as long as the settings report loading, and nothing otherwise. The
 * gradient is 40% wide, so position 170% puts it at 0.6 × 170% = 102%, just past the right edge,
 * and -70% at -42%, past the left.
 */
import { Component, inject } from '@angular/core';
import { AppSettings } from '../../core/settings/app-settings.ts';

/** A thin line that runs while the next page is on its way. */
@Component({
  selector: 'app-loading',
  template: `
    @if (settings.getIsLoading()) {
      <div role="progressbar" aria-label="در حال بارگذاری"></div>
    }
  `,
  styles: `
    div {
      position: absolute;
      inset: auto 0 0;
      height: 3px;
      background: linear-gradient(90deg, transparent, var(--accent), transparent) 0 0 / 40% 100% no-repeat;
      animation: run 1s linear infinite;
    }
    @keyframes run {
      from {
        background-position: 170% 0;
      }
      to {
        background-position: -70% 0;
      }
    }
  `,
})
export class LoadingComponent {
  protected readonly settings = inject(AppSettings);
}
