import { Component, input, output } from '@angular/core';

/** What a list says when it has nothing to show: nothing was found, or the answer never came. */
@Component({
  selector: 'app-list-outcome',
  template: `
    @if (hasFailed()) {
      <p>خطایی رخ داده است</p>
      <button type="button" class="button" (click)="retry.emit()">تلاش دوباره</button>
    } @else if (isEmpty()) {
      <img src="/assets/images/error404.png" alt="" width="450" height="300" />
      <h3>موردی یافت نشد</h3>
    }
  `,
  styles: `
    :host {
      display: block;
      text-align: center;
    }
    img {
      max-height: 300px;
      margin-block: 16px;
    }
  `,
})
export class ListOutcomeComponent {
  readonly hasFailed = input(false);
  readonly isEmpty = input(false);
  readonly retry = output();
}
