/*
 * Draws an alert from a single `content` input and hands the pressed button's value to `Overlays`,
 * which closes the box and resolves the promise that the opener holds. The header names the dialog
 * for screen readers, and the section below describes it.
 */
import { Component, ElementRef, inject, input } from '@angular/core';
import { Overlays } from './overlays.ts';

interface AlertContent {
  header: string;
  about?: string;
  message?: string;
  /**
   * Texts must differ within one alert, since the template tracks buttons by them. A `value` of
   * undefined looks to the opener just like an alert that was left without an answer.
   */
  buttons: readonly { text: string; value: unknown }[];
}

/** Each has a name of its own for its text: one may come while another is still leaving. */
let count = 0;

/** A short text with its answers; it closes with the value of the one that is pressed. */
@Component({
  selector: 'app-alert',
  host: { '[attr.aria-label]': 'content().header', '[attr.aria-describedby]': 'textId' },
  template: `
    <h2>{{ content().header }}</h2>
    <section [id]="textId">
      @if (content().about; as about) {
        <h3>{{ about }}</h3>
      }
      @if (content().message; as message) {
        <p>{{ message }}</p>
      }
    </section>
    <div>
      @for (button of content().buttons; track button.text) {
        <button type="button" (click)="overlays.close(host, button.value)">{{ button.text }}</button>
      }
    </div>
  `,
  styles: `
    :host {
      padding: 20px 24px 12px;
    }
    h3 {
      margin-block-start: 4px;
      color: var(--muted);
      font-weight: 400;
    }
    p {
      margin: 8px 0 0;
      color: var(--muted);
      white-space: pre-line;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      justify-content: flex-end;
      margin: 12px -12px 0;
    }
    button {
      min-height: 44px;
      padding: 8px 16px;
      border: 0;
      border-radius: 10px;
      background: none;
      color: var(--accent);
      font: inherit;
      font-weight: 600;
      cursor: pointer;
    }
    button:hover {
      background: var(--sunken);
    }
  `,
})
export class AlertComponent {
  /**
   * `close` finds the overlay by an element inside its box; here the host is that box itself.
   */
  protected readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected readonly overlays = inject(Overlays);
  /**
   * The first alert gets `alert-text-1`, the next `alert-text-2`, so `aria-describedby` never
   * points into the one that is fading out.
   */
  protected readonly textId = `alert-text-${++count}`;
  readonly content = input.required<AlertContent>();
}
