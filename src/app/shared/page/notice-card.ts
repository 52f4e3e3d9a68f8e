/*
 * Lays out a centred card from plain text inputs, with whatever the caller puts inside, such as
 * buttons, at the end. Only the heading is required; the other parts are left out of the document
 * while their input is empty.
 */
import { Component, input } from '@angular/core';

/** A page's one message: what happened, with a picture and what can be done about it. */
@Component({
  selector: 'app-notice-card',
  template: `
    <section class="card">
      @if (subtitle()) {
        <p class="muted">{{ subtitle() }}</p>
      }
      <h2>{{ heading() }}</h2>
      @if (picture()) {
        <img [src]="'/assets/images/' + picture()" alt="" width="450" height="300" />
      }
      @if (text()) {
        <p class="text">{{ text() }}</p>
      }
      <ng-content />
    </section>
  `,
  styles: `
    :host {
      display: block;
      max-width: 760px;
      margin: 24px auto;
    }
    section {
      text-align: center;
    }
    p {
      margin: 0;
    }
    img {
      display: block;
      height: 300px;
      width: auto;
      margin: 16px auto;
      object-fit: contain;
    }
    .text {
      font-size: 1.2rem;
      font-weight: 700;
    }
  `,
})
export class NoticeCardComponent {
  readonly heading = input.required<string>();
  readonly subtitle = input('');
  /** A file name below assets/images. */
  readonly picture = input('');
  /**
   * Drawn larger and bolder than the subtitle, below the picture.
   */
  readonly text = input('');
}
